/** A place on the floor: +x is to the right, +z towards the camera. Everybody walks at height 0. */
export type Spot = [x: number, z: number];
/** Something upright that stands on the floor, along its middle line. */
export type Line = [x0: number, z0: number, x1: number, z1: number];
/** What a thing covers of the floor. */
export type Area = [x: number, z: number, wide: number, deep: number];

const exact = (value: number): number => Number(value.toFixed(2));
export const plus = ([x, z]: Spot, [dx, dz]: Spot): Spot => [exact(x + dx), exact(z + dz)];
/** Places in a row, `apart` from one another. */
export const row = (first: Spot, apart: Spot, count: number): Spot[] =>
  Array.from({ length: count }, (_, at) => plus(first, [apart[0] * at, apart[1] * at]));
