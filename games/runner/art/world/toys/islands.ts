/*
 * Builds islands, with palms and rocks if asked for, and a lighthouse that stands on one.
 * `drawIsland` lays the shore first and sets the rest on it in shares of the radius, so an island
 * keeps its plan at each width. The heights of the shore are fixed, however, and a wide island is
 * no higher than a small one. Nothing is random: the same `seed` gives the same island.
 */
import { mix, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import { ball, loft, strand, tube } from '../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../ToyShape.ts';

interface Island extends ToyPlace {
  /** Across, in its longer half. */
  radius: number;
  palms?: number;
  rocks?: boolean;
  /** Gives each island a shore of its own. */
  seed?: number;
}

export function drawIsland(
  shape: ToyShape,
  { radius, palms = 2, rocks = false, seed = 3, ...place }: Island,
): void {
  shape.toy('stands', { ...place, wide: radius * 0.56 }, () => {
    // Only the shore turns in this frame; palms and rocks are placed in the island's own.
    shape.at([0, 0, 0], [0, seed * 50, 0], 1, () => drawShore(shape, radius, seed));
    // The first two stand at (-0.25, 0.25) and (0.25, -0.2) radii, on either side of the top.
    // Their feet at y = 1 are sunk in the hill, which is higher there.
    for (let nth = 0; nth < palms; nth++)
      shape.at(
        [(nth - 0.5) * radius * 0.5, 1, (nth % 2 ? -0.2 : 0.25) * radius],
        [0, nth * 160 + seed * 40, 0],
        radius * 0.24,
        () => drawPalm(shape, 2.6 + nth * 0.9),
      );
    if (!rocks) return;
    for (const [x, z, size] of [
      [0.5, 0.3, 0.5],
      [0.75, -0.1, 0.32],
    ] as const)
      ball(
        shape,
        [radius * x, 0.9, radius * z],
        [radius * size * 0.6, radius * size * 0.7, radius * size * 0.55],
        (_x, y) => mix('#8d97b5', '#c6cfe6', smooth(-0.5, 0.8, y)),
        { seg: 8, rings: 6, p: 2.6 },
      );
  });
}

/** Sand round a green hill. */
function drawShore(shape: ToyShape, radius: number, seed: number): void {
  // The waves go round 3 and 5 times, whole numbers, so the outline closes without a step.
  // Together they move it by at most 18 percent: the foot, at 1.12 radii, stays within 1.33.
  const warp = (x: number, y: number, z: number, angle: number): Point => {
    const out = 1 + 0.12 * Math.sin(angle * 3 + seed) + 0.06 * Math.sin(angle * 5 + seed * 2);
    return [x * out, y, z * out];
  };
  const row = (y: number, share: number, c?: string): Parameters<typeof loft>[1][number] => [
    y,
    radius * share,
    radius * share * 0.89,
    { c },
  ];
  loft(
    shape,
    [
      row(-0.5, 1.12, '#d9b070'),
      row(0, 1.06, '#f3d391'),
      row(0.35, 0.9),
      row(0.55, 0.74, '#5cc653'),
      row(0.95, 0.68),
      row(1.3, 0.5, '#7ddc5a'),
      row(1.5, 0.2),
    ],
    { seg: 20, warp, cap1: 0.05 },
  );
}

const LEAVES = 7;

function drawPalm(shape: ToyShape, high: number): void {
  // How far the stem leans along x. Leaves and nuts are set round this same point, so the crown
  // follows when it changes.
  const top = 1.05;
  const stem: Point[] = [
    [0, -0.2, 0],
    [0.15, high * 0.35, 0],
    [0.5, high * 0.7, 0],
    [top, high, 0],
  ];
  tube(
    shape,
    stem,
    (share) => 0.24 - 0.09 * share,
    (share) => (Math.floor(share * 9) % 2 ? '#c98d4b' : '#b57a3c'),
    { seg: 7, n: 9 },
  );
  for (let leaf = 0; leaf < LEAVES; leaf++) {
    const angle = (leaf / LEAVES) * Math.PI * 2 + 0.3;
    const long = 2.1;
    // The sine lifts the leaf and the square pulls it down: it is about 0.23 above the crown at
    // `out` 0.4 and 0.68 below it at the tip.
    const points = Array.from({ length: 6 }, (_, at): Point => {
      const out = at / 5;
      return [
        top + Math.cos(angle) * long * out,
        high + 0.55 * Math.sin(out * 2.1) - 1.15 * out * out,
        Math.sin(angle) * long * out,
      ];
    });
    // The first number goes from about 0.18 at the stem to 0.5 near the middle and back to 0.17.
    // `Math.min` holds it from share 0.88 on, so the tip stays blunt.
    strand(
      shape,
      points,
      points.map(() => [0, 1, 0]),
      (share) => [0.08 + 0.42 * Math.sin(Math.min(1, share * 1.05 + 0.08) * Math.PI * 0.93), 0.07],
      (share) => mix('#2fa84f', '#7ddc4e', share),
    );
  }
  for (const angle of [0, 2.1, 4.2])
    ball(shape, [top + 0.24 * Math.cos(angle), high - 0.12, 0.24 * Math.sin(angle)], 0.2, '#8a5230', {
      seg: 7,
      rings: 5,
    });
}

/** A striped lighthouse on a rocky island. */
export function drawLighthouse(shape: ToyShape, place: ToyPlace): void {
  // The size goes into the radius here, and the island gets size 1 so that it isn't counted twice:
  // size 2 gives a radius of 7.2.
  const { size = 1 } = place;
  drawIsland(shape, { ...place, size: 1, radius: 3.6 * size, palms: 0, rocks: true, seed: 5 });
  const red = '#ff5a5f';
  // The tower keeps the size of `place`. Its foot at 1 is inside the hill, whose top is at 1.5 for
  // each radius.
  shape.toy('stands', { ...place, y: 1 }, () =>
    loft(
      shape,
      [
        [0, 1.25, 1.25, { c: '#ffffff' }],
        [1.6, 1.12, 1.12, { c: red }],
        [3.2, 1, 1, { c: '#ffffff' }],
        [4.8, 0.88, 0.88, { c: red }],
        [6.4, 0.78, 0.78, { c: '#ffffff' }],
        [6.5, 1.15, 1.15],
        [6.8, 1.15, 1.15, { c: '#ffe27a' }],
        [6.85, 0.7, 0.7],
        [7.9, 0.7, 0.7, { c: red }],
        [7.95, 1.05, 1.05],
        [8.6, 0.5, 0.5],
        [8.9, 0.12, 0.12],
      ],
      { seg: 16, cap1: 0.1 },
    ),
  );
}
