import { mix, shade } from '../../../../tools/art/shape/colors.ts';
import { type Outline, rounded } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, ring, slab } from '../../../../tools/art/shape/solids.ts';
import { CREAM, GOLD, lit, PLUM, WHITE } from '../colors.ts';

const ARROW: Outline = [
  [-0.08, 0.2],
  [0.08, 0.2],
  [0.08, -0.02],
  [0.2, -0.02],
  [0, -0.22],
  [-0.2, -0.02],
  [-0.08, -0.02],
];

/** A cartoon weight with a ring, and an arrow that says where it wants to go. */
export function drawWeight(shape: Shape): void {
  loft(
    shape,
    [
      // Its underside is seen, too, when it has tumbled over.
      [0, 0.01, 0.01, { c: shade(PLUM, 0.7) }],
      [0.005, 0.5, 0.5, { c: shade(PLUM, 0.7) }],
      [0.05, 0.57, 0.57, { c: PLUM }],
      [0.16, 0.57, 0.57],
      [0.74, 0.41, 0.41, { c: mix(PLUM, WHITE, 0.22) }],
      [0.82, 0.34, 0.34],
      [0.83, 0.01, 0.01],
    ],
    { seg: 24, n: 4.4 },
  );
  shape.at([0, 0.95, 0], [90, 0, 0], 1, () => {
    ring(shape, [0, 0, 0], 0.16, 0.05, GOLD, { n: 18, seg: 7 });
  });
  shape.at([0, 0.43, -0.49], [-76, 0, 0], 1, () => {
    slab(shape, rounded(ARROW, 0.03, 2), [
      [0, -0.04, '#ffd23f'],
      [0, 0.03, '#ffd23f'],
    ]);
  });
}

/** Rings of other colours want a hook; here it is the weight that does. */
const PULLEY = '#7a6ad0';
const HOIST = { height: 4.4, reach: 1.35, rope: 3.3 };

/** The hoist that a weight hangs from: its arm reaches to +x. */
export function drawHoist(shape: Shape): void {
  const { height, reach, rope } = HOIST;
  loft(
    shape,
    [
      [0, 0.34, 0.34, { c: PULLEY }],
      [0.24, 0.3, 0.3],
      [0.25, 0.13, 0.13, { c: GOLD }],
      [height, 0.11, 0.11],
    ],
    { seg: 10, cap1: 0.05 },
  );
  for (const nth of [1, 2, 3, 4])
    loft(
      shape,
      [
        [nth * 0.85, 0.14, 0.14, { c: PLUM }],
        [nth * 0.85 + 0.3, 0.14, 0.14],
      ],
      { seg: 10 },
    );
  box(shape, [reach / 2 - 0.1, height - 0.1, 0], [reach + 0.5, 0.2, 0.2], 0.05, GOLD, { steps: 1 });
  cone(shape, [0.05, height - 1, 0], [0.85, height - 0.16, 0], 0.06, 0.06, PLUM, { seg: 7, capRings: 1 });
  shape.at([reach, height - 0.36, 0], [90, 0, 0], 1, () => {
    ring(shape, [0, 0, 0], 0.13, 0.06, PULLEY, { n: 16, seg: 7 });
  });
  cone(shape, [reach, rope, 0], [reach, height - 0.4, 0], 0.03, 0.03, CREAM, { seg: 6, capRings: 1 });
}

/** A brick with three holes. */
export function drawBrick(shape: Shape): void {
  box(shape, [0, 0.18, 0], [0.74, 0.36, 0.38], 0.05, lit('#f26b4a'), { steps: 1 });
  for (const x of [-0.2, 0, 0.2])
    ball(shape, [x, 0.36, 0], [0.075, 0.012, 0.1], '#a83f2c', { seg: 8, rings: 4 });
}
