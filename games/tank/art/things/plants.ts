/*
 * Adds toy plants to a Shape that the caller hands in; nothing is returned. In local coordinates y
 * points up and the ground is at 0. The trees, the fir, the cactus and the palm first get a wooden
 * disc and then a trunk that starts at or below the disc's top, so that no gap shows, while bush,
 * flower and fan stand straight on the ground. Sizes and angles are fixed numbers without chance,
 * so the same arguments give the same plant.
 */
import { type Ink, mix, shade, smooth } from '../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, cone, loft, strand, tube } from '../../../../tools/art/shape/solids.ts';
import { pale, WOOD, YELLOW } from '../inks.ts';

// Plants of a train set. Trees stand on little wooden discs.

function drawFoot(shape: Shape, radius: number, ink: Ink = WOOD): void {
  loft(
    shape,
    [
      [0, radius, radius, { c: shade(ink, 0.85) }],
      [0.1, radius, radius, { c: ink }],
      [0.14, radius * 0.92, radius * 0.92],
      [0.145, 0.01, 0.01],
    ],
    { seg: 12 },
  );
}

/** A ball of leaves, dark below. */
export function drawLeaves(
  shape: Shape,
  at: Point,
  size: number | Point,
  ink: Ink,
  { seg = 12, rings = 8 } = {},
): void {
  // A single number gives a slightly flattened ball: 1.05 becomes [1.05, 0.987, 1.05].
  const radii: Point = typeof size === 'number' ? [size, size * 0.94, size] : size;
  ball(shape, at, radii, (_x, up) => mix(shade(ink, 0.7), pale(ink, 0.1), smooth(-0.9, 0.7, up)), {
    seg,
    rings,
  });
}

export function drawTree(
  shape: Shape,
  ink: Ink,
  { fruit, balls = 3 }: { fruit?: Ink; balls?: 1 | 3 } = {},
): void {
  drawFoot(shape, 0.55);
  loft(
    shape,
    [
      [0.1, 0.17, 0.17, { c: '#b9773f' }],
      [1.2, 0.13, 0.13],
    ],
    { seg: 8 },
  );
  drawLeaves(shape, [0, 1.95, 0], 1.05, ink);
  if (balls === 3) {
    // The middles of both side balls lie inside the big one, so they swell out of the crown and
    // don't float beside it.
    drawLeaves(shape, [0.6, 1.55, 0.25], 0.62, shade(ink, 0.94), { seg: 10, rings: 7 });
    drawLeaves(shape, [-0.55, 1.5, -0.2], 0.58, shade(ink, 0.9), { seg: 10, rings: 7 });
  }
  if (!fruit) return;
  for (let nth = 0; nth < 6; nth++) {
    // Steps of 2.4 radians, about the golden angle, keep the fruit from lining up, while the angle
    // above the crown's middle falls from 0.5 to -0.3. The numbers 1.05 and 1.95 repeat the big
    // ball's radius and height, so change them together. The last fruit sits about 1.0 out and
    // 1.65 high.
    const [round, up] = [nth * 2.4, 0.5 - nth * 0.16];
    const out = 1.05 * Math.cos(up);
    ball(shape, [out * Math.cos(round), 1.95 + Math.sin(up), out * Math.sin(round)], 0.13, fruit, {
      seg: 7,
      rings: 5,
    });
  }
}

export function drawFir(shape: Shape, ink: Ink, snow: Ink): void {
  drawFoot(shape, 0.5);
  loft(
    shape,
    [
      [0.1, 0.15, 0.15, { c: '#a9693a' }],
      [0.7, 0.13, 0.13],
    ],
    { seg: 7 },
  );
  // Bottom, radius and height of a tier. Tiers overlap: the lowest reaches from 0.55 to 1.7 and
  // the next begins at 1.25. In each, the first two rows make a dark, almost flat underside, and
  // the snow starts at the rim 0.12 above the bottom.
  for (const [y, radius, high] of [
    [0.55, 0.98, 1.15],
    [1.25, 0.78, 1],
    [1.9, 0.56, 0.95],
  ] as const)
    loft(
      shape,
      [
        [y, radius * 0.5, radius * 0.5, { c: shade(ink, 0.6) }],
        [y + 0.02, radius * 0.94, radius * 0.94, { c: shade(ink, 0.9) }],
        [y + 0.12, radius, radius, { c: snow }],
        [y + high * 0.6, radius * 0.42, radius * 0.42, { c: mix(snow, ink, 0.06) }],
        [y + high, 0.03, 0.03],
      ],
      { seg: 11, cap1: 0.03, capRings: 1 },
    );
}

