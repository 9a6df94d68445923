import { mix, shade } from '../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { box, cone, loft } from '../../../../tools/art/shape/solids.ts';
import { CREAM, RED, WHITE } from '../colors.ts';
import { drawEye } from './eye.ts';

const FEATHERS = '#38a7ff';

/** An arrow with a rubber sucker: everybody's first hook. */
export function drawArrow(shape: Shape): void {
  cone(shape, [0, -0.34, 0], [0, 0, 0], 0.032, 0.032, CREAM, { seg: 9, capRings: 2 });
  for (const y of [-0.1, -0.02])
    cone(shape, [0, y, 0], [0, y + 0.03, 0], 0.037, 0.037, FEATHERS, { seg: 9, capRings: 2 });
  for (const nth of [0, 1, 2])
    shape.at([0, -0.27, 0], [0, nth * 120 + 60, 0], 1, () => {
      box(shape, [0, 0, 0.075], [0.022, 0.17, 0.11], 0.01, nth ? FEATHERS : '#ffd23f', { steps: 1 });
    });
  loft(
    shape,
    [
      [-0.02, 0.045, 0.045, { c: RED }],
      [0.05, 0.062, 0.062],
      [0.09, 0.12, 0.12],
      [0.13, 0.155, 0.155, { c: mix(RED, WHITE, 0.25) }],
      [0.145, 0.15, 0.15, { c: shade(RED, 0.7) }],
      [0.1, 0.06, 0.06],
      [0.09, 0.001, 0.001],
    ],
    { seg: 18 },
  );
  drawEye(shape, -0.38);
}
