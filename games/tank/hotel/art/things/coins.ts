import { mix } from '../../../../../tools/art/shape/colors.ts';
import { star } from '../../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { loft, slab } from '../../../../../tools/art/shape/solids.ts';

const [GOLD, EDGE, LIGHT] = ['#ffc928', '#f2a71b', '#fff3b0'];
const pale = mix(GOLD, LIGHT, 0.5);

/** A star that points away from the camera when it lies on the floor. */
export const starUp = (radius: number, inner = 0.5) =>
  star(5, inner).map(([x, z]): [number, number] => [x * radius, -z * radius]);

/** What is seen of a coin that lies below another one. */
export function drawCoinEdge(shape: Shape, [x, y, z]: Point, radius = 0.17, half = 0.046): void {
  shape.at([x, y, z], [0, 0, 0], 1, () =>
    loft(
      shape,
      [
        [-half, radius * 0.9, radius * 0.9, { c: EDGE }],
        [half * 0.6, radius, radius, { c: pale }],
        [half, radius * 0.7, radius * 0.7],
      ],
      { seg: 14 },
    ),
  );
}

/** A thick coin with a star on both sides. Its middle is the origin. */
export function drawCoin(shape: Shape, radius = 0.17, half = 0.042): void {
  loft(
    shape,
    [
      [-half, 0.01, 0.01, { c: GOLD }],
      [-half, radius * 0.8, radius * 0.8, { c: pale }],
      [-half * 0.7, radius * 0.97, radius * 0.97, { c: EDGE }],
      [half * 0.7, radius * 0.97, radius * 0.97, { c: pale }],
      [half, radius * 0.8, radius * 0.8, { c: GOLD }],
      [half, 0.01, 0.01],
    ],
    { seg: 14 },
  );
  shape.at([0, 0, 0], [0, 0, 0], 1, () =>
    slab(shape, starUp(radius * 0.52), [
      [0, half - 0.012, LIGHT],
      [0.012, half + 0.012, LIGHT],
    ]),
  );
}
