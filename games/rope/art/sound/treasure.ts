/*
 * Writes one sixteen-bar tune out of two halves of eight bars. Each half has its chords and a
 * melody set over them; the bells play the first melody and the steel pan answers with the second.
 * The accompaniment doesn't change hands: it follows both rows of chords joined together, while
 * shaker and conga repeat one pattern for the length of the song.
 */
import * as drums from '../../../../tools/art/tone/drums.ts';
import { melody } from '../../../../tools/art/tone/harmony.ts';
import * as band from '../../../../tools/art/tone/instruments.ts';
import { beats, chords, figure, from, strum } from '../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';

/** Lanterns, gold and nobody there. */
const harmonyA = chords('C | Em | F | G | C | Am | Dm | G7');
/**
 * Eight bars for eight chords, with eight steps in each bar; a dash holds the note before it.
 */
const tuneA = melody(
  harmonyA,
  `
  G5 - - E5 C6 - - -   | B5 - - G5 E5 - - -   | A5 - - F5 C6 - - A5   | B5 - - - D6 - - -  |
  E6 - - C6 G5 - - -   | A5 - - C6 E6 - - -   | D6 - - A5 F5 - - A5   | B5 - G5 - F5 - D5 -`,
);
const harmonyB = chords('F | C | F | C | Dm | Am | F | G');
const tuneB = melody(
  harmonyB,
  `
  C6 - A5 - F5 - A5 -  | G5 - - - E5 - - -    | C6 - A5 - F5 - A5 -   | C6 - - - G5 - - -  |
  D6 - - A5 F5 - - -   | C6 - - A5 E5 - - -   | F5 - A5 - C6 - A5 -   | B5 - - - - - . .`,
);

/**
 * Bars in one half. It moves the second chords and the second melody alike, so that they start
 * together; a longer half needs a new BARS too.
 */
const B = 8;
const whole = [...harmonyA, ...from(B, harmonyB)];
const BARS = 16;

/** Music of the treasure room and the shop stand: bells over a lazy ukulele. */
export const treasure: Song = {
  tempo: 100,
  bars: BARS,
  swing: 0.2,
  parts: [
    { plays: band.bells, notes: tuneA, level: 0, side: -0.15, room: 0.4 },
    { plays: band.steelPan, notes: from(B, tuneB), level: 0, side: 0.1, room: 0.3 },
    {
      plays: band.marimba,
      notes: figure(whole, '1 5 8 10 8 5 8 5', 'C4'),
      level: -9,
      side: 0.35,
      room: 0.25,
    },
    {
      plays: band.ukulele,
      notes: strum(whole, 'X . x . X . x x', 'E4'),
      level: -9,
      side: -0.4,
      strum: 0.014,
    },
    { plays: band.pad, notes: strum(whole, 'x - - - - - - -', 'C4'), level: -14, room: 0.3 },
    { plays: band.bass, notes: figure(whole, '1! - . 5 - . 1 .', 'E2'), level: -4, room: 0 },
    { plays: drums.shaker, notes: beats('o...x...o...x.o.', BARS), level: -16, side: 0.4 },
    { plays: drums.conga, notes: beats('....x.....o.x...', BARS), level: -12, side: -0.25, room: 0.15 },
  ],
};
