import * as drums from '../../../../tools/art/tone/drums.ts';
import { melody } from '../../../../tools/art/tone/harmony.ts';
import * as band from '../../../../tools/art/tone/instruments.ts';
import { beats, chords, figure, from, strum } from '../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';

const harmonyA = chords('F | Dm | Bb | C | F | Am | Bb | C7');
const tuneA = melody(
  harmonyA,
  `
  A5 - C6 - - A5 F5 -  | D6 - A5 - F5 - - -  | D6 - Bb5 - F5 - Bb5 -  | C6 - - G5 - - - -  |
  C6 - A5 - F6 - C6 -  | E6 - - C6 - - A5 -  | D6 - Bb5 - D6 - F6 -   | E6 - C6 - G5 - Bb5 -`,
);
const harmonyB = chords('Bb | C | Am | Dm | Bb | C | F | F');
const tuneB = melody(
  harmonyB,
  `
  F5 - Bb5 - D6 - - -  | E6 - C6 - G5 - - -  | C6 - A5 - E5 - A5 -   | F5 - A5 - D6 - - -  |
  Bb5 - D6 - F6 - D6 - | G5 - C6 - E6 - - -  | F6 - - C6 - - A5 -    | F5 - - - - - . .`,
);

const B = 8;
const whole = [...harmonyA, ...from(B, harmonyB)];
const BARS = 16;

/** A fitting room on a sunny day: light steps, a shaker, and somebody who hums. */
export const boutique: Song = {
  tempo: 116,
  bars: BARS,
  swing: 0.24,
  parts: [
    { plays: band.marimba, notes: tuneA, level: 0, side: -0.1, room: 0.22 },
    { plays: band.whistle, notes: from(B, tuneB), level: -3, side: 0.12, room: 0.3 },
    { plays: band.bells, notes: figure(whole, '. . 8 . . . 10 .', 'F5'), level: -13, side: 0.35, room: 0.4 },
    {
      plays: band.ukulele,
      notes: strum(whole, 'x . X x . x X x', 'F4'),
      level: -8,
      side: -0.35,
      strum: 0.012,
    },
    { plays: band.bass, notes: figure(whole, '1! . . 5 . 1 . .', 'F2'), level: -4, room: 0 },
    { plays: drums.shaker, notes: beats('o.x.o.x.o.x.o.xo', BARS), level: -17, side: 0.4 },
    { plays: drums.rim, notes: beats('....x.......x...', BARS), level: -15, side: -0.2, room: 0.2 },
  ],
};
