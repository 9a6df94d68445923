/*
 * Draws table and basket, each tidy or as a guest has left it. The table's colours depend on the
 * room's look, while the basket is the same everywhere. The untidy state adds things of its own,
 * supper or rubbish, which are drawn about their own origin and then moved into place.
 */
import { mix, shade } from '../../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, loft, type Row, slab, strand } from '../../../../../tools/art/shape/solids.ts';
import { WHITE } from '../../../art/inks.ts';
import { LOOKS, type LookName } from './looks.ts';

// What guests leave untidy besides the bed. Each thing stands about its own origin.

export function drawTable(shape: Shape, name: LookName, isTidy: boolean): void {
  const { table, cover } = LOOKS[name];
  // Has to match the top of the table drawn below, 0.28 + 0.26 for the chest and 0.59 for the
  // round one: lamp, fruit and supper stand on it.
  const top = name === 'camp' ? 0.54 : 0.59;
  if (name === 'camp') {
    box(shape, [0, 0.28, 0], [0.84, 0.52, 0.66], 0.06, table, { steps: 1 });
    // Drawer fronts sit on the front face at 0.33 and stick out by 0.025.
    for (const y of [0.12, 0.42])
      box(shape, [0, y, 0.33], [0.86, 0.1, 0.05], 0, shade(table, 0.84), { steps: 0 });
  } else
    loft(
      shape,
      [
        [0, 0.26, 0.26, { c: shade(table, 0.86) }],
        [0.05, 0.24, 0.24],
        [0.09, 0.09, 0.09],
        [0.46, 0.09, 0.09],
        [0.48, 0.46, 0.4, { c: table }],
        [0.56, 0.48, 0.42],
        [0.59, 0.44, 0.38],
        [0.59, 0.01, 0.01],
      ],
      { seg: 16 },
    );
  // Two rows share the height 0.2: the jump from 0.03 to 0.17 is the flat underside of the shade.
  const lamp: Row[] = [
    [0, 0.1, 0.1, { c: '#ffcf3f' }],
    [0.04, 0.03, 0.03],
    [0.2, 0.03, 0.03, { c: cover[0] }],
    [0.2, 0.17, 0.17, { c: mix(cover[0], WHITE, 0.3) }],
    [0.42, 0.09, 0.09],
  ];
  shape.at([-0.24, top, -0.12], [0, 0, 0], 1, () => loft(shape, lamp, { seg: 12, cap1: 0.02 }));
  if (isTidy) ball(shape, [0.2, top + 0.08, 0.04], 0.1, '#ff6a5a', { seg: 8, rings: 6 });
  else shape.at([0.16, top, 0.06], [0, 0, 0], 1, () => drawSupper(shape));
}

/** What was left of supper: a plate, a cup and crumbs. */
function drawSupper(shape: Shape): void {
  slab(shape, circle(0.2, 14), [
    [0.04, 0, '#dfe7f1'],
    [0, 0.03, WHITE],
    [0.05, 0.03, '#eef3fa'],
  ]);
  ball(shape, [0.02, 0.06, 0], [0.09, 0.05, 0.07], '#c9713a', { seg: 7, rings: 5 });
  shape.at([-0.16, 0.06, 0.16], [0, 20, 90], 1, () =>
    loft(
      shape,
      [
        [0, 0.07, 0.07, { c: '#ff5f5a' }],
        [0.18, 0.08, 0.08, { c: WHITE }],
      ],
      { seg: 9 },
    ),
  );
  for (const [x, z] of [
    [0.22, 0.12],
    [0.1, 0.26],
    [-0.08, 0.24],
  ] as const)
    ball(shape, [x, 0.02, z], 0.035, '#d99a5a', { seg: 5, rings: 4 });
}

/**
 * The outline climbs to the rim at 0.42 and then turns back down inside, which makes the basket
 * look hollow. Its inner floor is at 0.3, so it is shallower than it seems from outside.
 */
const BASKET: Row[] = [
  [0, 0.18, 0.18, { c: '#c98d4b' }],
  [0.14, 0.21, 0.21, { c: '#e0ab6a' }],
  [0.28, 0.23, 0.23, { c: '#c98d4b' }],
  [0.42, 0.26, 0.26, { c: '#8a5a3a' }],
  [0.4, 0.2, 0.2],
  [0.3, 0.01, 0.01],
];

export function drawBasket(shape: Shape, isTidy: boolean): void {
  if (isTidy) {
    loft(shape, BASKET, { seg: 12 });
    return;
  }
  // The inner shift puts the turning point 0.2 up the basket instead of at its bottom. The basket
  // is about 0.22 in radius there, so at a height of 0.22 its side comes to lie near the floor.
  shape.at([0, 0.22, 0], [0, 30, 74], 1, () =>
    shape.at([0, -0.2, 0], [0, 0, 0], 1, () => loft(shape, BASKET, { seg: 12 })),
  );
  shape.at([0.42, 0, 0.08], [0, 0, 0], 1, () => drawRubbish(shape));
}

/** A banana skin, balls of paper and a shoe. */
function drawRubbish(shape: Shape): void {
  // Four strips a quarter turn apart. Each falls from 0.2 to 0.03 above the floor and narrows from
  // 0.077 to 0.007, never quite to nothing.
  for (let strip = 0; strip < 4; strip++)
    shape.at([0, 0.06, 0], [0, strip * 90 + 20, 0], 1, () =>
      strand(
        shape,
        [
          [0, 0.14, 0],
          [0.1, 0.1, 0],
          [0.2, 0, 0],
          [0.3, -0.03, 0],
        ],
        [
          [0, 1, 0],
          [0.3, 1, 0],
          [0.3, 1, 0],
          [0, 1, 0],
        ],
        (share) => [0.07 * (1.1 - share), 0.025],
        () => '#ffdc3c',
      ),
    );
  ball(shape, [0.36, 0.09, -0.14], 0.11, WHITE, { seg: 7, rings: 5, p: 3 });
  ball(shape, [-0.3, 0.08, 0.2], 0.09, '#fff3d0', { seg: 7, rings: 5, p: 3 });
  shape.at([0.2, 0.05, 0.32], [0, 40, 0], 1, () => {
    ball(shape, [0, 0, 0], [0.17, 0.05, 0.08], '#ff6a5a', { seg: 9, rings: 5 });
    ball(shape, [0.14, 0, 0.07], [0.07, 0.05, 0.12], WHITE, { seg: 8, rings: 5 });
  });
}
