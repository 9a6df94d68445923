import { mix } from '../../../../../tools/art/shape/colors.ts';
import { star } from '../../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { loft, type Row, slab } from '../../../../../tools/art/shape/solids.ts';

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

/**
 * A thick coin with a star on it. Its middle is the origin. There may be a hundred of them in the picture, each as large
 * as a fingernail: `lies` leaves out the side that is down.
 */
export function drawCoin(shape: Shape, radius = 0.17, half = 0.042, { lies = true } = {}): void {
  loft(
    shape,
    [
      ...(lies ? [] : [[-half, 0.01, 0.01, { c: GOLD }] satisfies Row]),
      [-half, radius * 0.84, radius * 0.84, { c: EDGE }],
      [0, radius * 0.98, radius * 0.98, { c: pale }],
      [half, radius * 0.82, radius * 0.82, { c: GOLD }],
      [half, 0.01, 0.01],
    ],
    { seg: 14 },
  );
  slab(shape, starUp(radius * 0.52), [[0, half + 0.008, LIGHT]]);
}
