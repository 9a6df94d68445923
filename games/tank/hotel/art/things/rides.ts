/*
 * Builds models of rides and gold holders from simple solids, each function adding its parts to
 * the Shape it is given and returning nothing. Height runs along y, and positive z is the front.
 * Where a part has to be moved or tilted, shape.at sets a place, a turn in degrees and a scale for
 * what its callback draws, and nested calls add up. The functions share nothing but colours, so
 * each model can be changed on its own.
 */
import { type Ink, mix, shade } from '../../../../../tools/art/shape/colors.ts';
import { circle, roundedRectangle } from '../../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, ring, sheet, slab, tube } from '../../../../../tools/art/shape/solids.ts';
import { WHITE } from '../../../art/inks.ts';
import { DARK, GOLD } from '../inks.ts';
import { drawCoin, starUp } from './coins.ts';

// What can be ridden, and what holds gold. All of it looks to the front.

const [RED, YELLOW, BLUE] = ['#ff5546', '#ffcf2e', '#2f9df0'];

/** A round stage on which a ride waits. */
export function drawPad(shape: Shape, ink: Ink = YELLOW): void {
  // Each edge is an inset, a height and a colour. The last two share the height 0.12, so the white
  // continues as a flat rim between the insets 0.06 and 0.12.
  slab(shape, circle(0.95, 30), [
    [0, 0, shade(ink, 0.82)],
    [0, 0.08, ink],
    [0.06, 0.12, WHITE],
    [0.12, 0.12, ink],
  ]);
  // The outer call turns and the inner one moves out by 0.52, so the stars sit on a circle. At
  // 0.122 they clear the pad's top of 0.12 and don't flicker against it.
  for (const turned of [0, 120, 240])
    shape.at([0, 0.122, 0], [0, turned, 0], 1, () =>
      shape.at([0, 0, -0.52], [0, 0, 0], 1, () =>
        slab(shape, starUp(0.16), [
          [0, 0, WHITE],
          [0.001, 0.01, WHITE],
        ]),
      ),
    );
}

export function drawUnicycle(shape: Shape): void {
  // The quarter turn about z lays the wheel's axle along x. Its radius 0.34 plus the tyre's 0.09
  // just reaches the floor from the hub's height of 0.42.
  shape.at([0, 0.42, 0], [0, 0, 90], 1, () => {
    ring(shape, [0, 0, 0], 0.34, 0.09, DARK, { n: 22, seg: 7 });
    // Each bar crosses the whole wheel, so four within half a turn make eight spokes.
    for (const turned of [0, 45, 90, 135])
      shape.at([0, 0, 0], [0, turned, 0], 1, () =>
        cone(shape, [-0.32, 0, 0], [0.32, 0, 0], 0.02, 0.02, YELLOW, { seg: 5 }),
      );
    cone(shape, [0, -0.2, 0], [0, 0.2, 0], 0.07, 0.07, RED, { seg: 8 });
  });
  for (const side of [1, -1]) {
    cone(shape, [side * 0.15, 0.42, 0], [side * 0.13, 0.92, 0], 0.04, 0.04, RED, { seg: 6 });
    // Side flips height and depth too, which sets the pedals opposite: one at y 0.56 and z 0.1,
    // the other at y 0.28 and z -0.1.
    box(shape, [side * 0.28, 0.42 + side * 0.14, side * 0.1], [0.2, 0.05, 0.14], 0.02, DARK, { steps: 1 });
  }
  cone(shape, [0, 0.9, 0], [0, 1.04, 0], 0.05, 0.05, YELLOW, { seg: 7 });
  ball(shape, [0, 1.08, 0.02], [0.17, 0.08, 0.24], BLUE, { seg: 12, rings: 7 });
}

