/*
 * Draws harbour pieces, from a container to foam, each into the shape it is given. Most are stacks
 * of boxes, balls and round profiles with fixed sizes, and where one part hangs from or sits on
 * another, the numbers were matched by hand. The balls of the duck and the foam take a function as
 * ink, which colours them by height.
 */
import { type Ink, mix, shade, smooth } from '../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, ring } from '../../../../tools/art/shape/solids.ts';
import { FOE, pale, WHITE } from '../inks.ts';

export function drawContainer(shape: Shape, ink: Ink): void {
  box(shape, [0, 0.95, 0], [2.1, 1.9, 4.4], 0.1, ink, { steps: 1 });
  // Seven ribs at steps of 0.6 run from -1.8 to 1.8, centred on the long side.
  for (let rib = 0; rib < 7; rib++)
    for (const side of [1, -1])
      box(shape, [side * 1.06, 0.95, -1.8 + rib * 0.6], [0.08, 1.6, 0.26], 0, shade(ink, 0.85), { steps: 0 });
  for (const door of [-0.5, 0.5]) {
    // Each door is 0.9 wide around 0.5, which leaves a gap of 0.1 between the two.
    box(shape, [door, 0.95, -2.22], [0.9, 1.66, 0.08], 0, pale(ink, 0.14), { steps: 0 });
    cone(shape, [door / 2, 0.25, -2.3], [door / 2, 1.65, -2.3], 0.04, 0.04, '#e9edf7', {
      seg: 5,
      capRings: 1,
    });
  }
}

export function drawCrane(shape: Shape, ink: Ink = '#ffb52e'): void {
  // The legs lean inwards, from 1.5 by 1.2 at the ground to 0.9 by 0.8 under the cab.
  for (const x of [1, -1])
    for (const z of [1, -1])
      cone(shape, [x * 1.5, 0, z * 1.2], [x * 0.9, 7, z * 0.8], 0.2, 0.18, ink, { seg: 6, capRings: 1 });
  for (const y of [2.2, 4.6])
    for (const side of [1, -1])
      box(shape, [0, y, side * 1.02], [2.5, 0.22, 0.2], 0, shade(ink, 0.85), { steps: 0 });
  box(shape, [0, 7.2, 0], [2.2, 1.2, 2], 0.2, WHITE, { steps: 1 });
  box(shape, [0, 7.3, -1.02], [1.4, 0.6, 0.1], 0, '#8fdcff', { steps: 0 });
  // The arm and its counterweight tilt together about the point at height 8, and the long end goes
  // down.
  shape.at([0, 8, 0], [0, 0, -16], 1, () => {
    box(shape, [4.4, 0.2, 0], [9.4, 0.4, 0.6], 0.1, ink, { steps: 1 });
    box(shape, [-1.6, 0.1, 0], [2.2, 0.8, 1], 0.15, shade(ink, 0.7), { steps: 1 });
  });
  // The rope is not part of the tilted group. At x 8.2 the arm's middle is about 5.86 high, so 5.8
  // starts inside it; another tilt needs another start. The ring's top, 3.1 + 0.3, meets the
  // rope's end at 3.4.
  cone(shape, [8.2, 5.8, 0], [8.2, 3.4, 0], 0.04, 0.04, '#5a5f7d', { seg: 5, capRings: 1 });
  shape.at([8.2, 3.1, 0], [90, 0, 0], 1, () =>
    ring(shape, [0, 0, 0], 0.3, 0.09, '#5a5f7d', { n: 12, seg: 5 }),
  );
}

/** A rubber duck that looks at the player. */
export function drawDuck(shape: Shape): void {
  const ink = '#ffd02e';
  // Takes how dark the underside is and returns the ink function, so body and head differ only in
  // that.
  const lit = (dark: number) => (_x: number, up: number) =>
    mix(shade(ink, dark), pale(ink, 0.12), smooth(-0.9, 0.8, up));
  ball(shape, [0, 0.72, 0.15], [1.15, 0.95, 1.45], lit(0.86), {
    seg: 16,
    rings: 11,
    // The tail stands up.
    warp: (x, y, z) => [x, y + (z > 0 ? z * z * 0.28 : 0), z],
  });
  ball(shape, [0, 2.05, -0.75], [0.82, 0.8, 0.82], lit(0.9), { seg: 14, rings: 10 });
  ball(shape, [0, 1.88, -1.6], [0.42, 0.17, 0.42], '#ff8a1f', { seg: 10, rings: 6 });
  for (const side of [1, -1]) {
    ball(shape, [side * 0.5, 2.25, -1.34], [0.13, 0.17, 0.1], FOE.pupil, { seg: 9, rings: 6 });
    // The glint lies near the pupil's front at -1.44; further back the pupil would swallow it.
    ball(shape, [side * 0.53, 2.31, -1.43], [0.045, 0.05, 0.03], WHITE, { seg: 6, rings: 4 });
  }
}

export function drawLighthouse(shape: Shape): void {
  const red = '#ff5a5f';
  // The radius shrinks from 1.5 to 0.9, jumps to 1.35 for the gallery, falls to 0.8 for the lit
  // room and widens again for the roof.
  loft(
    shape,
    [
      [0, 1.5, 1.5, { c: WHITE }],
      [1.8, 1.32, 1.32, { c: red }],
      [3.6, 1.16, 1.16, { c: WHITE }],
      [5.4, 1, 1, { c: red }],
      [7.2, 0.9, 0.9, { c: WHITE }],
      [7.3, 1.35, 1.35],
      [7.6, 1.35, 1.35, { c: '#ffe27a' }],
      [7.65, 0.8, 0.8],
      [8.9, 0.8, 0.8, { c: red }],
      [8.95, 1.2, 1.2],
      [9.8, 0.3, 0.3],
    ],
    { seg: 16, cap1: 0.2 },
  );
}

export const drawFoam = (shape: Shape, at: [number, number, number], radius: number): Shape =>
  ball(shape, at, [radius, radius * 0.8, radius], (_x, up) => mix('#bfe6f7', WHITE, smooth(-0.6, 0.3, up)), {
    seg: 10,
    rings: 7,
  });
