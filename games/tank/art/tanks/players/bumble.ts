/*
 * Builds the bee tank from the shared hull and dome, adding stripes, wings and a cluster of three
 * barrels.
 */
import { ball, box } from '../../../../../tools/art/shape/solids.ts';
import { CREAM } from '../../inks.ts';
import { drawBarrel } from '../parts.ts';
import { drawDome, drawHull, type Paint } from './body.ts';
import type { PlayerTank } from './PlayerTank.ts';

const STRIPE = '#3a3440';
const paint: Paint = {
  body: '#ffcb2b',
  deep: '#f2a71b',
  trim: STRIPE,
  hub: '#ffcb2b',
  disc: CREAM,
  key: '#ff8a1f',
};

/** A bee with three thin barrels. */
export const bumble: PlayerTank = {
  hull(shape) {
    drawHull(shape, paint, { pipes: false });
    // Slightly larger than the upper deck plate (1.99 against 1.96 wide, top at 1.43 against
    // 1.42), so the stripes show on its faces instead of sinking into them.
    for (const z of [-0.78, 0.7]) box(shape, [0, 1.28, z], [1.99, 0.3, 0.3], 0.08, STRIPE);
  },
  turret(shape) {
    drawDome(shape, paint, { band: STRIPE });
    ball(shape, [0, 1.74, 0.9], [0.5, 0.36, 0.26], STRIPE, { seg: 14, rings: 9, p: 2.6 });
    for (const [x, y] of [
      [0, 1.94],
      [0.23, 1.62],
      [-0.23, 1.62],
    ] as const)
      drawBarrel(shape, paint.deep, CREAM, { at: [x, y, 0.95], long: 1.05, radius: 0.125, seg: 12 });
    // A wing's centre lies its own half length out, so its root stays at the pivot: 0.72 spans 0
    // to 1.44. `side` mirrors both turns.
    for (const side of [1, -1])
      for (const [up, long, wide] of [
        [28, 0.72, 0.34],
        [-4, 0.5, 0.24],
      ] as const)
        shape.at([side * 0.72, 1.86, -0.55], [0, side * 30, side * up], 1, () =>
          ball(shape, [side * long, 0, 0], [long, 0.05, wide], '#eaf6ff', { seg: 14, rings: 7 }),
        );
  },
  commander: { who: 'bee' },
};
