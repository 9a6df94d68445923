/*
 * Draws the popper from simple solids that sink a little into one another, so that no seams show
 * between them.
 */
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, ring } from '../../../../tools/art/shape/solids.ts';

const ORANGE = '#ff8a1f';
const YELLOW = '#ffd23f';

/** The villains' dart popper: its grip at the origin, its muzzle to +z. */
export function drawPopper(shape: Shape): void {
  box(shape, [0, 0.02, 0.1], [0.13, 0.17, 0.52], 0.05, '#25c0a8');
  box(shape, [0, -0.13, -0.02], [0.1, 0.24, 0.13], 0.04, ORANGE, { steps: 1 });
  cone(shape, [0, 0.03, 0.34], [0, 0.03, 0.6], 0.065, 0.07, ORANGE, { seg: 10, capRings: 1 });
  // The ring is turned upright to face along z and closes round the barrel's end at 0.6.
  shape.at([0, 0.03, 0.63], [90, 0, 0], 1, () => {
    ring(shape, [0, 0, 0], 0.07, 0.03, YELLOW, { n: 14, seg: 6 });
  });
  box(shape, [0, 0.14, 0.05], [0.06, 0.08, 0.3], 0.03, YELLOW, { steps: 1 });
  ball(shape, [0, 0.03, -0.2], [0.1, 0.1, 0.07], YELLOW, { seg: 9, rings: 6 });
}
