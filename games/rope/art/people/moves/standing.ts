/*
 * Makes the clips of people who act on the spot, from still poses and their mirrored twins. Keys
 * stand at shares of the clip, from 0 to 1, while lasts and blinks are in seconds. Repeating clips
 * go through round and leave out a key at 1, as the course returns to the first; aim and recoil go
 * through through and end on one. aim ends in the pose in which recoil begins and ends, so one can
 * follow the other without a jump.
 */
import { evenly, type Move, round, through } from '../../../../../tools/art/figure/moves/Move.ts';
import { blend, even, mirror, type Pose, pose } from '../../../../../tools/art/figure/moves/pose.ts';

// What villains do where they stand.

/** Hands on his hips, he swells his chest. */
const proud = pose({
  hips: [0, 5, -3],
  moved: [-0.5, -0.3, 0],
  chest: [-4, -4, 2],
  head: [-3, -5, -5],
  armL: [-8, 44, 72],
  elbowL: 84,
  armR: [-8, 44, 72],
  elbowR: 84,
  legL: [3, 5, 0],
  kneeL: 3,
  footL: 2,
  legR: [6, 11, 0],
  kneeR: 12,
  footR: 4,
});
/**
 * The last key writes its chest by hand as the mirror of the second: [-9, -4, 2] becomes [-9, 4,
 * -2]. Change both together, or one side will swell differently.
 */
export const swagger: Move = {
  lasts: 2.6,
  at: round(
    evenly([
      proud,
      { ...proud, chest: [-9, -4, 2], head: [-6, 4, 3] },
      mirror(proud),
      { ...mirror(proud), chest: [-9, 4, -2] },
    ]),
  ),
  loops: true,
  stands: true,
  blinks: [0.9, 2],
  keys: 20,
};

/** Fists before the chest, up and down: he can't wait. */
const bounce = even({ arms: [40, 24, 30], elbows: 104, legs: [6, 8, 0], knees: 8, feet: 2, mouth: [1.1, 1] });
/**
 * Hips and head turn by opposite amounts, 10 and -10, so he keeps facing forward. The two low keys
 * go through even again, which sets legs, knees and feet for both sides at once.
 */
export const restless: Move = {
  lasts: 1.1,
  at: round(
    evenly([
      { ...bounce, moved: [0, 0, 0], hips: [2, 10, 0], head: [-2, -10, 0] },
      { ...even({ ...bounce, legs: [18, 8, 0], knees: 30, feet: 12 }), hips: [6, 0, 3], head: [-4, 0, 0] },
      { ...bounce, hips: [2, -10, 0], head: [-2, 10, 0] },
      { ...even({ ...bounce, legs: [18, 8, 0], knees: 30, feet: 12 }), hips: [6, 0, -3], head: [-4, 0, 0] },
    ]),
  ),
  loops: true,
  stands: true,
  keys: 16,
};

/** The popper at the ready, he looks to and fro. */
const lookout = (aside: number): Pose =>
  pose({
    hips: [0, 14, 0],
    moved: [0, -0.6, 0],
    chest: [-3, 10, 0],
    head: [0, aside - 24, 4],
    armR: [34, 16, 40],
    elbowR: 88,
    armL: [10, 20, 10],
    elbowL: 40,
    legL: [6, 10, 0],
    kneeL: 8,
    legR: [2, 8, 0],
    kneeR: 6,
    mouth: [1, 0.8],
  });
/**
 * He rests on each side with a drift of 2 degrees, then turns quickly. The head's aside - 24 takes
 * back the turn of hips and chest, 14 + 10, so aside is where he really looks. Both blinks fall
 * into a turn: 0.9 seconds lies between 0.18 and 0.5 of 2.2 seconds, which is 0.4 to 1.1.
 */
export const lookRound: Move = {
  lasts: 2.2,
  at: round([
    [0, lookout(-24)],
    [0.18, lookout(-26)],
    [0.5, lookout(24)],
    [0.68, lookout(26)],
  ]),
  loops: true,
  stands: true,
  blinks: [0.9, 1.95],
  keys: 20,
};

