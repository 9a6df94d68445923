/*
 * Draws the chest in two parts that meet at CHEST.hinge: the box stands on the ground, while the
 * lid has its origin on the hinge line. Callers have to place the lid at that height and at half
 * the depth to the back, and can then open it with a turn about x alone.
 */
import { type Ink, shade } from '../../../../tools/art/shape/colors.ts';
import { type Outline, rounded } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, slab } from '../../../../tools/art/shape/solids.ts';
import { GOLD, lit } from '../colors.ts';
import { drawHeap } from './gold.ts';

/**
 * The numbers hang together: the rim of the box ends at 0.6 + 0.05 = 0.65, the hinge, and the
 * lid's arc adds nearly 0.4, which makes up the height of 1.05.
 */
export const CHEST = { width: 1.3, height: 1.05, deep: 0.86, hinge: 0.65 };
const BANDS = [-0.52, 0, 0.52] as const;

/** The open box of a treasure chest, full of gold. Its lock looks to −z. */
export function drawChest(shape: Shape, ink: Ink): void {
  const { width, deep } = CHEST;
  const gold = lit(GOLD, { dark: 0.82 });
  box(shape, [0, 0.32, 0], [width, 0.62, deep], 0.06, lit(ink, { dark: 0.7 }), { steps: 1, without: [3] });
  for (const x of BANDS)
    box(shape, [x, 0.32, 0], [0.15, 0.66, deep + 0.06], 0.04, gold, { steps: 1, without: [3] });
  box(shape, [0, 0.06, 0], [width + 0.07, 0.12, deep + 0.07], 0.04, gold, { steps: 1 });
  box(shape, [0, 0.6, 0], [width + 0.07, 0.1, deep + 0.07], 0.04, GOLD, { steps: 1, without: [3] });
  // The gold peaks at 0.44 + 0.22 = 0.66, barely over the rim, so it fits under the shut lid.
  drawHeap(shape, [0, 0.44, 0], { wide: 0.56, high: 0.22, coins: 14 });
}

const ARC = 9;

/** A half barrel, from one side to the other, with its ends. */
function drawVault(shape: Shape, [from, to]: [number, number], size: number, ink: Ink): void {
  // Ten points from the front edge over the top to the back edge, all measured from the hinge's
  // height.
  const side = Array.from({ length: ARC + 1 }, (_, at) => {
    const angle = (at / ARC) * Math.PI;
    return [Math.sin(angle) * size * 0.4, -Math.cos(angle) * size * (CHEST.deep / 2)] as const;
  });
  shape.begin();
  const ends = [from, to].map((x) => side.map(([y, z]) => shape.point(x, y, z, ink)));
  shape.join(ends, { open: true });
  shape.end();
  for (const [x, isRight] of [
    [from, false],
    [to, true],
  ] as const) {
    // The ends get points of their own, in a darker shade than the curve.
    shape.begin();
    const middle = shape.point(x, 0, 0, shade(ink, 0.86));
    const rim = side.map(([y, z]) => shape.point(x, y, z, shade(ink, 0.86)));
    for (let at = 0; at < ARC; at++) {
      // The order of corners is swapped between the ends so that both face outwards. This holds
      // only while from is less than to.
      if (isRight) shape.triangle(middle, rim[at]!, rim[at + 1]!);
      else shape.triangle(middle, rim[at + 1]!, rim[at]!);
    }
    shape.end();
  }
}

const LOCK: Outline = [
  [-0.14, 0.16],
  [0.14, 0.16],
  [0.14, -0.1],
  [0, -0.2],
  [-0.14, -0.1],
];

/** The lid, seen from its hinge at the back. */
export function drawLid(shape: Shape, ink: Ink): void {
  const { width, deep } = CHEST;
  shape.at([0, 0, -deep / 2], [0, 0, 0], 1, () => {
    drawVault(shape, [-width / 2, width / 2], 1, ink);
    // A size of 1.08 lifts the bands off the lid's surface.
    for (const x of BANDS) drawVault(shape, [x - 0.085, x + 0.085], 1.08, GOLD);
    // The vault is open below; this dark plate closes it.
    box(shape, [0, 0.04, 0], [width, 0.04, deep], 0, shade(ink, 0.5), { steps: 0 });
    for (const side of [1, -1]) {
      box(shape, [0, 0.02, (side * deep) / 2], [width + 0.1, 0.1, 0.1], 0.04, GOLD, { steps: 1 });
      box(shape, [(side * width) / 2, 0.02, 0], [0.1, 0.1, deep], 0.04, GOLD, { steps: 1 });
    }
    shape.at([0, -0.03, -deep / 2 - 0.05], [-90, 0, 0], 1, () => {
      slab(shape, rounded(LOCK, 0.04, 2), [
        [0, -0.04, '#ffe27a'],
        [0, 0.05, '#ffe27a'],
        [0.03, 0.08, '#fff0b0'],
      ]);
    });
    ball(shape, [0, -0.01, -deep / 2 - 0.12], [0.035, 0.05, 0.03], '#6a4a1c', { seg: 7, rings: 5 });
  });
}
