/*
 * Draws a street lamp, a potted tree and a line of flags into the caller's Shape. Lamp and tree
 * are drawn round the origin of a shape.at callback. The flags take their coordinates from the two
 * end points instead, and line and flags share one curve so that they stay together.
 */
import { type Ink, mix, shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, cone, loft, sheet, tube } from '../../../../../tools/art/shape/solids.ts';

/** A street lamp whose arm reaches to one side. */
export function drawLamp(shape: Shape, x: number, z: number, side: 1 | -1): void {
  const iron = '#4d5a9c';
  shape.at([x, 0, z], [0, 0, 0], 1, () => {
    loft(
      shape,
      [
        [0, 0.24, 0.24, { c: iron }],
        [0.3, 0.2, 0.2],
        [0.42, 0.1, 0.1],
        [3.3, 0.075, 0.075],
      ],
      { seg: 9, cap1: 0.03 },
    );
    // side mirrors the arm. Its end at height 3.55 lies inside the globe, which reaches from 3.0
    // to 3.6.
    const arm: Point[] = [
      [0, 3.25, 0],
      [side * 0.1, 3.62, 0],
      [side * 0.45, 3.75, 0],
      [side * 0.72, 3.55, 0],
    ];
    tube(shape, arm, 0.06, iron, { seg: 6, n: 8 });
    const glow = (_: number, y: number) => (y > 0.35 ? iron : mix('#ffd76a', '#fff8dc', smooth(-1, 0.4, y)));
    ball(shape, [side * 0.72, 3.3, 0], [0.27, 0.3, 0.27], glow, { seg: 12, rings: 8 });
  });
}

/** A round tree in a tub. */
export function drawTubTree(shape: Shape, x: number, z: number, size = 1, ink: Ink = '#59b85a'): void {
  shape.at([x, 0, z], [0, x * 50, 0], size, () => {
    // The last rows turn inwards and down again, which closes the tub with earth; the small hole
    // of radius 0.05 left in the middle is covered by the stem, whose radius is 0.09.
    loft(
      shape,
      [
        [0, 0.38, 0.38, { c: '#b9603c' }],
        [0.5, 0.48, 0.48, { c: '#e08a5a' }],
        [0.52, 0.54, 0.54],
        [0.68, 0.54, 0.54],
        [0.69, 0.4, 0.4, { c: '#6b4a3a' }],
        [0.66, 0.05, 0.05],
      ],
      { seg: 12 },
    );
    cone(shape, [0, 0.6, 0], [0, 1.5, 0], 0.09, 0.08, '#9a6540', { seg: 7, capRings: 1 });
    const leaves = (_: number, y: number) =>
      mix(shade(ink, 0.68), mix(ink, '#e8ff9a', 0.28), smooth(-0.9, 0.9, y));
    ball(shape, [0, 1.95, 0], [0.72, 0.7, 0.72], leaves, { seg: 13, rings: 9 });
    ball(shape, [0.34, 1.7, -0.3], 0.42, leaves, { seg: 10, rings: 7 });
    ball(shape, [-0.38, 1.78, -0.2], 0.4, leaves, { seg: 10, rings: 7 });
  });
}

/** Little flags on a line that sags. */
export function drawBunting(
  shape: Shape,
  from: Point,
  to: Point,
  count: number,
  inks: readonly Ink[],
  sag = 0.6,
): void {
  // A parabola: 4 · share · (1 − share) is 0 at both ends and 1 in the middle, so sag is the full
  // drop there. A quarter of the way along, a sag of 0.6 gives 0.45.
  const place = (share: number): Point => [
    from[0] + (to[0] - from[0]) * share,
    from[1] + (to[1] - from[1]) * share - sag * 4 * share * (1 - share),
    from[2] + (to[2] - from[2]) * share,
  ];
  const line = Array.from({ length: 9 }, (_, at) => place(at / 8));
  tube(shape, line, 0.022, '#ffffff', { seg: 4, n: 14 });
  for (let flag = 0; flag < count; flag++) {
    const [x, y, z] = place((flag + 0.5) / count);
    // Inks repeat when there are more flags than inks; the list must not be empty, since the index
    // would then be NaN.
    const ink = inks[flag % inks.length]!;
    const cloth: Point[][] = [
      [place((flag + 0.12) / count), place((flag + 0.88) / count)],
      [
        [x - 0.02, y - 0.52, z],
        [x + 0.02, y - 0.52, z],
      ],
    ];
    sheet(shape, cloth, (row) => (row ? shade(ink, 0.88) : ink));
  }
}
