/*
 * Draws a striped sweet with a twist of paper at either end and a basket below. The sweet and its
 * papers are made upright along y and laid along x by one shared turn; the basket and its ropes
 * stay outside that turn.
 */
import { box, cone, loft } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { roundOutline, swirl } from '../../toys/swirl.ts';
import { CREAM, DEEP_PINK, PINK, WAFER } from './colors.ts';

/** A wrapped sweet that flies, with a basket under it. */
export function drawAirship(shape: ToyShape, place: ToyPlace): void {
  shape.toy('hovers', place, () => {
    shape.at([0, 0, 0], [0, 0, 90], 1, () => {
      swirl(shape, roundOutline(1.95, 5.2, 9), { inks: [DEEP_PINK, PINK, CREAM], stripes: 9, turns: 0.22 });
      for (const end of [1, -1]) drawWrapper(shape, end);
    });
    box(shape, [0, -3.2, 0], [1.3, 0.8, 0.9], 0.18, (_, y) => (y > 0.5 ? '#b8742e' : WAFER), { steps: 1 });
    // The ropes spread upwards and end at y -1.5, inside the sweet, whose radius is 1.95.
    for (const x of [0.5, -0.5])
      for (const z of [0.35, -0.35])
        cone(shape, [x, -2.9, z], [x * 1.7, -1.5, z], 0.05, 0.05, CREAM, { seg: 4, capRings: 1 });
  });
}

/** Its paper, twisted and spread. */
function drawWrapper(shape: ToyShape, end: number): void {
  // End mirrors the rows. The last goes back from 4.15 to 3.6, which leaves the paper hollow.
  const rows: Parameters<typeof loft>[1] = [
    [end * 2.35, 0.75, 0.75, { c: PINK }],
    [end * 2.75, 0.42, 0.42, { c: DEEP_PINK }],
    [end * 4.15, 1.55, 1.55, { c: PINK }],
    [end * 3.6, 0.2, 0.2],
  ];
  loft(shape, rows, {
    seg: 18,
    // Only the rim, at 1.55, is wider than 1, so only it is ruffled.
    warp: (x, y, z, angle) => [x, y + end * 0.14 * Math.cos(angle * 7) * (Math.hypot(x, z) > 1 ? 1 : 0), z],
  });
}
