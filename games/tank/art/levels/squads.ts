import type { Enemy } from './Level.ts';

// Jet-pack soldiers who come together. Each begins just outside the picture, stops near its middle and fires: whoever
// looks sees them all before.

/** How high one flies, where he comes from, and where he stops first. */
export interface Comer {
  up: number;
  from: [x: number, z: number];
  stops: number;
}

/**
 * Turns of 2 to 3 s after which one stops and fires again. The quick have shot him long before; the fewer there are, the
 * more of them the slow still have before them.
 */
type Turns = 1 | 2 | 3;

/** Where he turns on his way round, if he came from the left: how far aside, and so much further away. */
const ROUND = [
  [-5, 3],
  [6, 5],
  [-5, 5],
] as const;
/** His second stop, and how much further away it is. */
const AGAIN = { aside: -1.6, further: 4 };

export function flyer({ up, from, stops }: Comer, turns: Turns = 3): Enemy {
  const [x, z] = from;
  const side = Math.sign(x);
  const round = ROUND.map(([aside, further]): [number, number] => [side * aside, z + further]);
  return {
    is: 'flyer',
    up,
    from,
    flies: [
      [stops, z, 'hover'],
      ...round.slice(0, turns),
      [side * AGAIN.aside, z + AGAIN.further, 'hover'],
      ...round.slice(turns),
    ],
  };
}

const STEPS: Comer[] = [
  { up: 4.4, from: [11.3, 27], stops: 2.1 },
  { up: 5.6, from: [-11.4, 27.7], stops: -1.2 },
  { up: 6.8, from: [12.4, 28.4], stops: 1.2 },
  { up: 8, from: [-13.5, 29.1], stops: -2.1 },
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
    flyer(
      { up: up + nth * higher, from: [side * x, z], stops: side * (stops + Math.sign(x) * sooner) },
      turns,
    ),
  );

/** Three from one side, each a step higher: all are in the picture before the first one fires. */
export const stair = (side: 1 | -1, turns?: Turns): Enemy[] => [
  flyer({ up: 4.2, from: [side * 12.4, 27], stops: side * 1.4 }, turns),
  flyer({ up: 5.4, from: [side * 12.2, 27.7], stops: side * 0.2 }, turns),
  flyer({ up: 6.6, from: [side * 12.4, 28.4], stops: side * -1 }, turns),
];

/** Where the picture ends to each side, as a share of the way from the camera, which stands behind the player. */
const EDGE = { share: 0.2625, camera: 13 };

/** Side by side at nearly one height: a good shell takes its target's neighbours along. +1 is the left side. */
export const row = (count: 2 | 3, side: 1 | -1, far = 27): Enemy[] =>
  Array.from({ length: count }, (_, nth) =>
    flyer({
      up: 5 + nth * 0.3,
      from: [side * ((far + EDGE.camera) * EDGE.share + 1 + nth * 0.8), far + nth * 0.4],
      stops: side * (0.4 + nth * 1.6),
    }),
  );
