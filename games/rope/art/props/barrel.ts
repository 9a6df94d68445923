/*
 * Draws the barrel as one turned profile with a layered burst on two opposite sides. It stands on
 * y = 0 and is 1.18 high to its rim.
 */
import { shade } from '../../../../tools/art/shape/colors.ts';
import { type Outline, star } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, loft, slab } from '../../../../tools/art/shape/solids.ts';
import { CREAM } from '../colors.ts';

const RED = '#ff4b4f';
const HOOP = '#ffc93a';

const burst = (inner: number, size: number): Outline => star(8, inner).map(([x, y]) => [x * size, y * size]);

/** Red with yellow hoops and a burst on it: don't touch. */
export function drawBarrel(shape: Shape): void {
  // The rows follow the surface, not the height: after the rim at 1.18 they go back down to 1.12
  // and in to the middle, which leaves a sunken lid.
  loft(
    shape,
    [
      [0, 0.4, 0.4, { c: shade(RED, 0.7) }],
      [0.03, 0.46, 0.46, { c: HOOP }],
      [0.13, 0.475, 0.475, { c: RED }],
      [0.15, 0.455, 0.455],
      [0.4, 0.5, 0.5],
      [0.62, 0.51, 0.51],
      [0.85, 0.5, 0.5],
      [1.04, 0.455, 0.455, { c: HOOP }],
      [1.06, 0.475, 0.475],
      [1.17, 0.46, 0.46, { c: '#e8433f' }],
      [1.18, 0.41, 0.41],
      [1.12, 0.4, 0.4],
      [1.12, 0.01, 0.01],
    ],
    { seg: 22 },
  );
  for (const side of [0, 180])
    shape.at([0, 0, 0], [0, side, 0], 1, () => {
      // Tilted by -90 degrees, a slab's height points out of the barrel. The layers end at 0.02,
      // 0.03 and 0.04, so the smaller ones stay visible on top.
      shape.at([0, 0.62, -0.505], [-90, 0, 0], 1, () => {
        slab(shape, burst(0.62, 0.34), [
          [0, -0.06, CREAM],
          [0, 0.02, CREAM],
        ]);
        slab(shape, burst(0.62, 0.25), [
          [0, 0, '#ff8a1f'],
          [0, 0.03, '#ff8a1f'],
        ]);
        slab(shape, burst(0.66, 0.14), [
          [0, 0, '#ffe05a'],
          [0, 0.04, '#ffe05a'],
        ]);
      });
    });
  ball(shape, [0.2, 1.14, 0.1], [0.08, 0.05, 0.08], HOOP, { seg: 8, rings: 5 });
}
