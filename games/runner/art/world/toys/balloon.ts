/*
 * Turns an outline curve about the y axis to make the balloon, then hangs a basket under it on
 * four slanting ropes. All of it is drawn inside the callback of `shape.toy`, so envelope, basket
 * and ropes share one place and hover together.
 */
import { CatmullRomCurve3, Vector3 } from 'three';
import type { Ink } from '../../../../../tools/art/shape/colors.ts';
import { box, cone } from '../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../ToyShape.ts';

/** Radius and height, from the mouth to the crown. */
const OUTLINE = new CatmullRomCurve3(
  [
    [0.55, -3.4],
    [1.15, -2.6],
    [2.25, -1.2],
    [2.9, 0.4],
    [2.55, 1.8],
    [1.5, 2.8],
    [0.01, 3.15],
  ].map(([radius, y]) => new Vector3(radius, y, 0)),
);
const ROWS = 12;
const GORES = 8;
const SEGMENTS = 3;

/** A hot-air balloon of eight gores, which take turns with the colours. */
export function drawHotAirBalloon(shape: ToyShape, place: ToyPlace, inks: Ink[]): void {
  shape.toy('hovers', place, () => {
    shape.begin();
    for (let gore = 0; gore < GORES; gore++) {
      // A gore's last points lie where the next gore's first ones do, but each has its own, so two
      // colours meet without blending. Gore 0 at 3 and gore 1 at 0 both come to 45 degrees.
      const rings = Array.from({ length: ROWS + 1 }, (_, row) => {
        const { x: radius, y } = OUTLINE.getPoint(row / ROWS);
        return Array.from({ length: SEGMENTS + 1 }, (_, at) => {
          const angle = ((gore + at / SEGMENTS) / GORES) * Math.PI * 2;
          const color = inks[gore % inks.length]!;
          return shape.point(radius * Math.cos(angle), y, radius * Math.sin(angle), color);
        });
      });
      // These rows climb from mouth to crown, against `swirl`, whose rows fall and need no flip.
      shape.join(rings, { open: true, flip: true });
    }
    shape.end();
    box(shape, [0, -4.9, 0], [0.85, 0.7, 0.85], 0.18, (_, y) => (y > 0.6 ? '#8a5230' : '#c98d4b'), {
      steps: 1,
    });
    for (const x of [1, -1])
      for (const z of [1, -1])
        cone(shape, [x * 0.36, -4.6, z * 0.36], [x * 0.45, -3.3, z * 0.45], 0.035, 0.035, '#8a5230', {
          seg: 4,
          capRings: 1,
        });
  });
}
