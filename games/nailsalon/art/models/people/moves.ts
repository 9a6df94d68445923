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

/** On her way to the counter: so far from it, and turned so much towards it. The way is hers, however she is turned. */
function walking(away: number, turned: number, up: number, sway: number): Pose {
  const angle = (turned * Math.PI) / 180;
  const moved: Pose['moved'] = [-away * Math.cos(angle), up, -away * Math.sin(angle)];
  return pose({ ...WALKS, facing: turned, moved, hips: [0, 0, sway] });
}

/** How a customer comes to the counter, and waits there. */
export const CUSTOMER_MOVES: Record<string, Move> = {
  In: {
    lasts: 1.1,
    keys: 22,
    at: through([
      [0, walking(56, 72, 0, 3)],
      [0.17, walking(44, 72, 1.4, -3)],
      [0.34, walking(30, 70, 0, 3)],
      [0.5, walking(16, 62, 1.4, -3)],
      [0.66, walking(4, 36, 0, 2)],
      [0.8, pose({ facing: 6, armL: [20, 20, 0], elbowL: 70, armR: [22, 16, 0], elbowR: 44, eyes: 0.9 })],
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