/**
 * Hips and chest turn by 18 + 10 and the head by -26, so he looks almost straight along the
 * stretched arm. aim first asks blend for 1.12 of the way here, more than the whole, and then
 * settles.
 */
const aiming = pose({
  hips: [2, 18, 0],
  moved: [0, -1, 0],
  chest: [-2, 10, 0],
  head: [2, -26, 0],
  armL: [-8, 44, 72],
  elbowL: 84,
  armR: [86, 27, 0],
  elbowR: 4,
  legL: [14, 10, 0],
  kneeL: 16,
  legR: [-12, 12, 0],
  kneeR: 8,
  footR: 4,
  mouth: [0.9, 0.6],
});
/** Up comes the popper, and he takes aim. */
export const aim: Move = {
  lasts: 4,
  at: through([
    [0, lookout(0)],
    [0.06, blend(lookout(0), aiming, 1.12)],
    [0.1, aiming],
    [0.4, { ...aiming, hips: [3, 17, 0], armR: [84, 27, 0] }],
    [0.7, { ...aiming, armR: [87, 26, 0] }],
    [1, aiming],
  ]),
  stands: true,
  blinks: [1.5, 2.9],
  keys: 60,
};

/**
 * recoil holds this pose from 0.12 to 0.18 seconds, with the right arm at 118 instead of 86. On
 * the way back the chest tips forward to 4 before it rests at -2.
 */
const kicked = pose({
  hips: [-12, -14, 0],
  moved: [0, -0.8, -1],
  chest: [-12, -6, 0],
  head: [-6, 20, 0],
  armL: [40, 50, 0],
  elbowL: 50,
  armR: [118, 6, 0],
  elbowR: 30,
  legL: [30, 10, 0],
  kneeL: 26,
  footL: 12,
  legR: [-18, 10, 0],
  kneeR: 16,
  mouth: [1, 1.6],
});
/** The popper kicks. */
export const recoil: Move = {
  lasts: 0.6,
  at: through([
    [0, aiming],
    [0.2, kicked],
    [0.3, kicked],
    [0.8, { ...aiming, chest: [4, 10, 0] }],
    [1, aiming],
  ]),
  stands: true,
  keys: 24,
};

/**
 * Hips and chest are wound up by -22 - 26 = -48 degrees, and the head turns back by 40 to keep the
 * target in view.
 */
const cocked = pose({
  hips: [6, -22, 0],
  moved: [0, -1.2, -0.5],
  chest: [2, -26, 0],
  head: [-4, 40, 0],
  armL: [60, 20, 40],
  elbowL: 110,
  armR: [-40, 40, 20],
  elbowR: 118,
  legL: [26, 10, 0],
  kneeL: 30,
  legR: [-14, 10, 0],
  kneeR: 14,
  footR: -6,
  mouth: [1.1, 1],
});
/**
 * The trunk is now at 26 + 26 = 52 degrees. The mirrored cocked pose needs 48, so one blow already
 * winds up the next. The blow itself takes a tenth of the clip, 0.09 seconds.
 */
const landed = pose({
  hips: [6, 26, 0],
  moved: [0, -1.6, 0.8],
  chest: [4, 26, 0],
  head: [-6, -44, 0],
  armL: [30, 24, 60],
  elbowL: 118,
  armR: [88, 0, 0],
  elbowR: 4,
  legL: [34, 10, 0],
  kneeL: 40,
  footL: 4,
  legR: [-30, 10, 0],
  kneeR: 18,
  footR: -16,
  mouth: [1.2, 1.4],
});
/** One after the other, right at the glass of the picture. */
export const punch: Move = {
  lasts: 0.9,
  at: round([
    [0, cocked],
    [0.14, cocked],
    [0.24, landed],
    [0.34, landed],
    [0.5, mirror(cocked)],
    [0.64, mirror(cocked)],
    [0.74, mirror(landed)],
    [0.84, mirror(landed)],
  ]),
  loops: true,
  stands: true,
  keys: 36,
};
