/*
 * Builds a drum from one round profile, then sets a fuse on its lid and a flame on two opposite
 * sides. The widths and the top rim follow the exported size; the other heights are fixed numbers
 * and do not move with it.
 */
import { mix, shade } from '../../../../tools/art/shape/colors.ts';
import { type Outline, rounded } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { cone, loft, slab, tube } from '../../../../tools/art/shape/solids.ts';
import { CREAM, DARK_WOOD, RED } from '../inks.ts';

export const BARREL = { radius: 0.52, high: 1.36 };

const FLAME: Outline = [
  [0, -0.2],
  [0.12, -0.04],
  [0.15, 0.1],
  [0.08, 0.18],
  [-0.08, 0.18],
  [-0.15, 0.1],
  [-0.06, 0.02],
];

/** A red drum with a fuse. */
export function drawBarrelOfPowder(shape: Shape): void {
  const { radius, high } = BARREL;
  const row = (y: number, size: number, c?: Parameters<typeof mix>[0]) =>
    [y, radius * size, radius * size, c ? { c } : {}] as Parameters<typeof loft>[1][number];
  // The profile climbs to 1.36 and comes back down to 1.3, which leaves a sunken lid inside a rim
  // 0.06 high. The fuse starts at 1.3 to stand on that lid.
  loft(
    shape,
    [
      row(0, 0.9, shade(RED, 0.7)),
      row(0.05, 1, RED),
      row(0.34, 0.96),
      row(0.37, 1.06),
      row(0.43, 1.06, CREAM),
      row(0.46, 0.96),
      row(0.9, 0.96, RED),
      row(0.93, 1.06),
      row(0.99, 1.06),
      row(1.02, 0.96),
      row(1.3, 1),
      row(high, 0.92, mix(RED, '#ffffff', 0.2)),
      row(1.3, 0.84),
      [1.3, 0.01, 0.01],
    ],
    { seg: 16 },
  );
  cone(shape, [0.2, 1.3, 0.1], [0.2, 1.38, 0.1], 0.1, 0.1, '#ffd23f', { capRings: 1 });
  tube(
    shape,
    [
      [-0.1, 1.3, 0],
      [-0.08, 1.5, 0],
      [0.06, 1.62, 0.04],
      [0.02, 1.78, 0],
    ],
    0.035,
    DARK_WOOD,
    { seg: 5, n: 6 },
  );
  // 0.96 is the drum's width between its bands, and 0.68 is halfway between the rows at 0.46 and
  // 0.9.
  for (const turned of [0, 180])
    shape.at([0, 0, 0], [0, turned, 0], 1, () =>
      shape.at([0, 0.68, radius * 0.96], [90, 0, 0], 1, () =>
        slab(shape, rounded(FLAME, 0.03, 2), [
          [0, -0.02, RED],
          [0.01, 0.025, '#ff8a1f'],
        ]),
      ),
    );
}
