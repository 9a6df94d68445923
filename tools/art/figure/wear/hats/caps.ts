/*
 * Draws hats in the coordinates of the head, each from a few inks. The caps, the beanie and the
 * helmet lay a dome over the skull and add their own solids, while the bobble hat builds its body
 * from rings. The skin is state of the shape: onHeadBone sets it before the drawing runs, and a
 * hat with parts on the ears replaces it before drawing those.
 */
import { type Ink, mix, shade, sunny } from '../../../shape/colors.ts';
import type { Point, Shape } from '../../../shape/Shape.ts';
import { ball, cone, loft, ring, tube } from '../../../shape/solids.ts';
import { surface } from '../../head/surface.ts';
import { type Wear, WHITE } from '../../Look.ts';
import { BONE, upwards } from '../../rig.ts';
import { dome, lit, onHeadBone } from './shapes.ts';

export const cap = (ink: Ink, peak: Ink): Wear =>
  onHeadBone((shape) => {
    const edge: [number, number][] = [
      [0, 66],
      [90, 78],
      [180, 86],
    ];
    dome(shape, -0.12, edge, [2, 0.9], lit(ink));
    ball(shape, [0, 47.9, -1], [1.2, 0.8, 1.2], peak, { seg: 8, rings: 5 });
    drawPeak(shape, peak);
  });

/**
 * Draws with whatever skin the shape has at that moment, so a caller sets the skin first.
 */
export function drawPeak(shape: Shape, ink: Ink): void {
  const [columns, rows] = [12, 3];
  const place = (aside: number, out: number, up: number): Point => {
    const angle = aside * 1.1;
    // The cosine must stay positive, as a negative number to the power of 0.7 is NaN: at the ends
    // its angle is 1.1 * 1.1 = 1.21, still below half of pi. The peak reaches 16.5 in the middle,
    // but only about 13.2 at its ends.
    const radius = 10.1 + out * 6.4 * Math.cos(angle * 1.1) ** 0.7;
    const x = radius * Math.sin(angle) * 0.98;
    return [x, 42.2 - 0.02 * x * x - out * 1.6 + up, radius * Math.cos(angle) + 0.3];
  };
  const aside = (column: number) => (column / columns) * 2 - 1;
  for (const [up, color, below] of [
    [0.38, ink, false],
    [-0.38, shade(ink, 0.72), true],
  ] as const) {
    shape.begin();
    const grid = Array.from({ length: rows + 1 }, (_, row) =>
      Array.from({ length: columns + 1 }, (_, column) => {
        // Row 0 starts at -0.2, a radius of 8.82 in the middle instead of 10.1, which tucks the
        // peak under the dome.
        const out = (row / rows) * (below ? 0.96 : 1) - (row === 0 ? 0.2 : 0);
        return shape.point(...place(aside(column), out, up * (row === rows ? 0.55 : 1)), color);
      }),
    );
    shape.join(grid, { open: true, flip: below });
    shape.end();
  }
  shape.begin();
  // Closes the gap between the two sheets along their last row. Its 0.21 has to match their 0.38 *
  // 0.55 = 0.209, and its 0.96 the reach of the lower sheet, or a slit opens.
  const rim = [0, 1].map((below) =>
    Array.from({ length: columns + 1 }, (_, column) =>
      shape.point(
        ...place(aside(column), below ? 0.96 : 1, below ? -0.21 : 0.21),
        below ? shade(ink, 0.85) : ink,
      ),
    ),
  );
  shape.join(rim, { open: true, flip: true });
  shape.end();
}

