import type { Outline } from '../../../../../tools/art/shape/outlines.ts';
import { rounded } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { slab } from '../../../../../tools/art/shape/solids.ts';

const ARROW: Outline = [
  [-0.5, -0.12],
  [0.1, -0.12],
  [0.1, -0.34],
  [0.55, 0],
  [0.1, 0.34],
  [0.1, 0.12],
  [-0.5, 0.12],
];

/** Two soft arrows that point up and down the nail, in nail widths. */
export function drawHint(shape: Shape): void {
  for (const turned of [90, -90])
    shape.at([0, 0, turned > 0 ? -0.55 : 0.55], [0, turned, 0], 0.62, () =>
      slab(shape, rounded(ARROW, 0.07), [
        [0, 0, '#ff7fa8'],
        [0, 0.05, '#ffffff'],
        [0.05, 0.1, '#ffffff'],
      ]),
    );
}
