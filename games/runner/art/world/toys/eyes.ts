import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../../tools/art/shape/solids.ts';

interface Eyes {
  /** From the middle of the face to each of them. */
  aside: number;
  y: number;
  z: number;
  size: number;
  /** Large ones are rounder. */
  seg?: number;
}

/** Two dark eyes that look along +z, with a light in each. */
export function drawEyes(shape: Shape, { aside, y, z, size, seg = 7 }: Eyes): void {
  for (const side of [1, -1]) {
    ball(shape, [side * aside, y, z], [size, size * 1.3, size * 0.6], '#2b2137', { seg, rings: seg - 2 });
    const light = size * 0.36;
    ball(
      shape,
      [side * aside + size * 0.3, y + size * 0.5, z + size * 0.48],
      [light, light * 1.1, light * 0.7],
      '#ffffff',
      { seg: 5, rings: 4 },
    );
  }
}
