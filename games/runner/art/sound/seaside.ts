import * as drums from '../../../../tools/art/tone/drums.ts';
import { melody } from '../../../../tools/art/tone/harmony.ts';
import * as band from '../../../../tools/art/tone/instruments.ts';
import { beats, below, chords, figure, from, octave, strum } from '../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';

/** A question and its answer, the same a step higher, and up to the top. */
const harmonyA = chords('C | Am | Dm | G | C | Am | F G | C');
const tuneA = melody(
  harmonyA,
  `
  E5! E5 . G5! . E5 D5 C5 | C5 - A4 C5 - - . .    | F5! F5 . A5! . F5 E5 D5 | D5 - B4 D5 - - D5 D#5 |
  E5! E5 . G5! . E5 G5 B5 | C6! - B5 A5 - E5 G5 - | A5! . F5 A5 B5! . G5 B5 | C6! - G5 E5 C5 - . .`,
);

/** Out on the water: long tones over a wider harmony. */
const harmonyB = chords('F | G | Em | Am | F | G | C | C7');
const tuneB = melody(
  harmonyB,
  `
  A5 - - G5 - - F5 - | G5 - - A5 - - B5 - | B5 - - G5 - - E5 - | C6 - - - A5 - - - |
  A5 - - G5 - - F5 - | B5 - - A5 - - G5 - | G5 - E5 G5 - - C6 - | C6 - - - - - . .`,
);

/** A cloud passes, and the tune gathers itself again. */
const harmonyC = chords('F | Fm | C | A7 | Dm | G7 | F | G7');
const tuneC = melody(
  harmonyC,
  `
  C5 F5 A5 C6 . A5 . .    | C5 F5 G#5 C6 . G#5 . .  | G5 - E5 - C5 E5 G5 .       | G5 - E5 - C#5 E5 G5 .    |
  F5! F5 . A5! . F5 E5 D5 | G5! G5 . B5! . G5 F5 D5 | A5! . A5 C6! . A5 G5 F5    | G5 G5 A5 B5 B5! C6 D6! . `,
);

/** Bars in which the five verses begin. */
const [A1, A2, B, C, A3] = [0, 8, 16, 24, 32];
const verses = [
  from(A1, harmonyA),
  from(A2, harmonyA),
  from(B, harmonyB),
  from(C, harmonyC),
  from(A3, harmonyA),
];
const whole = verses.flat();

const driving = (bar: number) => from(bar, strum(harmonyA, 'X . x x . x X x', 'E4'));

/** Music of the classic race: a steel pan and a whistle on a sunny seaside, a ukulele that drives along. */
export const seaside: Song = {
  tempo: 136,
  bars: 40,
  parts: [
    {
      plays: band.steelPan,
      notes: [...tuneA, ...from(A2, tuneA), ...from(C, tuneC), ...from(A3, tuneA)],
      level: 0,
      side: -0.1,
      room: 0.2,
    },
    {
      plays: band.steelPan,
      notes: [...from(B, figure(harmonyB, '5 8 10 8 12 10 8 5', 'C4')), ...from(A3, below(tuneA, harmonyA))],
      level: -7,
      side: 0.4,
      room: 0.22,
    },
    { plays: band.whistle, notes: from(B, tuneB), level: -1, side: 0.1, room: 0.28, held: 0.97 },
    {
      plays: band.whistle,
      notes: from(A2, below(tuneA, harmonyA)),
      level: -6,
      side: 0.3,
      room: 0.28,
      held: 0.97,
    },
    { plays: band.bells, notes: from(A3, octave(tuneA, 1)), level: -12, side: -0.4, room: 0.28 },
    {
      plays: band.ukulele,
      notes: [
        ...[A1, A2, A3].flatMap(driving),
        ...from(B, strum(harmonyB, 'X x . X x . X x', 'E4')),
        ...from(C, strum(harmonyC, 'X . . x . . X .', 'E4')),
      ],
      level: -6,
      side: -0.45,
      room: 0.1,
      strum: 0.011,
    },
    {
      plays: band.marimba,
      notes: [A1, A2, C, A3].flatMap((bar) =>
        from(bar, figure(bar === C ? harmonyC : harmonyA, '. 5 . 8 . 5 . 8', 'C4')),
      ),
      level: -11,
      side: 0.5,
      room: 0.16,
    },
    { plays: band.bass, notes: figure(whole, '1! - . 1 5 - 3 5', 'E2'), level: -1.5, room: 0 },
    {
      plays: drums.kick,
      notes: [A1, A2, B, A3].flatMap((bar) => from(bar, beats('x.....x.x.......', 8))),
      level: -2,
      room: 0,
    },
    { plays: drums.kick, notes: from(C, beats('x...............', 8)), level: -4, room: 0 },
    { plays: drums.clap, notes: beats('....x.......x...', 40), level: -9, side: 0.1, room: 0.25 },
    { plays: drums.shaker, notes: beats('o,x,o,x,o,x,o,x,', 40), level: -11, side: 0.35, room: 0.05 },
    {
      plays: drums.tambourine,
      notes: [A2, A3].flatMap((bar) => from(bar, beats('..o...o...o...x.', 8))),
      level: -15,
      side: -0.5,
      room: 0.1,
    },
    { plays: drums.hat, notes: from(B, beats('..x...x...x...x.', 8)), level: -15, side: -0.3, room: 0.05 },
    { plays: drums.conga, notes: beats('......o...x.o...', 40), level: -11, side: -0.3, room: 0.12 },
    {
      plays: drums.bongo,
      notes: [A2, B, C, A3, 40].flatMap((bar) => from(bar - 1, beats('........x.ox.oxo', 1))),
      level: -9,
      side: 0.3,
      room: 0.12,
    },
    {
      plays: drums.cymbal,
      notes: [B, A3].flatMap((bar) => from(bar, beats('x...............', 1))),
      level: -11,
      side: 0.2,
      room: 0.15,
    },
  ],
};
