/*
 * Builds sand pit toys out of simple solids, in local coordinates with the ground at y = 0. Round
 * bodies are lofts whose rows give a height and two radii, and a last row of 0.01 closes them.
 * `shape.at` places, turns (in degrees) and scales what its callback draws, and such calls can be
 * nested, as in the spade.
 */
import { type Ink, shade } from '../../../../tools/art/shape/colors.ts';
import { star } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, ring, sheet, slab, tube } from '../../../../tools/art/shape/solids.ts';
import { pale, WOOD } from '../inks.ts';

// Toys of the sand pit.

const CHALK = '#fff6e2';

/** A tower out of a pail, with a flag. */
export function drawSandTower(shape: Shape, sand: Ink, flag: Ink): void {
  loft(
    shape,
    [
      [0, 1.5, 1.5, { c: shade(sand, 0.9) }],
      [0.1, 1.45, 1.45, { c: sand }],
      [1.9, 1.2, 1.2, { c: pale(sand, 0.18) }],
      [2.1, 1.3, 1.3],
      [2.3, 1.3, 1.3],
      [2.32, 0.01, 0.01],
    ],
    { seg: 18 },
  );
  for (let merlon = 0; merlon < 7; merlon++) {
    const round = (merlon / 7) * Math.PI * 2;
    // The merlons' undersides are at 2.27, just below the tower's top at 2.3, so they don't hover.
    const at: [number, number, number] = [1.06 * Math.sin(round), 2.5, 1.06 * Math.cos(round)];
    box(shape, at, [0.46, 0.46, 0.46], 0.1, pale(sand, 0.1), { steps: 1 });
  }
  // The door is a flat ball half sunk into the wall, which is about 1.35 from the axis here, and
  // tilted since the tower narrows upwards.
  shape.at([0, 0.85, -1.36], [-6, 0, 0], 1, () =>
    ball(shape, [0, 0, 0], [0.34, 0.5, 0.12], shade(sand, 0.62), { seg: 12, rings: 7 }),
  );
  cone(shape, [0, 2.3, 0], [0, 4.1, 0], 0.06, 0.05, CHALK, { seg: 5, capRings: 1 });
  drawPennant(shape, [0, 4.05], [-1.2, 0.75], flag);
}

/** A flag that gets narrow: its upper edge at the pole, how far it flies and how high it is. */
export function drawPennant(
  shape: Shape,
  [x, y]: [number, number],
  [out, high]: [number, number],
  ink: Ink,
): void {
  // The far end spans only 40% to 60% of the height. On the sand tower the flag goes from 0.75
  // high at the pole to 0.15, and its negative `out` lets it fly towards -x.
  sheet(
    shape,
    [
      [
        [x, y, 0],
        [x, y - high, 0],
      ],
      [
        [x + out, y - high * 0.4, 0.05],
        [x + out, y - high * 0.6, 0.05],
      ],
    ],
    () => ink,
  );
}

export function drawPail(shape: Shape, ink: Ink): void {
  // After the rim at 2.16 the rows go down again to form the inside, with a floor at 1.2. The
  // order of rows matters, not rising heights.
  loft(
    shape,
    [
      [0, 1, 1, { c: shade(ink, 0.8) }],
      [0.08, 1.1, 1.1, { c: ink }],
      [1.9, 1.5, 1.5, { c: pale(ink, 0.3) }],
      [1.95, 1.65, 1.65],
      [2.15, 1.65, 1.65],
      [2.16, 1.45, 1.45, { c: shade(ink, 0.6) }],
      [1.2, 1.3, 1.3],
      [1.19, 0.01, 0.01],
    ],
    { seg: 20 },
  );
  tube(
    shape,
    [
      [1.6, 2, 0],
      [1.5, 2.9, 0.6],
      [0, 3.5, 1],
      [-1.5, 2.9, 0.6],
      [-1.6, 2, 0],
    ],
    0.09,
    CHALK,
    { seg: 6, n: 14 },
  );
  // 78 degrees instead of 90 let the star lean with the wall, which widens upwards by about 12
  // degrees.
  shape.at([0, 1.05, -1.3], [-78, 0, 0], 0.55, () =>
    slab(shape, star(), [
      [0, -0.18, CHALK],
      [0.04, 0.22, CHALK],
    ]),
  );
}

/** A spade that sticks in the sand. */
export function drawSpade(shape: Shape, ink: Ink): void {
  shape.at([0, 0, 0], [14, 0, 8], 1, () => {
    cone(shape, [0, 0.9, 0], [0, 4.4, 0], 0.17, 0.17, WOOD, { capRings: 1 });
    shape.at([0, 4.7, 0], [90, 0, 0], 1, () =>
      ring(shape, [0, 0, 0], [0.55, 0.4], 0.15, ink, { n: 16, seg: 6 }),
    );
    // The blade reaches down to -0.3, into the sand, and covers the handle's lower end at 0.9.
    box(shape, [0, 0.6, 0], [1.5, 1.8, 0.2], 0.1, ink, { steps: 1 });
  });
}

export function drawPyramid(shape: Shape, ink: Ink = '#f0bf6c'): void {
  for (let step = 0; step < 5; step++) {
    const wide = 6.4 - step * 1.3;
    // Blocks are 1.1 high but only 1 apart, so each sinks 0.1 into the one below. Widths run from
    // 6.4 down to 1.2.
    box(shape, [0, 0.55 + step, 0], [wide, 1.1, wide], 0.14, pale(ink, step * 0.05), { steps: 1 });
  }
}