export const propellerCap = (...inks: [Ink, Ink, Ink]): Wear =>
  onHeadBone((shape) => {
    const edge: [number, number][] = [
      [0, 62],
      [90, 74],
      [180, 82],
    ];
    dome(shape, -0.1, edge, [1.7, 0.8], inks[0], {
      seg: 36,
      // Six sectors take the three inks twice: a share of 0.5 gives floor(3) % 3 = 0, the first
      // ink again.
      sectors: (share) => inks[Math.floor(share * 6) % 3]!,
    });
    cone(shape, [0, 47.6, -0.8], [0, 50, -0.8], 0.6, 0.6, WHITE, { seg: 6, capRings: 1 });
    for (const side of [1, -1])
      shape.at([side * 4, 50, -0.8], [side * 20, 0, 0], 1, () => {
        ball(shape, [0, 0, 0], [4.2, 0.5, 1.5], side > 0 ? inks[0] : inks[1], { seg: 10, rings: 5 });
      });
    ball(shape, [0, 50.2, -0.8], 1, '#ffd23f', { seg: 8, rings: 5 });
  });

export const beanie = (ink: Ink, rim: Ink, bobble?: Ink): Wear =>
  onHeadBone((shape) => {
    const edge: [number, number][] = [
      [0, 58],
      [90, 62],
      [180, 64],
    ];
    // With 5.99 the lowest edge, where down is 1, stays in band 5, which is plain ink; with 6 a
    // lighter band would start there.
    const ribs = (_: number, down: number) => (Math.floor(down * 5.99) % 2 ? ink : mix(ink, WHITE, 0.12));
    dome(shape, -0.22, edge, [1.7, 2], ribs);
    shape.at([0, 41.5, -1.6], [-12.5, 0, 0], 1, () => {
      ring(shape, [0, 0, 0], [10.3, 9.7], [1.5, 1.7], rim, { n: 30, seg: 7 });
    });
    if (!bobble) return;
    shape.skin = BONE.ears;
    ball(shape, [0, 50.6, -2.6], 3.1, bobble, { seg: 11, rings: 8 });
  });

export const bobbleHat = (ink: Ink, fur: Ink): Wear =>
  onHeadBone((shape) => {
    shape.skin = upwards('head', 'ears', [45, 50]);
    shape.at([0, 41.2, -1], [-9, 0, 0], 1, () => {
      ring(shape, [0, 0, 0], [10.8, 10.2], [1.8, 2], fur, { n: 28, seg: 7 });
      // The rings move further sideways as they narrow, up to 7.2, so the tip flops over and the
      // bobble at 9.8 hangs beside it.
      loft(
        shape,
        [
          [0, 10.4, 9.9, { c: ink }],
          [4, 9.2, 8.8],
          [7.5, 6.6, 6.4, { x: 1.5, z: -0.5 }],
          [9.6, 4.2, 4.2, { x: 4.2, z: -1 }],
          [10.2, 2.6, 2.6, { x: 7.2, z: -1.4 }],
        ],
        { seg: 18, sub: 2 },
      );
      ball(shape, [9.8, 9.2, -1.6], 3, fur, { seg: 11, rings: 8 });
    });
  });

export const hardHat = (ink: Ink, ridge: Ink): Wear =>
  onHeadBone((shape) => {
    const edge: [number, number][] = [
      [0, 62],
      [90, 74],
      [180, 80],
    ];
    dome(shape, -0.06, edge, [2.3, 0.9], (_, down) => mix(sunny(ink), shade(ink, 0.9), down * down));
    shape.at([0, 41.3, -0.4], [-4, 0, 0], 1, () => {
      // The rings run outwards, round the rim and back underneath, which gives the brim two sides.
      // Only the outer two are moved by 0.8, so the first of them reaches 14.4 in front and 12.8
      // behind.
      loft(
        shape,
        [
          [0.4, 11.5, 11, { c: ink }],
          [0, 13.2, 13.6, { z: 0.8 }],
          [-0.5, 13.3, 13.8, { z: 0.8, c: shade(ink, 0.8) }],
          [-0.6, 11, 10.6],
        ],
        { seg: 26 },
      );
    });
    const over: Point[] = [
      surface([0, 0.62, 0.78], 2.2),
      surface([0, 0.93, 0.36], 3.1),
      surface([0, 0.96, -0.28], 3.4),
      surface([0, 0.5, -0.87], 2.8),
    ];
    tube(shape, over, [0.8, 1.5], ridge, { seg: 7, n: 12 });
  });
