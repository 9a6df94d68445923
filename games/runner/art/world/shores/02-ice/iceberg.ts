/*
 * Draws ice in two ways: a lofted tooth, which makes up both icebergs and lumps, and a bent tube
 * for the gate. Each exported function opens a toy at its place and draws inside it round the
 * origin. The shapes begin below y = 0, so that no gap shows at the water.
 */
import type { Point } from '../../../../../../tools/art/shape/Shape.ts';
import { loft, tube } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { AT_WATER, SHADED, SNOW } from './snow.ts';

/** One blunt tooth of ice. */
function drawTooth(shape: ToyShape, [x, y, z]: Point, radius: number, high: number): void {
  // The turn follows from x, so teeth of one berg show different corners: for radius 2.6 they turn
  // by 20, 119 and -68 degrees. The last row stands at 0.95 of the height, and the cap adds the
  // rest.
  shape.at([x, y, z], [0, x * 40 + 20, 0], 1, () =>
    loft(
      shape,
      [
        [-0.4, radius * 1.06, radius, { c: AT_WATER }],
        [high * 0.05, radius, radius * 0.94, { c: SHADED }],
        [high * 0.36, radius * 0.78, radius * 0.72, { c: SNOW }],
        [high * 0.74, radius * 0.44, radius * 0.4],
        [high * 0.95, radius * 0.2, radius * 0.18],
      ],
      { seg: 12, n: 2.7, cap1: high * 0.05, capRings: 2 },
    ),
  );
}

/** Three teeth of ice. */
export function drawIceberg(shape: ToyShape, place: ToyPlace, radius: number, high: number): void {
  shape.toy('stands', { ...place, wide: radius * 1.25 }, () => {
    // A berg 10 high gets teeth of 10, 6.2 and 4.4, the smaller two set back on either side.
    drawTooth(shape, [0, 0, 0], radius, high);
    drawTooth(shape, [radius * 0.95, 0, -radius * 0.4], radius * 0.72, high * 0.62);
    drawTooth(shape, [-radius * 0.85, 0, -radius * 0.55], radius * 0.6, high * 0.44);
  });
}

/** A small piece that has come off. */
export function drawLump(shape: ToyShape, place: ToyPlace, high: number): void {
  // Much blunter than a berg: 2 high gives a radius of 1.32.
  shape.toy('rocks', { ...place, wide: high * 0.62 }, () => drawTooth(shape, [0, 0, 0], high * 0.66, high));
}

/** A gate of ice that one could sail through. */
export function drawArch(shape: ToyShape, place: ToyPlace): void {
  shape.toy('stands', { ...place, wide: 3.6 }, () => {
    // Half an ellipse, from x 3.3 to -3.3, with its top at 6.3 and both ends at -0.6, under water.
    const way = [0, 0.14, 0.3, 0.5, 0.7, 0.86, 1].map((share): Point => {
      const angle = share * Math.PI;
      return [Math.cos(angle) * 3.3, Math.sin(angle) * 6.9 - 0.6, 0];
    });
    // Thinnest at the top, 1.25, and about 1.43 at the ends; the outer tenth at each end is
    // shaded.
    tube(
      shape,
      way,
      (share) => 1.25 + 0.35 * Math.abs(share - 0.5),
      (share) => (Math.abs(share - 0.5) > 0.4 ? SHADED : SNOW),
      { seg: 8, n: 14 },
    );
  });
}
