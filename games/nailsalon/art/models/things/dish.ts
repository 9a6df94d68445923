/*
 * Turns one profile into a hollow dish: up the outer wall to 0.56, over the lip, then down inside
 * to a floor at 0.18. The radius scales only the widths; the heights stay as they are.
 */
import { type Ink, shade } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { standing } from './lathe.ts';

/** A flat dish for gems and pearls. */
export function dish(shape: Shape, at: Point, radius: number, ink: Ink): void {
  shape.at(at, [0, 0, 0], 1, () =>
    standing(
      shape,
      [
        [0, radius * 0.8, shade(ink, 0.8)],
        [0.1, radius * 0.94],
        [0.3, radius * 0.99, ink],
        [0.48, radius],
        [0.56, radius * 0.97],
        [0.56, radius * 0.92],
        [0.48, radius * 0.88, shade(ink, 0.95)],
        [0.24, radius * 0.82],
        [0.18, radius * 0.74],
        [0.18, 0.001],
      ],
      { seg: 40 },
    ),
  );
}
