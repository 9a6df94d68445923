/*
 * Builds three looping clips for people on their feet. A still base pose is spread into variants
 * that change only what moves; evenly takes them in order without times, and round makes the
 * repeating course that a Move carries in at.
 */
import { evenly, type Move, round } from '../../../../../tools/art/figure/moves/Move.ts';
import { blend, even, pose } from '../../../../../tools/art/figure/moves/pose.ts';

// Friends wave, call for help, and are afraid.

const hello = pose({
  hips: [0, -6, 4],
  moved: [0.6, -0.5, 0],
  spine: [-2, 4, -3],
  chest: [-2, 6, -3],
  head: [-3, 4, 8],
  armL: [14, 122, 0],
  elbowL: 26,
  armR: [-8, 42, 70],
  elbowR: 82,
  legL: [4, 9, 0],
  kneeL: 10,
  footL: 4,
  legR: [4, 4, 0],
  kneeR: 4,
  footR: 2,
  mouth: [1.15, 1.3],
});
/**
 * Only the left arm differs from hello. The cast keeps the array a tuple of three, which
 * TypeScript would otherwise widen to number[].
 */
const hand = (out: number, elbow: number) => ({
  ...hello,
  armL: [14, out, 0] as [number, number, number],
  elbowL: elbow,
});
export const wave: Move = {
  lasts: 1.1,
  at: round(evenly([hand(118, 10), hand(128, 44), hand(118, 10), hand(130, 48)])),
  loops: true,
  stands: true,
  blinks: [0.6],
  keys: 20,
};

/**
 * In help, moved and head come after the spread of this pose, so they win over its values; put
 * before it, head would be overwritten.
 */
const calling = even({
  hips: [-4, 0, 0],
  chest: [-6, 0, 0],
  head: [-6, 0, 6],
  arms: [164, 34, 0],
  elbows: 34,
  legs: [4, 7, 0],
  knees: 6,
  eyes: 1.1,
  mouth: [1.1, 2.2],
});
/** Here! Both arms up, on tiptoe and down again. */
export const help: Move = {
  lasts: 0.66,
  at: round(
    evenly([
      { ...calling, moved: [0, 0.4, 0] },
      {
        ...blend(
          calling,
          even({ arms: [150, 62, 0], elbows: 60, legs: [18, 7, 0], knees: 30, feet: 12 }),
          0.7,
        ),
        head: [-4, 0, -6],
      },
    ]),
  ),
  loops: true,
  stands: true,
  keys: 14,
};

/**
 * In scared the hips turn by 3 and the head by -3, so the face keeps its direction while the body
 * shakes.
 */
const afraid = even({
  hips: [10, 0, 0],
  moved: [0, -2, 0],
  chest: [8, 0, 0],
  head: [-10, 0, -8],
  arms: [82, 6, 50],
  elbows: 132,
  legs: [26, 2, 0],
  knees: 40,
  feet: 8,
  eyes: 1.16,
  mouth: [0.8, 2.6],
});
/** Hands at the mouth, trembling knees. */
export const scared: Move = {
  lasts: 0.3,
  at: round(evenly([afraid, { ...afraid, hips: [10, 3, 1], head: [-10, -3, -6] }])),
  loops: true,
  stands: true,
  keys: 8,
};
