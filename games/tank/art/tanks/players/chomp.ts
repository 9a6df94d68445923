/*
 * Builds the crocodile tank on the shared hull, but with a head of overlapping balls in place of
 * the shared dome, so the hatch is drawn separately.
 */
import { ball, cone } from '../../../../../tools/art/shape/solids.ts';
import { CREAM, DARK, WHITE } from '../../inks.ts';
import { drawBarrel } from '../parts.ts';
import { drawHatch, drawHull, type Paint } from './body.ts';
import type { PlayerTank } from './PlayerTank.ts';

const SPIKE = '#ff9f2e';
const paint: Paint = {
  body: '#52c468',
  deep: '#2f9a4e',
  trim: CREAM,
  hub: SPIKE,
  disc: CREAM,
  key: SPIKE,
};

/** A crocodile with the gun in its mouth. */
export const chomp: PlayerTank = {
  hull(shape) {
    drawHull(shape, paint, { pipes: false });
    // The feet at 1.36 are sunk in the deck, whose top is at 1.42. Multiplying x by 1.06 leans the
    // tips outwards on both sides.
    for (const x of [-0.62, 0.62])
      for (const z of [-0.9, -0.45])
        cone(shape, [x, 1.36, z], [x * 1.06, 1.76, z - 0.14], 0.19, 0.04, SPIKE, { seg: 7, capRings: 1 });
  },
  turret(shape) {
    ball(shape, [0, 1.86, -0.1], [1, 0.5, 1.02], paint.body, { seg: 24, rings: 13, p: 2.6 });
    // The head's top is at 1.86 + 0.5 = 2.36; the hatch sits a little lower so that its ring sinks
    // in.
    drawHatch(shape, 2.31, -0.18, paint, false);
    ball(shape, [0, 2, 1.05], [0.66, 0.2, 0.72], paint.body, { seg: 18, rings: 9, p: 2.8 });
    ball(shape, [0, 1.56, 1.05], [0.66, 0.17, 0.72], paint.deep, { seg: 18, rings: 9, p: 2.8 });
    // Fills the gap between the jaws, from 1.73 to 1.8, and is narrower than both so that it stays
    // inside them.
    ball(shape, [0, 1.78, 0.95], [0.56, 0.16, 0.6], '#b8324f', { seg: 14, rings: 7, p: 2.6 });
    // Dividing by 8 puts teeth at both ends of the arc, from -1.6 to 1.6 radians; tooth 4 is at
    // the front, at z = 1.67.
    for (let tooth = 0; tooth < 9; tooth++) {
      const round = (tooth / 8 - 0.5) * 3.2;
      const [x, z] = [0.58 * Math.sin(round), 1.05 + 0.62 * Math.cos(round)];
      cone(shape, [x, 1.92, z], [x, 1.74, z], 0.085, 0.02, WHITE, { seg: 5, capRings: 1 });
    }
    drawBarrel(shape, '#e9edf7', SPIKE, { at: [0, 1.78, 1], long: 1.15, radius: 0.22, flare: 1.35 });
    for (const side of [1, -1]) {
      ball(shape, [side * 0.5, 2.3, 0.62], 0.25, paint.body, { seg: 10, rings: 8 });
      ball(shape, [side * 0.52, 2.34, 0.74], [0.18, 0.2, 0.17], WHITE, { seg: 10, rings: 7 });
      // The pupil reaches z = 0.94, just past the white at 0.91, or it would be hidden.
      ball(shape, [side * 0.52, 2.34, 0.88], [0.08, 0.13, 0.06], DARK, { seg: 8, rings: 6 });
      ball(shape, [side * 0.2, 2.2, 1.55], [0.07, 0.05, 0.07], paint.deep, { seg: 6, rings: 4 });
      for (let nth = 0; nth < 3; nth++)
        cone(
          shape,
          [side * (0.62 + nth * 0.09), 2.2 - nth * 0.06, -0.45 - nth * 0.2],
          [side * (0.8 + nth * 0.1), 2.52 - nth * 0.1, -0.62 - nth * 0.2],
          0.17,
          0.04,
          SPIKE,
          { seg: 7, capRings: 1 },
        );
    }
  },
  commander: { who: 'crocodile' },
};
