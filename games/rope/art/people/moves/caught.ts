import { evenly, type Move, round } from '../../../../../tools/art/figure/moves/Move.ts';
import { pose } from '../../../../../tools/art/figure/moves/pose.ts';

// On the rope and in the air. Nobody is hurt: they pull a face.

const kick = pose({
  hips: [-16, 8, 6],
  spine: [-6, 0, 0],
  chest: [-12, -6, -4],
  head: [-12, 4, 8],
  armL: [128, 52, 0],
  elbowL: 26,
  armR: [92, 74, 0],
  elbowR: 46,
  legL: [64, 14, 0],
  kneeL: 66,
  footL: -10,
  legR: [6, 18, 0],
  kneeR: 66,
  footR: -30,
  eyes: 1.14,
  mouth: [1.2, 2.7],
});
/** The legs change, the arms row. */
const kickBack = pose({
  ...kick,
  hips: [-16, -8, -6],
  chest: [-12, 8, 4],
  head: [-14, -6, -8],
  armL: [86, 74, 0],
  elbowL: 50,
  armR: [134, 50, 0],
  elbowR: 20,
  legL: [2, 18, 0],
  kneeL: 70,
  footL: -30,
  legR: [66, 14, 0],
  kneeR: 60,
  footR: -10,
  mouth: [1.05, 2.2],
});
/** A hook has him. */
export const hooked: Move = { lasts: 0.35, at: round(evenly([kick, kickBack])), loops: true, keys: 10 };

const spread = pose({
  chest: [-14, 0, 0],
  head: [-16, 0, -8],
  armL: [150, 40, 0],
  elbowL: 18,
  armR: [140, 56, 0],
  elbowR: 30,
  legL: [34, 26, 0],
  kneeL: 40,
  footL: -20,
  legR: [-6, 24, 0],
  kneeR: 30,
  footR: -30,
  eyes: 1.1,
  mouth: [1.2, 2.9],
});
/** Off he flies. */
export const flung: Move = {
  lasts: 0.5,
  at: round(
    evenly([
      spread,
      {
        ...spread,
        head: [-18, 6, 8],
        armL: [120, 62, 0],
        armR: [156, 38, 0],
        legL: [0, 26, 0],
        kneeL: 26,
        legR: [32, 24, 0],
        kneeR: 44,
      },
    ]),
  ),
  loops: true,
  keys: 10,
};
