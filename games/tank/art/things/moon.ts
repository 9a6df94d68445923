/*
 * Draws the scenery of a moon made of cheese: craters, a hill-sized wedge and a rocket. No solid
 * is ever cut: a crater is a profile that rises and dips again, and the holes in the wedge are
 * darker balls pushed into its walls.
 */
import { type Ink, shade } from '../../../../tools/art/shape/colors.ts';
import { type Outline, rounded } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, loft, ring, slab, tube } from '../../../../tools/art/shape/solids.ts';
import { WHITE, YELLOW } from '../inks.ts';

/** A hole in the cheese, with a raised rim. */
export function drawHole(shape: Shape, radius: number, ink: Ink, rim: Ink): void {
  // The rim rises to 0.13 and the floor drops only to 0.04, so it stays above y 0 and ground at
  // that height cannot cover it.
  loft(
    shape,
    [
      [0, radius * 1.18, radius * 1.12, { c: rim }],
      [0.13, radius * 1.06, radius],
      [0.13, radius, radius * 0.94, { c: shade(ink, 0.82) }],
      [0.045, radius * 0.9, radius * 0.85, { c: shade(ink, 0.72) }],
      [0.04, 0.01, 0.01],
    ],
    { seg: 20 },
  );
}

const WEDGE: Outline = [
  [-3, 2.2],
  [3, 2.2],
  [0, -3.4],
];

/** A piece of cheese as large as a hill. */
export function drawCheese(shape: Shape, ink: Ink = '#ffce4a'): void {
  slab(shape, rounded(WEDGE, 0.25, 3), [
    [0.1, 0, shade(ink, 0.86)],
    [0, 0.2, ink],
    [0, 2.3, ink],
    [0.08, 2.5, '#ff9f3a'],
    [0.12, 2.62, '#ffb04a'],
  ]);
  // Each middle lies inside the wedge, closer to a wall than the ball's radius, so just a shallow
  // cap shows. Moved deeper, a ball would disappear.
  for (const [x, y, z, radius] of [
    [-1.15, 1.4, -0.9, 0.42],
    [-2, 0.8, 0.7, 0.34],
    [1.35, 1, -0.5, 0.4],
    [2.1, 1.6, 1, 0.3],
    [0.5, 1.75, -2.2, 0.26],
    [-0.62, 0.6, -2, 0.3],
  ] as const)
    ball(shape, [x, y, z], radius, shade(ink, 0.74), { seg: 9, rings: 7 });
}

export function drawMoonRocket(shape: Shape): void {
  const red = '#ff6a5a';
  loft(
    shape,
    [
      [1, 0.6, 0.6, { c: '#5a5f7d' }],
      [1.3, 0.9, 0.9, { c: WHITE }],
      [1.6, 1.3, 1.3],
      [3.4, 1.5, 1.5, { c: red }],
      [3.8, 1.48, 1.48, { c: WHITE }],
      [5.4, 1.2, 1.2, { c: red }],
      [6.6, 0.65, 0.65],
      [7.4, 0.1, 0.1],
    ],
    { seg: 18, cap1: 0.1 },
  );
  // Three fins stand 120 degrees apart. They start at x 1, inside the hull, and reach down to 0.2,
  // below the hull's lower end at 1.
  for (const turned of [30, 150, 270])
    shape.at([0, 0, 0], [0, turned, 0], 1, () =>
      tube(
        shape,
        [
          [1, 2.6, 0],
          [1.9, 1.7, 0],
          [2.1, 0.2, 0],
        ],
        [0.34, 0.16],
        red,
        { seg: 7, n: 6 },
      ),
    );
  // Height 4.6 is halfway between the rows at 3.8 and 5.4, where the radius is (1.48 + 1.2) / 2 =
  // 1.34. The window has to move in or out with the hull.
  shape.at([0, 4.6, -1.34], [90, 0, 0], 1, () =>
    ring(shape, [0, 0, 0], 0.5, 0.14, YELLOW, { n: 16, seg: 6 }),
  );
  ball(shape, [0, 4.6, -1.26], [0.46, 0.46, 0.16], '#8fdcff', { seg: 12, rings: 7 });
}
