import { type Ink, mix } from '../../../../../tools/art/shape/colors.ts';
import { circle, roundedRectangle } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { slab } from '../../../../../tools/art/shape/solids.ts';
import type { Area, Spot } from '../plan/Spot.ts';

// Everything that lies on the floor. Each thing has a height of its own, so that what lies on top is seen.

/** A rectangle on the floor, without thickness. */
export function drawMark(shape: Shape, [x, z, wide, deep]: Area, ink: Ink, y: number): void {
  shape.begin();
  const [left, right, back, front] = [x - wide / 2, x + wide / 2, z - deep / 2, z + deep / 2];
  shape.quad(
    shape.point(left, y, back, ink),
    shape.point(left, y, front, ink),
    shape.point(right, y, front, ink),
    shape.point(right, y, back, ink),
  );
  shape.end({ flat: true });
}

/** The same with round corners. */
export function drawMat(shape: Shape, [x, z, wide, deep]: Area, ink: Ink, y: number, radius = 0.3): void {
  shape.at([x, 0, z], [0, 0, 0], 1, () =>
    slab(shape, roundedRectangle(wide, deep, radius, 3), [
      [0, y - 0.004, ink],
      [0.001, y, ink],
    ]),
  );
}

interface Floor {
  /** Length of a tile. */
  tile?: number;
  /** Planks are shorter from back to front, and each has its own tone. */
  planks?: true;
  y?: number;
}

/** A floor of tiles in two colours, over the whole area. */
export function drawFloor(
  shape: Shape,
  [x, z, wide, deep]: Area,
  [one, other]: [Ink, Ink],
  { tile = 1.1, planks, y = 0.012 }: Floor = {},
): void {
  const columns = Math.max(1, Math.round(wide / tile));
  const rows = Math.max(1, Math.round(deep / (planks ? tile * 0.45 : tile)));
  for (let row = 0; row < rows; row++)
    for (let column = 0; column < columns; column++) {
      const tone = planks ? ((column * 7 + row * 5) % 4) / 3 : (row + column) % 2;
      const place: Area = [
        x + ((column + 0.5) / columns - 0.5) * wide,
        z + ((row + 0.5) / rows - 0.5) * deep,
        wide / columns,
        deep / rows,
      ];
      drawMark(shape, place, mix(other, one, tone), y);
    }
}

export function drawRug(shape: Shape, [x, z]: Spot, radius: number, [ink, rim]: [Ink, Ink], y = 0.03): void {
  for (const [nth, share] of [1, 0.86, 0.52, 0.42].entries()) {
    const high = y + nth * 0.004;
    const color = nth % 2 ? ink : rim;
    shape.at([x, 0, z], [0, 0, 0], 1, () =>
      slab(shape, circle(radius * share, 24), [
        [0, high - 0.004, color],
        [0.001, high, color],
      ]),
    );
  }
}

/** Two painted soles: here one waits. */
export function drawSoles(shape: Shape, [x, z]: Spot, ink: Ink, y = 0.034): void {
  for (const side of [-1, 1])
    shape.at([x + side * 0.13, 0, z], [0, 0, 0], 1, () =>
      slab(shape, circle(0.09, 12, 0.19), [
        [0, y - 0.004, ink],
        [0.001, y, ink],
      ]),
    );
}

/** From two opposite corners to a middle and a size. */
export const between = (x0: number, z0: number, x1: number, z1: number): Area => [
  (x0 + x1) / 2,
  (z0 + z1) / 2,
  Math.abs(x1 - x0),
  Math.abs(z1 - z0),
];
