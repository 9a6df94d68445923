/*
 * Puts a duck together from overlapping balls, looking along +z. `drawDuck` sets it afloat as a
 * toy, while `duck` draws into whatever frame the caller has set.
 */
import { mix, shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import { ball } from '../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../ToyShape.ts';

const YELLOW = '#ffd02e';
const SHADED = '#f7b722';
const BEAK = '#ff8a1f';

export function drawDuck(shape: ToyShape, place: ToyPlace): void {
  shape.toy('rocks', { ...place, wide: 1.35 }, () => duck(shape));
}

/** The duck alone, for whoever carries it. */
export function duck(shape: ToyShape): void {
  // The lift grows with z squared from nothing at z = 0, so the back rises without a kink: 0.07 at
  // z = -0.5 and 0.28 at -1.
  ball(
    shape,
    [0, 0.72, -0.15],
    [1.15, 0.95, 1.45],
    (_x, y) => mix('#f2a91c', YELLOW, smooth(-0.9, 0.2, y)),
    // Its tail points up.
    { seg: 16, rings: 11, warp: (x, y, z) => [x, y + (z < 0 ? z * z * 0.28 : 0), z] },
  );
  ball(shape, [0, 2.05, 0.75], [0.82, 0.8, 0.82], (_x, y) => mix(SHADED, YELLOW, smooth(-1, 0, y)), {
    rings: 10,
  });
  ball(shape, [0, 1.9, 1.6], [0.42, 0.16, 0.42], BEAK, { seg: 10, rings: 6 });
  ball(shape, [0, 1.78, 1.52], [0.34, 0.12, 0.34], shade(BEAK, 0.85), { seg: 9, rings: 5 });
  for (const side of [1, -1]) {
    // The light reaches z = 1.46 and the eye 1.44, so it just shows in front.
    ball(shape, [side * 0.5, 2.25, 1.34], [0.13, 0.17, 0.1], '#2b2137', { seg: 9, rings: 6 });
    ball(shape, [side * 0.53, 2.31, 1.43], [0.045, 0.05, 0.03], '#ffffff', { seg: 6, rings: 4 });
    ball(shape, [side * 1.05, 0.95, -0.3], [0.25, 0.5, 0.85], SHADED, { seg: 10, rings: 7 });
  }
}
