/*
 * Builds a rotor round the origin from flattened balls, sized by its radius except for the
 * thickness of blades and hub.
 */
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../tools/art/shape/solids.ts';
import { FOE } from '../inks.ts';

interface Rotor {
  radius: number;
  blades?: number;
  /** Of a blade, against the radius. */
  wide?: number;
}

/** Blades about the y axis. */
export function drawRotor(shape: Shape, { radius, blades = 3, wide = 0.16 }: Rotor): void {
  // Four blades stand at 0, 90, 180 and 270 degrees. Each runs from 0.02 to 1.02 of the radius, so
  // the hub hides the inner ends.
  for (let blade = 0; blade < blades; blade++)
    shape.at([0, 0, 0], [0, (blade * 360) / blades, 0], 1, () =>
      ball(shape, [radius * 0.52, 0, 0], [radius * 0.5, 0.035, radius * wide], '#f3efff', {
        seg: 10,
        rings: 5,
      }),
    );
  ball(shape, [0, 0.02, 0], [radius * 0.13, 0.1, radius * 0.13], FOE.trim, { seg: 9, rings: 6 });
}
