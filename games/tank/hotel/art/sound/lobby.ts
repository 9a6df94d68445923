/*
 * Composes a song of 32 bars from three themes of eight bars, in the order A, A, B, C. Every theme
 * is a row of chords with a tune written over it. The chords are joined into one list for pad and
 * bass, which play throughout, while the tunes pass between instruments: marimba, then accordion
 * with bells, then whistle, then marimba again. The wood block joins for the last theme.
 */
import * as drums from '../../../../../tools/art/tone/drums.ts';
import { melody } from '../../../../../tools/art/tone/harmony.ts';
import * as band from '../../../../../tools/art/tone/instruments.ts';
import { beats, below, chords, figure, from, octave, strum } from '../../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../../tools/art/tone/song.ts';

/** Suitcases roll over the marble. */
const harmonyA = chords('G6 | E7 | Am7 | D7 | G6 | E7 | Am7 D7 | G6');
/**
 * Eight signs make a bar, and the notes follow the chords. In the seventh bar, which Am7 and D7
 * share, C A E fills the first half and F# A C the second. Marimba, accordion and bells all draw
 * on this tune, so a change is heard in both A verses.
 */
const tuneA = melody(
  harmonyA,
  `
  B5! - D6 B5 - G5 A5 B5 | G#5 - B5 G#5 - E5 - .  | C6! - E6 C6 - A5 B5 C6   | A5 - C6 A5 - F#5 - . |
  B5! - D6 B5 - G5 A5 B5 | D6 - B5 G#5 - B5 D6 -  | C6! - A5 E5 F#5 - A5 C6  | B5 - G5 - - . . .`,
);

/** The lift sinks, slowly. */
const harmonyB = chords('Cmaj7 | Cm | G6 | E7 | Am7 | D7 | G6 | D7');
/**
 * Follows the turn from Cmaj7 to Cm: the first bar opens on E6, the second on Eb6.
 */
const tuneB = melody(
  harmonyB,
  `
  E6 - - D6 - - C6 -     | Eb6 - - D6 - - C6 -    | B5 - D6 - G5 - B5 -      | D6 - B5 - G#5 - - -  |
  C6 - - B5 - - A5 -     | A5 - C6 - F#5 - A5 -   | G5 - B5 - D6 - E6 -      | D6 - - - . . A5 C6`,
);

/** Somebody tiptoes past the rooms in which guests sleep. */
const harmonyC = chords('Em | B7 | Em | A7 | Am7 | D7 | Bm | D7');
/**
 * The C#6 in the fourth bar is the third of A7; a plain C would rub against that chord.
 */
const tuneC = melody(
  harmonyC,
  `
  E5! . G5 . B5 . G5 .   | F#5! . A5 . B5 . A5 .  | G5! . B5 . E6 . B5 .     | C#6 - - A5 - - E5 -  |
  C6! . E6 . A5 . C6 .   | F#5! . A5 . C6 . A5 .  | D6 - - B5 - - F#5 -      | A5 - C6 - D6 - - -`,
);

/** Bars in which the later verses begin. */
const [A2, B, C] = [8, 16, 24];
/**
 * The offsets have to agree with the lengths: four runs of eight bars fill bars 0 to 31 without a
 * gap or an overlap.
 */
const whole = [...harmonyA, ...from(A2, harmonyA), ...from(B, harmonyB), ...from(C, harmonyC)];
/**
 * Has to grow with any verse added above, since the kick, shaker and rim are written out to this
 * length.
 */
const BARS = 32;

/** Music of the hotel: a small band in the lobby that plays for everybody and nobody. */
export const lobby: Song = {
  tempo: 108,
  bars: BARS,
  swing: 0.32,
  parts: [
    { plays: band.marimba, notes: [...tuneA, ...from(C, tuneC)], level: 0, side: -0.1, room: 0.2 },
    { plays: band.accordion, notes: from(A2, octave(tuneA, -1)), level: -3, side: -0.15, room: 0.2 },
    { plays: band.bells, notes: from(A2, below(tuneA, harmonyA)), level: -9, side: 0.3, room: 0.35 },
    { plays: band.whistle, notes: from(B, tuneB), level: -2, side: 0.1, room: 0.3, held: 0.97 },
    {
      plays: band.pad,
      notes: strum(whole, '. . x . . . x x', 'D4'),
      level: -8,
      side: 0.3,
      room: 0.2,
      held: 0.5,
    },
    {
      plays: band.ukulele,
      notes: from(B, figure(harmonyB, '1 5 8 10 8 5 8 5', 'G3')),
      level: -10,
      side: -0.4,
      room: 0.15,
    },
    { plays: band.bass, notes: figure(whole, '1! - . . 5! - . 3', 'E2'), level: -3, room: 0, held: 0.7 },
    { plays: drums.kick, notes: beats('x.......x.......', BARS), level: -12, room: 0 },
    { plays: drums.shaker, notes: beats('o...x..oo...x..o', BARS), level: -14, side: 0.35, room: 0.1 },
    { plays: drums.rim, notes: beats('....x.......x...', BARS), level: -15, side: -0.25, room: 0.2 },
    {
      plays: drums.block,
      notes: from(C, beats('......x...x.....', 8)),
      level: -14,
      side: -0.4,
      room: 0.25,
    },
  ],
};
