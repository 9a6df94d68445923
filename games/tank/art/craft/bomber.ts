/*
 * Draws a bomber in separate parts, with the nose towards +z and y up. Body, tail, wings and bombs
 * are drawn where they belong on the plane, and a wing is mirrored by its `side`. A propeller is
 * drawn about the origin instead, so it can spin there, and `PROPELLERS` tells where to put it and
 * how large to draw it.
 */
import { mix, smooth } from '../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft } from '../../../../tools/art/shape/solids.ts';
import { CREAM, FOE, WHITE } from '../inks.ts';
import { drawEye } from '../tanks/eye.ts';
import { drawStar } from '../tanks/parts.ts';
import { drawRotor } from './rotor.ts';

// A fat bomber with a grin, nine units wide.

export function drawBomberBody(shape: Shape): void {
  // Cream below and the body's colour above, with a narrow blend between -0.55 and -0.45 that
  // leaves a nearly sharp line.
  const skin = (_x: number, up: number) => mix(CREAM, FOE.body, smooth(-0.55, -0.45, up));
  // The lift grows with the square of the distance: 0.07 at one unit behind the middle, 0.63 at
  // three.
  ball(shape, [0, 0, -0.6], [1.5, 1.35, 3], skin, {
    seg: 24,
    rings: 16,
    p: 2.3,
    // Slimmer towards the tail, which rises.
    warp: (x, y, z) => [x * (1 - 0.12 * smooth(0, -3, z)), y + (z < 0 ? z * z * 0.07 : 0), z],
  });
  for (const side of [1, -1])
    drawEye(shape, [side * 0.62, 0.62, 1.86], 0.42, { up: 16, aside: 18, frown: 24 });
  ball(shape, [0, -0.5, 1.82], [1, 0.42, 0.52], FOE.pupil, { seg: 20, rings: 9, p: 2.6 });
  for (let tooth = 0; tooth < 6; tooth++) {
    const x = (tooth - 2.5) * 0.29;
    // The fourth power keeps the row nearly flat in the middle and bends its ends back round the
    // mouth: the inner teeth stay at about 2.3, the outermost, at x 0.725, go back to 2.1.
    const z = 2.3 - 0.3 * (x / 0.8) ** 4;
    box(shape, [x, -0.3, z], [0.27, 0.26, 0.14], 0.05, WHITE, { steps: 1 });
    box(shape, [x, -0.68, z], [0.27, 0.22, 0.14], 0.05, WHITE, { steps: 1 });
  }
  ball(shape, [0, 0.06, 2.36], [0.2, 0.2, 0.24], FOE.trim, { seg: 10, rings: 7 });
  ball(shape, [0, 1.2, -0.4], [0.62, 0.42, 0.9], '#8fe0ff', { seg: 14, rings: 9 });
}

export function drawBomberTail(shape: Shape): void {
  box(shape, [0, 1.7, -3.3], [0.24, 1.7, 1.1], 0.11, FOE.trim, { steps: 1 });
  box(shape, [0, 1.2, -3.25], [3.4, 0.2, 0.95], 0.09, FOE.deep, { steps: 1 });
}

export function drawBomberWing(shape: Shape, side: 1 | -1): void {
  shape.at([side * 2.9, 0.25, -0.5], [0, 0, side * 6], 1, () => {
    // Multiplying by `side` makes x count outwards on both wings, so the tip gets the trim colour
    // and not the root.
    const ink = (x: number) => (side * x > 0.62 ? FOE.trim : FOE.deep);
    box(shape, [0, 0, 0], [3.6, 0.34, 1.7], 0.16, ink);
    drawStar(shape, [side * 0.5, 0.17, 0], 0.5, CREAM);
  });
  ball(shape, [side * 2.45, 0.1, 0.25], [0.55, 0.55, 1], FOE.body, { seg: 14, rings: 9 });
  // The quarter turn points the cone forward, from z 1.15 to 1.5. The propeller at 1.42 sits on
  // it, so this and `PROPELLERS` have to be moved together.
  shape.at([side * 2.45, 0.1, 1.15], [90, 0, 0], 1, () =>
    loft(
      shape,
      [
        [0, 0.42, 0.42, { c: FOE.trim }],
        [0.1, 0.42, 0.42],
        [0.35, 0.12, 0.12],
      ],
      { seg: 12, cap1: 0.05 },
    ),
  );
}

/** Three round bombs that look forward to it. */
export function drawBombs(shape: Shape): void {
  // At a scale of 0.9 each bomb is about 0.76 across, so with 0.8 between their middles they just
  // don't touch.
  for (const x of [-0.8, 0, 0.8])
    shape.at([x, -1.5, -0.6], [0, 0, 0], 0.9, () => {
      ball(shape, [0, 0, 0], 0.42, FOE.pupil, { seg: 12, rings: 9 });
      cone(shape, [0, 0.36, 0], [0, 0.5, 0], 0.13, 0.13, FOE.trim, { capRings: 1 });
      for (const side of [1, -1])
        ball(shape, [side * 0.14, 0.08, 0.37], [0.07, 0.1, 0.05], WHITE, { seg: 7, rings: 5 });
    });
}

/** Propellers: where they are, and how large. */
export const PROPELLERS: { at: Point; radius: number }[] = [
  { at: [2.45, 0.1, 1.42], radius: 1.1 },
  { at: [-2.45, 0.1, 1.42], radius: 1.1 },
  { at: [0, 0.06, 2.55], radius: 0.75 },
];

export const drawPropeller = (shape: Shape, radius: number): Shape =>
  shape.at([0, 0, 0], [90, 0, 0], 1, () => drawRotor(shape, { radius, wide: 0.2 }));
