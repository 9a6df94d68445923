import { mix, shade } from '../../../../tools/art/shape/colors.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { loft, ring } from '../../../../tools/art/shape/solids.ts';
import { CREAM, WHITE } from '../colors.ts';
import { HAND } from './glove.ts';

const TEAL = '#2fb6a8';

/** The rolled edge of the glove and a puffy sleeve that reaches out of the picture. */
export function drawSleeve(): Shape {
  const shape = new Shape();
  return shape.at([0, 0, 0], [90, 0, 0], HAND, () => {
    ring(shape, [0, -3.5, 0], [2.2, 2], [0.5, 0.62], CREAM, { n: 26, seg: 8 });
    loft(
      shape,
      [
        [-3.7, 1.9, 1.8, { c: shade(TEAL, 0.7) }],
        [-3.9, 2.35, 2.2, { c: mix(TEAL, WHITE, 0.22) }],
        [-4.2, 2.65, 2.5],
        [-5.3, 2.65, 2.5, { c: TEAL }],
        [-5.5, 2.5, 2.35],
        [-7.2, 3.15, 2.95],
        [-8.9, 2.95, 2.75],
        [-9.3, 2.85, 2.65, { c: shade(TEAL, 0.9) }],
        [-9.8, 3.25, 3.05, { c: TEAL }],
        [-12.4, 3.8, 3.55],
        [-15, 3.5, 3.3],
        [-24, 4, 3.8],
      ],
      { seg: 24, sub: 2 },
    );
  });
}
