/*
 * Builds the launch pad tank: a low dome on the shared hull carries three rockets on rails instead
 * of a gun.
 */
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { box, loft } from '../../../../../tools/art/shape/solids.ts';
import { DARK, WHITE, YELLOW } from '../../inks.ts';
import { drawFins } from '../../things/shells.ts';
import { drawAerial } from '../parts.ts';
import { drawDome, drawHull, type Paint } from './body.ts';
import type { PlayerTank } from './PlayerTank.ts';

const paint: Paint = { body: '#f6f8fc', deep: '#18b7c2', trim: YELLOW, hub: YELLOW, disc: WHITE };
/**
 * Shared by the dome's hatch and the commander's seat, so that he moves with it. It lies further
 * back than the usual -0.16, behind the rack.
 */
const HATCH = -0.45;

/** A white launch pad for three rockets. */
export const rocket: PlayerTank = {
  hull: (shape) => drawHull(shape, paint),
  turret(shape) {
    drawDome(shape, paint, { high: 0.5, top: WHITE, lid: false, hatch: HATCH });
    box(shape, [0, 1.98, 0.62], [1.9, 0.16, 0.5], 0.07, paint.trim);
    // The turn of -9 degrees lifts the noses. In the tilted frame a rocket's underside is at 0.1 -
    // 0.22 = -0.12, a little below the rail's top at -0.09, so no gap shows.
    for (const x of [-0.68, 0, 0.68])
      shape.at([x, 2.2, 0.66], [-9, 0, 0], 1, () => {
        box(shape, [0, -0.16, 0], [0.3, 0.14, 1.1], 0.05, paint.deep, { steps: 1 });
        shape.at([0, 0.1, 0.1], [90, 0, 0], 1, () => drawSpaceRocket(shape));
      });
    drawAerial(shape, [-0.8, 1.75, -0.5], 1.3, paint.deep as string);
  },
  commander: { who: 'astronaut', seat: [0, 1.14, HATCH] },
};

/**
 * Drawn upright with its nose at 0.9; the caller lays it forward.
 */
function drawSpaceRocket(shape: Shape): void {
  loft(
    shape,
    [
      [-0.78, 0.11, 0.11, { c: DARK }],
      [-0.72, 0.15, 0.15, { c: '#c9d2e3' }],
      [-0.6, 0.15, 0.15, { c: WHITE }],
      [-0.55, 0.21, 0.21],
      [0.1, 0.22, 0.22, { c: YELLOW }],
      [0.24, 0.22, 0.22, { c: '#ff4f5a' }],
      [0.45, 0.2, 0.2],
      [0.72, 0.12, 0.12],
      [0.9, 0.03, 0.03],
    ],
    { seg: 14, cap1: 0.03 },
  );
  drawFins(shape, -0.5, [0.27, 0.2, 0.34, 0.05], '#ff4f5a');
}
