/*
 * Lays road, pavements, painted marks and a chalk game as flat patches in the caller's Shape. The
 * layers are kept apart by small steps in height: joints at −0.015, pavers at 0, chalk at 0.01,
 * paint at 0.012, pavement at 0.13. A new layer therefore needs a height of its own, or it
 * flickers against the one it covers.
 */
import { type Ink, mix, shade } from '../../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { box } from '../../../../../tools/art/shape/solids.ts';

const ROAD = '#c3bbe6';
const PAVEMENT = ['#ffe9cd', '#fbdcbc'] as const;
const CHALK = ['#f1ecff', '#ffd9e6', '#fff0c2'] as const;
/** Half as wide as the road. */
const KERB = 2.35;
const [BEGIN, END] = [-5, 58];
/** From here on single pavers are too small to be seen. */
const PLAIN = 47;
/**
 * Five pavers of 0.94 make 4.7, the full width of the road, so this must change together with
 * KERB.
 */
const PAVER = 0.94;

/** A flat patch of ground. */
function patch(
  shape: Shape,
  [x0, x1]: [number, number],
  [z0, z1]: [number, number],
  y: number,
  ink: Ink,
): void {
  shape.begin();
  const [a, b, c, d] = [
    [x0, z0],
    [x1, z0],
    [x1, z1],
    [x0, z1],
  ].map(([x, z]) => shape.point(x!, y, z!, ink)) as [number, number, number, number];
  // The corners go in reverse, which turns the face upwards; this holds only while x0 < x1 and z0
  // < z1.
  shape.quad(d, c, b, a);
  shape.end();
}

/** Five pavers across, every second row shifted, in three tints that are close to each other. */
function drawRoad(shape: Shape): void {
  const tints = [ROAD, mix(ROAD, '#ffffff', 0.09), mix(ROAD, '#a9b6ff', 0.14)];
  patch(shape, [-KERB, KERB], [BEGIN, END], -0.015, shade(ROAD, 0.93));
  patch(shape, [-KERB, KERB], [PLAIN, END], 0, ROAD);
  for (let row = 0; BEGIN + row * PAVER < PLAIN; row++)
    for (let nth = 0; nth < 6; nth++) {
      const z = BEGIN + row * PAVER;
      // Odd rows shift by half a paver, so six are tried and cut at the kerbs. In row 1 the first
      // runs from −2.35 to −1.905; in row 0 the sixth comes out with a negative width and is
      // skipped.
      const left = Math.max(-KERB, -KERB + (nth - (row % 2) / 2) * PAVER + 0.025);
      const right = Math.min(KERB, -KERB + (nth + 1 - (row % 2) / 2) * PAVER - 0.025);
      const tint = tints[(nth * 7 + row * 5 + ((nth * row) % 3)) % 3]!;
      if (right - left > 0.1) patch(shape, [left, right], [z, z + PAVER - 0.05], 0, tint);
    }
}

function drawPavement(shape: Shape, side: 1 | -1): void {
  const [slab, wide] = [1.8, 1.75];
  box(shape, [side * 2.5, 0.05, (BEGIN + END) / 2], [0.3, 0.2, END - BEGIN], 0.05, '#fff8ea', {
    steps: 1,
    without: [2],
  });
  for (let row = 0; BEGIN + row * slab < END; row++)
    for (const column of [0, 1]) {
      // For side −1 the edges come as −2.65 and −4.4, so they are sorted for patch, which needs
      // the smaller one first.
      const edges = [0, 1].map((end) => side * (2.65 + (column + end) * wide)).sort((a, b) => a - b);
      const z = BEGIN + row * slab;
      patch(shape, edges as [number, number], [z, z + slab], 0.13, PAVEMENT[(row + column) % 2]!);
    }
}

function drawMarks(shape: Shape): void {
  const mark = (x: number, z: number, width: number, long: number) =>
    patch(shape, [x - width / 2, x + width / 2], [z - long / 2, z + long / 2], 0.012, '#f4f0ff');
  for (let z = 9.5; z < END; z += 3.4) mark(0, z, 0.2, 1.5);
  for (let bar = -3; bar <= 3; bar++) mark(bar * 0.66, 5.6, 0.38, 1.9);
}

/** A chalk game right before the player, one row after the other. */
function drawHopscotch(shape: Shape, [x0, z0]: [number, number]): void {
  const field = 0.62;
  const line = (x: number, z: number, width: number, long: number, ink: Ink) =>
    patch(shape, [x - width / 2, x + width / 2], [z - long / 2, z + long / 2], 0.01, ink);
  [[0], [0], [-0.5, 0.5], [0], [-0.5, 0.5]].forEach((row, nth) => {
    for (const across of row) {
      const [x, z, ink] = [x0 + across * field, z0 + nth * field, CHALK[nth % 3]!];
      for (const end of [0.5, -0.5]) {
        line(x + end * field, z, 0.035, field, ink);
        line(x, z + end * field, field, 0.035, ink);
      }
    }
  });
}

export function drawGround(shape: Shape): void {
  drawRoad(shape);
  for (const side of [1, -1] as const) drawPavement(shape, side);
  drawMarks(shape);
  // Five rows from 1.62 end at 1.62 + 4.5 · 0.62 = 4.41, just before the crossing bars, which
  // begin at 4.65.
  drawHopscotch(shape, [0.92, 1.62]);
}
