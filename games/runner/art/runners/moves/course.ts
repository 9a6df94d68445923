import { type Move, round, through } from './Move.ts';
import { even, mirror, type Pose, pose } from './pose.ts';
import { stride } from './stride.ts';

// Moves at walls and on slides.

const reach = pose({
  hips: [4, 0, 7],
  chest: [-8, 0, -6],
  head: [-22, 0, 0],
  armL: [172, 10, 0],
  elbowL: 14,
  armR: [112, 26, 0],
  elbowR: 82,
  legL: [6, 12, 0],
  kneeL: 24,
  footL: -24,
  legR: [84, 26, 0],
  kneeR: 104,
  footR: -6,
});
export const clim: Move = { lasts: 0.5, at: round([reach, mirror(reach)]) };

/** Heaving over the top of a wall: chest on the ledge, one knee up, and on. */
export const cheng: Move = {
  lasts: 1,
  at: through([
    [0, reach],
    [
      0.3,
      even({
        hips: [20, 0, 0],
        spine: [16, 0, 0],
        head: [-30, 0, 0],
        arms: [84, 30, 0],
        elbows: 70,
        legs: [8, 8, 0],
        knees: 30,
        feet: -30,
      }),
    ],
    [
      0.65,
      pose({
        hips: [40, 0, -6],
        spine: [10, 0, 0],
        head: [-40, 0, 0],
        armL: [40, 24, 0],
        armR: [40, 24, 0],
        elbowL: 20,
        elbowR: 20,
        legL: [96, 26, 0],
        kneeL: 110,
        legR: [-4, 6, 0],
        kneeR: 30,
        footR: -36,
      }),
    ],
    [1, stride(0)],
  ]),
};

const sliding = pose({
  hips: [-48, -16, 0],
  moved: [0, -11.2, 0],
  spine: [10, 0, 0],
  chest: [16, 10, 0],
  head: [24, 6, 0],
  armL: [-58, 40, 0],
  elbowL: 14,
  armR: [64, 40, 0],
  elbowR: 40,
  legL: [42, 6, 0],
  kneeL: 8,
  footL: 14,
  legR: [66, 10, 0],
  kneeR: 84,
  footR: 4,
  mouth: [1.15, 1.5],
});
const swaying: Pose = {
  ...sliding,
  hips: [-44, -8, 5],
  chest: [14, 4, -6],
  armL: [-50, 62, 0],
  armR: [96, 50, 0],
  elbowR: 18,
};

/** Longer than any slide: the runner gets up when he leaves it. */
const LONGEST_SLIDE = 6;
const SWAYS = 8;
export const slide: Move = {
  lasts: LONGEST_SLIDE,
  at: (share) => round([sliding, swaying])((share * SWAYS) % 1),
  keys: SWAYS * 4,
};
