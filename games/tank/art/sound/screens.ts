import * as drums from '../../../../tools/art/tone/drums.ts';
import * as band from '../../../../tools/art/tone/instruments.ts';
import { beats, tune } from '../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';

// Short calls in the key of the march.

/** The troop throws its caps into the air. */
export const win: Song = {
  tempo: 132,
  bars: 2,
  parts: [
    {
      plays: band.brass,
      notes: tune('G4 C5 E5 G5! . E5 G5 . C5+E5+G5+C6! - - - - - . . | .'),
      level: 0,
      room: 0.25,
      held: 0.8,
    },
    {
      plays: band.bells,
      notes: tune('. . . . . . . . C6 E6 G6 C7! . G6 C7! . | .'),
      level: -4,
      side: 0.3,
      room: 0.3,
    },
    { plays: band.bass, notes: tune('C3 . . . G3 . . . C3! - - - . . . . | .'), level: -4 },
    { plays: drums.snare, notes: beats('xoxxx.xoxooooooox...............', 2), level: -8, room: 0.15 },
    { plays: drums.cymbal, notes: beats('........x.......................', 2), level: -10, room: 0.2 },
  ],
};

/** The wind-up motor runs down. */
export const lose: Song = {
  tempo: 140,
  bars: 2,
  parts: [
    {
      plays: band.brass,
      notes: tune('G4! - - . F#4! - - . F4! - - . E4! - - - | - - - . . . . .'),
      level: 0,
      room: 0.2,
    },
    {
      plays: band.marimba,
      notes: tune('. . . . . . . . . . . . E3! . . . | D#3 . . . C3! . . .'),
      level: -3,
      room: 0.2,
    },
    { plays: drums.surdo, notes: beats('............x...x.......x.......', 2), level: -7 },
  ],
};

/** A coin falls into the purse. */
export const coin: Song = {
  tempo: 320,
  bars: 2,
  parts: [
    { plays: band.bells, notes: tune('G5+D6 . G6! . . . . . . . . . . . . . | .'), level: 0, room: 0.12 },
    { plays: drums.tambourine, notes: beats('o...............................', 2), level: -10 },
  ],
};
