/*
 * Stacks shrinking storeys on a green mound and crowns the last roof with a golden spire. A storey
 * draws walls and roof from one base height, and its roof rises past the base of the next, so the
 * storeys overlap without a gap.
 */
import { ball, cone, loft } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { CREAM, DARK_RED, GOLD, LEAF, RED } from './colors.ts';

const STOREY = 3;

/** A tower on a green island, a roof over each storey, with raised corners. */
export function drawPagoda(shape: ToyShape, place: ToyPlace, storeys = 3): void {
  shape.toy('stands', { ...place, wide: 3.8 }, () => {
    ball(shape, [0, -0.1, 0], [4.6, 1, 4.4], (_x, up) => (up > 0.3 ? LEAF : '#f3d391'), {
      seg: 18,
      rings: 7,
    });
    for (let storey = 0; storey < storeys; storey++) {
      // Widths go 1, 0.81, 0.62. A seventh storey would get a negative one, so six is the most
      // this can take.
      const wide = 1 - 0.19 * storey;
      drawStorey(shape, 0.7 + storey * STOREY, wide);
    }
    // The last roof's profile ends 0.2 below `top`, so the spire starts 0.1 inside it. With three
    // storeys `top` is 10.4.
    const top = 0.7 + storeys * STOREY + 0.7;
    cone(shape, [0, top - 0.3, 0], [0, top + 1.5, 0], 0.3, 0.07, GOLD, { seg: 8, capRings: 1 });
    ball(shape, [0, top + 0.25, 0], 0.42, GOLD, { seg: 9, rings: 6 });
  });
}

function drawStorey(shape: ToyShape, y: number, wide: number): void {
  const walls = { seg: 20, n: 7 };
  loft(
    shape,
    [
      [y - 0.2, 1.95 * wide, 1.95 * wide, { c: DARK_RED }],
      [y + 0.35, 1.95 * wide, 1.95 * wide, { c: CREAM }],
      [y + 1.95, 1.85 * wide, 1.85 * wide, { c: DARK_RED }],
      [y + 2.3, 1.85 * wide, 1.85 * wide],
    ],
    walls,
  );
  const edge = 3.35 * wide;
  loft(
    shape,
    [
      [y + 2.15, 1.4 * wide, 1.4 * wide, { c: DARK_RED }],
      [y + 2.05, edge, edge, { c: GOLD }],
      [y + 2.3, edge, edge, { c: RED }],
      [y + 2.75, 2.2 * wide, 2.2 * wide],
      [y + 3.5, 1.15 * wide, 1.15 * wide],
    ],
    {
      ...walls,
      cap1: 0.05,
      capRings: 1,
      // `corner` peaks on the four diagonals, and the lift starts at 55% of the edge radius. On a
      // diagonal at `out` 1 and `wide` 1 it is 0.75 * 0.45 ** 1.5, about 0.23. Without `Math.max`,
      // points further in would raise a negative number to 1.5 and become NaN.
      warp: (x, height, z, angle) => {
        const corner = Math.abs(Math.sin(angle * 2)) ** 4;
        const out = Math.hypot(x, z) / edge;
        return [x, height + 0.75 * wide * corner * Math.max(out - 0.55, 0) ** 1.5, z];
      },
    },
  );
}
