import * as drums from './drums.ts';
import * as band from './instruments.ts';
import { beats, tune } from './score.ts';
import type { Song } from './song.ts';

/** A wooden key gives way under the finger. */
export const button: Song = {
  tempo: 440,
  bars: 2,
  parts: [
    {
      plays: band.marimba,
      notes: tune('C6 G6! . . . . . . . . . . . . . . | .'),
      level: 0,
      room: 0.04,
    },
    { plays: drums.block, notes: beats('x...............................', 2), level: -4, room: 0.04 },
  ],
};
