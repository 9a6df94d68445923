import type { Share } from '../../../engine/Share.ts';

/** How fast runners go, in world units per tick. */
export const PACES = {
  forward: 0.028,
  mostBoost: 0.08,
  /** At full stick. */
  sideways: 0.035,
  climb: 0.0125,
  /** Upwards and forwards, heaving over a ledge. */
  vault: 0.0075,
} as const;

/** How runners move. Heights and falls are units per second. */
export const SPEED = {
  ...PACES,
  /** What a boost loses each tick. */
  boostDecay: 0.00002,
  /** Of the sideways speed, while climbing. */
  sidewaysOnWall: 0.3 satisfies Share,
  /** Upwards, where a jump names no height. */
  jump: 4.5,
  /** The most that a falling runner reaches. */
  fall: 3.5,
  /** The same while running along a wall. */
  fallOnWall: 0.015,
  gravity: 11,
  /** What a runner loses who runs out behind the finish. */
  runOut: 0.01,
  /** Share of his height that he loses there each tick, beside his fall: a hop stays one, a flight ends soon. */
  dive: 0.05 satisfies Share,
} as const;

/** Seconds by which each runner is ahead of the one before him in what all do: standing there, and running. */
export const OUT_OF_STEP = { idle: 1.1, run: 0.13 } as const;

/** Degrees that a runner turns at most. */
export const MOST_TURN = 35;

/** Boosts from which on the little trails, the speed lines, the long landing and the somersault show. */
export const FAST = { trail: 0.02, land: 0.025, lines: 0.04, roll: 0.06 } as const;

/** The speed-up prop: the player's own jumps that charge one, how many he can hold, and the boost of each. */
export const SPEED_UP_PROP = { jumps: 9, most: 2, boost: 0.036 } as const;
