/*
 * Draws the scenery of a yard. A hill is plain data, used both to draw it and to find the height
 * of its ground, so that things can be set on its slope. The windmill's body and sails are drawn
 * apart: the sails are built about the origin, to be turned there and placed at SAILS.
 */
import { type Ink, mix, shade, smooth } from '../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft } from '../../../../tools/art/shape/solids.ts';
import { pale, WHITE, YELLOW } from '../inks.ts';
import type { Spot } from '../land/Land.ts';

/** A hill: its middle, how wide and how high it is. */
export type Hill = [x: number, z: number, wide: number, high: number];

/** A hill behind the battle. Its top has a colour of its own. */
export function drawHill(shape: Shape, [x, z, wide, high]: Hill, ink: Ink, top: Ink = pale(ink)): void {
  // `wide` and `high` are radii, and the depth is half of `wide`. `heightOn` relies on just this
  // form: a hill [0, 0, 10, 4] is 3.2 high at x = 6, z = 0. Change both together.
  ball(shape, [x, 0, z], [wide, high, wide / 2], (_x, up) => mix(ink, top, smooth(0.35, 1, up)), {
    seg: 18,
    rings: 10,
    // Flattens the part below the ground, which isn't seen.
    warp: (px, py, pz) => [px, Math.max(py, -0.5), pz],
  });
}

/** How high a hill is at a place. */
export const heightOn = ([hillX, hillZ, wide, high]: Hill, x: number, z: number) =>
  high * Math.sqrt(Math.max(0, 1 - ((x - hillX) / wide) ** 2 - ((z - hillZ) / (wide / 2)) ** 2));

export function drawFence(shape: Shape, from: Spot, to: Spot, ink: Ink = WHITE): void {
  const [x, z] = [to[0] - from[0], to[1] - from[1]];
  const long = Math.hypot(x, z);
  // Counts gaps, not pales: a length of 7 gives 10 gaps and 11 pales, one at either end. At least
  // 2 also avoids a division by zero.
  const pales = Math.max(2, Math.round(long / 0.7));
  // Turns local z towards `to`, hence x before z in atan2: a fence along +x is turned by 90
  // degrees. Inside, only the distance along z counts.
  shape.at([from[0], 0, from[1]], [0, (Math.atan2(x, z) * 180) / Math.PI, 0], 1, () => {
    for (const y of [0.35, 0.72])
      box(shape, [0, y, long / 2], [0.07, 0.12, long], 0, shade(ink, 0.9), { steps: 0 });
    for (let nth = 0; nth <= pales; nth++) {
      const at = (nth / pales) * long;
      cone(shape, [0, 0.05, at], [0, 0.95, at], 0.1, 0.1, ink, { seg: 6, capRings: 1 });
    }
  });
}

export function drawRock(shape: Shape, ink: Ink = '#aab4cc'): void {
  for (const [x, z, radius, high] of [
    [0, 0, 0.8, 0.75],
    [0.7, 0.25, 0.5, 0.45],
    [-0.5, 0.45, 0.42, 0.36],
  ] as const)
    ball(
      shape,
      [x, high * 0.4, z],
      [radius, high, radius * 0.85],
      (_x, up) => mix(shade(ink, 0.72), pale(ink, 0.25), smooth(-0.6, 0.8, up)),
      { seg: 8, rings: 6, p: 3 },
    );
}

/** A windmill without its sails, which turn. */
export function drawWindmill(shape: Shape): void {
  loft(
    shape,
    [
      [0, 1.9, 1.9, { c: '#fff3dc' }],
      [2.2, 1.6, 1.6, { c: '#ff8a6a' }],
      [2.6, 1.55, 1.55, { c: '#fff3dc' }],
      [5.4, 1.15, 1.15, { c: '#e85d4a' }],
      [5.5, 1.45, 1.45],
      [7.2, 0.15, 0.15],
    ],
    { seg: 14, cap1: 0.1 },
  );
  box(shape, [0, 0.8, -1.74], [0.9, 1.6, 0.2], 0.1, '#a9693a', { steps: 1 });
}

/** Where its sails are, and what they look like about their middle. */
export const SAILS = [0, 5.1, -1.5] as const;

export function drawSails(shape: Shape): void {
  // The 24 degrees keep the resting sails from standing as an upright cross. They reach 3.4 from
  // the middle, so at a height of 5.1 they clear the ground by 1.7.
  for (let sail = 0; sail < 4; sail++)
    shape.at([0, 0, 0], [0, 0, sail * 90 + 24], 1, () => {
      box(shape, [0, 1.7, 0], [0.16, 3.4, 0.12], 0, '#a9693a', { steps: 0 });
      box(shape, [0.42, 2.1, 0], [0.72, 2.4, 0.07], 0, '#fffaf0', { steps: 0 });
    });
  ball(shape, [0, 0, -0.1], 0.3, YELLOW, { seg: 10, rings: 7 });
}
