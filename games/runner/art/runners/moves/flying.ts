import { type Move, round, through, turning } from './Move.ts';
import { even, mirror, type Pose, pose } from './pose.ts';
import { stride } from './stride.ts';

const up = pose({
  hips: [2, 8, 0],
  spine: [-4, 0, 0],
  chest: [-8, -8, 0],
  head: [-6, 0, 0],
  armL: [150, 28, 0],
  elbowL: 22,
  armR: [-40, 46, 0],
  elbowR: 40,
  legL: [86, 6, 0],
  kneeL: 96,
  footL: -10,
  legR: [-22, 6, 0],
  kneeR: 28,
  footR: -40,
  mouth: [1.1, 1.4],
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
});
/** Knees under the chin, arms round them. */
const tucked = even({
  hips: [10, 0, 0],
  spine: [24, 0, 0],
  chest: [20, 0, 0],
  head: [26, 0, 0],
  arms: [70, 14, 20],
  elbows: 70,
  legs: [112, 8, 0],
  knees: 124,
  feet: -20,
});
const star = even({
  chest: [-10, 0, 0],
  head: [-8, 0, 0],
  arms: [20, 118, 0],
  elbows: 8,
  legs: [4, 42, 0],
  knees: 12,
  feet: -30,
  mouth: [1.2, 1.6],
});
const crouched = even({
  hips: [26, 0, 0],
  moved: [0, -3.6, 0],
  spine: [10, 0, 0],
  chest: [8, 0, 0],
  head: [-26, 0, 0],
  arms: [-36, 34, 0],
  elbows: 50,
  legs: [70, 10, 0],
  knees: 96,
  feet: 14,
});

/** The legs give way for a moment before they push off. */
const leap = (high: Pose): Move['at'] =>
  through([
    [0, crouched],
    [0.2, high],
    [0.7, high],
    [1, spread],
  ]);

export const jump: Move = { lasts: 0.5, at: leap(up) };
export const jump2: Move = {
  lasts: 0.5,
  at: leap(
    even({
      hips: [4, 0, 0],
      chest: [-10, 0, 0],
      head: [-6, 0, 0],
      arms: [146, 36, 0],
      elbows: 18,
      legs: [58, 12, 0],
      knees: 112,
      feet: -24,
      mouth: [1.2, 1.5],
    }),
  ),
};

const paddle: Pose = {
  ...spread,
  armL: [66, 84, 0],
  armR: [10, 112, 0],
  legL: [30, 14, 0],
  legR: [44, 14, 0],
};
export const falling: Move = { lasts: 0.56, at: round([spread, paddle, mirror(spread), mirror(paddle)]) };

const overHead = through([
  [0, up],
  [0.2, tucked],
  [0.75, tucked],
  [1, spread],
]);
export const roll: Move = { lasts: 0.55, at: turning(overHead, 0, 360, [0.05, 0.9]), keys: 18 };
export const flip: Move = { lasts: 0.6, at: turning(overHead, 0, 360, [0.08, 0.88]), keys: 18 };

const spreadOut = through([
  [0, crouched],
  [0.2, star],
  [0.8, star],
  [1, spread],
]);
/** A cartwheel in the air. */
export const jump_cheng: Move = { lasts: 0.6, at: turning(spreadOut, 2, -360, [0.08, 0.9]), keys: 18 };
/** A twist round himself. */
export const jump_cheng2: Move = {
  lasts: 0.6,
  at: turning(
    through([
      [0, crouched],
      [
        0.2,
        even({ arms: [160, 16, 0], elbows: 10, legs: [6, 4, 0], knees: 16, feet: -34, mouth: [1.2, 1.5] }),
      ],
      [0.75, even({ arms: [60, 24, 30], elbows: 84, legs: [6, 4, 0], knees: 30, feet: -34 })],
      [1, spread],
    ]),
    1,
    360,
    [0.1, 0.92],
  ),
  keys: 18,
};

const running = stride(0);
export const fallToRun: Move = {
  lasts: 0.22,
  at: through([
    [0, { ...crouched, moved: [0, -2.4, 0] }],
    [1, running],
  ]),
};
export const fallToLand: Move = {
  lasts: 0.34,
  at: through([
    [0, spread],
    [0.25, { ...crouched, moved: [0, -5, 0] }],
    [0.5, crouched],
    [1, running],
  ]),
};
