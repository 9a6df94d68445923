import * as drums from '../../../../tools/art/tone/drums.ts';
import * as band from '../../../../tools/art/tone/instruments.ts';
import { beats, tune } from '../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';

// Short calls in the key of the boutique's music.

/** The look is right: up the stairs, and a bow. */
export const success: Song = {
  tempo: 140,
  bars: 2,
  parts: [
    {
      plays: band.marimba,
      notes: tune('F5 A5 C6 F6! . C6 F6 A6! - - - - . . . . | .'),
      level: 0,
      room: 0.25,
    },
    {
      plays: band.bells,
      notes: tune('. . . . . . . . A6+C7! . . F7 . . . . | .'),
      level: -6,
      side: 0.3,
      room: 0.35,
    },
    { plays: band.bass, notes: tune('F3 . . . C3 . . . F3! - - - . . . . | .'), level: -5 },
    { plays: drums.cymbal, notes: beats('........x.......................', 2), level: -13, room: 0.2 },
  ],
};

/** Nearly: two steps down, and one up again. */
export const fail: Song = {
  tempo: 120,
  bars: 2,
  parts: [
    {
      plays: band.whistle,
      notes: tune('A5! - - - F5 - - - D5 - - - E5 - - - | - - . . . . . .'),
      level: 0,
      room: 0.25,
    },
    { plays: band.marimba, notes: tune('F4 . . . D4 . . . Bb3 . . . C4 . . . | .'), level: -4, room: 0.2 },
  ],
};

/** Coins fall into a purse. */
export const gold: Song = {
  tempo: 300,
  bars: 2,
  parts: [
    { plays: band.bells, notes: tune('C7 . F7 . A6 . F7! . C7 . F7! . . . . . | .'), level: 0, room: 0.15 },
    { plays: drums.tambourine, notes: beats('o...o...o...o...................', 2), level: -12 },
  ],
};

/** Something new is on: it glitters once. */
export const shine: Song = {
  tempo: 260,
  bars: 2,
  parts: [
    { plays: band.bells, notes: tune('C6 F6 A6 C7! . F7 . . . . . . . . . . | .'), level: 0, room: 0.4 },
  ],
};

/** All three stars. */
export const star: Song = {
  tempo: 150,
  bars: 2,
  parts: [
    { plays: band.steelPan, notes: tune('C6! . . F6! . . A6! - - - . . . . . . | .'), level: 0, room: 0.3 },
    { plays: band.bells, notes: tune('. . . . . . C7+F7! . . . . . . . . . | .'), level: -5, room: 0.4 },
  ],
};

/** The pattern is on to the last corner. */
export const correct: Song = {
  tempo: 220,
  bars: 2,
  parts: [
    { plays: band.marimba, notes: tune('C6 . F6! . . . . . . . . . . . . . | .'), level: 0, room: 0.3 },
  ],
};
