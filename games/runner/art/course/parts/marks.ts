import type { Ink } from '../../../../../tools/art/shape/colors.ts';
import { type Outline, rounded } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { slab } from '../../../../../tools/art/shape/solids.ts';
import { ink } from '../CourseShape.ts';

// What is painted on floors and walls. Outlines point forward.

/** Just over a panel of the floor. */
const PAINT_HEIGHT = 0.016;
export const DARK = '#33384f';

export const chevron = (width: number, long: number, thick: number): Outline => {
  const wing = long / 2 - width * 0.42;
  return [
    [0, long / 2],
    [width / 2, wing],
    [width / 2, wing - thick],
    [0, long / 2 - thick],
    [-width / 2, wing - thick],
    [-width / 2, wing],
  ];
};

export const arrow = (width: number, long: number): Outline => {
  const neck = long / 2 - width * 0.52;
  const shaft = width * 0.2;
  return [
    [0, long / 2],
    [width / 2, neck],
    [shaft, neck],
    [shaft, -long / 2],
    [-shaft, -long / 2],
    [-shaft, neck],
    [-width / 2, neck],
  ];
};

/** A flash, as on the player's battery. */
export const bolt = (width: number, long: number): Outline =>
  [
    [0.1, 0.5],
    [0.42, 0.5],
    [0.16, 0.1],
    [0.44, 0.1],
    [-0.2, -0.5],
    [-0.02, -0.08],
    [-0.34, -0.08],
  ].map(([x, z]) => [-x! * width, z! * long]);

/** Paints an outline on what lies under it. */
export function paint(shape: Shape, outline: Outline, ink: Ink, radius = 0.06): void {
  slab(shape, rounded(outline, radius, 2), [
    [0, 0, ink],
    [0.012, 0.008, ink],
  ]);
}

export function drawArrow(shape: Shape, z: number, x = 0, y = 0): void {
  shape.at([x, y + PAINT_HEIGHT, z], [0, 0, 0], 1, () => paint(shape, arrow(0.8, 1.35), '#ffffff'));
}

/** Stripes that say: no way on here. Their middle lies at `x` and `z`. */
export function drawWarning(shape: Shape, x: number, z: number, width: number): void {
  const [long, slant, count] = [0.34, 0.14, 7];
  const each = (width - slant) / count;
  for (let nth = 0; nth < count; nth++) {
    const left = -width / 2 + nth * each;
    const stripe: Outline = [
      [left + slant, long / 2],
      [left + slant + each, long / 2],
      [left + each, -long / 2],
      [left, -long / 2],
    ];
    shape.at([x, PAINT_HEIGHT, z], [0, 0, 0], 1, () =>
      paint(shape, stripe, nth % 2 ? '#ffffff' : ink.kerb, 0.01),
    );
  }
}

/** A line of two rows of squares across the course; its first edge lies at `z`. */
export function drawCheckeredLine(shape: Shape, z: number): void {
  const size = 0.178;
  const across = 12;
  shape.begin();
  for (let row = 0; row < 2; row++)
    for (let column = 0; column < across; column++) {
      const ink = (row + column) % 2 ? DARK : '#ffffff';
      const [x, near] = [(column - across / 2) * size, z + row * size];
      const corner = (right: number, far: number) =>
        shape.point(x + right * size, PAINT_HEIGHT + 0.002, near + far * size, ink);
      shape.quad(corner(0, 0), corner(0, 1), corner(1, 1), corner(1, 0));
    }
  shape.end();
}

/** A white ring on the floor, for whoever stands there. */
export function drawCircle(shape: Shape, z: number, radius = 0.3): void {
  const corners = 32;
  const ringAt = (size: number) =>
    Array.from({ length: corners }, (_, at) => {
      const angle = (at / corners) * Math.PI * 2;
      return shape.point(Math.cos(angle) * size, PAINT_HEIGHT + 0.004, z + Math.sin(angle) * size, '#ffffff');
    });
  shape.begin();
  shape.join([ringAt(radius - 0.035), ringAt(radius)]);
  shape.end();
}
