import { type Ink, mix, shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, cone, sheet, tube } from '../../../../../tools/art/shape/solids.ts';

// What makes a course festive.

/** Three balloons on strings. */
export function drawBalloons(shape: Shape, place: Point, inks: Ink[]): void {
  shape.at(place, [0, 0, 0], 1, () =>
    inks.forEach((color, nth) => {
      const angle = nth * 2.2;
      const [x, z] = nth ? [0.26 * Math.cos(angle), 0.2 * Math.sin(angle)] : [0, 0];
      const high = 1 + 0.4 * nth;
      tube(
        shape,
        [
          [0, 0, 0],
          [x * 0.4, high * 0.5, z * 0.4],
          [x, high, z],
        ],
        0.008,
        '#ffffff',
        { seg: 3, n: 4 },
      );
      ball(
        shape,
        [x, high + 0.24, z],
        [0.2, 0.25, 0.2],
        (_, up) => mix(shade(color, 0.8), mix(color, '#ffffff', 0.12), smooth(-1, 0.7, up)),
        { seg: 11, rings: 8 },
      );
      cone(shape, [x, high - 0.03, z], [x, high + 0.03, z], 0.035, 0.01, shade(color, 0.8), {
        seg: 5,
        capRings: 1,
      });
    }),
  );
}

/** A flag on a pole; it blows to the side: 1 left, −1 right. */
export function drawFlag(shape: Shape, [x, y, z]: Point, color: Ink, side: 1 | -1, high = 1.1): void {
  const long = 0.55;
  const folds = 5;
  cone(shape, [x, y, z], [x, y + high, z], 0.035, 0.028, '#ffffff', { seg: 6, capRings: 1 });
  ball(shape, [x, y + high + 0.05, z], 0.06, '#ffcf2e', { seg: 7, rings: 5 });
  const edge = (up: 1 | -1): Point[] =>
    Array.from({ length: folds + 1 }, (_, at) => {
      const share = at / folds;
      const half = 0.17 * (1 - share * 0.88);
      return [x + side * share * long, y + high - 0.2 + up * half, z + 0.05 * Math.sin(share * 5)];
    });
  sheet(shape, [edge(1), edge(-1)], (row) => (row ? shade(color, 0.9) : mix(color, '#ffffff', 0.14)));
}
