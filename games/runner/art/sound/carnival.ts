import * as drums from '../../../../tools/art/tone/drums.ts';
import { melody } from '../../../../tools/art/tone/harmony.ts';
import * as band from '../../../../tools/art/tone/instruments.ts';
import { beats, below, chords, figure, from, octave, strum } from '../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';

/** The parade comes round the corner. */
const harmonyA = chords('Am | Am | Dm | E7 | Am | F | E7 | Am');
const tuneA = melody(
  harmonyA,
  `
  A5! . E5 A5 . B5 C6 A5 | C6! - B5 A5 E5 - - . | D5! . F5 A5 . F5 A5 D6 | D6! - B5 G#5 E5 - - . |
  A5! . E5 A5 . B5 C6 A5 | A5! . F5 A5 . C6 D6 C6 | B5! . G#5 B5 . D6 C6 B5 | A5! - E5 C5 A5 - . .`,
);

/** Everybody dances: the brass climbs into the bright key. */
const harmonyB = chords('F | G | C | Am | Dm | Am | E7 | Am');
const tuneB = melody(
  harmonyB,
  `
  C6! - - A5 - - F5 - | D6! - - B5 - - G5 -   | E6! - - C6 - - G5 -        | C6 - B5 - A5 - - - |
  D6! . D6 A5 . A5 F5 . | C6! . C6 A5 . A5 E5 . | B5! . G#5 B5 . D6 C6 B5    | A5! - - - - . . .`,
);

/** Lights over the water. */
const harmonyC = chords('Am | G | F | E7 | Am | G | F | E7');
const tuneC = melody(
  harmonyC,
  `
  E6 - - - C6 - - -   | D6 - - - B5 - - -   | C6 - - - A5 - - -   | B5 - - - G#5 - - - |
  E6 - C6 - A5 - C6 - | D6 - B5 - G5 - B5 - | C6 - A5 - F5 - A5 - | B5 - G#5 B5 D6 - E6 -`,
);

/** Bars in which the five verses begin. */
const [A1, B1, C, A2, B2] = [0, 8, 16, 24, 32];
const verses = [
  from(A1, harmonyA),
  from(B1, harmonyB),
  from(C, harmonyC),
  from(A2, harmonyA),
  from(B2, harmonyB),
];
const whole = verses.flat();
const parade = [A1, B1, A2, B2];

/** Music of the daily race: a carnival by night, with accordion, brass and many drums. */
export const carnival: Song = {
  tempo: 132,
  bars: 40,
  swing: 0.14,
  parts: [
    { plays: band.accordion, notes: [...tuneA, ...from(A2, tuneA)], level: 0, side: -0.1, room: 0.15 },
    { plays: band.accordion, notes: from(B2, tuneB), level: -6, side: -0.3, room: 0.15 },
    {
      plays: band.accordion,
      notes: from(C, strum(harmonyC, 'X - - - - - . .', 'A3')),
      level: -12,
      side: -0.3,
      room: 0.2,
    },
    {
      plays: band.brass,
      notes: [...from(B1, octave(tuneB, -1)), ...from(B2, octave(tuneB, -1))],
      level: -1,
      side: 0.15,
      room: 0.18,
    },
    {
      plays: band.brass,
      notes: from(A2, below(tuneA, harmonyA)),
      level: -9,
      side: 0.35,
      room: 0.18,
      held: 0.7,
    },
    {
      plays: band.brass,
      notes: strum(harmonyA, '. . . . . . X x', 'C4'),
      level: -9,
      side: 0.35,
      room: 0.2,
      held: 0.6,
    },
    { plays: band.bells, notes: from(C, tuneC), level: -4, side: 0.1, room: 0.35 },
    {
      plays: band.marimba,
      notes: from(C, figure(harmonyC, '1 5 8 10 12 10 8 5', 'A3')),
      level: -6,
      side: 0.35,
      room: 0.2,
    },
    {
      plays: band.marimba,
      notes: parade.flatMap((bar) =>
        from(bar, figure(bar === A1 || bar === A2 ? harmonyA : harmonyB, '8 . 5 8 . 10 . 8', 'A3')),
      ),
      level: -10,
      side: -0.5,
      room: 0.15,
    },
    {
      plays: band.ukulele,
      notes: strum(whole, '. . X . . X . x', 'E4'),
      level: -8,
      side: 0.5,
      room: 0.1,
      strum: 0.009,
    },
    { plays: band.bass, notes: figure(whole, '1! - . 5 1! - . 5', 'E2'), level: -1.5, room: 0 },
    {
      plays: drums.kick,
      notes: parade.flatMap((bar) => from(bar, beats('x.......x.......', 8))),
      level: -4,
      room: 0,
    },
    { plays: drums.surdo, notes: beats('....x..o....x..o', 40), level: -6, room: 0.05 },
    {
      plays: drums.snare,
      notes: parade.flatMap((bar) => from(bar, beats('o,,xo,,xo,,xo,xx', 8))),
      level: -11,
      side: 0.1,
      room: 0.1,
    },
    { plays: drums.rim, notes: beats('x.x.x.xx.x.x.xx.', 40), level: -16, side: -0.35, room: 0.15 },
    { plays: drums.shaker, notes: beats('xoooxoooxoooxooo', 40), level: -12, side: 0.4, room: 0.05 },
    { plays: drums.agogoHigh, notes: beats('x.x...x.....x...', 40), level: -14, side: 0.55, room: 0.2 },
    { plays: drums.agogoLow, notes: beats('....x.....x...x.', 40), level: -14, side: 0.55, room: 0.2 },
    {
      plays: drums.conga,
      notes: [B1, C, A2, B2, 40].flatMap((bar) => from(bar - 1, beats('........xoxxoxxx', 1))),
      level: -7,
      side: -0.2,
      room: 0.12,
    },
    {
      plays: drums.cymbal,
      notes: [B1, B2].flatMap((bar) => from(bar, beats('x...............', 1))),
      level: -11,
      side: -0.2,
      room: 0.15,
    },
  ],
};
