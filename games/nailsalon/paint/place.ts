import type { Spot } from '../../../engine/world/paint/sweep.ts';

// Every nail is worked on at the same place. There a pixel of its picture has its place in the world.

const COLUMN = { x: 0.053, at: 170, each: 5000 };
const ROW = { z: 0.325, each: 4500 };
/** Where the pen reaches the nail. */
const REACH = { left: 0.05, right: 0.086, far: 0.335, near: 0.425 };

/** Where a pixel lies in the world, for who is to be led there. */
export const placeOfPixel = ({ x, y }: Spot): { x: number; z: number } => ({
  x: COLUMN.x + (x - COLUMN.at) / COLUMN.each,
  z: ROW.z + y / ROW.each,
});

/** The pixel below a place of the world; none beside the nail. */
export function pixelUnder(x: number, z: number): Spot | undefined {
  if (x < REACH.left || x > REACH.right || z < REACH.far || z > REACH.near) return undefined;
  return {
    x: Math.floor(COLUMN.at + COLUMN.each * Math.abs(x - COLUMN.x)),
    y: Math.floor(ROW.each * (z - ROW.z)),
  };
}
