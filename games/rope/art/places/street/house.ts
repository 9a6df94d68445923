/*
 * Draws one house in its own coordinates, with the front wall at z = 0 and the middle at x = 0.
 * drawHouse sets the walls, hands the same plan to drawShop and drawWindows, and adds roof and
 * chimney on top. floorsOf gives front and side windows the same storeys, and detail decides which
 * small parts are drawn and how finely edges are made. Nothing here is random: variety comes from
 * the plan and its number, so the same plan gives the same house again. drawAwning needs no house
 * and can serve elsewhere.
 */
import { type Ink, mix, shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, loft, type Row, sheet } from '../../../../../tools/art/shape/solids.ts';

const TRIM = '#fffaf0';
const GLASS = ['#5fb6e8', '#bfeaff'] as const;
/** Height of the ground floor with its shop. */
const SHOP = 2.9;
/** The side that lies on the wall. */
const BACK = [4];

/** How much of a house is drawn: all, plain edges, or the outlines alone. */
export type Detail = 'near' | 'plain' | 'far';

/**
 * Comes from windowsOf; an undefined ink means that the part is left out.
 */
interface WindowPlan {
  detail: Detail;
  shutters?: Ink | undefined;
  flowers?: Ink | undefined;
}

function drawWindow(
  shape: Shape,
  [x, y]: [number, number],
  [width, height]: [number, number],
  plan: WindowPlan,
): void {
  const { detail, shutters, flowers } = plan;
  const edges = { steps: detail === 'near' ? 1 : 0, without: BACK };
  const flat = { steps: 0, without: BACK };
  const glass = (a: number, b: number) => mix(GLASS[0], GLASS[1], smooth(-1.4, 1.4, b + a * 0.8));
  // Fronts step outwards so that nothing is buried: frame at 0.11, glass at 0.13, bars at 0.175.
  box(shape, [x, y, 0.03], [width + 0.22, height + 0.22, 0.16], 0.05, TRIM, edges);
  box(shape, [x, y, 0.1], [width, height, 0.06], 0, glass, flat);
  // A far window is frame and glass only; its shutters and flowers are dropped even if the plan
  // names them.
  if (detail === 'far') return;
  box(shape, [x, y, 0.15], [0.06, height, 0.05], 0, TRIM, flat);
  box(shape, [x, y + height * 0.12, 0.15], [width, 0.06, 0.05], 0, TRIM, flat);
  box(shape, [x, y - height / 2 - 0.14, 0.12], [width + 0.42, 0.13, 0.3], 0.04, TRIM, edges);
  if (shutters)
    for (const side of [1, -1]) {
      const out = x + side * (width / 2 + 0.34);
      box(shape, [out, y, 0.06], [0.4, height + 0.2, 0.1], 0.04, shutters, edges);
      if (detail === 'near')
        for (const slat of [-0.25, 0.05, 0.35])
          box(shape, [out, y + slat * height, 0.12], [0.26, 0.07, 0.04], 0, shade(shutters, 0.78), flat);
    }
  if (flowers) drawFlowerBox(shape, [x, y - height / 2], width, flowers);
}

function drawFlowerBox(shape: Shape, [x, y]: [number, number], width: number, ink: Ink): void {
  box(shape, [x, y + 0.02, 0.3], [width + 0.2, 0.26, 0.26], 0.06, '#c9784a', { steps: 1, without: BACK });
  const leaves = (_: number, up: number) => mix('#3f9a48', '#7fd06a', smooth(-0.6, 0.9, up));
  ball(shape, [x, y + 0.22, 0.32], [width * 0.62, 0.2, 0.2], leaves, { seg: 8, rings: 4 });
  for (const nth of [0, 1, 2]) {
    const place: Point = [x + (nth / 2 - 0.5) * width * 0.9, y + 0.33 + 0.04 * (nth % 2), 0.4];
    ball(shape, place, 0.12, ink, { seg: 5, rings: 4 });
  }
}

interface AwningPlan {
  at: [x: number, y: number];
  width: number;
  ink: Ink;
  other?: Ink;
  deep?: number;
  drop?: number;
}

