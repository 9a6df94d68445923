import { type Move, round, through } from './Move.ts';
import { blend, even, mirror, type Pose, pose } from './pose.ts';

// Moves for the start line and the shop.

const breatheIn = even({
  moved: [0, -0.25, 0],
  chest: [-1, 0, 0],
  arms: [6, 16, 10],
  elbows: 24,
  legs: [2, 6, 0],
  knees: 4,
  feet: 2,
});
const breatheOut = even({
  hips: [2, 0, 0],
  moved: [0, -0.9, 0],
  chest: [3, 0, 0],
  head: [-3, 0, 2],
  arms: [4, 22, 10],
  elbows: 32,
  legs: [8, 6, 0],
  knees: 14,
  feet: 6,
});

/** Shuts the eyes for a moment, at that share of the move. */
const blinking =
  (at: Move['at'], moment: number): Move['at'] =>
  (share) => ({ ...at(share), eyes: Math.abs(share - moment) < 0.02 ? 0.08 : 1 });

const BREATHS = 2;
export const Idle: Move = {
  lasts: 1.6 * BREATHS,
  at: blinking((share) => round([breatheIn, breatheOut])((share * BREATHS) % 1), 0.7),
  stands: true,
  keys: 50,
};

const step = pose({
  hips: [4, 14, 8],
  moved: [1.2, -1.6, 0],
  spine: [0, -6, -6],
  chest: [-4, -8, -6],
  head: [0, 6, 6],
  armL: [140, 40, 0],
  elbowL: 60,
  armR: [20, 50, 40],
  elbowR: 90,
  legL: [16, 10, 0],
  kneeL: 30,
  footL: 14,
  legR: [34, 14, 0],
  kneeR: 60,
  footR: -10,
  mouth: [1.15, 1.5],
});
const bounce = even({
  hips: [0, 0, 0],
  moved: [0, 1.4, 0],
  chest: [-6, 0, 0],
  head: [-6, 0, 0],
  arms: [60, 70, 0],
  elbows: 80,
  legs: [4, 10, 0],
  knees: 8,
  feet: -14,
  mouth: [1.15, 1.3],
});
const cheerLow = even({
  hips: [-4, 0, 0],
  moved: [0, -1.6, 0],
  spine: [-4, 0, 0],
  chest: [-6, 0, 0],
  head: [-8, 0, 5],
  arms: [166, 26, 0],
  elbows: 34,
  legs: [16, 8, 0],
  knees: 30,
  feet: 14,
  mouth: [1.2, 1.6],
});
const cheerHigh = even({
  hips: [-2, 0, 0],
  moved: [0, 5, 0],
  spine: [-6, 0, 0],
  chest: [-8, 0, 0],
  head: [-12, 0, -5],
  arms: [176, 34, 0],
  elbows: 6,
  legs: [-6, 16, 0],
  knees: 58,
  feet: -36,
  mouth: [1.25, 1.9],
});

const BEATS: Pose[] = [
  step,
  bounce,
  mirror(step),
  bounce,
  step,
  bounce,
  mirror(step),
  cheerLow,
  cheerHigh,
  cheerLow,
  cheerHigh,
  cheerLow,
];
export const dance: Move = { lasts: BEATS.length * 0.27, at: round(BEATS, 0.8), keys: BEATS.length * 4 };

/** Hands on his hips, he shows his back and looks over his shoulder. */
const proud = pose({
  facing: 180,
  hips: [0, 5, -3],
  moved: [-0.5, -0.3, 0],
  chest: [-4, -4, 2],
  head: [-3, -5, -5],
  armL: [-8, 44, 72],
  elbowL: 84,
  armR: [-8, 44, 72],
  elbowR: 84,
  legL: [3, 5, 0],
  legR: [6, 11, 0],
  kneeL: 3,
  kneeR: 12,
  footL: 2,
  footR: 4,
});
const glance: Pose = {
  ...proud,
  hips: [0, 12, 3],
  moved: [0.5, -0.3, 0],
  chest: [-4, 16, -2],
  head: [-6, 48, 4],
};
export const showback: Move = {
  lasts: 3.2,
  at: through([
    [0, proud],
    [0.3, blend(proud, glance, 0.1)],
    [0.45, glance],
    [0.7, glance],
    [0.85, proud],
    [1, proud],
  ]),
  stands: true,
  keys: 24,
};
