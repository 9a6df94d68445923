/*
 * Models a fish upright, its length along y, and passes it through `lying` inside a leaping toy.
 * The body is one warped ball; fins and tail are thin sheets, given as rows of two points.
 */
import { ball, sheet } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { lying } from '../../toys/lying.ts';
import { GOLD, RED } from './colors.ts';

/** A red carp that leaps for luck. */
export function drawCarp(shape: ToyShape, place: ToyPlace): void {
  shape.toy('leaps', place, () => lying(shape, 20, () => drawUpright(shape)));
}

/** Head up, its belly towards +z. */
function drawUpright(shape: ToyShape): void {
  // White goes to the belly side, where the third share passes 0.45, and to the very tip of the
  // head above 0.97; the rest is red.
  ball(
    shape,
    [0, 0.35, 0],
    [0.78, 1.95, 1],
    (_x, up, belly) => (belly > 0.45 || up > 0.97 ? '#ffffff' : RED),
    {
      seg: 15,
      rings: 10,
      // Thinner towards its tail.
      warp: (x, y, z) => [x * (1 + 0.14 * y), y, z * (1 + 0.12 * y)],
    },
  );
  // Multiplying x by `side` mirrors eyes and side fins. That also reverses the order of the
  // sheet's points, which makes no difference in colour because its ink ignores which face is
  // asked for.
  for (const side of [1, -1]) {
    ball(shape, [side * 0.72, 1.45, -0.05], [0.14, 0.26, 0.26], '#ffffff', { seg: 7, rings: 5 });
    ball(shape, [side * 0.82, 1.5, -0.03], [0.08, 0.16, 0.16], '#2b2137', { seg: 6, rings: 4 });
    sheet(
      shape,
      [
        [
          [side * 0.7, 0.75, 0.35],
          [side * 0.7, 0.15, 0.4],
        ],
        [
          [side * 1.45, 0.1, 0.75],
          [side * 1.15, -0.55, 0.7],
        ],
      ],
      () => GOLD,
    );
  }
  // Its back fin and its tail.
  sheet(
    shape,
    [
      [
        [0, 1.1, -0.85],
        [0, -0.9, -0.7],
      ],
      [
        [0, 0.5, -1.65],
        [0, -1.05, -1.3],
      ],
    ],
    () => GOLD,
  );
  // Three rows fan out across z. The outer ones end at y -2.65 and the middle one at -2.1, which
  // cuts the fork into the tail.
  sheet(
    shape,
    [
      [
        [0, -1.35, 0.25],
        [0, -2.65, 1.15],
      ],
      [
        [0, -1.5, 0],
        [0, -2.1, 0],
      ],
      [
        [0, -1.35, -0.25],
        [0, -2.65, -1.15],
      ],
    ],
    () => GOLD,
  );
}