export function drawCactus(shape: Shape, ink: Ink = '#5dbb63'): void {
  drawFoot(shape, 0.5, '#e8b070');
  cone(shape, [0, 0.1, 0], [0, 1.9, 0], 0.34, 0.32, ink, { seg: 12 });
  for (const [side, y, high] of [
    [1, 0.9, 0.75],
    [-1, 0.6, 0.9],
  ] as const) {
    // The arm starts 0.2 from the axis, inside the trunk's radius of about 0.33, so the joint is
    // closed. The right arm leaves at 0.9 and ends at 1.65.
    const arm: Point[] = [
      [side * 0.2, y, 0],
      [side * 0.72, y + 0.03, 0],
      [side * 0.78, y + high * 0.5, 0],
      [side * 0.78, y + high, 0],
    ];
    tube(shape, arm, 0.2, pale(ink, 0.1), { seg: 8, n: 8 });
    // Same place and radius as the end of the tube, which gives the arm a round tip.
    ball(shape, [side * 0.78, y + high, 0], 0.2, pale(ink, 0.1), { seg: 8, rings: 6 });
  }
  ball(shape, [0, 2.28, 0], [0.2, 0.14, 0.2], '#ff7ab0', { seg: 8, rings: 5 });
}

/**
 * `lean` is how far the trunk's top is off to the side, at a height of 2.8. Leaves and nuts add it
 * to their x, so the crown stays on the trunk; 0 gives a straight palm.
 */
export function drawPalm(shape: Shape, lean = 0.7): void {
  drawFoot(shape, 0.5, '#e8c98a');
  const trunk: Point[] = [
    [0, 0, 0],
    [0.12 * lean, 0.9, 0],
    [0.45 * lean, 1.9, 0],
    [lean, 2.8, 0],
  ];
  // Nine bands of bark in turn, as many as the tube's `n`: a share of 0.25 gives floor(2.25) = 2,
  // which is even and so the darker brown.
  const bark = (share: number) => (Math.floor(share * 9) % 2 ? '#c98d4b' : '#b57a3c');
  tube(shape, trunk, (share) => 0.2 - 0.07 * share, bark, { seg: 7, n: 9 });
  for (let leaf = 0; leaf < 7; leaf++) {
    const round = (leaf / 7) * Math.PI * 2 + 0.3;
    const points = Array.from({ length: 6 }, (_, at): Point => {
      const share = at / 5;
      const out = 1.7 * share;
      // A leaf first rises and then droops, as the square outgrows the sine: 2.8 at the trunk,
      // about 2.98 at a share of 0.4 and 2.24 at the tip.
      const up = 2.8 + 0.45 * Math.sin(share * 2.1) - 0.95 * share * share;
      return [lean + Math.cos(round) * out, up, Math.sin(round) * out];
    });
    // The limit of 1 keeps the sine's angle below half a turn. Without it the sine would be
    // negative at the tip; with it the first number still is about 0.15 there.
    strand(
      shape,
      points,
      points.map(() => [0, 1, 0]),
      (share) => [0.07 + 0.36 * Math.sin(Math.min(1, share * 1.05 + 0.08) * Math.PI * 0.93), 0.07],
      (share) => mix('#2fa84f', '#7ddc4e', share),
    );
  }
  for (const round of [0, 2.1, 4.2])
    ball(shape, [lean + 0.2 * Math.cos(round), 2.7, 0.2 * Math.sin(round)], 0.17, '#8a5230', {
      seg: 7,
      rings: 5,
    });
}

export function drawBush(shape: Shape, ink: Ink, blossoms?: Ink): void {
  // The three balls reach below the ground, this one down to -0.18, so the bush needs no disc to
  // stand on.
  drawLeaves(shape, [0, 0.34, 0], [0.66, 0.52, 0.6], ink, { seg: 10, rings: 7 });
  drawLeaves(shape, [0.55, 0.24, 0.12], [0.42, 0.36, 0.4], shade(ink, 0.94), { seg: 9, rings: 6 });
  drawLeaves(shape, [-0.5, 0.22, 0.16], [0.4, 0.34, 0.38], shade(ink, 0.9), { seg: 9, rings: 6 });
  if (!blossoms) return;
  for (let nth = 0; nth < 5; nth++) {
    const round = nth * 2.1 + 3.6;
    ball(
      shape,
      [0.5 * Math.cos(round), 0.62 + 0.12 * Math.sin(round * 2), 0.42 * Math.sin(round)],
      0.085,
      blossoms,
      { seg: 5, rings: 4 },
    );
  }
}

