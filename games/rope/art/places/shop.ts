/*
 * Builds the shop stand as a small tree of nodes. makeShopStand fills three Shapes, for stand,
 * roof and keeper, and turns each into a mesh of its own, so that the stand alone goes through
 * casting. The heights of boards, price plates, wares, awning and keeper follow from SHELVES,
 * partly through TOP and SLOTS, so moving a shelf moves what belongs to it. drawCushion stands
 * apart and draws into whatever Shape it is given.
 */
import type { Look } from '../../../../tools/art/figure/Look.ts';
import * as hair from '../../../../tools/art/figure/wear/hair.ts';
import * as hats from '../../../../tools/art/figure/wear/hats.ts';
import { meshOf, node } from '../../../../tools/art/nodes.ts';
import { type Ink, mix, shade } from '../../../../tools/art/shape/colors.ts';
import { circle, rounded } from '../../../../tools/art/shape/outlines.ts';
import { type Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, slab } from '../../../../tools/art/shape/solids.ts';
import { lit, WOOD } from '../colors.ts';
import { drawHeadOf } from '../people/headOf.ts';
import { casting, type Prefab } from '../prefabs.ts';
import { drawHeap } from '../props/gold.ts';
import { drawCrate } from '../props/wood.ts';
import { drawTubTree } from './street/furniture.ts';
import { drawAwning } from './street/house.ts';

// The stand that sells gloves, watches and hooks. Its front looks to −z.

/** Heights of the shelves; wares stand a little above them. */
const SHELVES = [0.62, 2] as const;
const WIDTH = 2.9;
/**
 * 2 + 1.34 = 3.34, the upper face of the highest board; side walls, awning and keeper are placed
 * from it.
 */
const TOP = SHELVES[1] + 1.34;
const ASIDE = 0.72;
const STANDS = 0.38;

/** Where wares stand, from the upper left of the screen on. */
const SLOTS: Point[] = [SHELVES[1], SHELVES[0]].flatMap((y) => [
  [ASIDE, y + STANDS, 0],
  [-ASIDE, y + STANDS, 0],
]);

const KEEPER: Look = {
  name: 'Keeper',
  hat: true,
  skin: '#e8a573',
  hair: '#6a3d2a',
  shirt: '#4fb8d8',
  pants: '#4fb8d8',
  shoes: '#4fb8d8',
  face: { eyes: 'happy' },
  wears: [hair.short, hats.strawHat('#ffe29a', '#2fb6a8'), hair.moustache('#6a3d2a')],
};

function drawShelves(shape: Shape): void {
  const edges = { steps: 1 };
  box(
    shape,
    [0, TOP / 2 + 0.2, 0.62],
    [WIDTH, TOP, 0.16],
    0.05,
    lit('#6f57c4', { dark: 0.8, light: 0.06 }),
    edges,
  );
  box(shape, [0, TOP / 2 + 0.2, 0.3], [0.13, TOP - 0.3, 0.6], 0.05, lit(WOOD[0]), edges);
  for (const y of [...SHELVES, TOP])
    box(shape, [0, y - 0.06, 0.16], [WIDTH + 0.12, 0.12, 1], 0.05, lit(WOOD[2]), edges);
  // The discs are drawn flat and tipped by −90 degrees to face the front. They start at z = 0.53,
  // just before the back wall's face at 0.54, and the smaller one stands 0.015 further out, so
  // that neither is hidden.
  for (const [x, y] of SLOTS)
    shape.at([x, y + 0.24, 0.53], [-90, 0, 0], 1, () => {
      for (const [radius, high, ink] of [
        [0.57, 0.01, '#8a70dc'],
        [0.43, 0.025, '#ab95f0'],
      ] as const)
        slab(shape, circle(radius, 30), [
          [0, 0, ink],
          [0, high, ink],
        ]);
    });
  box(shape, [0, 0.27, -0.1], [WIDTH + 0.16, 0.56, 0.9], 0.07, lit('#3fb0a4', { dark: 0.74 }), edges);
  for (let gap = -3; gap <= 3; gap++)
    box(shape, [gap * 0.42, 0.26, -0.56], [0.035, 0.44, 0.02], 0, '#2c857c', { steps: 0 });
  for (const side of [1, -1]) {
    box(shape, [side * (WIDTH / 2), TOP / 2 + 0.1, 0.12], [0.17, TOP + 0.2, 0.8], 0.05, lit(WOOD[0]), edges);
    cone(shape, [side * 1.36, TOP, 0.1], [side * 1.36, TOP + 1, 0.1], 0.06, 0.06, WOOD[1], {
      seg: 8,
      capRings: 1,
    });
    // Plates under the wares carry the buttons with their prices.
    for (const y of SHELVES) box(shape, [side * ASIDE, y - 0.13, -0.6], [0.9, 0.26, 0.06], 0.06, '#fff6e2');
  }
}

