import { MathUtils } from 'three';
import { type Move, round, through } from '../../../../../tools/art/figure/moves/Move.ts';
import { even, mirror, type Pose, pose } from '../../../../../tools/art/figure/moves/pose.ts';
import { reach } from '../../../../../tools/art/figure/moves/reach.ts';
import { stride } from '../../../../../tools/art/figure/moves/stride.ts';
import type { Point } from '../../../../../tools/art/shape/Shape.ts';

// Moves at walls, over ledges and on slides.

/** How fast runners climb, in lengths of the rig a second. */
const CLIMBS = 75;
/** The wall has soft pads, so that its face is nearer than what stops a runner. */
const WALL = 7;
/** Where wrists and ankles are while they hold on to the wall: how far up they reach, and how far down they go. */
const HAND = { out: 7.5, from: 35, to: 20, z: WALL - 3.2 };
const FOOT = { out: 6, from: 12.5, to: 4, z: WALL - 7 };
const PULL = (2 * (HAND.from - HAND.to)) / CLIMBS;

const climbing = pose({
  hips: [2, 0, 6],
  moved: [-0.8, 0, -4.5],
  chest: [-4, 0, -6],
  head: [-20, 0, 4],
  footL: 20,
  footR: 20,
  mouth: [0.9, 0.9],
});
const trunk = round([
  [0, climbing],
  [0.5, mirror(climbing)],
]);

/** It goes down with the wall for half of the time; then it reaches up again, a little off the wall. */
function holdAt(share: number, side: 1 | -1, { out, from, to, z }: typeof HAND): Point {
  const way = ((share % 1) + 1) % 1;
  if (way < 0.5) return [side * out, MathUtils.lerp(from, to, way * 2), z];
  const back = way * 2 - 1;
  const off = 3 * Math.sin(back * Math.PI);
  return [side * (out + off), MathUtils.lerp(to, from, MathUtils.smoothstep(back, 0, 1)), z - off];
}

const LIMBS = [
  ['armL', 1, HAND, 0],
  ['armR', -1, HAND, 0.5],
  ['legL', 1, FOOT, 0.5],
  ['legR', -1, FOOT, 0],
] as const;

export const clim: Move = {
  lasts: PULL,
  at: (share) =>
    LIMBS.reduce(
      (pose, [limb, side, hold, later]) => reach(pose, limb, holdAt(share + later, side, hold)),
      trunk(share),
    ),
  loops: true,
  wind: [0, -CLIMBS, 0],
  keys: 16,
};

/**
 * Heaving over a ledge ("cheng": to prop up): pushing down on it, a knee on the ledge, and on. The edge
 * is at the height of the hips when it begins, and at that of the feet after half of the time.
 */
export const cheng: Move = {
  lasts: 1,
  at: through([
    [
      0,
      even({
        hips: [10, 0, 0],
        moved: [0, 0, -3],
        spine: [8, 0, 0],
        head: [-24, 0, 0],
        arms: [78, 34, 0],
        elbows: 84,
        legs: [14, 12, 0],
        knees: 50,
        feet: -30,
      }),
    ],
    [
      0.24,
      pose({
        hips: [30, 0, -4],
        moved: [0, 0, -2],
        spine: [12, 0, 0],
        chest: [6, 0, 0],
        head: [-40, 0, 0],
        armL: [34, 28, 0],
        armR: [34, 28, 0],
        elbowL: 14,
        elbowR: 14,
        legL: [60, 40, 0],
        kneeL: 110,
        legR: [-10, 8, 0],
        kneeR: 24,
        footR: -40,
        mouth: [0.9, 0.8],
      }),
    ],
    [
      0.46,
      pose({
        hips: [34, 0, -8],
        spine: [10, 0, 0],
        chest: [4, 0, 0],
        head: [-38, 0, 4],
        armL: [30, 30, 0],
        armR: [6, 34, 0],
        elbowL: 20,
        elbowR: 30,
        legL: [106, 24, 0],
        kneeL: 116,
        footL: 6,
        legR: [-16, 8, 0],
        kneeR: 40,
        footR: -40,
      }),
    ],
    [0.74, { ...stride(0.15), moved: [0, -1.5, 0] }],
    [1, stride(0)],
  ]),
  wind: [0, -45, -45],
  keys: 20,
};

/** On his seat, legs ahead, leaning back: the floor of the slide is just below him. */
const sliding = pose({
  hips: [-46, -12, 0],
  moved: [0, -8.2, -2],
  spine: [12, 0, 0],
  chest: [16, 8, 0],
  head: [22, 6, 0],
  armL: [30, 100, 0],
  elbowL: 18,
  armR: [-20, 60, 0],
  elbowR: 30,
  legL: [40, 8, 0],
  kneeL: 4,
  footL: 18,
  legR: [58, 12, 0],
  kneeR: 60,
  footR: 8,
  mouth: [1.25, 1.9],
});
/** Both hands in the air. */
const cheering: Pose = {
  ...sliding,
  hips: [-42, 0, 0],
  chest: [10, 0, 0],
  head: [18, 0, 0],
  armL: [150, 44, 0],
  elbowL: 14,
  armR: [150, 44, 0],
  elbowR: 14,
  legL: [46, 14, 0],
  kneeL: 10,
  legR: [46, 14, 0],
  kneeR: 10,
  footR: 18,
};

/** Longer than any slide: the runner gets up when he leaves it. */
const LONGEST_SLIDE = 6;
const SWAYS = 4;
const swaying = round([
  [0, sliding],
  [0.3, cheering],
  [0.5, mirror(sliding)],
  [0.8, cheering],
]);
export const slide: Move = {
  lasts: LONGEST_SLIDE,
  at: (share) => swaying(share * SWAYS),
  wind: [0, 0, -200],
  keys: SWAYS * 14,
};
