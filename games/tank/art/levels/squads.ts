import type { Enemy } from './Level.ts';

// Jet-pack soldiers who come together. Each begins just outside the picture, stops near its middle and fires: whoever
// looks sees them all before. Their way round is long enough for a slow player to be hit only once.

/** How high one flies, where he comes from, and where he stops first. */
export interface Comer {
  up: number;
  from: [x: number, z: number];
  stops: number;
}

/** How he goes round from there, if he came from the left: how far aside, and so much further away. */
const ROUND = [
  [-5, 4],
  [6, 8],
  [-5, 9],
] as const;
/** His second stop, and how much further away it is. */
const AGAIN = { aside: -1.6, further: 6 };

export function flyer({ up, from, stops }: Comer): Enemy {
  const [x, z] = from;
  const side = Math.sign(x);
  return {
    is: 'flyer',
    up,
    from,
    flies: [
      [stops, z, 'hover'],
      ...ROUND.map(([aside, further]): [number, number] => [side * aside, z + further]),
      [side * AGAIN.aside, z + AGAIN.further, 'hover'],
    ],
  };
}

const STEPS: Comer[] = [
  { up: 4.4, from: [11.3, 27], stops: 2.1 },
  { up: 5.6, from: [-11.4, 27.7], stops: -1.2 },
  { up: 6.8, from: [12.4, 28.4], stops: 1.2 },
  { up: 8, from: [-13.5, 29.1], stops: -2.1 },
];

/** Two to four, each a step higher than the one before: everybody needs his own shell. */
export const steps = (count: 2 | 3 | 4, sooner = 0): Enemy[] =>
  STEPS.slice(0, count).map(({ up, from, stops }) =>
    flyer({ up, from, stops: stops + Math.sign(from[0]) * sooner }),
  );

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
