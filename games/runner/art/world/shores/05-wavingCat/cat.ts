/*
 * Assembles a sitting cat that faces +z from overlapping solids: cushion, body and head, with a
 * collar over the joint. One arm is drawn still with the body, the other inside a sway, so only
 * that one waves. Heights are absolute within the toy, so moving the head means moving ears, face
 * and collar as well.
 */
import { mix, shade, smooth } from '../../../../../../tools/art/shape/colors.ts';
import { ball, cone, loft, ring, tube } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { drawEyes } from '../../toys/eyes.ts';
import { CREAM, DARK_RED, GOLD, RED } from './colors.ts';

const PAD = '#ff8a7a';
/**
 * Full gold from the middle up, blending into a darker gold towards the bottom, for body and head
 * alike.
 */
const fur = (_x: number, up: number) => mix(shade(GOLD, 0.82), GOLD, smooth(-0.9, 0, up));

/** A golden cat as high as a house. It waves at everybody. */
export function drawCat(shape: ToyShape, place: ToyPlace): void {
  shape.toy('stands', { ...place, wide: 3.9 }, () => {
    drawCushion(shape);
    ball(shape, [0, 3.7, 0], [2.65, 3.1, 2.3], fur, { seg: 17, rings: 11 });
    // The patch reaches z 2.5 against the body's 2.3, so it shows in front, while its narrower
    // sides stay hidden inside.
    ball(shape, [0, 3.3, 0.85], [1.75, 2.2, 1.65], CREAM, { seg: 13, rings: 9 });
    for (const side of [1, -1]) {
      ball(shape, [side * 1.45, 1.35, 1.85], [0.95, 0.62, 1.1], GOLD, { seg: 10, rings: 7 });
      drawEar(shape, side);
    }
    drawHead(shape);
    // The body ends at y 6.8 and the head begins at 6.15, so a ring at 6.2 covers the place where
    // they cross.
    ring(shape, [0, 6.2, 0.05], [1.85, 1.75], [0.5, 0.42], RED, { n: 20, seg: 7 });
    ball(shape, [0, 5.75, 2.2], 0.5, '#ffffff', { seg: 10, rings: 7 });
    cone(shape, [2.35, 5.2, 0.3], [2.1, 3.3, 1.9], 0.78, 0.68, GOLD, { seg: 10 });
    // The arm starts at y 5, below the sway's foot at 5.6, which keeps the shoulder joined to the
    // body.
    shape.sway({ foot: 5.6, top: 10.4, far: 1.6 }, () => drawWavingArm(shape));
  });
}

function drawCushion(shape: ToyShape): void {
  loft(
    shape,
    [
      [-0.4, 3.9, 3.7, { c: DARK_RED }],
      [0.15, 4.15, 3.95, { c: RED }],
      [0.62, 4.15, 3.95, { c: '#ffffff' }],
      [0.95, 3.95, 3.75],
      [1, 0.3, 0.3],
    ],
    { seg: 22 },
  );
}

function drawHead(shape: ToyShape): void {
  ball(shape, [0, 8.1, 0.1], [2.45, 1.95, 1.95], fur, { seg: 17, rings: 11, p: 2.2 });
  drawEyes(shape, { aside: 0.98, y: 8.35, z: 1.82, size: 0.27, seg: 9 });
  for (const side of [1, -1]) {
    ball(shape, [side * 0.32, 7.6, 1.88], [0.48, 0.36, 0.36], CREAM, { seg: 9, rings: 6 });
    ball(shape, [side * 1.6, 7.55, 1.5], [0.36, 0.24, 0.2], PAD, { seg: 7, rings: 5 });
  }
  ball(shape, [0, 7.9, 2.2], [0.22, 0.15, 0.14], RED, { seg: 7, rings: 5 });
}

function drawEar(shape: ToyShape, side: number): void {
  shape.at([side * 1.5, 9.35, 0.05], [0, 0, side * -16], 1, () => {
    shape.at([0, 0, 0], [0, 0, 0], [1, 1, 0.55], () =>
      cone(shape, [0, -0.3, 0], [0, 1.5, 0], 0.95, 0.12, GOLD, { seg: 9, capRings: 1 }),
    );
    // At its base the inner cone reaches z 0.34 + 0.58 * 0.4 = 0.57, just ahead of the outer one's
    // 0.95 * 0.55 = 0.52. Flatten it more and the red disappears.
    shape.at([0, 0, 0.34], [0, 0, 0], [1, 1, 0.4], () =>
      cone(shape, [0, -0.1, 0], [0, 1.05, 0], 0.58, 0.08, RED, { seg: 8, capRings: 1 }),
    );
  });
}

/** On the side of the course, when the cat looks at who comes. */
function drawWavingArm(shape: ToyShape): void {
  tube(
    shape,
    [
      [-2, 5, 0.3],
      [-3.2, 6.2, 0.5],
      [-3.5, 8.2, 0.6],
      [-3.3, 9.6, 0.7],
    ],
    (share) => 0.85 - 0.12 * share,
    GOLD,
    { seg: 9, n: 8 },
  );
  ball(shape, [-3.25, 9.9, 0.75], [0.98, 0.95, 0.85], GOLD, { seg: 11, rings: 8 });
  ball(shape, [-3.25, 9.65, 1.42], [0.42, 0.36, 0.22], PAD, { seg: 7, rings: 5 });
  // Toe positions are offsets from the paw's middle at x -3.25, so -0.48 lands at -3.73.
  for (const [x, y] of [
    [-0.48, 10.2],
    [0, 10.4],
    [0.48, 10.2],
  ] as const)
    ball(shape, [x - 3.25, y, 1.36], [0.17, 0.18, 0.14], PAD, { seg: 5, rings: 4 });
}
