/*
 * Composes the music of the levels from three tunes of eight bars, each with its own chords. Every
 * tune is written as if it began at bar 0, and then moved to the bar of its verse. The verses run
 * A, B, A, C, B: marimba carries A and C, the whistle carries B, and repeats gain a second voice.
 * Ukulele and bass follow the joined chords of all verses, so the accompaniment changes with the
 * harmony by itself.
 */
import * as drums from '../../../../tools/art/tone/drums.ts';
import { melody } from '../../../../tools/art/tone/harmony.ts';
import * as band from '../../../../tools/art/tone/instruments.ts';
import { beats, below, chords, figure, from, octave, strum } from '../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';

/** Villains on tiptoe: short steps, a pause to look round, and on. */
const harmonyA = chords('Am | Am | Dm | Am | F | C | E7 | Am');
/**
 * Eight entries to a bar and one bar to each chord of harmonyA. The notes lean on the chord: bar 7
 * walks through B, D, G# and E, the four notes of E7.
 */
const tuneA = melody(
  harmonyA,
  `
  A4! . C5 . E5 . . .     | . . E5 F5 E5! . C5 .  | D5! . F5 . A5 . . .   | . . A5 G#5 A5! . E5 . |
  F5! . A5 . C6 . A5 .    | G5! . E5 . C5 . . .   | B4 . D5 . G#5! . E5 . | A5! . . . A4 . . .`,
);

/** The glove comes round the corner, whistling. */
const harmonyB = chords('C | G | Am | F | C | G | F G | C');
/**
 * Bar 7 has two chords, F and G, and the tune turns with them: A and C in its first half, B and D
 * in its second.
 */
const tuneB = melody(
  harmonyB,
  `
  E5! - - G5 - - C6 -   | B5 - - A5 G5 - D5 -   | C5! - - E5 - - A5 -   | A5 - G5 - F5 - . .   |
  E5! - - G5 - - C6 -   | D6 - - C6 B5 - G5 -   | A5 - C6 - B5 - D6 -   | C6! - - - - . . .`,
);

/** A chase over the roofs. */
const harmonyC = chords('Dm | Am | E7 | Am | Dm | Am | F | E7');
/**
 * Its last bar runs down the notes of E7, matching the chord on which harmonyC ends.
 */
const tuneC = melody(
  harmonyC,
  `
  D5 F5 A5 F5 D6! . A5 .  | C6 A5 E5 A5 C6! . A5 . | B5 G#5 E5 G#5 B5! . D6 . | C6 A5 E5 A5 C6 . . .  |
  D5 F5 A5 F5 D6! . A5 .  | C6 A5 E5 A5 C6! . E6 . | F5 A5 C6 A5 F6! . C6 .   | E6 D6 B5 G#5 E5 . . .`,
);

/** Bars in which the five verses begin. */
const [A1, B1, A2, C, B2] = [0, 8, 16, 24, 32];
/**
 * Each start lies eight bars after the one before, the length of a verse. A longer harmony would
 * run into the next verse unless the later starts move too.
 */
const verses = [
  from(A1, harmonyA),
  from(B1, harmonyB),
  from(A2, harmonyA),
  from(C, harmonyC),
  from(B2, harmonyB),
];
/**
 * One run of chords through the song, for the parts that never pause between verses.
 */
const whole = verses.flat();
/**
 * The last verse begins at 32 and lasts eight bars, so the song ends at 40. Rim, kick and shaker
 * are given this length too; a further verse needs it raised.
 */
const BARS = 40;

/** Music of the levels: a cheeky caper on wooden bars, plucked strings and a whistle. */
export const caper: Song = {
  tempo: 124,
  bars: BARS,
  swing: 0.3,
  parts: [
    {
      plays: band.marimba,
      notes: [...tuneA, ...from(A2, tuneA), ...from(C, tuneC)],
      level: 0,
      side: -0.1,
      room: 0.15,
    },
    { plays: band.marimba, notes: from(A2, below(tuneA, harmonyA)), level: -6, side: 0.35, room: 0.15 },
    {
      plays: band.whistle,
      notes: [...from(B1, tuneB), ...from(B2, tuneB)],
      level: -1,
      side: 0.1,
      room: 0.25,
    },
    { plays: band.accordion, notes: from(B2, octave(tuneB, -1)), level: -9, side: -0.3, room: 0.2 },
    {
      plays: band.ukulele,
      notes: strum(whole, '. . X . . . X x', 'E4'),
      level: -8,
      side: 0.45,
      room: 0.1,
      strum: 0.01,
    },
    { plays: band.bass, notes: figure(whole, '1! . 5 . 1! . 5 3', 'E2'), level: -2, room: 0, held: 0.55 },
    {
      plays: band.brass,
      notes: from(C, strum(harmonyC, 'X . . x . . X .', 'C4')),
      level: -12,
      side: 0.3,
      room: 0.2,
      held: 0.4,
    },
    { plays: drums.rim, notes: beats('....x.......x.o.', BARS), level: -10, side: -0.2, room: 0.15 },
    { plays: drums.kick, notes: beats('x.......x..o....', BARS), level: -6, room: 0 },
    { plays: drums.shaker, notes: beats('o,x,o,x,o,x,o,xo', BARS), level: -15, side: 0.4, room: 0.05 },
    {
      plays: drums.block,
      notes: [A1, A2].flatMap((bar) => from(bar, beats('..........x.x...', 8))),
      level: -13,
      side: -0.45,
      room: 0.2,
    },
    {
      plays: drums.bongo,
      notes: [C, B2].flatMap((bar) => from(bar, beats('x.oox.o.x.oox.xo', 8))),
      level: -11,
      side: 0.25,
      room: 0.1,
    },
  ],
};
