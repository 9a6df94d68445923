import { type Ink, mix, shade } from '../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, ring, slab } from '../../../../tools/art/shape/solids.ts';
import { WHITE } from '../colors.ts';

// Parts of wrist watches, in units of the hand. The arm runs along y; the dial looks to −z, with twelve at +y.

/** How far the dial is from the middle of the arm. */
const OUT = 1.9;

export function drawStrap(shape: Shape, ink: Ink): void {
  ring(shape, [0, 0, 0], [2.08, 1.98], [0.2, 0.62], ink, { n: 28, seg: 8 });
}

export function drawDial(shape: Shape, radius: number, rim: Ink, face: Ink, high = 0.5): void {
  shape.at([0, 0, -OUT], [-90, 0, 0], 1, () => {
    slab(shape, circle(radius, 24), [
      [0.1, -0.4, shade(rim, 0.75)],
      [0, -0.1, rim],
      [0, high * 0.6, rim],
      [0.12, high, mix(rim, WHITE, 0.35)],
      [0.34, high - 0.1, face],
      [0.4, high - 0.12, face],
    ]);
  });
}

export function drawHands(shape: Shape, ink: Ink, high = 0.5): void {
  shape.at([0, 0, -OUT - high], [0, 0, 0], 1, () => {
    box(shape, [0, 0.36, 0], [0.16, 0.8, 0.08], 0, ink, { steps: 0 });
    box(shape, [-0.28, 0, 0], [0.62, 0.16, 0.08], 0, ink, { steps: 0 });
    ball(shape, [0, 0, 0], 0.16, ink, { seg: 8, rings: 5 });
  });
}

export function drawTicks(shape: Shape, radius: number, ink: Ink, count = 12, high = 0.5): void {
  for (let nth = 0; nth < count; nth++) {
    const angle = (nth / count) * Math.PI * 2;
    const place = [radius * Math.sin(angle), radius * Math.cos(angle), 0.04 - OUT - high] as const;
    ball(shape, [...place], [0.09, 0.09, 0.05], ink, { seg: 6, rings: 4 });
  }
}
