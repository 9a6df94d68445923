import type { Move } from '../../../../../tools/art/figure/moves/Move.ts';
import { mirror, type Pose } from '../../../../../tools/art/figure/moves/pose.ts';
import { PACE, STRIDE, stride } from '../../../../../tools/art/figure/moves/stride.ts';

export const run: Move = { lasts: STRIDE, at: stride, loops: true, wind: [0, 0, -PACE], keys: 24 };

/** The game plays runs along walls faster by this. */
const HASTE = 1.5;
/** Degrees that the body leans away from the wall, and how near the feet come to it. */
const LEAN = 46;
const TO_WALL = -4;

/** Running along a wall on the right: the hand there feels for it. */
function alongWall(share: number): Pose {
  const { hips, moved, chest, head, armL, armR, ...rest } = stride(share);
  return {
    ...rest,
    hips: [hips[0], hips[1], hips[2] - LEAN],
    moved: [TO_WALL - moved[1] * 0.7, 1 + moved[1] * 0.7, 0],
    chest: [chest[0], chest[1], 10],
    head: [head[0], head[1], 24],
    armR: [armR[0] * 0.4 + 10, 70, 0],
    elbowR: 26,
    armL: [armL[0] * 0.7, 76, 0],
    elbowL: 46,
  };
}

export const onWallRight: Move = { ...run, lasts: STRIDE * HASTE, at: alongWall };
export const onWallLeft: Move = { ...onWallRight, at: (share) => mirror(alongWall(share)) };
