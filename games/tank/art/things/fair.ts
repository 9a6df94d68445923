/*
 * Draws the pieces of a fair, with the solid parts and the lights in separate functions or
 * separate shapes. Lights and solids meet only through numbers: the wheel's bulbs use the same hub
 * height and radius as its rim, and the lamp is placed to fill a gap left in its post. Moving one
 * side means moving the other.
 */
import type { Ink } from '../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, ring, tube } from '../../../../tools/art/shape/solids.ts';
import { FOE, YELLOW } from '../inks.ts';
import { drawPennant } from './sand.ts';
import { drawUmbrella } from './tower.ts';

// Things of the funfair. What shines is drawn into a shape of its own, which no night darkens.

const CREAM = '#fff3dc';
const POST = '#4a4478';
const BULBS = ['#ffe27a', '#ff8ac4', '#7fe3ff', '#b6ff8a'];

export function drawTent(shape: Shape, inks: [string, string]): void {
  // Has to stay even, or the last panel would get the same ink as the first one beside it.
  const panels = 12;
  for (let panel = 0; panel < panels; panel++) {
    shape.begin();
    const wall = [0, 2.3].map((y) =>
      [0, 1, 2].map((part) => {
        // Each panel spans 30 degrees in two steps, and its last angle is the next panel's first,
        // so the wall closes without gaps.
        const round = ((panel + part / 2) / panels) * Math.PI * 2;
        return shape.point(2.6 * Math.cos(round), y, 2.6 * Math.sin(round), inks[panel % 2]!);
      }),
    );
    shape.join(wall, { open: true, flip: true });
    shape.end();
  }
  drawUmbrella(shape, { y: 2.2, radius: 3.1, high: 3, inks, panels });
  cone(shape, [0, 5.1, 0], [0, 6.1, 0], 0.06, 0.05, '#fff6e2', { seg: 5, capRings: 1 });
  drawPennant(shape, [0, 6.1], [-0.9, 0.5], YELLOW);
  box(shape, [0, 0.9, -2.62], [1.3, 1.8, 0.1], 0, FOE.dark, { steps: 0 });
}

/**
 * Height of the axle; with the radius below, the rim comes down to 6.2 - 4.6 = 1.6. A cabin
 * reaches 1.04 below its place on the rim, so it clears the ground.
 */
const HUB = 6.2;
const WHEEL = 4.6;
const CABINS = ['#ff5a5f', '#ffcf2e', '#38aef5', '#7ddc5a', '#ff9a3c'];

export function drawFerrisWheel(shape: Shape): void {
  for (const side of [1, -1]) {
    for (const foot of [2.6, -2.6])
      cone(shape, [foot, 0, side * 0.9], [0, HUB, side * 0.5], 0.2, 0.16, CREAM, { seg: 6, capRings: 1 });
    shape.at([0, HUB, side * 0.45], [90, 0, 0], 1, () =>
      ring(shape, [0, 0, 0], WHEEL, 0.13, '#ff6fae', { n: 30, seg: 5 }),
    );
  }
  for (let cabin = 0; cabin < 10; cabin++) {
    const round = (cabin / 10) * Math.PI * 2 + 0.2;
    const [x, y] = [WHEEL * Math.cos(round), HUB + WHEEL * Math.sin(round)];
    cone(shape, [0, HUB, 0], [x, y, 0], 0.07, 0.07, CREAM, { seg: 5, capRings: 1 });
    // Ten cabins share five inks, so opposite cabins match. The cabin hangs straight below its
    // spoke's end, whatever the spoke's angle.
    ball(shape, [x, y - 0.62, 0], [0.62, 0.42, 0.55], CABINS[cabin % CABINS.length]!, { seg: 9, rings: 6 });
    loft(
      shape,
      [
        [y - 0.1, 0.7, 0.7, { x, c: '#ffffff' }],
        [y + 0.25, 0.1, 0.1, { x }],
      ],
      { seg: 8, cap1: 0.04 },
    );
  }
}

export function drawFerrisBulbs(glow: Shape): void {
  for (let bulb = 0; bulb < 30; bulb++) {
    const round = (bulb / 30) * Math.PI * 2;
    // The rim's front edge is at -0.45 - 0.13 = -0.58, so bulbs at -0.62 sit half sunk on it.
    const at: Point = [WHEEL * Math.cos(round), HUB + WHEEL * Math.sin(round), -0.62];
    ball(glow, at, 0.14, bulb % 2 ? '#fff2a8' : '#ff9ad0', { seg: 5, rings: 4 });
  }
  ball(glow, [0, HUB, -0.65], 0.5, '#fff2a8', { seg: 9, rings: 6 });
}

/** A string of bulbs that hangs between two places. */
export function drawBulbs(shape: Shape, glow: Shape, from: Point, to: Point, count: number, sag = 0.5): void {
  const at = (share: number): Point => {
    const place = from.map((part, axis) => part + (to[axis]! - part) * share) as Point;
    // The factor is 0 at both ends and 1 in the middle, so the wire drops by exactly `sag` at its
    // lowest when the ends are level. At a quarter of the way it drops by 0.75 of that.
    place[1] -= sag * 4 * share * (1 - share);
    return place;
  };
  const wire = Array.from({ length: 7 }, (_, nth) => at(nth / 6));
  tube(shape, wire, 0.03, '#3b3560', { seg: 3, n: 10 });
  for (let bulb = 0; bulb < count; bulb++) {
    // The half step keeps bulbs off the ends: four of them hang at 0.125, 0.375, 0.625 and 0.875.
    const [x, y, z] = at((bulb + 0.5) / count);
    ball(glow, [x, y - 0.16, z], [0.13, 0.17, 0.13], BULBS[bulb % BULBS.length]!, { seg: 6, rings: 4 });
  }
}

export function drawLampPost(shape: Shape): void {
  loft(
    shape,
    [
      [0, 0.3, 0.3, { c: POST }],
      [0.2, 0.14, 0.14],
      [3.4, 0.09, 0.09],
    ],
    { seg: 8 },
  );
  // The hood begins at 4 while the post ends at 3.4. The lamp, from 3.36 to 4.08, bridges the two.
  loft(
    shape,
    [
      [4, 0.42, 0.42, { c: POST }],
      [4.35, 0.05, 0.05],
    ],
    { seg: 9 },
  );
}
export const drawLamp = (glow: Shape, ink: Ink = '#ffe9a0'): Shape =>
  ball(glow, [0, 3.72, 0], [0.33, 0.36, 0.33], ink, { seg: 9, rings: 7 });
