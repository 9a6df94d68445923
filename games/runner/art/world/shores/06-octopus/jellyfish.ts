/*
 * Builds a hovering bell with eyes towards +z and a ring of wavy threads below. The bell's profile
 * starts under its middle, runs out to the hem and climbs over the top, so the underside is closed
 * as well.
 */
import { type Ink, mix } from '../../../../../../tools/art/shape/colors.ts';
import type { Point } from '../../../../../../tools/art/shape/Shape.ts';
import { loft, tube } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { drawEyes } from '../../toys/eyes.ts';

const THREADS = 6;

/** A jellyfish that has taken to the air. */
export function drawJellyfish(shape: ToyShape, place: ToyPlace, color: Ink): void {
  shape.toy('hovers', place, () => {
    const pale = mix(color, '#ffffff', 0.35);
    loft(
      shape,
      [
        [0.2, 0.4, 0.4, { c: mix(color, '#5a2a9a', 0.25) }],
        [-0.1, 2.3, 2.3, { c: pale }],
        [-0.15, 2.75, 2.75],
        [0.35, 2.72, 2.72, { c: color }],
        [1.5, 2.3, 2.3],
        [2.4, 1.35, 1.35],
      ],
      {
        seg: 20,
        cap1: 0.35,
        capRings: 2,
        // Its hem hangs in waves.
        warp: (x, y, z, angle) => [x, y < 0 ? y + 0.2 * Math.cos(angle * 8) : y, z],
      },
    );
    drawEyes(shape, { aside: 0.75, y: 1.05, z: 2.42, size: 0.28 });
    for (let nth = 0; nth < THREADS; nth++) {
      // The half step puts threads at 30, 90, 150 degrees and so on. Lengths alternate between 3.5
      // and 4.6, which works out all round while `THREADS` is even.
      const angle = ((nth + 0.5) / THREADS) * Math.PI * 2;
      const long = nth % 2 ? 4.6 : 3.5;
      const way = [0, 0.25, 0.5, 0.75, 1].map((share, at): Point => {
        // The distance from the middle switches between 1.3 and 1.82 from point to point, which
        // makes the thread wind on its way down.
        const out = 1.5 + (at % 2 ? 0.32 : -0.2);
        return [Math.cos(angle) * out, 0.1 - long * share, Math.sin(angle) * out];
      });
      tube(shape, way, (share) => 0.2 - 0.12 * share, pale, { seg: 4, n: 8 });
    }
  });
}