/** A striped awning with a scalloped edge. */
export function drawAwning(shape: Shape, plan: AwningPlan): void {
  const { at, width, ink, other = TRIM, deep = 1, drop = 0.5 } = plan;
  const [x, y] = at;
  // Setting the lowest bit makes the count odd, so both outer stripes have the same ink. A width
  // of 3.4 gives 6, hence 7.
  const stripes = Math.max(5, Math.round(width / 0.55)) | 1;
  for (let stripe = 0; stripe < stripes; stripe++) {
    const [left, right] = [0, 1].map((end) => x + ((stripe + end) / stripes - 0.5) * width) as [
      number,
      number,
    ];
    const across = [left, (left + right) / 2, right];
    // At 0.52 of the way out the cloth has come down only 0.4 of drop, so it bulges upwards a
    // little.
    const slope = [
      [0, 0],
      [0.52, 0.4],
      [1, 1],
    ] as const;
    const rows = slope.map(([out, down]) =>
      across.map((at): Point => [at, y - down * drop, 0.05 + out * deep]),
    );
    // The hem hangs from the outer edge; its middle point is 0.09 lower than its corners, which
    // makes the scallop.
    rows.push(across.map((at, nth): Point => [at, y - drop - (nth === 1 ? 0.24 : 0.15), 0.07 + deep]));
    const color = stripe % 2 ? other : ink;
    sheet(shape, rows, (row, _, back) => shade(color, back ? 0.7 : row === 3 ? 0.9 : 1));
  }
}

function drawDoor(shape: Shape, x: number, ink: Ink, detail: Detail): void {
  const [height, width] = [1.9, 0.95];
  const edges = { steps: detail === 'near' ? 1 : 0, without: BACK };
  box(shape, [x, height / 2, 0.05], [width + 0.26, height + 0.14, 0.2], 0.06, TRIM, edges);
  box(shape, [x, height / 2 - 0.02, 0.13], [width, height - 0.04, 0.1], 0.04, ink, edges);
  box(shape, [x, height * 0.68, 0.19], [width * 0.62, height * 0.36, 0.05], 0.03, GLASS[1], edges);
  box(shape, [x, height * 0.24, 0.19], [width * 0.62, height * 0.24, 0.05], 0.03, shade(ink, 0.82), edges);
  ball(shape, [x + width * 0.36, height * 0.45, 0.24], 0.06, '#ffd23f', { seg: 6, rings: 4 });
  // BACK is overridden here, so the doorstep is drawn with all its faces.
  box(shape, [x, 0.05, 0.3], [width + 0.5, 0.12, 0.6], 0.04, '#e9d3bd', { ...edges, without: [] });
}

export interface HousePlan {
  width: number;
  height: number;
  wall: Ink;
  roof: Ink;
  /** Door, shop and awning. */
  accent: Ink;
  flowers?: Ink | undefined;
  hasShutters?: boolean;
  detail: Detail;
  /** The door is on the other side. */
  isTurned?: boolean;
  /** The side wall that the player sees: 1 or −1. */
  side?: 1 | -1 | undefined;
  /** Makes neighbours different. */
  number: number;
}

const DEEP = 4.4;

/** A house with a shop. Its front lies on z = 0 and looks to +z. */
export function drawHouse(shape: Shape, plan: HousePlan): void {
  const { width, height, wall, roof, side } = plan;
  const plaster = (_: number, y: number) =>
    mix(shade(wall, 0.82), mix(wall, '#ffffff', 0.1), smooth(-1.05, 0.4, y));
  box(shape, [0, height / 2, -DEEP / 2], [width, height, DEEP], 0.1, plaster, { steps: 1, without: [2, 4] });
  box(shape, [0, 0.2, 0.03 - DEEP / 2], [width + 0.14, 0.42, DEEP + 0.14], 0.05, mix(TRIM, '#c9a98f', 0.35), {
    steps: 1,
    without: [2, 4],
  });
  drawShop(shape, plan);
  drawWindows(shape, plan);
  // Moves to the middle of the side wall and turns so that the windows' +z looks outwards. There
  // is one window to a floor, drawn as near whatever the detail of the plan.
  if (side)
    shape.at([side * (width / 2), 0, -DEEP / 2], [0, side * 90, 0], 1, () => {
      const { floors, floor } = floorsOf(height);
      for (let nth = 0; nth < floors; nth++)
        drawWindow(shape, [0, SHOP + 0.05 + floor * (nth + 0.52)], [0.85, Math.min(1.2, floor * 0.62)], {
          ...windowsOf(plan),
          detail: 'near',
        });
    });
  box(shape, [0, height + 0.02, 0.06 - DEEP / 2], [width + 0.4, 0.26, DEEP + 0.42], 0.08, TRIM, { steps: 1 });
  drawRoof(shape, width, height, roof);
  // Odd numbers put the chimney at x = 1, even ones at −1.2, whatever the width. It starts at
  // height + 0.45, inside the roof, and ends above the roof's last row at height + 1.64.
  const chimney = plan.number % 2 ? 1 : -1.2;
  box(shape, [chimney, height + 1.2, -DEEP * 0.42], [0.6, 1.5, 0.6], 0.06, mix(wall, '#b5563f', 0.6), {
    steps: 1,
  });
  box(shape, [chimney, height + 1.96, -DEEP * 0.42], [0.78, 0.2, 0.78], 0.06, TRIM, { steps: 1 });
}

