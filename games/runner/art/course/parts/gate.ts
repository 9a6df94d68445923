/*
 * Draws an arch of pillows that spans the course, and a checkered board that can be placed on its
 * own. The arch samples a squared half circle, lays a smooth curve through the samples and cuts it
 * into pillows of equal length. Its ends sink into two feet beside the course. The board is a
 * frame with squares laid just over both its faces.
 */
import { CatmullRomCurve3, Vector3 } from 'three';
import { clamp, type Ink } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { box, loft, tube } from '../../../../../tools/art/shape/solids.ts';
import { ink } from '../CourseShape.ts';
import { WIDTH } from '../sizes.ts';
import { DARK } from './marks.ts';

/** Where its feet stand, beside the course. */
const FOOT = WIDTH / 2 + 0.32;
/**
 * An odd number, so that both ends of the arch have the same colour.
 */
const PILLOWS = 13;
/** How square the arch is: 1 is round. */
const SQUARE = 0.62;
/**
 * The sign is taken off and put back because a negative number to a broken power is NaN, and the
 * cosine is negative on one half of the arch. At 45 degrees 0.71 becomes 0.81, which pushes the
 * shoulders outwards.
 */
const power = (value: number) => Math.sign(value) * Math.abs(value) ** SQUARE;

/** An arch of red and white pillows over the course, with a checkered board in it. */
export function drawGate(shape: Shape, z: number, high = 2.6, thick = 0.22): void {
  const bend = Array.from({ length: 31 }, (_, at) => {
    // Runs from half a turn down to 0, so the curve starts at negative x. The middle sample is the
    // top, at `high - 0.3`.
    const angle = Math.PI * (1 - at / 30);
    return new Vector3(power(Math.cos(angle)) * FOOT, power(Math.sin(angle)) * high - 0.3, z);
  });
  const curve = new CatmullRomCurve3(bend, false, 'centripetal');
  for (let pillow = 0; pillow < PILLOWS; pillow++) {
    const points = [0, 1, 2, 3].map(
      (part) => curve.getPointAt((pillow + part / 3) / PILLOWS).toArray() as Point,
    );
    // A pillow is 0.86 of `thick` at its ends and full in its middle. The clamp keeps the sine
    // from going below zero, where the root would be NaN.
    const swell = (share: number) => thick * (0.86 + 0.14 * Math.sin(Math.PI * clamp(share)) ** 0.5);
    tube(shape, points, swell, pillow % 2 ? '#ffffff' : ink.kerb, { seg: 10, n: 5 });
  }
  for (const side of [1, -1])
    shape.at([side * FOOT, 0, z], [0, 0, 0], 1, () =>
      loft(
        shape,
        [
          [-0.75, 0.16, 0.16, { c: ink.low }],
          [-0.5, 0.33, 0.33],
          [-0.12, 0.35, 0.35, { c: ink.side }],
          [-0.02, 0.31, 0.31],
        ],
        { seg: 14, cap1: 0.05 },
      ),
    );
}

interface Board {
  z: number;
  /** Height of its middle. */
  y: number;
  width: number;
  high: number;
  squares: number;
}

/** A checkered board in a yellow frame, the same from both sides. */
export function drawBoard(shape: Shape, { z, y, width, high, squares }: Board): void {
  const thick = 0.09;
  const rows = 2;
  box(shape, [0, y, z], [width + 0.14, high + 0.14, thick], 0.05, '#ffcf2e');
  const [wide, tall] = [width / squares, high / rows];
  for (const face of [1, -1]) {
    shape.begin();
    for (let column = 0; column < squares; column++)
      for (let row = 0; row < rows; row++) {
        const color: Ink = (column + row) % 2 ? DARK : '#ffffff';
        // A square makes its own four corners, so neighbours of different colour share no points.
        const corner = (right: number, up: number) =>
          shape.point(
            (column + right - squares / 2) * wide,
            y + (row + up - rows / 2) * tall,
            z + face * (thick / 2 + 0.002),
            color,
          );
        const corners = [corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)] as const;
        // The back face takes its corners in reverse order, so that it faces away from the front
        // one.
        if (face > 0) shape.quad(...corners);
        else shape.quad(corners[3], corners[2], corners[1], corners[0]);
      }
    shape.end({ flat: true });
  }
}
