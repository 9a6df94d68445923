import type { Ink } from '../../shape/colors.ts';
import { type Outline, rounded } from '../../shape/outlines.ts';
import type { Point, Shape } from '../../shape/Shape.ts';
import { slab } from '../../shape/solids.ts';

// What is painted on floors and walls.

export const arrow = (width: number, length: number): Outline => [
  [0, length / 2],
  [width / 2, length / 2 - width * 0.52],
  [width * 0.2, length / 2 - width * 0.52],
  [width * 0.2, -length / 2],
  [-width * 0.2, -length / 2],
  [-width * 0.2, length / 2 - width * 0.52],
  [-width / 2, length / 2 - width * 0.52],
];

export const chevron = (width: number, length: number, thick: number): Outline => [
  [0, length / 2],
  [width / 2, length / 2 - width * 0.42],
  [width / 2, length / 2 - width * 0.42 - thick],
  [0, length / 2 - thick],
  [-width / 2, length / 2 - width * 0.42 - thick],
  [-width / 2, length / 2 - width * 0.42],
];

/** Paint lies this high over the floor. */
const HIGH = 0.017;

export function paint(shape: Shape, outline: Outline, [x, y, z]: Point, ink: Ink, radius = 0.06): void {
  shape.at([x, y + HIGH, z], [0, 0, 0], 1, () => {
    slab(shape, rounded(outline, radius, 2), [
      [0, 0, ink],
      [0.012, 0.008, ink],
    ]);
  });
}

/** Squares in two colours, lying flat. */
export function chequers(
  shape: Shape,
  columns: number,
  rows: number,
  size: number,
  [one, other]: [Ink, Ink] = ['#33384f', '#ffffff'],
): void {
  shape.begin();
  for (let column = 0; column < columns; column++)
    for (let row = 0; row < rows; row++) {
      const [x, z] = [(column - columns / 2) * size, (row - rows / 2) * size];
      const ink = (column + row) % 2 ? one : other;
      const corner = (dx: number, dz: number) => shape.point(x + dx * size, 0, z + dz * size, ink);
      shape.quad(corner(0, 0), corner(0, 1), corner(1, 1), corner(1, 0));
    }
  shape.end({ flat: true });
}
