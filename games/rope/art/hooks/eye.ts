import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ring } from '../../../../tools/art/shape/solids.ts';
import { GOLD } from '../colors.ts';

/** The ring at a hook's tail that the rope is tied to. */
export function drawEye(shape: Shape, y: number, radius = 0.05): void {
  shape.at([0, y, 0], [90, 0, 0], 1, () => {
    ring(shape, [0, 0, 0], radius, 0.019, GOLD, { n: 14, seg: 6 });
  });
}
