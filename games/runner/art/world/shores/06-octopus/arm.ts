import { smooth } from '../../../../../../tools/art/shape/colors.ts';
import type { Point } from '../../../../../../tools/art/shape/Shape.ts';
import { ball, tube } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { PALE, VIOLET } from './colors.ts';

/** How far an arm of height 1 leans, and how it curls at its end. */
const CURL: [along: number, up: number][] = [
  [0, -0.08],
  [-0.06, 0.25],
  [0, 0.55],
  [0.1, 0.82],
  [0.26, 0.98],
  [0.42, 0.92],
  [0.44, 0.78],
  [0.34, 0.74],
];
/** Heights at which it has suckers, and how far out they are; in the same shares. */
const SUCKERS: [along: number, up: number, size: number][] = [
  [0.03, 0.2, 0.062],
  [0.07, 0.38, 0.056],
  [0.11, 0.54, 0.05],
  [0.16, 0.69, 0.043],
  [0.24, 0.82, 0.036],
];

/** An arm that curls towards +x. */
export function drawCurledArm(shape: ToyShape, high: number): void {
  const way = CURL.map(([along, up]): Point => [along * high, up * high, 0]);
  tube(shape, way, (share) => high * (0.115 - 0.08 * smooth(0, 1, share)), VIOLET, { seg: 8, n: 13 });
  for (const [along, up, size] of SUCKERS)
    ball(shape, [along * high, up * high, 0], [size * high * 0.8, size * high, size * high], PALE, {
      seg: 7,
      rings: 4,
    });
}

/** An arm out of the sea. Whose it is, nobody knows. */
export function drawArm(shape: ToyShape, place: ToyPlace, high: number): void {
  shape.toy('stands', { ...place, wide: high * 0.17 }, () =>
    shape.sway({ foot: 0, top: high, far: 1.8 }, () => drawCurledArm(shape, high)),
  );
}
