import * as band from '../../../../tools/art/tone/instruments.ts';
import { tune } from '../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';

// What the screens say, in the key of the music.

/** A coin falls into the purse. */
export const coin: Song = {
  tempo: 320,
  bars: 2,
  parts: [
    { plays: band.bells, notes: tune('F5+C6 . F6! . . . . . . . . . . . . . | .'), level: 0, room: 0.15 },
  ],
};

/** A nail has turned out well: it twinkles. */
export const praise: Song = {
  tempo: 220,
  bars: 2,
  parts: [
    { plays: band.bells, notes: tune('A5 . C6 . F6! . . . . . . . . . . . | .'), level: 0, room: 0.35 },
    { plays: band.pad, notes: tune('F4+A4+C5 - - - - - . . . . . . . . . . | .'), level: -8, room: 0.2 },
  ],
};

/** The last nail is done: light runs over all five. */
export const win: Song = {
  tempo: 150,
  bars: 2,
  parts: [
    {
      plays: band.bells,
      notes: tune('C6 F6 A6 C7 F7! . . . . . . . . . . . | .'),
      level: 0,
      side: 0.2,
      room: 0.4,
    },
    { plays: band.marimba, notes: tune('F5 . A5 . C6! . . . . . . . . . . . | .'), level: -4, room: 0.3 },
  ],
};

/** She turns her hand and is happy. */
export const joy: Song = {
  tempo: 112,
  bars: 3,
  parts: [
    {
      plays: band.marimba,
      notes: tune('C5 F5 A5 C6 - A5 C6 - | F6! - - - C6+F6 - - - | .'),
      level: 0,
      room: 0.3,
    },
    {
      plays: band.pad,
      notes: tune('F4+A4+C5 - - - Bb4+D5 - C5+E5 - | F4+A4+C5 - - - - - . . | .'),
      level: -6,
    },
    {
      plays: band.bells,
      notes: tune('. . . . . . . . | . . F7 A7 C8 . . . | .'),
      level: -10,
      side: 0.3,
      room: 0.5,
    },
    { plays: band.bass, notes: tune('F2 - - . Bb2 - C3 - | F2! - - - - . . . | .'), level: -5 },
  ],
};

/** Something new to play with. */
export const unlock: Song = {
  tempo: 150,
  bars: 2,
  parts: [
    {
      plays: band.marimba,
      notes: tune('F4+C5 . . Bb4+D5 . . C5+F5+A5! . . . . . . . . . | .'),
      level: 0,
      room: 0.25,
    },
    {
      plays: band.bells,
      notes: tune('. . . . . . C6 F6 A6 C7! . . . . . . | .'),
      level: -5,
      side: 0.3,
      room: 0.35,
    },
  ],
};
