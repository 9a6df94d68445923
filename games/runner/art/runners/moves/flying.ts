import { MathUtils } from 'three';
import {
  type Move,
  type PoseAt,
  round,
  through,
  turning,
} from '../../../../../tools/art/figure/moves/Move.ts';
import { blend, even, mirror, type Pose, pose } from '../../../../../tools/art/figure/moves/pose.ts';
import { withStride } from '../../../../../tools/art/figure/moves/stride.ts';

// Off the ground. A runner rises at once when he jumps, so these moves begin with the push, not before it.

/** The air from above while he rises, and from below while he falls. */
const RISING: Move['wind'] = [0, -160, -168];
const FALLING: Move['wind'] = [0, 320, -168];

/** Stretched out from the toes that push to the hand that reaches. */
const push = pose({
  stretch: 1.1,
  hips: [8, 6, 0],
  spine: [-4, 0, 0],
  chest: [-8, -8, 0],
  head: [-10, 0, 0],
  armL: [150, 22, 0],
  elbowL: 14,
  armR: [-36, 40, 0],
  elbowR: 30,
  legL: [64, 6, 0],
  kneeL: 84,
  footL: -16,
  legR: [-34, 5, 0],
  kneeR: 12,
  footR: -46,
  mouth: [1.1, 1.4],
});
const high = pose({
  hips: [0, 8, 0],
  spine: [-4, 0, 0],
  chest: [-8, -8, 0],
  head: [-6, 0, 0],
  armL: [162, 30, 0],
  elbowL: 24,
  armR: [-34, 56, 0],
  elbowR: 36,
  legL: [92, 8, 0],
  kneeL: 100,
  footL: -10,
  legR: [-16, 8, 0],
  kneeR: 44,
  footR: -40,
  mouth: [1.15, 1.6],
});
const spread = pose({
  hips: [6, 0, 0],
  spine: [4, 0, 0],
  chest: [-4, 0, 0],
  head: [4, 0, 0],
  armL: [40, 96, 0],
  elbowL: 26,
  armR: [40, 96, 0],
  elbowR: 26,
  legL: [52, 14, 0],
  kneeL: 66,
  footL: -14,
  legR: [14, 14, 0],
  kneeR: 42,
  footR: -26,
  mouth: [1.1, 1.5],
});
/** Knees under the chin, arms round them. */
const tucked = even({
  hips: [8, 0, 0],
  spine: [24, 0, 0],
  chest: [20, 0, 0],
  head: [22, 0, 0],
  arms: [74, 12, 24],
  elbows: 76,
  legs: [116, 8, 0],
  knees: 128,
  feet: -20,
});
const star = even({
  stretch: 1.03,
  chest: [-10, 0, 0],
  head: [-8, 0, 0],
  arms: [20, 122, 0],
  elbows: 6,
  legs: [4, 44, 0],
  knees: 8,
  feet: -34,
  mouth: [1.25, 1.8],
});
/** Both heels behind him and both arms up, as children jump into water. */
const heels = even({
  hips: [4, 0, 0],
  chest: [-12, 0, 0],
  head: [-6, 0, 0],
  arms: [158, 40, 0],
  elbows: 16,
  legs: [34, 14, 0],
  knees: 124,
  feet: -30,
  mouth: [1.25, 1.8],
});
const pushBoth = even({
  stretch: 1.12,
  hips: [8, 0, 0],
  chest: [-8, 0, 0],
  head: [-10, 0, 0],
  arms: [120, 30, 0],
  elbows: 20,
  legs: [-18, 6, 0],
  knees: 12,
  feet: -46,
  mouth: [1.1, 1.4],
});

const leap = (from: Pose, top: Pose): PoseAt =>
  through([
    [0, from],
    [0.32, top],
    [0.7, blend(top, spread, 0.12)],
    [1, spread],
  ]);

export const jump: Move = { lasts: 0.5, at: leap(push, high), wind: RISING };
export const jump2: Move = { lasts: 0.5, at: leap(pushBoth, heels), wind: RISING };

/** Arms like windmills, legs that look for the ground. */
const paddle: Pose = {
  ...spread,
  hips: [8, 8, 4],
  head: [10, -6, -4],
  armL: [96, 70, 0],
  armR: [-10, 116, 0],
  legL: [18, 14, 0],
  kneeL: 50,
  legR: [58, 14, 0],
  kneeR: 72,
};
export const falling: Move = {
  lasts: 0.52,
  at: round([
    [0, spread],
    [0.25, paddle],
    [0.5, mirror(spread)],
    [0.75, mirror(paddle)],
  ]),
  loops: true,
  wind: FALLING,
  keys: 16,
};

const over = (from: Pose) =>
  through([
    [0, from],
    [0.24, tucked],
    [0.68, tucked],
    [1, spread],
  ]);
/** He is in the air already. */
export const roll: Move = {
  lasts: 0.55,
  at: turning(over(spread), 0, 360, [0, 0.92]),
  wind: FALLING,
  keys: 20,
};
export const flip: Move = {
  lasts: 0.6,
  at: turning(over(pushBoth), 0, 360, [0.04, 0.86]),
  wind: RISING,
  keys: 22,
};

/** A cartwheel in the air. */
export const jump_cheng: Move = {
  lasts: 0.6,
  at: turning(
    through([
      [0, pushBoth],
      [0.22, star],
      [0.7, star],
      [1, spread],
    ]),
    2,
    -360,
    [0.04, 0.86],
  ),
  wind: RISING,
  keys: 22,
};

/** A twist round himself: arms out, arms in for speed, arms out. */
export const jump_cheng2: Move = {
  lasts: 0.6,
  at: turning(
    through([
      [0, { ...pushBoth, armL: [30, 100, 0], armR: [30, 100, 0] }],
      [
        0.3,
        even({
          stretch: 1.06,
          head: [-6, 0, 0],
          arms: [70, 16, 40],
          elbows: 110,
          legs: [4, 2, 0],
          knees: 16,
          feet: -40,
          mouth: [1.2, 1.5],
        }),
      ],
      [0.66, even({ arms: [70, 20, 40], elbows: 100, legs: [8, 4, 0], knees: 30, feet: -34 })],
      [1, spread],
    ]),
    1,
    360,
    [0.06, 0.9],
  ),
  wind: RISING,
  keys: 22,
};

// He lands running: the ground passes on below him.

/** What is left of the flight when the feet touch the ground. */
const balancing = even({
  spine: [10, 0, 0],
  chest: [8, 0, 0],
  head: [-8, 0, 0],
  arms: [0, 46, -10],
  elbows: -30 + 12,
});

/** Shrinks him under the weight of a landing and lets him spring up again. */
function landing(share: number, deepest: number, low: number): number {
  if (share < deepest) return MathUtils.lerp(1.04, low, MathUtils.smoothstep(share, 0, deepest));
  const way = (share - deepest) / (1 - deepest);
  return 1 + (low - 1) * Math.cos(way * Math.PI * 1.5) * (1 - way);
}

/** Runs on from a share of the stride to its end, where the run takes over. */
const runOn = (from: number, lasts: number, deepest: number, low: number): Move => ({
  lasts,
  at: (share) => ({
    ...withStride(from + (1 - from) * share, blend(balancing, pose({}), share)),
    stretch: landing(share, deepest, low),
  }),
  wind: [0, 60, -168],
  keys: 16,
});
export const fallToRun = runOn(0.5, 0.225, 0.3, 0.88);
export const fallToLand = runOn(0.25, 0.3375, 0.26, 0.74);
