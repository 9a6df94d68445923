import type { Ink } from '../../../../../tools/art/shape/colors.ts';
import { type Outline, rounded } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { slab } from '../../../../../tools/art/shape/solids.ts';
import { WHITE } from '../../../art/inks.ts';

const DOWN: Outline = [
  [0, 0.5],
  [0.46, 0.02],
  [0.2, 0.02],
  [0.2, -0.42],
  [-0.2, -0.42],
  [-0.2, 0.02],
  [-0.46, 0.02],
];
const CHEVRON: Outline = [
  [0, -0.17],
  [0.21, 0.06],
  [0.13, 0.14],
  [0, 0],
  [-0.13, 0.14],
  [-0.21, 0.06],
];

/** A fat arrow that points down at the origin, with its face to the camera. */
export function drawMarker(shape: Shape, ink: Ink = '#3ccf62'): void {
  shape.at([0, 0.4, 0], [37, 0, 0], 1, () =>
    slab(shape, rounded(DOWN, 0.07, 3), [
      [-0.06, -0.14, WHITE],
      [-0.08, 0.02, WHITE],
      [0, 0.06, WHITE],
      [0.02, 0.064, ink],
    ]),
  );
}

/** An arrow of the trail on the floor. It points to the front, as all models look. */
export function drawTrailArrow(shape: Shape): void {
  shape.at([0, 0.05, 0], [0, 180, 0], 1.25, () =>
    slab(shape, rounded(CHEVRON, 0.03, 2), [
      [0, 0, '#ff8a2e'],
      [0.002, 0.012, '#ff8a2e'],
      [0.035, 0.018, WHITE],
    ]),
  );
}
