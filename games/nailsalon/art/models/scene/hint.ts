/*
 * Draws a two-headed arrow lying in the xz plane: a pink slab on a white one, both from the same
 * rounded outline.
 */
import { type Outline, rounded } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { slab } from '../../../../../tools/art/shape/solids.ts';

/** One half of an arrow with two heads. */
const HALF: Outline = [
  [0.13, 0],
  [0.13, 0.5],
  [0.36, 0.5],
  [0, 1],
];
/**
 * Each slice leaves out points that the stretch before it has set, so none is doubled: 4 + 3 + 3 +
 * 2 = 12.
 */
const ARROW: Outline = [
  ...HALF,
  ...HALF.slice(0, 3)
    .reverse()
    .map(([x, z]): [number, number] => [-x, z]),
  ...HALF.slice(1).map(([x, z]): [number, number] => [-x, -z]),
  ...HALF.slice(1, 3)
    .reverse()
    .map(([x, z]): [number, number] => [x, -z]),
];

/** An arrow along the nail, in nail widths. */
export function drawHint(shape: Shape): void {
  const line = rounded(ARROW, 0.08);
  slab(shape, line, [
    [-0.09, 0, '#ffffff'],
    [-0.09, 0.04, '#ffffff'],
  ]);
  shape.at([0, 0.04, 0], [0, 0, 0], 1, () =>
    slab(shape, line, [
      [0, 0, '#e8437a'],
      [0, 0.05, '#ff6f9d'],
      [0.05, 0.09, '#ff6f9d'],
    ]),
  );
}