export function drawFlower(shape: Shape, ink: Ink): void {
  cone(shape, [0, 0, 0], [0, 0.34, 0], 0.03, 0.03, '#4c9c3f', { seg: 5, capRings: 1 });
  for (let petal = 0; petal < 5; petal++) {
    const round = (petal / 5) * Math.PI * 2;
    // The petals' inner ends reach to 0.03 from the middle, under the yellow ball, which is 0.07
    // wide and sits a little higher.
    ball(shape, [0.12 * Math.cos(round), 0.38, 0.12 * Math.sin(round)], [0.09, 0.04, 0.09], ink, {
      seg: 6,
      rings: 4,
    });
  }
  ball(shape, [0, 0.41, 0], [0.07, 0.05, 0.07], YELLOW, { seg: 6, rings: 4 });
}

/** A fan of leaves as tall as a tank. */
export function drawFan(shape: Shape, ink: Ink, leaves = 6): void {
  for (let leaf = 0; leaf < leaves; leaf++) {
    const round = (leaf / leaves) * Math.PI * 2;
    const [aside, deep] = [Math.cos(round), Math.sin(round)];
    const points = Array.from({ length: 6 }, (_, at): Point => {
      const share = at / 5;
      // From 0.1 at the root the leaf climbs to about 1.5 at a share of 0.6 and bends down to
      // about 1.15 at its tip.
      const up = 0.1 + 1.7 * Math.sin(share * 2) - 0.5 * share * share;
      return [aside * 1.7 * share, up, deep * 1.7 * share];
    });
    // The directions lean back towards the middle, because the leaves climb outwards; straight up
    // would suit only a flat leaf.
    strand(
      shape,
      points,
      points.map(() => [-aside * 0.6, 1, -deep * 0.6]),
      (share) => [0.06 + 0.46 * Math.sin(Math.min(1, share + 0.05) * Math.PI * 0.95), 0.06],
      (share) => mix(shade(ink, 0.7), mix(ink, '#d8ff8a', 0.25), share),
    );
  }
}

export function drawVineTree(shape: Shape, ink: Ink): void {
  drawFoot(shape, 0.75, '#b8814a');
  loft(
    shape,
    [
      [0.1, 0.5, 0.5, { c: '#96633a' }],
      [0.6, 0.3, 0.3],
      [3.6, 0.24, 0.24],
    ],
    { seg: 9 },
  );
  for (const [x, y, z, radius] of [
    [0, 4.4, 0, 1.5],
    [1.3, 3.9, 0.2, 1],
    [-1.3, 4, 0.1, 1.05],
    [0.2, 3.8, -1.1, 0.95],
  ] as const)
    drawLeaves(shape, [x, y, z], [radius, radius * 0.72, radius], ink, { seg: 11, rings: 7 });
  // Vines start at 3.6, inside one of the side balls of leaves, so their upper ends are hidden.
  // Moving those balls can bare them.
  for (const [x, z] of [
    [1.6, -0.2],
    [-1.7, 0.3],
    [0.5, -1.7],
  ] as const)
    tube(
      shape,
      [
        [x, 3.6, z],
        [x + 0.1, 2.5, z],
        [x - 0.05, 1.7, z],
      ],
      0.05,
      '#3f8f3e',
      { seg: 4, n: 4 },
    );
}

export function drawMushroom(shape: Shape, ink: Ink): void {
  loft(
    shape,
    [
      [0, 0.34, 0.34, { c: '#f0dcc0' }],
      [0.5, 0.26, 0.26],
      [1.1, 0.24, 0.24],
    ],
    { seg: 10 },
  );
  // The rows first go outwards and slightly down, from 0.9 to 0.86, which makes the pale
  // underside. The stalk ends at 1.1, inside the cap.
  loft(
    shape,
    [
      [0.9, 0.3, 0.3, { c: '#f7e6cf' }],
      [0.86, 0.95, 0.95, { c: shade(ink, 0.9) }],
      [1, 1.05, 1.05, { c: ink }],
      [1.35, 0.9, 0.9],
      [1.65, 0.5, 0.5],
      [1.75, 0.01, 0.01],
    ],
    { seg: 16 },
  );
  // Angle around, angle upwards and size of a dot. The places follow the cap's outline only
  // roughly: an upward angle of 1.1 gives a height of 1.65 and 0.45 out, where the cap is 0.5
  // wide. A new outline needs new dots.
  for (const [round, up, radius] of [
    [0, 0.35, 0.16],
    [1.4, 0.5, 0.13],
    [2.6, 0.3, 0.17],
    [4, 0.45, 0.14],
    [5.2, 0.3, 0.15],
    [0.6, 1.1, 0.15],
  ] as const)
    ball(
      shape,
      [Math.cos(round) * Math.cos(up), 0.92 + Math.sin(up) * 0.82, Math.sin(round) * Math.cos(up)],
      [radius, radius * 0.6, radius],
      '#fff6e2',
      { seg: 7, rings: 5 },
    );
}
