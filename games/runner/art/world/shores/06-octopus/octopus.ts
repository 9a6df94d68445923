/*
 * Builds an octopus in one toy whose parts move differently: the arms on the water lie still, the
 * two raised ones sway widely, and the head sways gently. The duck is drawn inside the head's
 * sway, so it rides along instead of sliding off. The raised arms use the bare arm routine, since
 * the exported arm would open a toy of its own.
 */
import { mix, shade, smooth } from '../../../../../../tools/art/shape/colors.ts';
import type { Point } from '../../../../../../tools/art/shape/Shape.ts';
import { ball, tube } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { duck } from '../../toys/duck.ts';
import { drawEyes } from '../../toys/eyes.ts';
import { drawCurledArm } from './arm.ts';
import { PALE, VIOLET } from './colors.ts';

const CHEEK = '#ff8ac8';

/** An octopus as high as a house, with the duck from the first bay on its head. */
export function drawOctopus(shape: ToyShape, place: ToyPlace): void {
  shape.toy('stands', { ...place, wide: 4.2 }, () => {
    // Four arms fan out towards +z, the side of the face, and leave room at the sides for the
    // raised ones.
    for (const angle of [-62, -24, 24, 62]) drawLyingArm(shape, angle);
    shape.sway({ foot: 1, top: 8, far: 1.8 }, () => {
      for (const side of [1, -1])
        shape.at([side * 3.7, 0, -0.6], [0, side > 0 ? 0 : 180, 0], 1, () => drawCurledArm(shape, 6.6));
    });
    shape.sway({ foot: 1, top: 11, far: 0.9 }, () => {
      drawHead(shape);
      // The head's ball tops out at 4.6 + 3.85 = 8.45, so at 8.15 the duck sits slightly sunk in.
      shape.at([0, 8.15, 0], [0, 0, 0], 0.98, () => duck(shape));
    });
  });
}

/** Lies on the water and curls up at its end. */
function drawLyingArm(shape: ToyShape, angle: number): void {
  shape.at([0, 0, 0], [0, angle, 0], 1, () => {
    // The path starts inside the head, dips to y 0.3 on the water, then rises and turns back from
    // z 5.8 to 5 for the curl.
    const way: Point[] = [
      [0, 1.9, 1.4],
      [0, 0.7, 3.2],
      [0, 0.3, 4.6],
      [0, 0.9, 5.7],
      [0, 1.9, 5.8],
      [0, 2, 5],
    ];
    tube(shape, way, (share) => 0.92 - 0.62 * share, VIOLET, { seg: 8, n: 9 });
  });
}

function drawHead(shape: ToyShape): void {
  // Below the middle y is negative, so the warp's factor drops under 1 and draws the ball in;
  // above it the head bulges.
  ball(
    shape,
    [0, 4.6, 0],
    [3.1, 3.85, 2.9],
    (_x, up) => mix(shade(VIOLET, 0.78), VIOLET, smooth(-0.9, -0.1, up)),
    // Narrower where the arms begin.
    { seg: 19, rings: 13, warp: (x, y, z) => [x * (1 + 0.05 * y), y, z * (1 + 0.05 * y)] },
  );
  drawEyes(shape, { aside: 1.15, y: 4.1, z: 2.62, size: 0.5, seg: 10 });
  ball(shape, [0, 3.05, 2.62], [0.36, 0.28, 0.2], shade(CHEEK, 0.6), { seg: 8, rings: 5 });
  for (const side of [1, -1])
    ball(shape, [side * 1.95, 3.3, 2.05], [0.5, 0.32, 0.28], CHEEK, { seg: 8, rings: 5 });
  for (const [x, y, z, size] of [
    [-1.9, 6.6, 1.85, 0.42],
    [-1.3, 7.35, 1.7, 0.27],
    [2.2, 6.3, 1.75, 0.32],
  ] as const)
    ball(shape, [x, y, z], [size, size, size * 0.6], PALE, { seg: 7, rings: 5 });
}
