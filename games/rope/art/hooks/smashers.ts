import { mix, smooth } from '../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, ring, tube } from '../../../../tools/art/shape/solids.ts';
import { CREAM, GOLD, PLUM, RED, STEEL, WHITE } from '../colors.ts';
import { drawEye } from './eye.ts';
import { shiny } from './grabbers.ts';

// Hooks that make an impression. Drawn with +y ahead, as they fly, and +z towards the player.

/** A boxing glove on a spring. */
export function drawFist(shape: Shape): void {
  const coil = Array.from({ length: 25 }, (_, at): Point => {
    const angle = at * 1.05;
    return [0.075 * Math.cos(angle), at * 0.0095 - 0.36, 0.075 * Math.sin(angle)];
  });
  tube(shape, coil, 0.018, STEEL, { seg: 6, n: 50 });
  loft(
    shape,
    [
      [-0.15, 0.085, 0.08, { c: CREAM }],
      [-0.14, 0.105, 0.1],
      [-0.07, 0.105, 0.1],
      [-0.06, 0.08, 0.08],
    ],
    { seg: 14, cap0: 0.01 },
  );
  ball(shape, [0, 0.06, 0], [0.165, 0.155, 0.14], shiny(RED), { seg: 16, rings: 11, p: 2.3 });
  ball(shape, [0.15, 0, 0.04], [0.062, 0.1, 0.065], shiny(RED), { seg: 10, rings: 7 });
  ball(shape, [-0.04, 0.09, 0.125], [0.045, 0.02, 0.02], '#ffd0cf', { seg: 8, rings: 5 });
}

const CANDIES = ['#ff5f8f', GOLD, '#4fc98a', '#4aa8ff'] as const;

/** Four candy rings in a row. */
export function drawRings(shape: Shape): void {
  CANDIES.forEach((ink, nth) => {
    const off = nth - 1.5;
    const [x, y] = [off * 0.142, 0.02 - Math.abs(off) * 0.03];
    shape.at([x, y, 0], [90, 0, 0], 1, () => {
      ring(shape, [0, 0, 0], [0.05, 0.058], [0.021, 0.04], ink, { n: 16, seg: 7 });
    });
    ball(shape, [x, y + 0.11, 0], [0.04, 0.045, 0.045], mix(ink, WHITE, 0.45), { seg: 8, rings: 6 });
  });
  const grip: Point[] = [
    [-0.25, -0.1, 0],
    [0, -0.13, 0],
    [0.25, -0.1, 0],
  ];
  tube(shape, grip, 0.04, PLUM, { seg: 8, n: 8 });
  cone(shape, [0, -0.3, 0], [0, -0.17, 0], 0.03, 0.04, PLUM, { seg: 9, capRings: 2 });
  drawEye(shape, -0.35);
}

/** A round bomb whose fuse never burns down. */
export function drawBomb(shape: Shape): void {
  ball(shape, [0, 0, 0], 0.165, shiny(RED), { seg: 30, rings: 18 });
  ball(shape, [-0.06, 0.07, 0.125], [0.035, 0.022, 0.02], '#ffd9d6', { seg: 8, rings: 5 });
  cone(shape, [0, -0.19, 0], [0, -0.14, 0], 0.06, 0.065, PLUM, { seg: 10, capRings: 2 });
  const fuse: Point[] = [
    [0, -0.19, 0],
    [0.03, -0.25, 0.03],
    [0.1, -0.27, 0.06],
  ];
  tube(shape, fuse, 0.016, CREAM, { seg: 6, n: 6 });
  for (const [radius, before, ink] of [
    [0.055, 0, '#ff9f2e'],
    [0.034, 0.02, '#fff3a8'],
  ] as const)
    for (const nth of [0, 1, 2])
      shape.at([0.12, -0.275, 0.065 + before], [nth * 60, 0, nth * 60], 1, () => {
        ball(shape, [0, 0, 0], [radius * 1.4, radius * 0.5, radius * 0.5], ink, { seg: 7, rings: 5 });
      });
  drawEye(shape, -0.27, 0.045);
}

/** A brick with blunt studs. */
export function drawSpikes(shape: Shape): void {
  const clay = (_: number, y: number, z = 0) => mix('#d9573c', '#ff8a5c', smooth(-1, 1, z + y));
  box(shape, [0, -0.02, 0], [0.34, 0.22, 0.2], 0.03, clay, { steps: 1 });
  const stud = (from: Point, to: Point) =>
    cone(shape, from, to, 0.045, 0.012, CREAM, { seg: 8, capRings: 2 });
  for (const x of [-0.1, 0, 0.1]) stud([x, 0.08, 0], [x, 0.18, 0]);
  for (const side of [1, -1]) {
    for (const x of [-0.08, 0.08]) stud([x, -0.02, side * 0.08], [x, -0.02, side * 0.17]);
    stud([side * 0.15, -0.02, 0], [side * 0.25, -0.02, 0]);
  }
  cone(shape, [0, -0.22, 0], [0, -0.13, 0], 0.035, 0.05, PLUM, { seg: 9, capRings: 2 });
  drawEye(shape, -0.27);
}
