/*
 * Draws the watch tower in parts that fit together only by their numbers: legs up to 4.5, the
 * cabin's floor on them, then posts and umbrella. The parts are separate functions, so a caller
 * can put them into different shapes. The umbrella takes its sizes and colours as arguments and
 * works without a tower.
 */
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone } from '../../../../tools/art/shape/solids.ts';
import { DARK_WOOD, FOE, WOOD } from '../inks.ts';

// A watch tower: four legs, a cabin of striped boards, and an umbrella.

const BOARD = '#fff3dc';
const CORNERS = [
  [1, 1],
  [1, -1],
  [-1, 1],
  [-1, -1],
] as const;
/** Where its soldier stands. */
export const TOWER_FLOOR = 4.72;

/**
 * `side` picks the two legs at that z, with the braces of that side and of one flank. Calls with 1
 * and -1 together give all legs and braces.
 */
export function drawTowerLegs(shape: Shape, side: 1 | -1): void {
  for (const [x, z] of CORNERS.filter(([, z]) => z === side))
    cone(shape, [x * 1.2, 0, z * 1.2], [x * 0.85, 4.5, z * 0.85], 0.17, 0.15, DARK_WOOD, {
      seg: 7,
      capRings: 1,
    });
  for (const y of [1.3, 2.8]) {
    // The braces get shorter as the legs lean inwards: 2.105 at a height of 1.3 and 1.88 at 2.8.
    // Their tilt changes sign between the two, for a zigzag.
    const wide = 2.3 - y * 0.15;
    const lean = y > 2 ? 28 : -28;
    shape.at([0, y, side * wide * 0.48], [0, 0, lean], 1, () =>
      box(shape, [0, 0, 0], [wide * 1.08, 0.14, 0.12], 0, WOOD, { steps: 0 }),
    );
    // The braces of one flank belong to each half.
    shape.at([side * wide * 0.48, y, 0], [lean, 0, 0], 1, () =>
      box(shape, [0, 0, 0], [0.12, 0.14, wide * 1.08], 0, WOOD, { steps: 0 }),
    );
  }
}

export function drawTowerCabin(shape: Shape): void {
  // Its top is at 4.6 + 0.12 = 4.72, which is TOWER_FLOOR. Move both together, or the soldier
  // sinks in or hovers.
  box(shape, [0, 4.6, 0], [2.6, 0.24, 2.6], 0.1, WOOD, { steps: 1 });
  for (const side of [1, -1])
    for (let board = 0; board < 5; board++) {
      const [aside, ink] = [(board - 2) * 0.5, board % 2 ? FOE.body : BOARD];
      box(shape, [aside, 5.05, side * 1.2], [0.47, 0.72, 0.12], 0.05, ink, { steps: 1 });
      box(shape, [side * 1.2, 5.05, aside], [0.12, 0.72, 0.47], 0.05, ink, { steps: 1 });
    }
}

export function drawTowerRoof(shape: Shape): void {
  for (const [x, z] of CORNERS)
    cone(shape, [x * 1.15, 4.7, z * 1.15], [x * 1.1, 6.9, z * 1.1], 0.08, 0.08, DARK_WOOD, {
      seg: 6,
      capRings: 1,
    });
  drawUmbrella(shape, { y: 6.75, radius: 1.95, high: 1.25, inks: [FOE.body, BOARD] });
  ball(shape, [0, 8.05, 0], 0.16, FOE.trim, { rings: 6 });
}

interface Umbrella {
  y: number;
  radius: number;
  high: number;
  inks: [string, string];
  /**
   * Should be even: with an odd number the first and the last panel meet in the same colour.
   */
  panels?: number;
}

/** A roof of cloth in stripes: umbrellas, tents, parachutes. */
export function drawUmbrella(shape: Shape, { y, radius, high, inks, panels = 8 }: Umbrella): void {
  // Shares of the radius and of the height, from the rim to the top. The top stays open by 0.04 of
  // the radius; on the tower the ball covers it.
  const rows: [out: number, up: number][] = [
    [1, 0],
    [0.95, 0.12],
    [0.51, 0.6],
    [0.04, 1],
  ];
  // Each panel has points of its own, even along the seams, so the stripes don't blend. Its last
  // points share the angle of the next panel's first: 45 degrees for panels 0 and 1 of 8.
  for (let panel = 0; panel < panels; panel++) {
    const ink = inks[panel % 2]!;
    shape.begin();
    const grid = rows.map(([out, up]) =>
      [0, 1, 2].map((part) => {
        const angle = ((panel + part / 2) / panels) * Math.PI * 2;
        const place: Point = [radius * out * Math.cos(angle), y + high * up, radius * out * Math.sin(angle)];
        return shape.point(...place, ink);
      }),
    );
    shape.join(grid, { open: true, flip: true });
    shape.end();
  }
}
