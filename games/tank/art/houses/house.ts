import { type Ink, mix, shade } from '../../../../tools/art/shape/colors.ts';
import { type Outline, rounded, roundedRectangle } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { box, slab } from '../../../../tools/art/shape/solids.ts';
import { pale, WHITE } from '../inks.ts';
import { solidSlab } from '../solid.ts';

// Block houses. A storey is four corner pieces: two at the front, and the same two turned round behind.

/** Of a storey. Soldiers look out of the front, which is at −z. */
export const STOREY = { wide: 5.2, deep: 4.4, high: 2.6, window: 1.9, wall: 0.5 };
const { wide, deep, high, window, wall } = STOREY;
const [HALF, FRONT, OPENING] = [wide / 2, deep / 2, window / 2];
/** Pieces leave each other this much room. */
const GAP = 0.012;
const [SILL, LINTEL, PLATE] = [0.6, 0.3, 0.2];

export interface HouseInks {
  wall: Ink;
  roof: Ink;
  trim?: Ink;
  /** What the little bricks are mixed with. */
  brick?: Ink;
  glass?: Ink;
}

/** A corner of a storey, drawn where it stands in its house. `side` 1 is the left one, seen from its front. */
export function drawCorner(
  shape: Shape,
  side: 1 | -1,
  { wall: ink, trim = '#fff6e2', brick = WHITE }: HouseInks,
): void {
  const x = (at: number) => side * at;
  const outline: Outline = [
    [x(HALF - GAP), -FRONT + GAP],
    [x(OPENING + GAP), -FRONT + GAP],
    [x(OPENING + GAP), -FRONT + wall],
    [x(HALF - wall), -FRONT + wall],
    [x(HALF - wall), -OPENING],
    [x(HALF - GAP), -OPENING],
  ];
  solidSlab(shape, rounded(outline, 0.12, 2), [
    [0.05, 0, shade(ink, 0.7)],
    [0, 0.06, shade(ink, 0.8)],
    [0, 0.34, mix(shade(ink, 0.86), ink, 0.6)],
    [0, high - 0.26, ink],
    [0.05, high - PLATE, pale(ink, 0.2)],
    [0.12, high - PLATE, pale(ink, 0.2)],
  ]);
  const [middle, inside] = [x(OPENING / 2), -FRONT + wall / 2];
  const breast = [OPENING - GAP, SILL, wall - 0.06] as const;
  box(shape, [middle, SILL / 2, inside], [...breast], 0, shade(ink, 0.93), { steps: 0 });
  const sill: [number, number, number] = [OPENING - GAP, 0.12, wall + 0.14];
  box(shape, [middle, SILL + 0.04, inside - 0.05], sill, 0.04, trim, { steps: 1 });
  const lintel: [number, number, number] = [OPENING - GAP, LINTEL, wall - 0.06];
  box(shape, [middle, high - PLATE - LINTEL / 2, inside], lintel, 0, shade(ink, 0.95), { steps: 0 });
  const flank: [number, number, number] = [wall - 0.12, high * 0.8, OPENING];
  box(shape, [x(HALF - wall / 2), high * 0.45, -OPENING / 2], flank, 0, shade(ink, 0.9), { steps: 0 });
  // A quarter of the plate that closes the storey.
  const plate: [number, number, number] = [HALF + 0.1, PLATE, FRONT + 0.1];
  box(shape, [x(HALF / 2 + 0.06), high - 0.1, -FRONT / 2 - 0.06], plate, 0.07, trim, { steps: 1 });
  drawBricks(shape, side, ink, brick);
}

function drawBricks(shape: Shape, side: 1 | -1, ink: Ink, brick: Ink): void {
  const pillar = HALF - OPENING;
  for (const [share, y] of [
    [0.3, 0.5],
    [0.66, 1.15],
    [0.34, 1.75],
  ] as const)
    shape.at([side * (OPENING + pillar * share), y, -FRONT + 0.03], [-90, 0, 0], 1, () =>
      slab(shape, roundedRectangle(0.48, 0.21, 0.06, 1), [
        [0, 0, shade(ink, 0.9)],
        [0, 0.05, mix(ink, brick, 0.24)],
        [0.03, 0.075, mix(ink, brick, 0.32)],
      ]),
    );
}

