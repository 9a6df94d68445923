/*
 * Draws what floats on the water: a sailing boat, a buoy and a swim ring. Each hands `shape.toy` a
 * callback that builds the body round its own origin, with y = 0 near the waterline, and the place
 * puts it into the bay. The `wide` of each comes after the spread of `place`, so it wins over what
 * that holds.
 */
import { type Ink, mix, shade } from '../../../../../tools/art/shape/colors.ts';
import type { Outline } from '../../../../../tools/art/shape/outlines.ts';
import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import { ball, cone, loft, ring, sheet, slab } from '../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../ToyShape.ts';

const WOOD = '#e9bd8c';

/** A little sailing boat. */
export function drawBoat(shape: ToyShape, place: ToyPlace, color: Ink): void {
  // The bow is at +z. At 45 degrees the half width is 0.49 where a plain ellipse would have 0.60;
  // the stern half keeps the ellipse.
  const hull: Outline = Array.from({ length: 20 }, (_, at) => {
    const angle = (at / 20) * Math.PI * 2;
    // Pointed in front.
    return [Math.cos(angle) * 0.85 * (1 - 0.25 * Math.max(0, Math.sin(angle))), Math.sin(angle) * 2.1];
  });
  shape.toy('rocks', { ...place, wide: 1.5 }, () => {
    slab(shape, hull, [
      [0.35, -0.1, shade(color, 0.7)],
      [0.1, 0.3, color],
      [0, 0.75, '#ffffff'],
      [0, 0.95, '#ffffff'],
      [0.12, 1, WOOD],
      [0.25, 0.85, WOOD],
    ]);
    // The foot at 0.8 is below the deck's 0.85, so no gap shows. The pennant starts from the top
    // at 5.1: move both together.
    cone(shape, [0, 0.8, 0.1], [0, 5.1, 0.1], 0.08, 0.06, '#a9713f', { seg: 6, capRings: 1 });
    drawSail(shape, -1, 1.9, 3.6, '#ffffff');
    drawSail(shape, 1, 1.25, 2.9, mix(color, '#ffffff', 0.15));
    const pennant: Point[][] = [
      [
        [0, 5.1, 0.1],
        [0, 4.9, -0.75],
      ],
      [
        [0, 4.7, 0.1],
        [0, 4.88, -0.75],
      ],
    ];
    sheet(shape, pennant, () => '#ffd02e');
  });
}

/**
 * `side` sends the sail behind the mast (-1) or before it (1). Each row narrows by `1 - up`, so
 * the last one shrinks to a point; the middle of the three columns bulges along x. The white
 * sail's foot ends at z = 0.1 - (0.1 + 1.9) = -1.9, and its tip is at 1.3 + 3.6 = 4.9, under the
 * mast's top.
 */
function drawSail(shape: ToyShape, side: 1 | -1, wide: number, high: number, color: Ink): void {
  const rows = Array.from({ length: 8 }, (_, row): Point[] => {
    const up = row / 7;
    return [0, 0.5, 1].map((out) => [
      0.5 * Math.sin(out * Math.PI) * (1 - up) + 0.02,
      1.3 + high * up,
      0.1 + side * (0.1 + out * wide * (1 - up)),
    ]);
  });
  sheet(shape, rows, (_, column) => mix(color, shade(color, 0.86), column * 0.3));
}

/** A striped buoy with a yellow ball on it. */
export function drawBuoy(shape: ToyShape, place: ToyPlace, color: Ink): void {
  shape.toy('rocks', { ...place, wide: 0.7 }, () => {
    loft(
      shape,
      [
        [-0.3, 0.6, 0.6, { c: shade(color, 0.75) }],
        [0.05, 0.8, 0.8, { c: color }],
        [0.35, 0.78, 0.78, { c: '#ffffff' }],
        [0.7, 0.58, 0.58, { c: color }],
        [1.25, 0.34, 0.34, { c: '#ffffff' }],
        [1.5, 0.24, 0.24, { c: color }],
        [1.9, 0.16, 0.16],
      ],
      { seg: 12, cap1: 0.1 },
    );
    // Its underside, 2.1 - 0.2, meets the last row of the body at 1.9.
    ball(shape, [0, 2.1, 0], 0.2, '#ffd02e', { seg: 9, rings: 6 });
  });
}

export function drawSwimRing(shape: ToyShape, place: ToyPlace, color: Ink): void {
  // Eight bands, an even number, so the last one, coloured, meets the first one, white.
  shape.toy('rocks', { ...place, wide: 1.2 }, () =>
    ring(shape, [0, 0.18, 0], 1.1, [0.42, 0.36], (share) => (Math.floor(share * 8) % 2 ? color : '#ffffff'), {
      n: 32,
      seg: 9,
    }),
  );
}
