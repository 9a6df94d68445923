/*
 * Draws coins, heaps and keys for the chest and the treasure room. Nothing here depends on chance:
 * places and angles come from the running number, so a heap with the same sizes looks the same
 * whenever it is drawn.
 */
import { mix, shade, smooth } from '../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, ring } from '../../../../tools/art/shape/solids.ts';
import { GOLD, WHITE } from '../colors.ts';

/** A coin that lies flat. */
export function drawCoin(shape: Shape, size = 0.13, seg = 9): void {
  const [edge, face] = ['#f0a41c', '#ffd95a'];
  // The profile runs from the middle of the underside round the edge to the middle of the top; the
  // origin is halfway up the coin.
  loft(
    shape,
    [
      [-0.028, 0.001, 0.001, { c: face }],
      [-0.028, size * 0.8, size * 0.8, { c: edge }],
      [0, size, size],
      [0.028, size * 0.8, size * 0.8, { c: face }],
      [0.028, 0.001, 0.001],
    ],
    { seg },
  );
}

const GEMS = ['#ff5f8f', '#4fc8f0', '#7fe08a', '#b28aff'] as const;

export interface HeapSize {
  wide: number;
  high: number;
  deep?: number;
  coins?: number;
}

/** A pile of coins with a few gems. */
export function drawHeap(
  shape: Shape,
  [x, y, z]: Point,
  { wide, high, deep = wide * 0.68, coins = 40 }: HeapSize,
): void {
  const gold = (_: number, up: number) => mix('#e89a12', '#ffd23f', smooth(-0.2, 0.9, up));
  ball(shape, [x, y, z], [wide, high, deep], gold, { seg: 16, rings: 8 });
  for (let nth = 0; nth < coins; nth++) {
    const angle = nth * 2.4;
    // The square root spreads the coins evenly over the area instead of crowding them in the
    // middle. With 14 coins the first lies at 0.18 of the radius and the last at 0.95.
    const out = Math.sqrt((nth + 0.5) / coins) * 0.97;
    const [aside, up, ahead] = [
      Math.cos(angle) * out,
      Math.sqrt(Math.max(0, 1 - out * out)),
      Math.sin(angle) * out,
    ];
    // Coins lean outwards with the slope, up to about 50 degrees, plus a little unrest.
    const lean: Point = [
      (ahead * 50 + Math.sin(nth) * 20) % 70,
      nth * 40,
      Math.cos(nth * 3) * 18 - aside * 50,
    ];
    shape.at([x + aside * wide, y + up * high + 0.01, z + ahead * deep], lean, 1, () =>
      drawCoin(shape, 0.12),
    );
  }
  // At least three gems, even with no coins; 44 coins give 4.9 and so five gems.
  for (let nth = 0; nth < Math.max(3, coins / 9); nth++) {
    const angle = nth * 1.9 + 0.5;
    // Stays from 0.35 to below 0.75, so gems keep off the rim and the root below stays real.
    const out = 0.35 + 0.4 * ((nth * 0.37) % 1);
    const ink = GEMS[nth % 4]!;
    const place: Point = [
      x + Math.cos(angle) * out * wide,
      y + high * Math.sqrt(1 - out * out) + 0.05,
      z + Math.sin(angle) * out * deep,
    ];
    shape.at(place, [20 * nth, 40 * nth, 15], 1, () => {
      loft(
        shape,
        [
          [-0.09, 0.01, 0.01, { c: shade(ink, 0.75) }],
          [0.02, 0.11, 0.11, { c: ink }],
          [0.07, 0.07, 0.07, { c: mix(ink, WHITE, 0.5) }],
          [0.071, 0.01, 0.01],
        ],
        { seg: 6 },
      );
    });
  }
}

/** A golden key that hangs from its ring. */
export function drawKey(shape: Shape): void {
  shape.at([0, 0.26, 0], [90, 0, 0], 1, () => {
    ring(shape, [0, 0, 0], 0.17, [0.06, 0.055], GOLD, { n: 20, seg: 8 });
  });
  cone(shape, [0, 0.08, 0], [0, -0.42, 0], 0.05, 0.05, GOLD, { seg: 9, capRings: 2 });
  // The teeth start at x = 0.02, inside the shaft, so no gap shows.
  for (const [y, long] of [
    [-0.36, 0.18],
    [-0.2, 0.14],
  ] as const)
    box(shape, [long / 2 + 0.02, y, 0], [long, 0.09, 0.08], 0.025, mix(GOLD, WHITE, 0.2), { steps: 1 });
}
