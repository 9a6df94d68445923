import { type Look, SKIN } from '../../../../../tools/art/figure/Look.ts';
import type { Ink } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, cone } from '../../../../../tools/art/shape/solids.ts';

/** Length of the fingers beside each other, and how far from the middle they begin. */
const FINGERS = [
  [3.1, -2.1],
  [3.9, -0.75],
  [4.1, 0.65],
  [3.6, 2],
] as const;

/** A hand with five short fingers and painted nails: small as it is, it says what the game is about. */
export const paintedHand =
  (nails: Ink) =>
  (shape: Shape, { skin = SKIN }: Look, side: 1 | -1): void => {
    const finger = (from: Point, to: Point, thick: number, nail: Point, size: Point) => {
      cone(shape, from, to, thick, thick * 0.87, skin, { seg: 9 });
      ball(shape, nail, size, nails, { seg: 9, rings: 6 });
    };
    // Its back looks to the front.
    shape.at([0, -2.5, 0.2], [0, side * 90, 0], [side, 1, 1], () => {
      ball(shape, [0, 0.7, 0], [1.9, 2.5, 2.75], skin, { seg: 14, rings: 9, p: 2.3 });
      for (const [long, z] of FINGERS) {
        const end = -0.5 - long;
        finger([0, -0.5, z], [0.1, end, z * 1.45], 0.82, [0.62, end - 0.1, z * 1.45], [0.3, 0.82, 0.52]);
      }
      finger([-0.2, 1, 2.2], [0.1, -0.9, 4.6], 0.95, [0.68, -1, 4.72], [0.28, 0.75, 0.52]);
    });
  };
