import type { Ink } from '../colors.ts';

/** A colour, or one by direction or place. */
export type InkAt = Ink | ((x: number, y: number, z: number) => Ink);
export const inkAt = (ink: InkAt, x: number, y: number, z: number): Ink =>
  typeof ink === 'function' ? ink(x, y, z) : ink;
