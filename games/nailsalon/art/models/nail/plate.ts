import type { Point } from '../../../../../tools/art/shape/Shape.ts';

// The domed plate that all nails have. Lengths are nail widths: x across, y from the root's middle to the tip.

export const LENGTH = 2.424;
/** Radius of its curve across. */
const ROUND = 0.66;

/** Height over the root: round across, a slight arch along; it dips under the skin at the root. */
export function plateHeight(x: number, y: number): number {
  const across = ROUND - Math.sqrt(Math.max(0.02, ROUND * ROUND - x * x));
  const along = y / LENGTH;
  return -across - 0.9 * Math.max(0, 0.16 - along) ** 2 - 0.13 * Math.max(0, along - 0.35) ** 2;
}

/** Which way is out of the plate: x to the right, y up, z towards the root. */
export function plateNormal(x: number, y: number): Point {
  const step = 0.01;
  const normal: Point = [
    (plateHeight(x - step, y) - plateHeight(x + step, y)) / (2 * step),
    1,
    (plateHeight(x, y + step) - plateHeight(x, y - step)) / (2 * step),
  ];
  const length = Math.hypot(...normal);
  return normal.map((part) => part / length) as Point;
}
