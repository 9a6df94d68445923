import * as drums from '../../../../tools/art/tone/drums.ts';
import { bandpass, lowpass } from '../../../../tools/art/tone/filter.ts';
import { air, slide } from '../../../../tools/art/tone/gestures.ts';
import * as band from '../../../../tools/art/tone/instruments.ts';
import { beats, tune } from '../../../../tools/art/tone/score.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';
import { mix, noise, RATE, scale, strike, type Wave } from '../../../../tools/art/tone/wave.ts';

/** A runner shoots ahead: air rushes past, four quick steps up, which stay in the music's key when all is raised. */
export const speedUp: Song = {
  tempo: 190,
  bars: 1,
  parts: [
    { plays: band.rush, notes: tune('C5 - . .'), level: -9, room: 0.1, held: 0.85 },
    {
      plays: band.steelPan,
      notes: tune('G5 C6 D6 G6! . . . . . . . . . . . .'),
      level: 0,
      room: 0.2,
      held: 2,
    },
  ],
};

/** Feet leave the ground: two light tones up. */
export const jump: Song = {
  tempo: 440,
  bars: 1,
  parts: [{ plays: band.marimba, notes: tune('E5 B5 . . . . . . . . . . . . . .'), level: 0, room: 0.05 }],
};

/** Feet come down on wood. */
export function land(): Wave {
  const soles = bandpass(noise(0.09, 7), 750, 0.8).map((value, at) => value * strike(at / RATE, 0.001, 0.08));
  return mix(
    scale(slide(0.16, 250, 120, 40), 0.6),
    scale(slide(0.12, 620, 430, 50), 0.5),
    scale(slide(0.05, 1250, 980, 60), 0.2),
    scale(soles, 2.2),
  );
}

/** Somebody sinks into soft puffs: they breathe out under him. */
export function puff(): Wave {
  const breath = lowpass(air(0.42, 1100, 260, 0.1, 5), 1200);
  return mix(scale(slide(0.3, 210, 75, 16), 0.5), scale(breath, 2.4));
}

/** Somebody falls into the sea: a plop, and water that comes down again. */
export const splash: Song = {
  tempo: 200,
  bars: 1,
  parts: [
    { plays: drums.surdo, notes: beats('x...............'), level: -3, room: 0.1 },
    { plays: drums.openHat, notes: beats('.x.o.,..........'), level: -8, room: 0.3 },
    { plays: band.rush, notes: tune('G4 - - . . . . .'), level: 0, room: 0.2, held: 0.9 },
  ],
};

/** One rival fewer in front: a small bell, higher than the last. */
export const overtake: Song = {
  tempo: 300,
  bars: 1,
  parts: [{ plays: band.bells, notes: tune('G5 D6! . . . . . . . . . . . . . .'), level: 0, room: 0.2 }],
};

/** A coin falls into the purse. */
export const coin: Song = {
  tempo: 320,
  bars: 1,
  parts: [{ plays: band.steelPan, notes: tune('C6 . G6! . . . . . . . . . . . . .'), level: 0, room: 0.12 }],
};

/** The finish: a call of the brass, and everybody claps. */
export const win: Song = {
  tempo: 132,
  bars: 2,
  parts: [
    {
      plays: band.brass,
      notes: tune('G4+C5 . G4+C5 G4+C5 C5+E5 . D5+F5 . C5+E5+G5! - - - - . . . | .'),
      level: 0,
      room: 0.25,
    },
    {
      plays: band.bells,
      notes: tune('. . . . . . . . C6 E6 G6 C7! . . . . | .'),
      level: -4,
      side: 0.3,
      room: 0.3,
    },
    { plays: band.bass, notes: tune('C3 . C3 . G3 . G3 . C3! - - - . . . . | .'), level: -4 },
    { plays: drums.snare, notes: beats('x.xxx.x.x.......................', 2), level: -6, room: 0.15 },
    { plays: drums.cymbal, notes: beats('........x.......................', 2), level: -8, side: -0.2 },
    {
      plays: drums.clap,
      notes: beats('..........x.x.x.................', 2),
      level: -9,
      side: 0.2,
      room: 0.3,
    },
  ],
};
