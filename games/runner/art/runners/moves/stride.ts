/*
 * Turns four key poses into a whole looping stride. The poses cover the first half, their mirror
 * pictures the second, and the first pose closes the circle; through joins them into a function
 * from a share of the stride to a pose.
 */
import { through } from './Move.ts';
import { mirror, type Pose, pose } from './pose.ts';

// Half a stride of the run; the other half is its mirror picture.

const contact = pose({
  hips: [10, -16, 3],
  moved: [0, -0.4, 0],
  spine: [4, 6, -2],
  chest: [4, 20, 0],
  head: [-10, -10, -2],
  armL: [-66, 30, 0],
  elbowL: 74,
  armR: [60, 26, 26],
  elbowR: 96,
  legL: [56, 4, 0],
  kneeL: 20,
  footL: 16,
  legR: [-38, 4, 0],
  kneeR: 46,
  footR: -34,
});
const down = pose({
  hips: [13, -8, 4],
  moved: [0, -2, 0],
  spine: [6, 4, -2],
  chest: [5, 12, 0],
  head: [-12, -6, -2],
  armL: [-52, 32, 0],
  elbowL: 70,
  armR: [46, 28, 24],
  elbowR: 92,
  legL: [42, 4, 0],
  kneeL: 50,
  footL: 2,
  legR: [-28, 4, 0],
  kneeR: 90,
  footR: -34,
});
const pass = pose({
  hips: [12, 0, 3],
  spine: [5, 0, 0],
  chest: [5, 0, 0],
  head: [-11, 0, 0],
  armL: [-14, 34, 8],
  elbowL: 82,
  armR: [4, 32, 16],
  elbowR: 92,
  legL: [2, 4, 0],
  kneeL: 20,
  footL: -4,
  legR: [36, 4, 0],
  kneeR: 116,
  footR: -22,
});
const push = pose({
  hips: [10, 12, -1],
  moved: [0, 2.6, 0],
  spine: [4, -5, 0],
  chest: [4, -16, 0],
  head: [-9, 9, 0],
  armL: [38, 28, 20],
  elbowL: 94,
  armR: [-48, 32, 0],
  elbowR: 78,
  legL: [-40, 4, 0],
  kneeL: 16,
  footL: -40,
  legR: [66, 4, 0],
  kneeR: 84,
  footR: 6,
});

const HALF = [contact, down, pass, push];
/**
 * One moment for each entry of STRIDE, nine in both lists. The second half repeats the first
 * shifted by 0.5, so down at 0.12 returns mirrored at 0.62; a pose added to HALF needs a moment in
 * each half.
 */
const MOMENTS = [0, 0.12, 0.25, 0.38, 0.5, 0.62, 0.75, 0.88, 1];
const STRIDE = [...HALF, ...HALF.map(mirror), contact];

/** A pose for each moment of a whole stride. */
export const stride = through(
  STRIDE.map((each, at): [number, Pose] => [MOMENTS[at]!, each]),
  0.5,
);
