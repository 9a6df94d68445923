/*
 * Draws leafy trees, pines and bushes into a Shape that the caller passes in; the draw functions
 * return nothing. Trees and pines are drawn round the origin inside a shape.at callback, which
 * places, turns and scales them, while a bush adds its place and size to its balls by hand. Leafy
 * trees and bushes share the light of crown, whereas a pine gets its shading from the rows of its
 * tiers.
 */
import { type Ink, mix, shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, cone, loft } from '../../../../../tools/art/shape/solids.ts';

export const BARK = '#a9683f';
export const LEAVES = ['#3fae6a', '#57bd5e', '#2f9d78', '#86cc52'] as const;

/** Light from the left before the picture, as leaves have it. */
export const crown =
  (ink: Ink) =>
  (x: number, y: number, z = 0): Ink =>
    mix(shade(ink, 0.6), mix(ink, '#f4ff9a', 0.34), smooth(-0.85, 0.95, y * 0.85 - z * 0.35 + x * 0.2));

/** Balls of leaves round the top of the stem: place and size. */
const CROWN: [x: number, y: number, z: number, size: number][] = [
  [0, 1, 0, 1.1],
  [0.95, 0.45, -0.1, 0.78],
  [-0.95, 0.5, 0.1, 0.82],
  [0.1, 0.35, -0.85, 0.75],
  [-0.2, 0.4, 0.85, 0.75],
  [0.35, 1.75, -0.1, 0.68],
];

export interface TreePlan {
  size?: number;
  ink?: Ink;
  height?: number;
  detail?: 'near' | 'far';
}

export function drawTree(shape: Shape, [x, z]: [number, number], plan: TreePlan = {}): void {
  const { size = 1, ink = LEAVES[0], height = 2.6, detail = 'near' } = plan;
  const [sides, rings] = detail === 'near' ? [18, 11] : [8, 6];
  shape.at([x, 0, z], [0, x * 70 + z * 30, 0], size, () => {
    // The stem ends at height + 0.6, inside the first ball of leaves, whose lower end is near
    // height + 0.45; keep the two overlapping, or the crown hangs in the air.
    loft(
      shape,
      [
        [-0.1, 0.62, 0.62, { c: shade(BARK, 0.74) }],
        [0.25, 0.42, 0.42, { c: BARK }],
        [height * 0.5, 0.3, 0.3],
        [height + 0.6, 0.26, 0.26],
      ],
      { seg: sides, warp: spreadRoots },
    );
    if (detail === 'near') {
      cone(shape, [0, height * 0.62, 0], [0.75, height * 0.95, 0.1], 0.14, 0.09, BARK, {
        seg: 7,
        capRings: 1,
      });
      ball(shape, [0.05, height * 0.4, -0.31], [0.1, 0.14, 0.05], shade(BARK, 0.6), { seg: 9, rings: 5 });
    }
    for (const [cx, cy, cz, wide] of CROWN) {
      const radius = 1.35 * wide;
      ball(shape, [cx, height + 0.55 + cy, cz], [radius * 0.82, radius * 0.74, radius * 0.82], crown(ink), {
        seg: sides,
        rings,
      });
    }
  });
}

/**
 * The cosine has four peaks round the stem, so four roots swell out; Math.max cuts off its troughs
 * to keep the bark between them round. At the ground a peak is 1.32 times as wide, and the
 * swelling fades out towards height 0.7.
 */
function spreadRoots(x: number, y: number, z: number, angle: number): Point {
  const wide = 1 + 0.32 * smooth(0.7, 0, y) * Math.max(0, Math.cos(angle * 4));
  return [x * wide, y, z * wide];
}

export function drawPine(shape: Shape, [x, z]: [number, number], size = 1, ink: Ink = '#2f9d78'): void {
  shape.at([x, 0, z], [0, x * 40, 0], size, () => {
    cone(shape, [0, 0, 0], [0, 1, 0], 0.22, 0.18, BARK, { seg: 8, capRings: 1 });
    // The tiers overlap: the lowest ends at 0.75 + 1.5 = 2.25, above the start of the next at
    // 1.65. Within a tier the first row lies higher than the second, which hollows the underside.
    for (const [y, radius, high] of [
      [0.75, 1.15, 1.5],
      [1.65, 0.92, 1.35],
      [2.5, 0.66, 1.3],
    ] as const)
      loft(
        shape,
        [
          [y + 0.08, radius * 0.55, radius * 0.55, { c: shade(ink, 0.6) }],
          [y - 0.06, radius * 0.95, radius * 0.95, { c: shade(ink, 0.92) }],
          [y + 0.1, radius, radius, { c: ink }],
          [y + high * 0.6, radius * 0.42, radius * 0.42, { c: mix(ink, '#eaff9a', 0.22) }],
          [y + high, radius * 0.07, radius * 0.07],
        ],
        {
          seg: 12,
          warp: (px, py, pz, angle) => {
            const frill = 1 + 0.05 * Math.cos(angle * 6);
            return [px * frill, py, pz * frill];
          },
        },
      );
  });
}

export function drawBush(shape: Shape, [x, z]: [number, number], size: number, ink: Ink): void {
  for (const [aside, ahead, radius] of [
    [0, 0, 0.55],
    [0.45, 0.1, 0.4],
    [-0.45, -0.05, 0.42],
  ] as const) {
    const wide = radius * size;
    ball(
      shape,
      [x + aside * size, 0.22 * size, z + ahead * size],
      [wide, wide * 0.85, wide * 0.8],
      crown(ink),
      { seg: 11, rings: 7 },
    );
  }
}
