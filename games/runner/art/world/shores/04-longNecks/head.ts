/*
 * Builds a horned head around the origin from overlapping balls and cones, so that a caller can
 * place, tilt and scale it as one piece. Only the skull takes the passed colour.
 */
import { type Ink, shade } from '../../../../../../tools/art/shape/colors.ts';
import { ball, cone } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyShape } from '../../ToyShape.ts';
import { HORN, MUZZLE } from './colors.ts';

/** A head that looks along +z. Its eyes are seen from ahead and from both sides. */
export function drawHead(shape: ToyShape, color: Ink): void {
  ball(shape, [0, 0.1, 0], [1.02, 0.95, 1.2], color, { seg: 14, rings: 9 });
  ball(shape, [0, -0.24, 1.02], [0.84, 0.62, 0.9], MUZZLE, { seg: 12, rings: 8 });
  for (const side of [1, -1]) {
    // White, pupil and glint each reach a little further ahead: 0.62 + 0.4 = 1.02, then 1.06, then
    // 1.095. Move or shrink one and it can sink into its neighbour.
    ball(shape, [side * 0.66, 0.5, 0.62], [0.36, 0.42, 0.4], '#ffffff', { seg: 9, rings: 6 });
    ball(shape, [side * 0.74, 0.52, 0.86], [0.2, 0.29, 0.2], '#2b2137', { seg: 8, rings: 5 });
    ball(shape, [side * 0.78, 0.64, 1.02], 0.075, '#ffffff', { seg: 5, rings: 4 });
    ball(shape, [side * 0.32, 0.04, 1.76], [0.1, 0.08, 0.07], shade(MUZZLE, 0.5), { seg: 5, rings: 4 });
    cone(shape, [side * 0.42, 0.8, -0.1], [side * 0.6, 1.62, -0.2], 0.15, 0.19, HORN, {
      seg: 6,
      capRings: 1,
    });
  }
}
