import type { Spot } from '../land/Land.ts';
import type { Enemy, FlightPoint } from './Level.ts';

// Jet-pack soldiers who come together. Each begins just outside the picture, flies at the player and stops to fire:
// whoever looks sees them all before, and whoever lets go with the crosshair on one hits him.

/** How high one flies, where he comes from, and where he stops first. */
export interface Comer {
  up: number;
  from: [x: number, z: number];
  stops: number;
}

/**
 * Turns of 2 s after which one stops and fires again. The quick have shot him long before; the fewer there are, the more
 * of them the slow still have before them.
 */
type Turns = 1 | 2 | 3;

/** After so many units all of him is in the picture. From there on he flies at the player, and back again. */
const ENTERS = 4;
/** How much nearer he comes, and how much further away he turns, than he was then. */
const NEARER = 5.2;
const FURTHER = 0.6;
/**
 * Where he turns on his way round, if he came from the left: how far aside of his first stop. Never far from one turn to
 * the next, or he would be gone when the shell comes that was aimed at him.
 */
const ROUND = [0.2, -0.9, 0];
const AGAIN = -0.4;

/** He stops for the first time so many units before he would turn. */
const SOONER = 0.5;

export function flyer({ up, from, stops }: Comer, turns: Turns = 3, sooner = 0): Enemy {
  const [x, z] = from;
  const side = Math.sign(x);
  const seen = x - side * ENTERS;
  const early = (SOONER + sooner) / Math.hypot(stops - seen, NEARER);
  const way = [...ROUND.slice(0, turns), AGAIN, ...ROUND.slice(turns)];
  return {
    is: 'flyer',
    up,
    from,
    flies: [
      [seen, z],
      [stops + (seen - stops) * early, z - NEARER * (1 - early), 'hover'],
      ...way.map((aside, nth): FlightPoint => {
        const at: Spot = [stops + side * aside, nth % 2 === 0 ? z + FURTHER : z - NEARER];
        return nth === turns ? [...at, 'hover'] : at;
      }),
    ],
  };
}

const STEPS: Comer[] = [
  { up: 4.4, from: [10.4, 23.4], stops: 3.8 },
  { up: 5.6, from: [-10.6, 24], stops: -4 },
  { up: 6.8, from: [11.5, 24.6], stops: 5 },
  { up: 8, from: [-12.4, 25.2], stops: -5.8 },
];

/** How a squad differs from others. */
interface Manner {
  /** Units by which they stop sooner on their way to the middle. */
  sooner?: number;
  turns?: Turns;
  /** Units by which each flies higher above the one before than usual. */
  higher?: number;
  /** The first comes from the left, unless it is -1. */
  from?: 1 | -1;
}

/** Two to four, each a step higher than the one before: everybody needs his own shell. */
export const steps = (
  count: 2 | 3 | 4,
  { sooner = 0, higher = 0, turns, from: side = 1 }: Manner = {},
): Enemy[] =>
  STEPS.slice(0, count).map(({ up, from: [x, z], stops }, nth) =>
    flyer({ up: up + nth * higher, from: [side * x, z], stops: side * stops }, turns, sooner),
  );

/** Three from one side, each a step higher: all are in the picture before the first one fires. */
export const stair = (side: 1 | -1, turns?: Turns): Enemy[] => [
  flyer({ up: 4.2, from: [side * 10.5, 23.4], stops: side * 4 }, turns),
  flyer({ up: 5.4, from: [side * 11.1, 24], stops: side * 4.6 }, turns),
  flyer({ up: 6.6, from: [side * 11.7, 24.6], stops: side * 5.2 }, turns),
];
