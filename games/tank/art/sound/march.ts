/*
 * Writes a song of four verses, in the order A, B, A, C, out of three short texts of chords and
 * three of tunes. `chords` and `melody` read the texts, `from` moves the result to the bar where
 * its verse begins, and the parts give it to the instruments. Ukulele and bass draw their notes
 * from the chords of the whole song, while the drums follow patterns of 16 steps to a bar.
 */
import * as drums from '../../../../tools/art/tone/drums.ts';
import { melody } from '../../../../tools/art/tone/harmony.ts';
import * as band from '../../../../tools/art/tone/instruments.ts';
import { beats, below, chords, figure, from, octave, strum } from '../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';

/** Toy soldiers march out. */
const harmonyA = chords('C | C | G7 | C | F | C | G7 | C');
/**
 * Heard at bar 0 as it stands, at bar 16 through `from`, and there also as the source of the brass
 * line below it, so one changed note is heard in three places. The first time is not moved, so
 * `A1` has to stay 0.
 */
const tuneA = melody(
  harmonyA,
  `
  E5! . E5 F5 G5! . E5 .  | C6! . G5 . E5 . . .  | D5! . D5 E5 F5! . D5 .  | G5! . E5 . C5 . . .  |
  F5! . A5 C6 A5! . F5 .  | G5! . E5 G5 C6! . G5 . | F5! E5 D5 F5 B5! . G5 . | C6! . G5 . C6 . . .`,
);

/** Somebody in the hatch whistles, and takes aim. */
const harmonyB = chords('Am | E7 | Am | D7 | G | C | G7 | G7');
/**
 * G#5 and F#5 are the thirds of E7 and D7 in the same bars: change those chords and these notes
 * together.
 */
const tuneB = melody(
  harmonyB,
  `
  A5! - - C6 E6 - C6 -  | B5 - - G#5 E5 - - -   | A5! - - C6 E6 - C6 -   | D6 - - C6 A5 - F#5 -  |
  G5! - B5 - D6 - B5 -  | C6 - G5 - E5 - G5 -   | F5! - D5 - B5 - D6 -   | G5 - - - . . G5 B5`,
);

/** The whole troop, with banners. */
const harmonyC = chords('F | C | F | C | Dm | Am | G | G7');
/**
 * Brass plays this an octave lower while the bells play it as written.
 */
const tuneC = melody(
  harmonyC,
  `
  C6! . A5 F5 A5 . C6 .  | G5! . E5 . C5 . . .   | A5! . C6 A5 F5 . A5 .   | G5! . C6 . E6 . . .  |
  F5 . A5 . D6! . A5 .   | E5 . A5 . C6! . A5 .  | B5! . D6 B5 G5 . B5 .   | D6! - - - F5 . . .`,
);

/** Bars in which the verses begin. */
const [A1, B, A2, C] = [0, 8, 16, 24];
/**
 * Each harmony has eight chords, one to a bar, which is why the verses begin 8 apart.
 */
const whole = [...from(A1, harmonyA), ...from(B, harmonyB), ...from(A2, harmonyA), ...from(C, harmonyC)];
/**
 * Four verses of 8, which kick and hat fill from end to end. The cymbal's pattern is padded to 16
 * + 112 = 128 steps, its full 8 bars, so that it strikes just once, at bar 24.
 */
const BARS = 32;

/** Music of the tank game: a march of toy soldiers, lighter than it takes itself. */
export const march: Song = {
  tempo: 116,
  bars: BARS,
  swing: 0.12,
  parts: [
    { plays: band.marimba, notes: [...tuneA, ...from(A2, tuneA)], level: 0, side: -0.1, room: 0.15 },
    {
      plays: band.brass,
      notes: from(A2, below(tuneA, harmonyA)),
      level: -8,
      side: 0.3,
      room: 0.2,
      held: 0.6,
    },
    { plays: band.whistle, notes: from(B, tuneB), level: -1, side: 0.1, room: 0.3 },
    { plays: band.brass, notes: from(C, octave(tuneC, -1)), level: -2, side: -0.15, room: 0.25, held: 0.7 },
    { plays: band.bells, notes: from(C, tuneC), level: -8, side: 0.35, room: 0.3 },
    {
      plays: band.ukulele,
      notes: strum(whole, '. x . x . x . x', 'E4'),
      level: -9,
      side: 0.45,
      room: 0.1,
      strum: 0.008,
    },
    { plays: band.bass, notes: figure(whole, '1! . 5 . 1! . 5 .', 'E2'), level: -2, room: 0, held: 0.6 },
    {
      plays: drums.snare,
      notes: [A1, A2, C].flatMap((bar) => from(bar, beats('x..oo.o.x..oo.oo|x..oo.o.x.o.oooo', 8))),
      level: -11,
      side: -0.2,
      room: 0.15,
    },
    { plays: drums.rim, notes: from(B, beats('....x.......x.o.', 8)), level: -12, side: -0.2, room: 0.15 },
    { plays: drums.kick, notes: beats('x.......x.......', BARS), level: -6, room: 0 },
    { plays: drums.hat, notes: beats('..o...o...o...o.', BARS), level: -18, side: 0.35, room: 0.05 },
    {
      plays: drums.cymbal,
      notes: from(C, beats(`x...............|${'.'.repeat(112)}`, 8)),
      level: -16,
      room: 0.2,
    },
  ],
};
