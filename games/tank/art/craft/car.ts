/*
 * Draws a buggy in separate parts, with the front towards +z and the ground at y 0. Body, face,
 * roll bar and key are drawn in place, while a wheel is drawn about its own middle and put at one
 * of `WHEELS`. Those places are 0.46 high, the same as the tyre's largest radius, so changing one
 * without the other lifts the car or sinks it.
 */
import { shade } from '../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { box, loft, ring, tube } from '../../../../tools/art/shape/solids.ts';
import { CREAM, FOE } from '../inks.ts';
import { drawEye } from '../tanks/eye.ts';
import { drawKey } from '../tanks/parts.ts';

// A buggy with a driver's seat, and a stand for the gunner behind it.

export function drawCarBody(shape: Shape): void {
  box(shape, [0, 0.62, 0], [1.45, 0.42, 2.7], 0.18, FOE.body);
  for (const side of [1, -1])
    box(shape, [side * 0.66, 0.98, -0.35], [0.14, 0.4, 1.4], 0.06, FOE.deep, { steps: 1 });
  shape.at([0, 1.28, 0.52], [-50, 0, 0], 1, () =>
    ring(shape, [0, 0, 0], 0.2, 0.045, FOE.dark, { n: 12, seg: 5 }),
  );
}

export function drawCarFace(shape: Shape): void {
  box(shape, [0, 0.86, 0.92], [1.3, 0.36, 0.8], 0.16, FOE.deep);
  for (const side of [1, -1]) drawEye(shape, [side * 0.4, 1, 1.3], 0.21, { aside: 6, frown: 20 });
  box(shape, [0, 0.62, 1.42], [1.3, 0.2, 0.2], 0.08, FOE.trim, { steps: 1 });
  // The teeth are 0.17 wide and stand 0.24 apart, which leaves gaps of 0.07 that show the face
  // behind.
  for (const x of [-0.36, -0.12, 0.12, 0.36])
    box(shape, [x, 0.78, 1.34], [0.17, 0.14, 0.1], 0, CREAM, { steps: 0 });
}

export function drawRollBar(shape: Shape): void {
  const bar: Point[] = [
    [0.62, 0.95, -0.4],
    [0.6, 1.95, -0.5],
    [-0.6, 1.95, -0.5],
    [-0.62, 0.95, -0.4],
  ];
  tube(shape, bar, 0.07, FOE.trim, { seg: 6, n: 14 });
}

export const drawCarKey = (shape: Shape): void => drawKey(shape, [0, 0.75, -1.3], 0.8, FOE.trim, 40);

/** Where the wheels are. */
export const WHEELS: Point[] = [
  [0.86, 0.46, 0.9],
  [-0.86, 0.46, 0.9],
  [0.86, 0.46, -0.85],
  [-0.86, 0.46, -0.85],
];

/** A fat wheel about its own axle, which runs along x. */
export function drawCarWheel(shape: Shape, side: number): void {
  // The loft is built up along y, and this turn lays that axis along x towards `side`, so the
  // cream rim and the hub face outwards on both sides. `side` has to be 1 or -1. The rings go out
  // to 0.2, back to 0.17 and out again to 0.24, which makes the dish round the hub.
  shape.at([0, 0, 0], [0, 0, -90 * side], 1, () =>
    loft(
      shape,
      [
        [-0.2, 0.36, 0.36, { c: shade(FOE.rubber, 0.8) }],
        [-0.18, 0.46, 0.46, { c: FOE.rubber }],
        [0.16, 0.46, 0.46],
        [0.2, 0.38, 0.38, { c: CREAM }],
        [0.17, 0.27, 0.27, { c: FOE.trim }],
        [0.23, 0.14, 0.14],
        [0.24, 0.01, 0.01],
      ],
      { seg: 14 },
    ),
  );
}