/** How far behind the front line a window's glass stands. */
export const PANE_IN = 0.25;

/** A window: frame, cross bar and glass. */
export function drawPane(shape: Shape, glass: Ink = '#8fdcff'): void {
  const foot = 0.7;
  const tall = high - PLATE - LINTEL - foot;
  const middle = foot + tall / 2;
  const shine = (_x: number, y: number) => mix(glass, '#e8fbff', 0.5 + 0.5 * y);
  box(shape, [0, middle, 0], [window - 0.1, tall - 0.06, 0.06], 0.02, shine, { steps: 1 });
  for (const x of [-OPENING + 0.08, 0, OPENING - 0.08])
    box(shape, [x, middle, 0], [0.11, tall, 0.14], 0, WHITE, { steps: 0 });
  for (const y of [foot + 0.05, foot + tall - 0.05])
    box(shape, [0, y, 0], [window, 0.11, 0.14], 0, WHITE, { steps: 0 });
}

/** Half of a gable roof with rows of shingles. Its foot is at y = 0. */
export function drawGable(shape: Shape, side: 1 | -1, { roof, trim = '#fff6e2' }: HouseInks): void {
  const [out, back, top, rows] = [HALF + 0.3, FRONT + 0.3, 1.9, 4];
  for (let row = 0; row < rows; row++) {
    const [from, to] = [row / rows, Math.min(1, (row + 1) / rows + 0.04)];
    const low = [side * out * (1 - from), top * from] as const;
    const up = [side * out * (1 - to), top * to] as const;
    const long = Math.hypot(up[0] - low[0], up[1] - low[1]);
    const steep = (Math.atan2(up[1] - low[1], up[0] - low[0]) * 180) / Math.PI;
    shape.at([(low[0] + up[0]) / 2, (low[1] + up[1]) / 2 + 0.12, 0], [0, 0, steep], 1, () =>
      box(shape, [0, 0, 0], [long, 0.24, 2 * back], 0.1, row % 2 ? roof : pale(roof, 0.12), { steps: 1 }),
    );
  }
  const edge = back - 0.35;
  const floor = rounded(
    [
      [0, -edge],
      [side * (out - 0.35), -edge],
      [side * (out - 0.35), edge],
      [0, edge],
    ],
    0.05,
    1,
  );
  solidSlab(shape, floor, [
    [0, -0.02, trim],
    [0, 0.05, trim],
  ]);
  for (const z of [-edge, edge]) {
    shape.begin();
    const corners = [
      [0, 0],
      [side * (out - 0.4), 0],
      [0, top - 0.2],
    ] as const;
    const [a, b, c] = corners.map(([x, y]) => shape.point(x, y, z, trim)) as [number, number, number];
    if (z * side < 0) shape.triangle(a, c, b);
    else shape.triangle(a, b, c);
    shape.end();
  }
}

/** Half of a flat roof with a parapet. Its foot is at y = 0. */
export function drawFlatRoof(shape: Shape, side: 1 | -1, { roof, trim = '#fff6e2' }: HouseInks): void {
  const [out, back] = [HALF + 0.12, FRONT + 0.12];
  box(shape, [(side * out) / 2, 0.12, 0], [out, 0.24, 2 * back], 0.08, trim, { steps: 1 });
  box(shape, [side * (out - 0.2), 0.42, 0], [0.4, 0.6, 2 * back], 0.12, roof, { steps: 1 });
  for (const end of [-1, 1])
    box(shape, [(side * out) / 2, 0.42, end * (back - 0.2)], [out, 0.6, 0.4], 0.12, roof, { steps: 1 });
}
