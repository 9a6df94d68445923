import * as drums from '../../../../tools/art/tone/drums.ts';
import * as band from '../../../../tools/art/tone/instruments.ts';
import { beats, tune } from '../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';

// What the screens say. Short calls in the key of the music, so that they never rub against it.

/** The town cheers: brass, bells and hands. */
export const win: Song = {
  tempo: 138,
  bars: 2,
  parts: [
    {
      plays: band.brass,
      notes: tune('C5 . C5 E5 G5 . E5 . C5+E5+G5! - - - - . . . | .'),
      level: 0,
      room: 0.25,
      held: 0.8,
    },
    {
      plays: band.marimba,
      notes: tune('. . . . . . . . C6 E6 G6 C7! . . . . | .'),
      level: -2,
      side: 0.3,
      room: 0.3,
    },
    { plays: band.bass, notes: tune('C3 . . . G3 . . . C3! - - - . . . . | .'), level: -4 },
    { plays: drums.snare, notes: beats('x.xxx.x.x.......................', 2), level: -8, room: 0.15 },
    {
      plays: drums.clap,
      notes: beats('..........x.x.x.................', 2),
      level: -9,
      side: 0.2,
      room: 0.3,
    },
  ],
};

/** The band gives up, one step after the other. */
export const fail: Song = {
  tempo: 150,
  bars: 2,
  parts: [
    {
      plays: band.brass,
      notes: tune('E4! - - . D#4! - - . D4! - - . C#4! - - - | - - . . . . . .'),
      level: 0,
      room: 0.2,
    },
    { plays: drums.surdo, notes: beats('............x...................', 2), level: -8 },
  ],
};

/** Coins fall into a bag. */
export const coins: Song = {
  tempo: 300,
  bars: 2,
  parts: [
    { plays: band.bells, notes: tune('E6 G6 B6! E7 G6 B6 E7! . . . . . . . . . | .'), level: 0, room: 0.15 },
    { plays: drums.tambourine, notes: beats('x.ox.ox.........................', 2), level: -8, side: 0.2 },
  ],
};

/** Another one, quick! */
export const combo: Song = {
  tempo: 320,
  bars: 2,
  parts: [
    {
      plays: band.steelPan,
      notes: tune('C5 E5 G5 C6! . . . . . . . . . . . . | .'),
      level: 0,
      room: 0.2,
      held: 2,
    },
    { plays: drums.clap, notes: beats('......x.........................', 2), level: -6, room: 0.2 },
  ],
};

/** Something new to wear. */
export const unlock: Song = {
  tempo: 260,
  bars: 3,
  parts: [
    {
      plays: band.bells,
      notes: tune('C6 E6 G6 C7! . G6 C7 E7! . . . . . . . . | . | .'),
      level: 0,
      room: 0.3,
    },
    { plays: band.pad, notes: tune('C4+E4+G4 - - - - - - - . . . . . . . . | . | .'), level: -8, room: 0.3 },
  ],
};
