import { MathUtils } from 'three';
import { evenly, loosely, type Move, round } from '../../../../../tools/art/figure/moves/Move.ts';
import { combine, even, mirror, type Pose, pose, REST } from '../../../../../tools/art/figure/moves/pose.ts';

// Moves for the start line, the shop and the winner.

/** Poses on top of one another; what one leaves at rest stays as it is. */
const together = (...poses: Pose[]): Pose =>
  combine([REST, ...poses], ([rest, ...each]) => each.reduce((sum, own) => sum + own - rest!, rest!));

const breatheIn = even({
  stretch: 1.012,
  chest: [-2, 0, 0],
  arms: [6, 17, 10],
  elbows: 26,
  legs: [2, 6, 0],
  knees: 4,
  feet: 2,
});
const breatheOut = even({
  stretch: 0.985,
  hips: [2, 0, 0],
  chest: [3, 0, 0],
  head: [-2, 0, 0],
  arms: [4, 23, 10],
  elbows: 34,
  legs: [9, 6, 0],
  knees: 16,
  feet: 7,
});
/** All his weight on the left foot, he looks at whoever stands there. */
const lookAside = pose({
  hips: [0, 4, 5],
  moved: [1.1, 0, 0],
  spine: [0, 2, -4],
  chest: [0, 8, -3],
  head: [-2, 24, -5],
  legL: [0, -1, 0],
  legR: [6, 8, 0],
  kneeR: 8,
  footR: 2,
});
/** Up on his toes, fists before his chest: he can't wait. */
const onToes = even({
  stretch: 1.03,
  chest: [-4, 0, 0],
  head: [-4, 0, 0],
  arms: [36, 26, 20],
  elbows: 108,
  legs: [2, 6, 0],
  knees: 6,
  feet: -26,
  mouth: [1.15, 1.5],
});
const bent = even({
  stretch: 0.95,
  hips: [8, 0, 0],
  chest: [4, 0, 0],
  head: [-10, 0, 0],
  arms: [30, 30, 20],
  elbows: 100,
  legs: [26, 8, 0],
  knees: 44,
  feet: 18,
  mouth: [1.1, 1.2],
});

const SECONDS = 6.4;
export const Idle: Move = {
  lasts: SECONDS,
  at: round([
    [0, breatheIn],
    [0.125, breatheOut],
    [0.24, together(breatheIn, lookAside)],
    [0.34, together(breatheOut, lookAside)],
    [0.46, breatheIn],
    [0.52, bent],
    [0.555, onToes],
    [0.6, bent],
    [0.635, onToes],
    [0.69, breatheOut],
    [0.8, together(breatheIn, mirror(lookAside))],
    [0.9, together(breatheOut, mirror(lookAside))],
  ]),
  loops: true,
  stands: true,
  blinks: [1.2, 2.4, 4.55, 5.5],
  keys: 72,
};

