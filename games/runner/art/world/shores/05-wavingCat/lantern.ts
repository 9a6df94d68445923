/*
 * Draws decorations for sky and water. One paper body serves both the flying and the drifting
 * lantern, and one leaf carries both things that float. These shared parts are sized by a radius
 * and built around their own origin, so the caller lifts them to fit. The exported routines open
 * the toy, and its kind decides how the whole moves.
 */
import { shade } from '../../../../../../tools/art/shape/colors.ts';
import { ball, cone, loft } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { roundOutline, swirl } from '../../toys/swirl.ts';
import { DARK_RED, GOLD, LEAF, RED } from './colors.ts';

/** A round paper lantern, its middle at the origin. */
function drawPaper(shape: ToyShape, radius: number, rows: number, stripes: number): void {
  const inks = [RED, shade(RED, 0.82)];
  swirl(shape, roundOutline(radius, radius * 1.72, rows), { inks, stripes, seg: 1 });
  // `end` mirrors the gold cap to top and bottom. With radius 1.3 a cap runs from 0.96 to 1.3 away
  // from the middle, where it nearly closes.
  for (const end of [1, -1])
    loft(
      shape,
      [
        [end * radius * 0.74, radius * 0.46, radius * 0.46, { c: GOLD }],
        [end * radius * 0.98, radius * 0.42, radius * 0.42],
        [end * radius, radius * 0.04, radius * 0.04],
      ],
      { seg: 13 },
    );
}

/** A lantern with a tassel that flies by itself. */
export function drawSkyLantern(shape: ToyShape, place: ToyPlace): void {
  shape.toy('hovers', place, () => {
    drawPaper(shape, 2.65, 9, 16);
    // The string begins at -2.4, inside the lantern whose end lies at -2.65, so no gap shows. Bead
    // and tassel overlap on below it.
    cone(shape, [0, -2.4, 0], [0, -3.4, 0], 0.08, 0.08, GOLD, { seg: 5, capRings: 1 });
    ball(shape, [0, -3.5, 0], 0.34, GOLD, { seg: 8, rings: 5 });
    loft(
      shape,
      [
        [-5.6, 0.52, 0.52, { c: DARK_RED }],
        [-4.6, 0.4, 0.4, { c: RED }],
        [-3.6, 0.26, 0.26],
      ],
      { seg: 10, cap0: 0.05, capRings: 1 },
    );
  });
}

function drawLeaf(shape: ToyShape, radius: number): void {
  loft(
    shape,
    [
      [-0.1, radius * 0.9, radius * 0.9, { c: shade(LEAF, 0.7) }],
      [0.12, radius, radius, { c: LEAF }],
      [0.08, radius * 0.3, radius * 0.3],
    ],
    // Cut in at one side, as leaves on the water are.
    {
      seg: 19,
      cap1: 0.02,
      capRings: 1,
      // The notch depends on a column whose angle is exactly 0: its x shrinks to 35%. If the
      // angles were shifted, the leaf would stay round.
      warp: (x, y, z, angle) => (angle === 0 ? [x * 0.35, y, z] : [x, y, z]),
    },
  );
}

/** A lantern that drifts on a leaf. */
export function drawLeafLantern(shape: ToyShape, place: ToyPlace): void {
  shape.toy('rocks', { ...place, wide: 1.4 }, () => {
    drawLeaf(shape, 1.75);
    // The lantern's lower end comes to 1.45 - 1.3 = 0.15, just over the leaf's highest row at
    // 0.12.
    shape.at([0, 1.45, 0], [0, 0, 0], 1, () => drawPaper(shape, 1.3, 6, 10));
  });
}

/** A flower on the water. */
export function drawLotus(shape: ToyShape, place: ToyPlace): void {
  shape.toy('rocks', { ...place, wide: 1.3 }, () => {
    drawLeaf(shape, 1.9);
    // `leaning` tilts a petal and also offsets its ring: the outer eight start at 62 degrees and
    // step by 45, the inner six start at 30 and step by 60. The tilt sits inside the turn and
    // pivots on the petal's foot at the origin, so petals open outward all round.
    for (const [count, leaning, long, color] of [
      [8, 62, 1.35, '#ff8fb4'],
      [6, 30, 1.25, '#ffc2d6'],
    ] as const)
      for (let nth = 0; nth < count; nth++)
        shape.at([0, 0.2, 0], [0, (nth / count) * 360 + leaning, 0], 1, () =>
          shape.at([0, 0, 0], [leaning, 0, 0], 1, () =>
            ball(shape, [0, long * 0.52, 0.12], [0.36, long * 0.52, 0.13], color, { seg: 6, rings: 5 }),
          ),
        );
    ball(shape, [0, 0.5, 0], [0.34, 0.3, 0.34], GOLD, { seg: 8, rings: 5 });
  });
}
