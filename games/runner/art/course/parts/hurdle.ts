/*
 * Draws two stacked layers as an obstacle and a flat mat with two chevrons before it. `z` is the
 * front of the block: the depth goes on behind it, and the mat lies on the near side.
 */
import { mix, shade } from '../../../../../tools/art/shape/colors.ts';
import { insetRectangle, rounded } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { box, slab } from '../../../../../tools/art/shape/solids.ts';
import { chevron } from './marks.ts';

const PINK = '#ff7ac0';

export interface HurdlePlan {
  x: number;
  z: number;
  width: number;
  high: number;
  deep: number;
}

/** A soft block to turn over, with a mat before it from which runners take off. */
export function drawHurdle(shape: Shape, { x, z, width, high, deep }: HurdlePlan): void {
  const layers = 2;
  for (let layer = 0; layer < layers; layer++) {
    // Height 0.8 gives layers of 0.4 with middles at 0.2 and 0.6; the 0.006 taken off leaves a
    // fine seam.
    const each = high / layers;
    const color = layer % 2 ? '#ffffff' : PINK;
    box(shape, [x, each * (layer + 0.5), z + deep / 2], [width, each - 0.006, deep], 0.07, color);
  }
  const mat = 0.7;
  // The mat reaches from 0.8 to 0.1 before the block, which leaves a small gap.
  shape.at([x, 0, z - mat / 2 - 0.1], [0, 0, 0], 1, () => {
    slab(shape, insetRectangle(width, mat, 0.1), [
      [0, 0, shade(PINK, 0.7)],
      [0, 0.03, PINK],
      [0.03, 0.05, mix(PINK, '#ffffff', 0.2)],
    ]);
    for (const nth of [0, 1])
      shape.at([0, 0.05, -0.02 + nth * 0.2], [0, 0, 0], 1, () =>
        slab(shape, rounded(chevron(Math.min(0.6, width * 0.7), 0.34, 0.1), 0.02, 2), [
          [0, 0, '#ffffff'],
          [0.006, 0.008, '#ffffff'],
        ]),
      );
  });
}