/** Hips to his left, arms swung to his right. */
const groove = pose({
  stretch: 0.96,
  hips: [4, 10, -9],
  moved: [1.8, 0, 0],
  spine: [0, -6, 8],
  chest: [-2, -10, 6],
  head: [-2, 8, -4],
  armL: [52, 24, 20],
  elbowL: 96,
  armR: [-6, 58, 0],
  elbowR: 62,
  legL: [20, 10, 0],
  kneeL: 40,
  footL: 16,
  legR: [8, 22, 0],
  kneeR: 12,
  footR: 4,
  mouth: [1.15, 1.4],
});
const between = even({
  stretch: 1.03,
  chest: [-4, 0, 0],
  head: [-4, 0, 0],
  arms: [30, 44, 10],
  elbows: 84,
  legs: [4, 10, 0],
  knees: 6,
  feet: 0,
  mouth: [1.15, 1.3],
});
/** One arm high, the other on his hip. */
const pointing = pose({
  ...groove,
  armL: [160, 30, 0],
  elbowL: 12,
  armR: [-8, 46, 66],
  elbowR: 84,
  head: [-12, 12, -8],
  mouth: [1.2, 1.7],
});
const crouch = even({
  stretch: 0.88,
  hips: [14, 0, 0],
  spine: [6, 0, 0],
  head: [-12, 0, 0],
  arms: [-20, 40, 0],
  elbows: 40,
  legs: [48, 12, 0],
  knees: 78,
  feet: 28,
  mouth: [1.1, 1.2],
});
const leap = even({
  stretch: 1.08,
  moved: [0, 7, 0],
  hips: [-4, 0, 0],
  chest: [-10, 0, 0],
  head: [-10, 0, 0],
  arms: [172, 32, 0],
  elbows: 8,
  legs: [0, 26, 0],
  knees: 62,
  feet: -34,
  mouth: [1.25, 1.9],
});
const cheer = even({
  stretch: 0.97,
  hips: [-4, 0, 0],
  spine: [-4, 0, 0],
  chest: [-6, 0, 0],
  head: [-8, 0, 4],
  arms: [164, 28, 0],
  elbows: 34,
  legs: [16, 10, 0],
  knees: 30,
  feet: 14,
  mouth: [1.25, 1.8],
});
/** Arms crossed before him for the turn. */
const spinning = even({
  stretch: 1.05,
  head: [-4, 0, 0],
  arms: [64, 10, 40],
  elbows: 84,
  legs: [4, 3, 0],
  knees: 8,
  feet: -16,
  mouth: [1.15, 1.3],
});

/** What he does in each half of a beat, four beats in a row. */
const STEPS: Pose[] = [
  [groove, between, mirror(groove), between, groove, between, mirror(groove), between],
  [pointing, between, mirror(pointing), between, pointing, between, mirror(pointing), crouch],
  [spinning, spinning, spinning, crouch, cheer, between, cheer, crouch],
  [leap, crouch, leap, crouch, pointing, pointing, cheer, between],
].flat();
/** He dances in time with the music on the seaside. */
const BEAT = 60 / 136;
/** He turns round once here, so that his back is seen, too. */
const TURN = [15.2 / 32, 19 / 32] as const;

const dancing = loosely(round(evenly(STEPS)), 0.4 / STEPS.length);
export const dance: Move = {
  lasts: (STEPS.length / 2) * BEAT,
  at: (share) => ({ ...dancing(share), facing: 360 * MathUtils.smoothstep(share, ...TURN) }),
  loops: true,
  stands: true,
  blinks: [1.7, 4.4, 6.3],
  keys: STEPS.length * 4,
};

/** Hands on his hips, he shows what is on his back. */
const proud = pose({
  facing: 180,
  hips: [0, 6, -5],
  moved: [-0.9, 0, 0],
  spine: [0, 0, 4],
  chest: [-4, -4, 3],
  head: [-3, -5, -5],
  armL: [-8, 44, 72],
  elbowL: 84,
  armR: [-8, 44, 72],
  elbowR: 84,
  legL: [3, 5, 0],
  legR: [6, 12, 0],
  kneeL: 3,
  kneeR: 14,
  footL: 2,
  footR: 5,
  mouth: [1.1, 1.3],
});
const otherHip: Pose = { ...mirror(proud), facing: 180 };
/** Looks over his shoulder and points back with a thumb. */
const glance: Pose = {
  ...otherHip,
  stretch: 1.02,
  hips: [0, 12, 6],
  chest: [-6, 18, -2],
  head: [-6, 50, 4],
  armL: [66, 44, 0],
  elbowL: 138,
  mouth: [1.2, 1.7],
};

export const showback: Move = {
  lasts: 8 * BEAT,
  at: round([
    [0, proud],
    [0.125, otherHip],
    [0.25, proud],
    [0.375, otherHip],
    [0.5, glance],
    [0.6, { ...glance, stretch: 0.97 }],
    [0.7, glance],
    [0.8, { ...glance, stretch: 0.97 }],
  ]),
  loops: true,
  stands: true,
  blinks: [2.3],
  keys: 40,
};