function floorsOf(height: number): { floors: number; floor: number } {
  // At least one floor, however low the house. A height of 6.9 gives round(2.1) = 2 floors of (6.9
  // − 2.9) / 2 = 2 each; the height must exceed SHOP, or floor is not positive.
  const floors = Math.max(1, Math.round((height - 2.7) / 2));
  return { floors, floor: (height - SHOP) / floors };
}

const windowsOf = ({ accent, hasShutters, flowers, detail }: HousePlan): WindowPlan => ({
  detail,
  shutters: hasShutters ? accent : undefined,
  flowers,
});

function drawShop(shape: Shape, { width, accent, detail, isTurned, number }: HousePlan): void {
  const way = isTurned ? -1 : 1;
  // Door and margins take 2.5 of the width, so the house must be wider than that. For a width of 5
  // the shop window runs from −2 to 0.5 and the door stands at 1.55; isTurned swaps the sides.
  const wide = width - 2.5;
  const middle = -way * (width / 2 - 0.5 - wide / 2);
  const edges = { steps: detail === 'near' ? 1 : 0, without: BACK };
  drawDoor(shape, way * (width / 2 - 0.95), accent, detail);
  box(shape, [middle, 1.25, 0.05], [wide + 0.26, 1.5, 0.2], 0.07, accent, edges);
  const glow = (x: number, y: number) => mix('#ffdf9a', '#fff6d8', smooth(-1, 1, y + x));
  box(shape, [middle, 1.27, 0.14], [wide, 1.2, 0.08], 0, glow, { steps: 0, without: BACK });
  if (detail !== 'far')
    for (const nth of [0, 1, 2]) {
      const ink = ['#ff7a8a', '#5cc2a8', '#ffb02e'][(nth + number) % 3]!;
      ball(shape, [middle + (nth - 1) * wide * 0.29, 0.95, 0.2], [0.2, 0.24, 0.1], ink, { seg: 7, rings: 4 });
    }
  drawAwning(shape, { at: [0, 2.72], width: width - 0.3, ink: accent, drop: 0.46 });
  box(shape, [0, 2.86, 0.02], [width + 0.1, 0.2, 0.3], 0.06, TRIM, edges);
}

function drawWindows(shape: Shape, plan: HousePlan): void {
  const { width, height, number } = plan;
  const { floors, floor } = floorsOf(height);
  const columns = Math.max(2, Math.round(width / 1.9));
  for (let up = 0; up < floors; up++)
    for (let across = 0; across < columns; across++) {
      // Columns are centred: a width of 5 gives three, at about −1.67, 0 and 1.67.
      const x = (across - (columns - 1) / 2) * (width / columns);
      const windows = windowsOf(plan);
      // Flowers alternate like a chessboard: a window may have them when floor, column and number
      // add up to an even sum, so odd and even numbers show opposite patterns.
      drawWindow(shape, [x, SHOP + 0.05 + floor * (up + 0.52)], [0.78, Math.min(1.2, floor * 0.62)], {
        ...windows,
        flowers: (up + across + number) % 2 ? undefined : windows.flowers,
      });
    }
}

/** Round at the hips, in bands of tiles. */
function drawRoof(shape: Shape, width: number, height: number, ink: Ink): void {
  const [rise, bands] = [1.5, 4];
  const rows = Array.from({ length: bands + 1 }, (_, band): Row => {
    const up = band / bands;
    // Shrinks faster towards the top: 1 at the eaves, 0.66 halfway, 0.26 at the last row, so the
    // roof bulges.
    const narrow = 1 - up * 0.62 - 0.12 * up * up;
    const color = band % 2 ? ink : mix(ink, '#ffffff', 0.12);
    return [height + 0.14 + rise * up, (width / 2 + 0.2) * narrow, (DEEP / 2 + 0.22) * narrow, { c: color }];
  });
  shape.at([0, 0, 0.06 - DEEP / 2], [0, 0, 0], 1, () => {
    loft(shape, rows, { seg: 16, n: 9, cap1: 0.12, capRings: 1 });
  });
}
