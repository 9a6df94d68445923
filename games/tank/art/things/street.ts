/*
 * Draws what stands in and behind a street. The front of the tower blocks and of the traffic light
 * faces -z. A tower block is split over two shapes, with its lit windows in `glow`, so that these
 * can be treated apart from the walls; the other things go into one shape.
 */
import { type Ink, mix, shade } from '../../../../tools/art/shape/colors.ts';
import { roundedRectangle } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, slab } from '../../../../tools/art/shape/solids.ts';
import { pale, WHITE } from '../inks.ts';

interface SkyScraper {
  at: [x: number, z: number];
  wide: number;
  high: number;
  ink: Ink;
  /** Of its lit windows. */
  light: Ink;
}

/**
 * How deep a block is along z. The windows are placed by it as well, so they stay on the front
 * wall.
 */
const DEEP = 6;

/** A tower block behind the battle. Every other window is lit, and shines at night. */
export function drawSkyScraper(
  shape: Shape,
  glow: Shape,
  { at: [x, z], wide, high, ink, light }: SkyScraper,
): void {
  const body = (_x: number, up: number) => mix(shade(ink, 0.72), ink, up * 0.5 + 0.5);
  box(shape, [x, high / 2, z], [wide, high, DEEP], 0.25, body, { steps: 1 });
  box(shape, [x, high + 0.3, z], [wide * 0.7, 0.8, DEEP * 0.7], 0.2, pale(ink, 0.2), { steps: 1 });
  // A block 5 wide and 12 high gets 4 columns and 7 rows. Below a height of 3 there are no rows,
  // and so no windows.
  const columns = Math.max(2, Math.round(wide / 1.3));
  const rows = Math.floor((high - 1.5) / 1.5);
  for (let row = 0; row < rows; row++)
    for (let column = 0; column < columns; column++) {
      // Worked out from the place and not by chance, so a block looks the same each time. The
      // absolute value matters, as a negative x could give a negative remainder, which is never
      // lit. At x = -12, column 0 of row 0 gives 2, lit, and column 2 gives 1, dark.
      const isLit = (column * 7 + row * 5 + Math.abs(Math.round(x))) % 5 > 1;
      const aside = ((column + 0.5) / columns - 0.5) * (wide - 0.5);
      // Set slightly before the wall so that the two don't flicker through each other. Five of the
      // six faces are left out.
      box(
        isLit ? glow : shape,
        [x + aside, 1.6 + row * 1.5, z - DEEP / 2 - 0.02],
        [0.62, 0.85, 0.06],
        0,
        isLit ? light : shade(ink, 0.6),
        { steps: 0, without: [0, 1, 2, 3, 5] },
      );
    }
}

export function drawTrafficLight(shape: Shape): void {
  cone(shape, [0, 0, 0], [0, 2.6, 0], 0.1, 0.09, '#5a5f7d', { seg: 7, capRings: 1 });
  box(shape, [0, 3, 0], [0.6, 1.5, 0.5], 0.14, '#3b3f57', { steps: 1 });
  for (const [ink, y] of [
    ['#ff5a5f', 3.45],
    ['#ffcf2e', 3],
    ['#6fe08a', 2.55],
  ] as const)
    ball(shape, [0, y, -0.24], [0.19, 0.19, 0.1], ink, { seg: 9, rings: 6 });
}

/** Stripes across a road of that width. */
export function drawCrossing(shape: Shape, wide: number, ink: Ink = WHITE): void {
  // A road 6 wide gets 7 stripes, whose middles run from -2.55 to 2.55. Below 0.45 there are none.
  const stripes = Math.round(wide / 0.9);
  for (let stripe = 0; stripe < stripes; stripe++)
    shape.at([(stripe - (stripes - 1) / 2) * 0.85, 0, 0], [0, 0, 0], 1, () =>
      slab(shape, roundedRectangle(0.46, 2, 0.06, 1), [
        [0, 0.05, ink],
        [0.01, 0.055, ink],
      ]),
    );
}

export function drawToyCar(shape: Shape, ink: Ink): void {
  box(shape, [0, 0.62, 0], [1.5, 0.62, 2.9], 0.22, ink);
  box(shape, [0, 1.15, 0.1], [1.25, 0.7, 1.5], 0.26, '#cfefff');
  box(shape, [0, 1.48, 0.1], [1.1, 0.14, 1.25], 0.06, ink, { steps: 1 });
  for (const x of [1, -1])
    for (const z of [0.9, -0.9])
      shape.at([x * 0.72, 0.36, z], [0, 0, -90 * x], 1, () =>
        loft(
          shape,
          [
            [-0.14, 0.36, 0.36, { c: '#3d4158' }],
            [0.14, 0.36, 0.36, { c: WHITE }],
            [0.15, 0.16, 0.16],
            [0.16, 0.01, 0.01],
          ],
          { seg: 10 },
        ),
      );
}
