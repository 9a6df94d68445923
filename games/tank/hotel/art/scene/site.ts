/*
 * Builds what lies where nothing is built yet. The models differ in what is left on the sand and
 * in their number of bricks. They are made once, and makeSite picks one by the place alone, so a
 * place looks the same each time.
 */
import type { Object3D } from 'three';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { box } from '../../../../../tools/art/shape/solids.ts';
import { drawBarricade, drawCrate } from '../../../art/things/loose.ts';
import { drawMark, drawMat } from '../house/flat.ts';
import { Model } from '../Model.ts';
import type { Spot } from '../plan/Spot.ts';
import { group } from './places.ts';

/** What builders have left on each kind of site. */
const LEFT: ((shape: Shape) => void)[] = [
  (shape) => shape.at([-0.9, 0, -1], [0, 14, 0], 0.8, drawCrate),
  (shape) => shape.at([0.5, 0, -0.9], [0, 12, 0], 0.9, drawBarricade),
  () => {},
];

const sites = LEFT.map(
  (drawLeft, nth) =>
    new Model('site', (shape) => {
      drawMat(shape, [0, 0, 4.44, 4.44], '#e8c583', 0.02, 0.05);
      drawMat(shape, [0, 0, 3.9, 3.9], '#f2d59a', 0.026);
      for (let dash = -2; dash <= 2; dash++)
        for (const side of [-1.75, 1.75]) {
          // Five dashes along each of the four edges, at -1.6, -0.8, 0, 0.8 and 1.6.
          drawMark(shape, [dash * 0.8, side, 0.46, 0.1], '#fffaf0', 0.032);
          drawMark(shape, [side, dash * 0.8, 0.1, 0.46], '#fffaf0', 0.032);
        }
      drawLeft(shape);
      // Two bricks to a layer. The last kind has five, at heights 0.09, 0.09, 0.22, 0.22 and 0.35.
      for (let brick = 0; brick < 3 + nth; brick++)
        box(
          shape,
          [0.9 + 0.04 * brick, 0.09 + 0.13 * Math.floor(brick / 2), 0.7 + (brick % 2) * 0.34],
          [0.6, 0.12, 0.28],
          0.03,
          brick % 2 ? '#ff7f6b' : '#f06a55',
          { steps: 1 },
        );
    }),
);

/** A place that isn't built yet: sand with white corners, and something of the builders. */
export function makeSite([x, z]: Spot): Object3D {
  // For x -4 and z 2 the sum is -10, which becomes 10, and 10 % 3 picks kind 1. Without Math.abs
  // the remainder could be negative and find no model.
  const kind = Math.abs(Math.round(x * 3 + z)) % sites.length;
  return group('noBuild', sites[kind]!.show([x, 0, z]));
}
