/*
 * Draws a plate, and on it a pudding with cream, a cherry and a face. The plate is drawn outside
 * the sway and the body and face within one, so the face moves along with the body while the plate
 * doesn't bend.
 */
import { mix, shade } from '../../../../../../tools/art/shape/colors.ts';
import { ball, loft } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { drawEyes } from '../../toys/eyes.ts';
import { CHERRY, CREAM, DEEP_PINK, PINK, SUGAR } from './colors.ts';

/** A pudding on its plate, with a face. It can't hold still. */
export function drawPudding(shape: ToyShape, place: ToyPlace): void {
  shape.toy('rocks', { ...place, wide: 2.5 }, () => {
    // The last row drops from 0.34 to 0.26 and turns inwards, which gives the plate a raised rim.
    loft(
      shape,
      [
        [-0.15, 1.6, 1.6, { c: '#c4ecfb' }],
        [0.1, 2.7, 2.7, { c: SUGAR }],
        [0.34, 3.05, 3.05],
        [0.26, 2.3, 2.3],
      ],
      { seg: 22 },
    );
    // The foot is where the body begins, at 0.2, so that it doesn't slide on the plate.
    shape.sway({ foot: 0.2, top: 3.6, far: 0.55 }, () => {
      drawBody(shape);
      drawFace(shape);
    });
  });
}

function drawBody(shape: ToyShape): void {
  loft(
    shape,
    [
      [0.2, 2.1, 2.1, { c: mix(PINK, DEEP_PINK, 0.3) }],
      [0.5, 2.14, 2.14, { c: PINK }],
      [1.5, 1.94, 1.94],
      [2.5, 1.74, 1.74, { c: CHERRY }],
      [3.05, 1.6, 1.6],
      [3.25, 1.36, 1.36],
    ],
    {
      seg: 22,
      cap1: 0.08,
      capRings: 2,
      // As its form left it.
      warp: (x, y, z, angle) => [
        x * (1 + 0.025 * Math.cos(angle * 8)),
        y,
        z * (1 + 0.025 * Math.cos(angle * 8)),
      ],
    },
  );
  // Cream and cherry each sink into what is under them: the cream starts at 3, below the body's
  // top, and the cherry at 3.6, below the cream's 3.84.
  ball(shape, [0, 3.42, 0], [0.95, 0.42, 0.95], CREAM, { seg: 12, rings: 7 });
  ball(shape, [0, 4.02, 0], 0.42, CHERRY, { seg: 10, rings: 7 });
}

function drawFace(shape: ToyShape): void {
  // Depths follow the body: at y 1.72 its radius is about 1.9, and 0.62 aside that leaves a z of
  // 1.79. Change the body's rows and the face must move too.
  drawEyes(shape, { aside: 0.62, y: 1.72, z: 1.78, size: 0.22, seg: 9 });
  ball(shape, [0, 1.28, 1.95], [0.2, 0.17, 0.1], shade(CHERRY, 0.5), { seg: 8, rings: 5 });
  for (const side of [1, -1])
    ball(shape, [side * 1.06, 1.32, 1.62], [0.26, 0.16, 0.14], DEEP_PINK, { seg: 7, rings: 5 });
}
