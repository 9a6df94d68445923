/*
 * Writes the background music as 32 bars in four verses of eight: A, B, A again, C. Each verse has
 * its chords and a tune over them, and `from` moves them to the bar where the verse begins. The
 * accompaniment is drawn from the chords of the whole piece, while the lead passes from marimba to
 * pad, back to marimba with bells, and then to the whistle.
 */
import * as drums from '../../../../tools/art/tone/drums.ts';
import { melody } from '../../../../tools/art/tone/harmony.ts';
import * as band from '../../../../tools/art/tone/instruments.ts';
import { beats, chords, figure, from, octave, strum } from '../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';

/** Sun on the counter: the first verse hums to itself. */
const harmonyA = chords('Fmaj7 | Dm7 | Bbmaj7 | C7 | Fmaj7 | Dm7 | Bbmaj7 C7 | F6');
/**
 * Eight steps a bar. Bar 7 has two chords, and the tune turns with them: D and F over Bbmaj7, E
 * and G over C7.
 */
const tuneA = melody(
  harmonyA,
  `
  A5 - - C6 - - A5 -  | F5 - - - A5 - - -  | D5 - - F5 - - D5 -  | E5 - - - . . . .  |
  A5 - - C6 - - F6 -  | D6 - - A5 - - F5 - | D5 - F5 - E5 - G5 - | F5 - - - - - . .`,
);

/** Somebody tells a story meanwhile. */
const harmonyB = chords('Bbmaj7 | Fmaj7 | Gm7 | Am7 | Bbmaj7 | Fmaj7 | Gm7 | C7');
/**
 * Must keep to eight bars, or it runs into the return of the first tune at bar 16.
 */
const tuneB = melody(
  harmonyB,
  `
  D6 - - - F6 - D6 -  | C6 - - A5 - - - -  | Bb5 - - - D6 - Bb5 - | A5 - - - . . . . |
  D6 - - F6 - - D6 -  | C6 - - A5 - F5 - - | G5 - - Bb5 - - D6 -  | C6 - - - - - . .`,
);

/** A cloud passes, and the lamp is switched on. */
const harmonyC = chords('Gm7 | C7 | Fmaj7 | Dm7 | Gm7 | C7 | Am7 | C7');
/**
 * Written an octave higher than it is heard: the whistle plays it through `octave` with -1.
 */
const tuneC = melody(
  harmonyC,
  `
  D6 - - Bb5 - - G5 - | E5 - G5 - Bb5 - - - | C6 - - A5 - - F5 -  | D5 - F5 - A5 - - - |
  Bb5 - - D6 - - F6 - | E6 - - C6 - - G5 -  | A5 - C6 - E6 - C6 - | Bb5 - G5 - E5 - . .`,
);

/** Bars in which the verses begin. */
const [A1, B, A2, C] = [0, 8, 16, 24];
/**
 * The chords of all verses in a row, without a gap, for pad, ukulele and bass.
 */
const whole = [...from(A1, harmonyA), ...from(B, harmonyB), ...from(A2, harmonyA), ...from(C, harmonyC)];
/**
 * The last verse starts at 24 and lasts eight. A longer verse changes this, the starts above and
 * the 16 bars of the rim, which plays from bar 8 up to 24.
 */
const BARS = 32;

/** Music of the nail salon: an afternoon with nothing to hurry for. */
export const afternoon: Song = {
  tempo: 84,
  bars: BARS,
  swing: 0.2,
  parts: [
    { plays: band.marimba, notes: [...tuneA, ...from(A2, tuneA)], level: 0, side: -0.1, room: 0.3 },
    { plays: band.pad, notes: from(B, tuneB), level: -2, side: 0.1, room: 0.35 },
    {
      plays: band.whistle,
      notes: from(C, octave(tuneC, -1)),
      level: -3,
      side: -0.05,
      room: 0.35,
      held: 0.97,
    },
    {
      plays: band.marimba,
      notes: from(C, figure(harmonyC, '. . 8 . 10 . 12 .', 'F4')),
      level: -10,
      side: 0.3,
      room: 0.3,
    },
    { plays: band.bells, notes: from(A2, octave(tuneA, 1)), level: -17, side: 0.4, room: 0.45 },
    { plays: band.pad, notes: strum(whole, 'x - - - - - - -', 'F4'), level: -9, side: 0.15, room: 0.3 },
    {
      plays: band.ukulele,
      notes: figure(whole, '1 5 8 5 10 8 5 8', 'F3'),
      level: -10,
      side: -0.4,
      room: 0.2,
    },
    { plays: band.bass, notes: figure(whole, '1 - - . 5 - 1 .', 'E2'), level: -5, room: 0, held: 0.8 },
    { plays: drums.shaker, notes: beats(',...o...,...o.,.', BARS), level: -21, side: 0.35, room: 0.1 },
    { plays: drums.rim, notes: from(B, beats('........,.......', 16)), level: -20, side: -0.3, room: 0.25 },
  ],
};