function drawForecourt(shape: Shape): void {
  // Layers of the rug rise by 0.005 as they shrink, so the smaller one shows on top; at equal
  // heights they would flicker.
  const rug = (wide: number, deep: number, y: number, ink: Ink) =>
    shape.at([0, y, -2.5], [0, 0, 0], 1, () => {
      const corners: [number, number][] = [
        [-wide, -deep],
        [wide, -deep],
        [wide, deep],
        [-wide, deep],
      ];
      slab(shape, rounded(corners, 0.3, 4), [[0, 0, ink]]);
    });
  rug(1.5, 1.15, 0.015, '#ff6f7f');
  rug(1.36, 1.01, 0.02, '#fff1d8');
  rug(1.26, 0.91, 0.025, '#ff6f7f');
  // Smaller discs lie higher: radius 0.62 gives 0.0295 and 0.3 gives 0.0375, all above the top rug
  // at 0.025.
  for (const [radius, ink] of [
    [0.62, '#ffd23f'],
    [0.46, '#ff6f7f'],
    [0.3, '#fff1d8'],
  ] as const)
    shape.at([0, 0.045 - radius * 0.025, -2.5], [0, 0, 0], 1, () => {
      slab(shape, circle(radius * 1.5, 30, radius), [[0, 0, ink]]);
    });
  drawTubTree(shape, 2, 0.1, 0.95);
  drawTubTree(shape, -2, 0.1, 0.95, '#6cc35a');
  shape.at([1.75, 0, -1.5], [0, 20, 0], 0.55, drawCrate);
  drawHeap(shape, [-1.72, 0, -1.5], { wide: 0.42, high: 0.34, deep: 0.36, coins: 20 });
}

export function makeShopStand(): Prefab {
  const [stand, roof, keeper] = [new Shape(), new Shape(), new Shape()];
  drawShelves(stand);
  drawForecourt(stand);
  // The awning throws no shadow, so that the keeper's face stays bright.
  roof.at([0, TOP + 1.2, 0.5], [0, 180, 0], 1, () => {
    // drawAwning reaches towards +z, hence the half turn round this call; the front of the stand
    // is at −z.
    drawAwning(roof, { at: [0, 0], width: 3.4, ink: '#ff6f61', other: '#fff6e8', deep: 1.1, drop: 0.36 });
  });
  drawHeadOf(keeper, KEEPER, [0, TOP - 0.02, 0.25], [0, 180, 0], 0.026);
  // Two balls in the keeper's skin colour rest on the top board as hands: they reach from z =
  // −0.33 to −0.07, and the board begins at −0.34.
  for (const side of [1, -1])
    ball(keeper, [side * 0.46, TOP + 0.06, -0.2], [0.1, 0.09, 0.13], KEEPER.skin!, { seg: 11, rings: 7 });
  // Names count in the order of SLOTS, so slot 0 is the upper left at [0.72, 2.38, 0] and slot 3
  // the lower right.
  const slots = SLOTS.map((at, nth) => node(`slot ${nth}`, at));
  const root = node(
    'Stand_Shop',
    [0, 0, 0],
    casting(meshOf('stand', stand, 'toy:ground')),
    meshOf('roof', roof, 'toy:ground'),
    meshOf('keeper', keeper, 'toy'),
    node('Item_Plan', [0, 0, 0], ...slots),
  );
  return { root };
}

/** The pink cushion on which a watch lies. */
export function drawCushion(shape: Shape): void {
  const silk = (_: number, y: number) => mix('#e0708e', '#ffc2d0', (y + 1) / 2);
  ball(shape, [0, 0.24, 0.02], [0.32, 0.31, 0.3], silk, { seg: 16, rings: 10, p: 2.4 });
  ball(shape, [0, -0.2, 0], [0.3, 0.08, 0.28], (_, y) => mix(shade('#ffc93a', 0.8), '#ffd95a', (y + 1) / 2), {
    seg: 16,
    rings: 8,
  });
  // Joins foot and cushion: it starts at −0.16, inside the foot, and ends at 0, inside the silk,
  // which reaches down to −0.07.
  cone(shape, [0, -0.16, 0], [0, 0, 0], 0.12, 0.1, '#ffc93a', { seg: 12, capRings: 2 });
}
