import { type Ink, mix, shade, smooth } from '../../../../tools/art/shape/colors.ts';
import { circle, type Outline } from '../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, ring, slab, tube } from '../../../../tools/art/shape/solids.ts';
import { GOLD, PLUM, RED, STEEL, WHITE } from '../colors.ts';
import { drawEye } from './eye.ts';

// Hooks with something to hold on. Drawn with +y ahead, as they fly, and +z towards the player.

/** Lighter where it faces the player. */
export const shiny =
  (ink: Ink) =>
  (_x: number, y: number, z: number): Ink =>
    mix(shade(ink, 0.74), mix(ink, WHITE, 0.08), smooth(-0.8, 0.9, z + y * 0.3));

interface ProngPlan {
  points: Point[];
  radius: [number, number];
  ink: Ink;
  tip: Ink;
}

/** Bent arms all round, with tips in another colour. */
function drawProngs(shape: Shape, angles: number[], { points, radius, ink, tip }: ProngPlan): void {
  for (const angle of angles)
    shape.at([0, 0, 0], [0, angle, 0], 1, () => {
      tube(
        shape,
        points,
        (share) => radius[0] + (radius[1] - radius[0]) * share,
        (share) => (share > 0.74 ? tip : ink),
        { seg: 7, n: 9 },
      );
    });
}

/** The claw of a toy machine. */
export function drawClaw(shape: Shape): void {
  ball(shape, [0, -0.16, 0], [0.1, 0.09, 0.1], shiny('#ff8a3d'), { seg: 12, rings: 8 });
  cone(shape, [0, -0.33, 0], [0, -0.2, 0], 0.045, 0.06, PLUM, { seg: 9, capRings: 2 });
  drawProngs(shape, [0, 120, 240], {
    points: [
      [0, -0.12, 0.05],
      [0, -0.04, 0.17],
      [0, 0.1, 0.175],
      [0, 0.2, 0.07],
    ],
    radius: [0.042, 0.03],
    ink: STEEL,
    tip: GOLD,
  });
  drawEye(shape, -0.38);
}

/** An anchor with three arms. */
export function drawAnchor(shape: Shape): void {
  cone(shape, [0, -0.33, 0], [0, 0.08, 0], 0.036, 0.045, GOLD, { seg: 9, capRings: 2 });
  ball(shape, [0, 0.1, 0], 0.062, shiny('#ff8a3d'), { seg: 10, rings: 7 });
  drawProngs(shape, [60, 180, 300], {
    points: [
      [0, 0.1, 0],
      [0, 0.1, 0.12],
      [0, 0.02, 0.2],
      [0, -0.09, 0.215],
    ],
    radius: [0.04, 0.02],
    ink: GOLD,
    tip: RED,
  });
  ring(shape, [0, -0.2, 0], 0.04, 0.02, RED, { n: 12, seg: 6 });
  drawEye(shape, -0.38);
}

/** A fork with balls on its tips. */
export function drawFork(shape: Shape): void {
  cone(shape, [0, -0.34, 0], [0, -0.12, 0], 0.036, 0.04, '#8a5ce0', { seg: 9, capRings: 2 });
  for (const y of [-0.3, -0.24, -0.18]) ring(shape, [0, y, 0], 0.038, 0.012, '#ff7ac0', { n: 12, seg: 5 });
  cone(shape, [0, -0.1, 0], [0, 0.18, 0], 0.034, 0.022, STEEL, { seg: 8, capRings: 2 });
  ball(shape, [0, 0.2, 0], 0.034, GOLD, { seg: 8, rings: 6 });
  for (const side of [1, -1]) {
    const arm: Point[] = [
      [0, -0.1, 0],
      [side * 0.12, -0.09, 0],
      [side * 0.15, 0, 0],
      [side * 0.125, 0.1, 0],
    ];
    tube(shape, arm, (share) => 0.033 - 0.01 * share, STEEL, { seg: 7, n: 9 });
    ball(shape, [side * 0.125, 0.115, 0], 0.032, GOLD, { seg: 8, rings: 6 });
  }
  drawEye(shape, -0.38);
}

const TEETH = 12;
/** How far each quarter of a tooth reaches out. */
const TOOTH = [0.1, 0.75, 1, 0.35] as const;

/** The blade of a toy saw, with round teeth. */
export function drawSaw(shape: Shape): void {
  const blade: Outline = Array.from({ length: TEETH * 4 }, (_, at) => {
    const radius = 0.155 + 0.05 * TOOTH[at % 4]!;
    const angle = (at / (TEETH * 4)) * Math.PI * 2;
    return [radius * Math.cos(angle), radius * Math.sin(angle)];
  });
  for (const side of [90, -90])
    shape.at([0, 0.02, 0], [side, 0, 0], 1, () => {
      slab(shape, blade, [
        [0, 0, shade(STEEL, 0.85)],
        [0, 0.022, '#cfd9f7'],
        [0.02, 0.032, '#cfd9f7'],
      ]);
      slab(shape, circle(0.07, 16), [
        [0, 0.02, '#ff8a3d'],
        [0, 0.05, '#ff8a3d'],
        [0.015, 0.06, '#ffb06a'],
      ]);
    });
  for (const side of [1, -1])
    box(shape, [0, -0.14, side * 0.062], [0.075, 0.36, 0.03], 0.014, PLUM, { steps: 1 });
  cone(shape, [0, -0.33, 0], [0, -0.27, 0], 0.05, 0.06, PLUM, { seg: 9, capRings: 2 });
  drawEye(shape, -0.38);
}

/** A horseshoe magnet: nobody can buy it, but for a while it pulls everybody. */
export function drawMagnet(shape: Shape): void {
  const bow = Array.from({ length: 13 }, (_, at): Point => {
    const angle = Math.PI * (1 + at / 12);
    return [0.125 * Math.cos(angle), 0.125 * Math.sin(angle) - 0.08, 0];
  });
  const whole: Point[] = [[-0.125, 0.12, 0], ...bow, [0.125, 0.12, 0]];
  tube(shape, whole, [0.055, 0.062], (share) => (share < 0.17 || share > 0.83 ? '#f3f6ff' : RED), {
    seg: 9,
    n: 30,
  });
  drawEye(shape, -0.3);
}
