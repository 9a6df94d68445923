/*
 * Draws the airship as a striped hull with fins, a gondola and small fittings laid over it. The
 * hull is computed point by point, while the rest is simple solids whose places are fixed by hand.
 * They reach slightly into the hull or the gondola, so a change to the hull's size calls for
 * moving them too.
 */
import { MathUtils } from 'three';
import type { Ink } from '../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone } from '../../../../tools/art/shape/solids.ts';
import { CREAM, WHITE } from '../colors.ts';
import { paint } from './parts.ts';

const BLUE = '#5a6fd8';
/** Gores round the hull, each of one colour. */
const GORES = 8;

/** Half its length and its greatest radius. */
const HULL = { long: 1.45, wide: 0.8 };

function drawHull(shape: Shape): void {
  const [rings, columns] = [14, 3];
  const inks: [Ink, Ink] = ['#ff6f8f', CREAM];
  for (let gore = 0; gore < GORES; gore++) {
    shape.begin();
    // Three columns span the 45 degrees of a gore. Its last column lies where the next gore's
    // first one does, but each gore makes its own points, so the two colours meet in a sharp edge.
    const rows = Array.from({ length: rings + 1 }, (_, at) => {
      // The cosine runs from 1 to −1 and sets the rings closer together near the tips, where the
      // hull curves most.
      const along = Math.cos((at / rings) * Math.PI);
      // An exponent above 2 makes the hull plumper than an ellipsoid: halfway to a tip the radius
      // is about 0.71 instead of 0.69. At the tips it shrinks to zero.
      const radius = HULL.wide * Math.sqrt(Math.max(0, 1 - Math.abs(along) ** 2.3));
      return Array.from({ length: columns + 1 }, (_, column) => {
        const angle = MathUtils.degToRad(((gore + column / columns) * 360) / GORES);
        return shape.point(
          Math.cos(angle) * radius,
          Math.sin(angle) * radius,
          along * HULL.long,
          inks[gore % 2]!,
        );
      });
    });
    shape.join(rows, { open: true });
    shape.end();
  }
}

/** A little airship in pink and cream, with a gondola. The front looks to −z. */
export function drawAirship(shape: Shape): void {
  drawHull(shape);
  // Quarter turns about the long axis, near the tail at +z.
  for (const fin of [0, 90, 180, 270])
    shape.at([0, 0, 1.15], [0, 0, fin], 1, () => {
      box(shape, [0, 0.5, 0], [0.07, 0.56, 0.5], 0.035, BLUE, { steps: 1 });
    });
  // Its top is at −0.76 and the hull's lowest point at −0.8, so the two overlap and show no gap.
  box(shape, [0, -0.92, 0], [0.46, 0.32, 0.84], 0.12, paint(BLUE));
  for (const side of [1, -1]) {
    for (const z of [-0.3, 0.3])
      cone(shape, [side * 0.18, -0.82, z], [side * 0.27, -0.6, z], 0.02, 0.02, WHITE, {
        seg: 5,
        capRings: 1,
      });
    for (const z of [-0.22, 0.08])
      ball(shape, [side * 0.24, -0.9, z], [0.02, 0.08, 0.09], '#bfeaff', { seg: 8, rings: 5 });
  }
  cone(shape, [0, -1.36, 0], [0, -1.06, 0], 0.018, 0.018, CREAM, { seg: 5, capRings: 1 });
}
