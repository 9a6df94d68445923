/*
 * Draws a ring of dough, a slightly thinner ring of icing over it and nine sprinkles on top.
 */
import { cone, ring } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { DEEP_PINK, MINT, PINK, SUGAR, WAFER } from './colors.ts';

const SPRINKLES = [SUGAR, MINT, DEEP_PINK, '#b28cff'];
const COUNT = 9;

/** A doughnut with icing, as good as any swim ring. */
export function drawDoughnut(shape: ToyShape, place: ToyPlace, icing = PINK): void {
  shape.toy('rocks', { ...place, wide: 1.3 }, () => {
    ring(shape, [0, 0.15, 0], 1.1, [0.62, 0.5], WAFER, { n: 22, seg: 8 });
    // It has run down a little here and there.
    ring(shape, [0, 0.34, 0], 1.1, [0.58, 0.42], icing, {
      n: 22,
      seg: 8,
      lift: (angle) => 0.05 * Math.sin(angle * 5),
    });
    for (let nth = 0; nth < COUNT; nth++) {
      const angle = (nth / COUNT) * Math.PI * 2;
      // Keeps the sprinkles between 0.88 and 1.32 from the middle, either side of the ring's 1.1,
      // so they don't form a circle.
      const out = 1.1 + 0.22 * Math.sin(nth * 2.4);
      // Leaves out the icing's own ink, which wouldn't show. At least three of the four remain, so
      // the index is in range; with PINK all four do, and the last goes unused.
      const color = SPRINKLES.filter((each) => each !== icing)[nth % 3]!;
      shape.at([Math.cos(angle) * out, 0.78, Math.sin(angle) * out], [0, nth * 73, 0], 1, () =>
        cone(shape, [-0.13, 0, 0], [0.13, 0, 0], 0.065, 0.065, color, { seg: 5, capRings: 1 }),
      );
    }
  });
}
