import type { Move } from './Move.ts';
import { mirror, type Pose } from './pose.ts';
import { stride } from './stride.ts';

const SECONDS = 0.45;

export const run: Move = { lasts: SECONDS, at: stride, keys: 16 };

/** Degrees that the body leans away from the wall. */
const LEAN = 38;

/** Running along a wall on the right: the hand there feels for it. */
function alongWall(share: number): Pose {
  const { hips, chest, head, armL, armR, ...rest } = stride(share);
  return {
    ...rest,
    hips: [hips[0], hips[1], hips[2] - LEAN],
    chest: [chest[0], chest[1], -10],
    head: [head[0], head[1], 20],
    armR: [armR[0] * 0.5 + 10, 66, 0],
    elbowR: 30,
    armL: [armL[0] * 0.7, 70, 0],
    elbowL: 50,
  };
}

export const onWallRight: Move = { lasts: SECONDS, at: alongWall, keys: 16 };
export const onWallLeft: Move = {
  lasts: SECONDS,
  at: (share) => mirror(alongWall(share)),
  keys: 16,
};