/** A wooden horse on rockers. */
export function drawHorse(shape: Shape): void {
  const [wood, deep] = ['#d9a066', '#b97a45'];
  for (const side of [1, -1]) {
    const rocker: Point[] = [
      [side * 0.26, 0.22, -0.78],
      [side * 0.26, 0.06, -0.4],
      [side * 0.26, 0.04, 0.1],
      [side * 0.26, 0.1, 0.5],
      [side * 0.26, 0.26, 0.84],
    ];
    tube(shape, rocker, 0.06, RED, { seg: 7, n: 12 });
    // The feet stand wider than the hips: for z 0.36 the foot is at 0.414, and x goes from 0.15
    // out to 0.24.
    for (const z of [0.36, -0.36])
      cone(shape, [side * 0.24, 0.1, z * 1.15], [side * 0.15, 0.6, z], 0.08, 0.1, wood, { seg: 8 });
  }
  // A loft grows along y, so a quarter turn about x lays the barrel along z.
  shape.at([0, 0.72, 0], [90, 0, 0], 1, () =>
    loft(
      shape,
      [
        [-0.5, 0.2, 0.2, { c: wood }],
        [-0.2, 0.27, 0.26],
        [0.2, 0.26, 0.25],
        [0.5, 0.2, 0.2],
      ],
      { seg: 14, cap0: 0.1, cap1: 0.1 },
    ),
  );
  cone(shape, [0, 0.82, 0.44], [0, 1.26, 0.68], 0.2, 0.15, wood, { seg: 10 });
  shape.at([0, 1.34, 0.82], [24, 0, 0], 1, () =>
    ball(shape, [0, 0, 0], [0.16, 0.17, 0.27], wood, { seg: 12, rings: 8 }),
  );
  ball(shape, [0, 1.26, 1.04], [0.13, 0.12, 0.1], mix(wood, WHITE, 0.4), { seg: 10, rings: 6 });
  for (const side of [1, -1]) {
    ball(shape, [side * 0.14, 1.42, 0.86], [0.04, 0.06, 0.05], '#2b2137', { seg: 7, rings: 5 });
    cone(shape, [side * 0.09, 1.48, 0.7], [side * 0.12, 1.64, 0.68], 0.05, 0.02, deep, { seg: 6 });
    // Both halves start at x 0 and meet there as one handlebar.
    cone(shape, [0, 1.24, 0.74], [side * 0.3, 1.2, 0.7], 0.035, 0.035, RED, { seg: 6 });
  }
  // The mane runs down the neck and back, from y 1.46 and z 0.56 to y 0.9 and z 0.28.
  for (let lock = 0; lock < 5; lock++)
    ball(
      shape,
      [0, 1.46 - lock * 0.14, 0.56 - lock * 0.07],
      [0.07, 0.11, 0.1],
      lock % 2 ? '#fff0cf' : YELLOW,
      {
        seg: 8,
        rings: 5,
      },
    );
  ball(shape, [0, 0.8, -0.66], [0.08, 0.22, 0.12], YELLOW, { seg: 8, rings: 6 });
  ball(shape, [0, 0.94, -0.02], [0.27, 0.08, 0.3], BLUE, { seg: 12, rings: 6 });
}

/** A carpet in waves, with tassels. It lies at the origin's height. */
export function drawCarpet(shape: Shape): void {
  const [rows, columns] = [14, 8];
  // A wave of 0.1, plus a lift that stays zero until share 0.85 and adds 0.18 at the front edge.
  const high = (share: number) => 0.1 * Math.sin(share * 7) + Math.max(0, share - 0.85) * 1.2;
  const cloth = Array.from({ length: rows + 1 }, (_, row) =>
    Array.from({ length: columns + 1 }, (_, column): Point => {
      const share = row / rows;
      return [((column / columns) * 2 - 1) * 0.66, high(share), (share - 0.5) * 1.9];
    }),
  );
  sheet(shape, cloth, (row, column, back) => {
    if (back) return '#8a1f48';
    // The border is tested before the pattern, or the corner at row 0 and column 0 would take the
    // pattern's light colour.
    if (column === 0 || column === columns || row === 0 || row === rows) return GOLD;
    return (row + column) % 4 === 0 ? '#ffdf8a' : '#e83e73';
  });
  for (const end of [0, 1])
    for (let tassel = -2; tassel <= 2; tassel++) {
      // Uses the cloth's own height and half its length of 1.9, so that tassels stay on the edge
      // when the wave changes.
      const [x, y, z] = [tassel * 0.31, high(end), (end * 2 - 1) * 0.95];
      cone(shape, [x, y, z], [x, y - 0.03, z * 1.13], 0.04, 0.05, GOLD, { seg: 6 });
    }
}

