/*
 * Draws two treats that share their topping: a stack of flattened, tilted balls of cream. Each
 * first lofts what holds the cream, a wafer or a paper, then stacks the turns on it and sets a
 * cherry on top. Heights are given by hand, so a change to one part means moving those above it.
 */
import { shade } from '../../../../../../tools/art/shape/colors.ts';
import { ball, cone, loft } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { CHERRY, CREAM, DEEP_PINK, MINT, PINK, WAFER } from './colors.ts';

/** Turns of cream one over the other, each smaller than the one below: radius and height. */
function drawTurns(shape: ToyShape, turns: [radius: number, y: number][], inks: string[]): void {
  turns.forEach(([radius, y], nth) => {
    // Neighbours lean opposite ways, so the stack looks piled by hand. The inks repeat in order,
    // so the list must not be empty.
    shape.at([0, y, 0], [nth % 2 ? 5 : -5, 0, nth % 2 ? -5 : 5], 1, () =>
      ball(shape, [0, 0, 0], [radius, radius * 0.42 + 0.2, radius], inks[nth % inks.length]!, {
        seg: 17,
        rings: 7,
        p: 2.4,
      }),
    );
  });
}

/** Ice cream as high as a house, on the tip of its wafer. */
export function drawIceCream(shape: ToyShape, place: ToyPlace): void {
  shape.toy('stands', { ...place, wide: 0.9 }, () => {
    // Seven rows from y -0.6 to 6, with radius 0.6 growing to 2.34. Odd rows are darker, which
    // gives the wafer its bands.
    const rows = Array.from({ length: 7 }, (_, row): [number, number] => [
      -0.6 + row * 1.1,
      0.6 + row * 0.29,
    ]);
    loft(
      shape,
      rows.map(([y, radius], row) => [y, radius, radius, { c: row % 2 ? shade(WAFER, 0.86) : WAFER }]),
      { seg: 15 },
    );
    // The lowest turn reaches down to about 5.1, below the wafer's rim at 6, and hides its open
    // top.
    drawTurns(
      shape,
      [
        [2.75, 6.5],
        [2.3, 7.75],
        [1.75, 8.9],
        [1.1, 9.9],
      ],
      [PINK, CREAM],
    );
    ball(shape, [0, 10.85, 0], 0.62, CHERRY, { seg: 10, rings: 7 });
    cone(shape, [-0.9, 8.7, 0.6], [-2.2, 11.5, 1], 0.3, 0.3, WAFER, { seg: 8, capRings: 1 });
  });
}

/** A cupcake in its paper. */
export function drawCupcake(shape: ToyShape, place: ToyPlace): void {
  shape.toy('stands', { ...place, wide: 2.3 }, () => {
    // Sixteen folds need many segments: 40 leave 2.5 for each, and with fewer than 32 the folds
    // would be lost.
    loft(
      shape,
      [
        [-0.4, 2, 2, { c: shade(MINT, 0.8) }],
        [0.4, 2.12, 2.12, { c: MINT }],
        [3, 2.75, 2.75],
      ],
      {
        seg: 40,
        // Folded.
        warp: (x, y, z, angle) => [
          x * (1 + 0.05 * Math.cos(angle * 16)),
          y,
          z * (1 + 0.05 * Math.cos(angle * 16)),
        ],
      },
    );
    // The first turn, 2.95 wide, covers the rim, which is 2.89 at its widest fold.
    drawTurns(
      shape,
      [
        [2.95, 3.3],
        [2.3, 4.55],
        [1.5, 5.7],
      ],
      [PINK, DEEP_PINK, PINK],
    );
    ball(shape, [0, 6.95, 0], 0.75, CHERRY, { seg: 10, rings: 7 });
  });
}
