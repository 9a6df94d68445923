/*
 * Draws a box as up to six separate grids, one for each face, each bringing its own share of the
 * round edges. Every point is a corner of a smaller inner box, moved outwards by the radius along
 * a unit direction. Neighbouring faces bend to the same directions at their borders, so they meet
 * without a gap.
 */
import type { Point, Shape } from '../Shape.ts';
import { type InkAt, inkAt } from './ink.ts';

/** A box with round edges; `steps` 0 leaves them sharp. `without` leaves out faces (−x, x, −y, y, −z, z). */
export function box(
  shape: Shape,
  at: Point,
  size: Point,
  radius: number,
  ink: InkAt,
  { steps = 2, without = [] as number[] } = {},
): Shape {
  const half = size.map((side) => side / 2) as Point;
  // No more than the smallest half side, or the inner box would turn inside out.
  const round = steps ? Math.min(radius, ...half) : 0;
  const edge = (sign: -1 | 1) =>
    Array.from({ length: steps + 1 }, (_, step): [number, number] => {
      const share = sign < 0 ? 1 - step / steps : step / steps;
      // The tangent makes the angles even, not the distances: with 2 steps, the bends are 0, 0.414
      // and 1, for 0, 22.5 and 45 degrees.
      return [sign, sign * Math.tan((Math.PI / 4) * share)];
    });
  const lines: [number, number][] = steps
    ? [...edge(-1), ...edge(1)]
    : [
        [-1, 0],
        [1, 0],
      ];
  shape.begin();
  for (let face = 0; face < 6; face++) {
    if (without.includes(face)) continue;
    const [axis, sign] = [face >> 1, face & 1 ? 1 : -1];
    // The axes follow in a circle, so the sign alone decides which way a face must be wound.
    const [u, v] = [(axis + 1) % 3, (axis + 2) % 3];
    const grid = lines.map(([sideU, bendU]) =>
      lines.map(([sideV, bendV]) => {
        const bend: Point = [0, 0, 0];
        bend[axis] = sign;
        bend[u] = bendU;
        bend[v] = bendV;
        const length = Math.hypot(...bend);
        const side: Point = [0, 0, 0];
        side[axis] = sign;
        side[u] = sideU;
        side[v] = sideV;
        const [x, y, z] = side.map(
          (s, part) => s * (half[part]! - round) + (bend[part]! / length) * round,
        ) as Point;
        return shape.point(
          at[0] + x,
          at[1] + y,
          at[2] + z,
          inkAt(ink, x / half[0], y / half[1], z / half[2]),
        );
      }),
    );
    shape.join(grid, { open: true, flip: sign > 0 });
  }
  return shape.end({ flat: steps === 0 });
}
