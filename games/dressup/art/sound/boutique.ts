import * as drums from '../../../../tools/art/tone/drums.ts';
import { melody } from '../../../../tools/art/tone/harmony.ts';
import * as band from '../../../../tools/art/tone/instruments.ts';
import { beats, below, chords, figure, from, strum } from '../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';

/** She hums in front of the mirror: a question, the same a step lower, and an answer. */
const harmonyA = chords('Fmaj7 | Dm7 | Gm7 | C7 | Am7 | Dm7 | Gm7 C7 | F6');
const tuneA = melody(
  harmonyA,
  `
  C6! . A5 C6 - . A5 G5 | F5 - A5 - - . . .   | Bb5! . G5 Bb5 - . G5 F5  | E5 - G5 - - . C5 E5  |
  G5 - E5 G5 - C6 - A5  | A5 - F5 A5 - D6 - C6 | Bb5! - D6 Bb5 G5 - E5 G5 | F5! - - C5 F5 . . .`,
);

/** Curtains blow in the window. */
const harmonyB = chords('Bbmaj7 | Am7 | Gm7 | Fmaj7 | Bbmaj7 | Am7 | Dm7 | C7');
const tuneB = melody(
  harmonyB,
  `
  D6 - - - F6 - D6 -   | C6 - - - E6 - C6 -   | Bb5 - - - D6 - Bb5 -  | A5 - - - - - . .     |
  F6 - D6 - Bb5 - D6 - | E6 - C6 - A5 - C6 -  | D6 - F6 - A5 - D6 -   | C6 - - - G5 - Bb5 -`,
);

/** And now up and down, as on a catwalk: four steps, and a turn. */
const harmonyC = chords('Dm7 | G7 | Cmaj7 | Fmaj7 | Bbmaj7 | Gm7 | C7 | C7');
const tuneC = melody(
  harmonyC,
  `
  D5! . F5 . A5 . C6 .  | B5 - - G5 - - D5 -   | C5! . E5 . G5 . B5 .   | A5 - - F5 - - C5 -    |
  Bb4! . D5 . F5 . A5 . | G5 - - Bb5 - - D6 -  | C6! . Bb5 G5 E5 . G5 . | Bb5 - G5 - E5 - C5 G5`,
);

/** Bars in which the verses begin. */
const [A1, A2, B, C] = [0, 8, 16, 24];
const whole = [...harmonyA, ...from(A2, harmonyA), ...from(B, harmonyB), ...from(C, harmonyC)];
const BARS = 32;

/** Music of the dress-up workshop: a fitting room on a sunny day, in the easy step of a bossa nova. */
export const boutique: Song = {
  tempo: 116,
  bars: BARS,
  swing: 0.16,
  parts: [
    { plays: band.marimba, notes: [...tuneA, ...from(A2, tuneA)], level: 0, side: -0.1, room: 0.22 },
    { plays: band.whistle, notes: from(A2, below(tuneA, harmonyA)), level: -8, side: 0.3, room: 0.3 },
    { plays: band.whistle, notes: from(B, tuneB), level: -3, side: 0.12, room: 0.3, held: 0.97 },
    { plays: band.steelPan, notes: from(C, tuneC), level: -1, side: -0.1, room: 0.25 },
    {
      plays: band.bells,
      notes: [
        ...[A1, A2].flatMap((bar) => from(bar, figure(harmonyA, '. . . . . 8 10 .', 'F5'))),
        ...from(B, figure(harmonyB, '. . 8 . . . 10 .', 'F5')),
      ],
      level: -14,
      side: 0.35,
      room: 0.4,
    },
    {
      plays: band.marimba,
      notes: from(B, figure(harmonyB, '1 5 8 10 8 5 8 5', 'F3')),
      level: -9,
      side: -0.4,
      room: 0.2,
    },
    { plays: band.pad, notes: strum(whole, 'x - - . x - - -', 'C4'), level: -11, side: 0.2, room: 0.25 },
    {
      plays: band.ukulele,
      notes: strum(whole, 'x . X . x X . x', 'F4'),
      level: -9,
      side: -0.35,
      strum: 0.012,
    },
    { plays: band.bass, notes: figure(whole, '1! - . 5 5! - . 1', 'E2'), level: -3, room: 0, held: 0.8 },
    { plays: drums.kick, notes: beats('x.....,.x.....,.', BARS), level: -10, room: 0 },
    { plays: drums.shaker, notes: beats('o,x,o,x,o,x,o,xo', BARS), level: -16, side: 0.4 },
    { plays: drums.rim, notes: beats('x..x..x...x..x..', BARS), level: -14, side: -0.2, room: 0.2 },
    {
      plays: drums.clap,
      notes: [A2, C].flatMap((bar) => from(bar, beats('....x.......x...', 8))),
      level: -15,
      side: 0.15,
      room: 0.3,
    },
    {
      plays: drums.bongo,
      notes: [A2, B, C, BARS].flatMap((bar) => from(bar - 1, beats('..........o.xoxx', 1))),
      level: -13,
      side: 0.3,
      room: 0.15,
    },
  ],
};
