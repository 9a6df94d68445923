/*
 * Builds the clock tower that ends the street, mirrored about x = 0 with its front to +z. drawGate
 * sets the walls, piers and tower body and then calls drawBelfry for what lies above. Heights are
 * plain numbers stacked by hand, so a taller part means moving everything that stands on it.
 */
import { mix, smooth } from '../../../../../tools/art/shape/colors.ts';
import { circle, star } from '../../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, loft, slab, tube } from '../../../../../tools/art/shape/solids.ts';

const TRIM = '#fffaf0';
const EDGES = { steps: 1 };
const blend = (low: string, high: string) => (_: number, y: number) => mix(low, high, smooth(-1, 0.7, y));

/** The clock tower with the gate that closes the street. */
export function drawGate(shape: Shape): void {
  const stone = blend('#ef9f86', '#ffd3ac');
  for (const side of [1, -1]) {
    box(shape, [side * 5.6, 2.6, 0], [6.4, 5.2, 2.4], 0.12, blend('#f3b48c', '#ffe3bd'), EDGES);
    for (const nth of [0, 1, 2, 3])
      box(shape, [side * (3.3 + nth * 1.55), 5.45, 0], [0.95, 0.8, 2.5], 0.1, '#ffe9c9', EDGES);
    box(shape, [side * 5.6, 2.8, 1.3], [1.5, 2.3, 0.2], 0.08, side > 0 ? '#4fb6c8' : '#ff7a7f', EDGES);
    ball(shape, [side * 5.6, 3.1, 1.42], [0.4, 0.4, 0.08], '#ffe27a', { seg: 12, rings: 6 });
    // Inner faces at 1.75 − 0.65 = 1.1 leave a passage 2.2 wide; the arch has the same half width,
    // so it ends on the piers.
    box(shape, [side * 1.75, 2.2, 0], [1.3, 4.4, 3.7], 0.12, stone, EDGES);
    box(shape, [side * 1.55, 6.3, 1.7], [0.8, 1.5, 0.16], 0.08, TRIM, EDGES);
    box(shape, [side * 1.55, 6.3, 1.76], [0.54, 1.24, 0.16], 0, '#4a8fd0', { steps: 0 });
  }
  box(shape, [0, 5.9, 0], [4.8, 3.6, 3.4], 0.14, stone, EDGES);
  const arch = Array.from({ length: 9 }, (_, at): Point => {
    const angle = (at / 8) * Math.PI;
    return [Math.cos(angle) * 1.1, 3.05 + Math.sin(angle), 1.75];
  });
  tube(shape, arch, 0.17, '#fff4de', { seg: 6, n: 16 });
  box(shape, [0, 6.1, 1.72], [1.25, 2.2, 0.12], 0.05, '#e8485a', EDGES);
  shape.at([0, 6.3, 1.8], [90, 0, 0], 1, () => {
    // The quarter turn sends the outline's +y downwards, so y is negated to keep the star upright.
    const outline = star().map(([x, y]): [number, number] => [x * 0.5, -y * 0.5]);
    slab(shape, outline, [
      [0, 0, '#ffd23f'],
      [0, 0.06, '#ffd23f'],
    ]);
  });
  drawBelfry(shape);
}

function drawBelfry(shape: Shape): void {
  // Parts overlap a little to leave no gaps: this ledge begins at 7.54, below the tower's top at
  // 7.7, and the belfry at 7.9, below the ledge's top at 7.96.
  box(shape, [0, 7.75, 0], [5.5, 0.42, 4], 0.12, TRIM, EDGES);
  box(shape, [0, 9.2, 0], [3.9, 2.6, 3.2], 0.16, '#ffe7c4', EDGES);
  shape.at([0, 9.2, 1.65], [90, 0, 0], 1, () => {
    slab(shape, circle(1.1, 24), [
      [0, -0.1, '#e8664f'],
      [0, 0.12, '#e8664f'],
      [0.12, 0.2, '#fffdf4'],
      [0.16, 0.14, '#fffdf4'],
    ]);
    // In the turned frame −z is up, so this hand points to twelve and the next one to three.
    box(shape, [0, 0.2, -0.28], [0.13, 0.06, 0.7], 0, '#4a3f78', { steps: 0 });
    box(shape, [0.22, 0.2, 0.08], [0.52, 0.06, 0.13], 0, '#4a3f78', { steps: 0 });
  });
  box(shape, [0, 10.6, 0], [4.5, 0.32, 3.8], 0.1, TRIM, EDGES);
  loft(
    shape,
    [
      [10.7, 2.35, 1.95, { c: '#7a5cc0' }],
      [11.6, 1.6, 1.35, { c: '#8d70d4' }],
      [12.8, 0.8, 0.7, { c: '#7a5cc0' }],
      [14.3, 0.08, 0.08],
    ],
    { seg: 20, n: 5 },
  );
  ball(shape, [0, 14.5, 0], 0.28, '#ffd23f', { seg: 9, rings: 6 });
}
