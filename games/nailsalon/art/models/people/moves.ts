import { evenly, type Move, round, through } from '../../../../../tools/art/figure/moves/Move.ts';
import { type Pose, pose } from '../../../../../tools/art/figure/moves/pose.ts';

/** One hand beside the cheek, its nails to us, the other on the cushion. */
const SHOWS: Partial<Pose> = {
  chest: [-3, -6, 2],
  head: [-2, -4, 7],
  armL: [18, 30, 0],
  elbowL: 138,
  armR: [30, 20, 0],
  elbowR: 50,
  legL: [2, 5, 0],
  legR: [2, 5, 0],
};
const WALKS: Partial<Pose> = { armL: [14, 14, 0], armR: [-10, 14, 0], elbowL: 30, elbowR: 30 };

/** How a customer comes to the counter, and waits there. */
export const CUSTOMER_MOVES: Record<string, Move> = {
  In: {
    lasts: 1.1,
    keys: 22,
    at: through([
      [0, pose({ ...WALKS, facing: -70, moved: [-52, 0, 0], hips: [0, 0, 3] })],
      [0.2, pose({ ...WALKS, facing: -70, moved: [-40, 1.2, 0], hips: [0, 0, -3] })],
      [0.4, pose({ ...WALKS, facing: -66, moved: [-25, 0, 0], hips: [0, 0, 3] })],
      [0.6, pose({ ...WALKS, facing: -50, moved: [-10, 1.2, 0], hips: [0, 0, -3] })],
      [
        0.78,
        pose({ facing: -14, moved: [0, 0, 0], armL: [20, 20, 0], elbowL: 60, armR: [20, 16, 0], elbowR: 40 }),
      ],
      [1, pose(SHOWS)],
    ]),
  },
  idle: {
    lasts: 4.8,
    keys: 30,
    loops: true,
    blinks: [1.3, 3.4],
    at: round(
      evenly([
        pose(SHOWS),
        pose({
          ...SHOWS,
          head: [-2, 2, 3],
          chest: [-3, -3, 1],
          armL: [20, 27, 0],
          elbowL: 134,
          moved: [0, 0.4, 0],
        }),
        pose({ ...SHOWS, head: [-4, 6, -5], chest: [-2, 2, -1], armL: [17, 31, 0], elbowL: 140 }),
        pose({
          ...SHOWS,
          head: [-1, -2, 4],
          chest: [-3, -4, 1],
          armL: [21, 28, 0],
          elbowL: 136,
          moved: [0, 0.4, 0],
        }),
      ]),
    ),
  },
};