export function drawCashBox(shape: Shape): void {
  box(shape, [0, 0.26, 0], [0.92, 0.5, 0.62], 0.08, '#3cb95c');
  // The origin is the hinge at the upper back edge. The lid is drawn 0.3 in front of it, so the
  // negative turn lifts its front.
  shape.at([0, 0.5, -0.3], [-62, 0, 0], 1, () =>
    box(shape, [0, 0.06, 0.3], [0.94, 0.12, 0.62], 0.06, '#57d177'),
  );
  // Three rows of three, the front one 0.08 higher: coin 7 lies at x 0, y 0.61, z 0.16. Tilts come
  // from the index, so the heap looks the same each time.
  for (let coin = 0; coin < 9; coin++)
    shape.at(
      [((coin % 3) - 1) * 0.25, 0.53 + (coin > 5 ? 0.08 : 0), Math.floor(coin / 3) * 0.16 - 0.16],
      [20 * Math.sin(coin * 2), coin * 50, 14 * Math.cos(coin)],
      0.9,
      () => drawCoin(shape),
    );
  box(shape, [0, 0.3, 0.33], [0.2, 0.2, 0.06], 0.03, YELLOW, { steps: 1 });
}

export function drawSafe(shape: Shape): void {
  box(shape, [0, 0.52, 0], [0.96, 0.96, 0.8], 0.12, '#4a6bd0');
  box(shape, [0, 0.52, 0.4], [0.78, 0.78, 0.08], 0.08, '#6f8dea');
  // Turned so that the slab's height points to the front. Turns about y inside then spin the
  // handles around the dial's axis.
  shape.at([0.06, 0.54, 0.46], [90, 0, 0], 1, () => {
    slab(shape, circle(0.2, 18), [
      [0, 0, YELLOW],
      [0, 0.06, YELLOW],
      [0.03, 0.08, '#ffe27a'],
    ]);
    for (const turned of [0, 60, 120])
      shape.at([0, 0.07, 0], [0, turned, 0], 1, () =>
        box(shape, [0, 0, 0], [0.58, 0.05, 0.06], 0, WHITE, { steps: 0 }),
      );
  });
  for (const x of [-0.34, 0.34]) box(shape, [x, 0.04, 0], [0.16, 0.1, 0.6], 0, '#2c3f7c', { steps: 0 });
}

/** Before a wing that isn't offered yet. */
export function drawPadlock(shape: Shape, ink: Ink = YELLOW): void {
  // The ends at 0.72 are sunk into the body, whose top is at 0.84, so no gap shows.
  const shackle: Point[] = [
    [-0.3, 0.72, 0],
    [-0.3, 1.1, 0],
    [0, 1.36, 0],
    [0.3, 1.1, 0],
    [0.3, 0.72, 0],
  ];
  tube(shape, shackle, 0.09, '#b9c6d6', { seg: 8, n: 14 });
  shape.at([0, 0.42, 0], [90, 0, 0], 1, () =>
    slab(shape, roundedRectangle(1.06, 0.84, 0.2, 4), [
      [0.04, -0.2, shade(ink, 0.8)],
      [0, -0.16, ink],
      [0, 0.14, ink],
      [0.05, 0.2, ink],
    ]),
  );
  shape.at([0, 0.46, 0.2], [90, 0, 0], 1, () =>
    slab(shape, starUp(0.26), [
      [0, 0, WHITE],
      [0.01, 0.05, WHITE],
    ]),
  );
}
