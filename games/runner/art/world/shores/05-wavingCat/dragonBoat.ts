/*
 * Builds a rowing boat along z, its bow at +z, inside a single rocking toy. The hull is an oval
 * slab, the dragon's neck and tail rise from its two ends, and one rower is seated for each shirt
 * colour. Rowers and dragon head are modelled around an origin of their own and then moved into
 * place.
 */
import { shade } from '../../../../../../tools/art/shape/colors.ts';
import type { Outline } from '../../../../../../tools/art/shape/outlines.ts';
import { ball, cone, loft, slab, tube } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { drawEyes } from '../../toys/eyes.ts';
import { CREAM, GOLD, RED } from './colors.ts';

const SCALES = '#2fae6a';
const SHIRTS = ['#4fc3f7', '#ff8ac0', '#ffffff'];

/** A boat with the head of a dragon, and three who row it in straw hats. */
export function drawDragonBoat(shape: ToyShape, place: ToyPlace): void {
  shape.toy('rocks', { ...place, wide: 2.2 }, () => {
    drawHull(shape);
    drawDragon(shape);
    SHIRTS.forEach((shirt, nth) => {
      // Seats come at z 1.5, -0.1 and -1.7, with oars on sides -1, 1 and -1. A fourth shirt would
      // land at -3.3, right where the tail starts.
      shape.at([0, 0.8, 1.5 - nth * 1.6], [0, 0, 0], 1, () => drawRower(shape, shirt, nth % 2 ? 1 : -1));
    });
  });
}

function drawHull(shape: ToyShape): void {
  // Dividing by 16 stops one step short of the full circle, so the first point is not repeated at
  // the end.
  const outline: Outline = Array.from({ length: 16 }, (_, at) => {
    const angle = (at / 16) * Math.PI * 2;
    return [Math.cos(angle) * 1.05, Math.sin(angle) * 3.7];
  });
  // The rows climb the outside to 1.02 and then drop to 0.75 further in, which leaves a rim around
  // the floor.
  slab(shape, outline, [
    [0.35, -0.2, shade(RED, 0.75)],
    [0.08, 0.35, RED],
    [0, 0.8, GOLD],
    [0, 1, GOLD],
    [0.16, 1.02, CREAM],
    [0.26, 0.75, '#c98d4b'],
  ]);
}

function drawDragon(shape: ToyShape): void {
  tube(
    shape,
    [
      [0, 0.3, 2.9],
      [0, 1.7, 3.8],
      [0, 2.9, 3.6],
      [0, 3.7, 4],
    ],
    (share) => 0.52 - 0.1 * share,
    SCALES,
    { seg: 8, n: 7 },
  );
  shape.at([0, 4, 4.3], [12, 0, 0], 1, () => {
    ball(shape, [0, 0, 0], [0.66, 0.58, 0.75], SCALES, { seg: 10, rings: 7 });
    ball(shape, [0, -0.16, 0.72], [0.5, 0.36, 0.55], SCALES, { seg: 9, rings: 6 });
    drawEyes(shape, { aside: 0.36, y: 0.38, z: 0.52, size: 0.17 });
    for (const side of [1, -1])
      cone(shape, [side * 0.3, 0.45, -0.2], [side * 0.55, 1.35, -0.7], 0.13, 0.04, GOLD, {
        seg: 6,
        capRings: 1,
      });
  });
  cone(shape, [0, 0.6, -3.2], [0, 2.3, -4.2], 0.36, 0.08, SCALES, { seg: 8, capRings: 1 });
}

function drawRower(shape: ToyShape, shirt: string, side: number): void {
  ball(shape, [0, 0.5, 0], [0.48, 0.62, 0.42], shirt, { seg: 9, rings: 6 });
  ball(shape, [0, 1.3, 0], 0.42, '#ffd3b0', { seg: 9, rings: 6 });
  loft(
    shape,
    [
      [1.55, 0.1, 0.1, { c: GOLD }],
      [1.42, 0.95, 0.95],
      [2.05, 0.1, 0.1],
    ],
    { seg: 14 },
  );
  // The oar reaches x 1.9, well outside the hull's half-width of 1.05, and ends at boat height 0.8
  // - 0.5 = 0.3, thickening towards the blade.
  cone(shape, [side * 0.2, 1, 0.25], [side * 1.9, -0.5, 0.5], 0.07, 0.16, '#c98d4b', { seg: 5, capRings: 1 });
}
