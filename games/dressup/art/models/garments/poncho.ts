import { mix } from '../../../../../tools/art/shape/colors.ts';
import { ball, cone, ring } from '../../../../../tools/art/shape/solids.ts';
import { border } from '../cloth/drape.ts';
import type { Garment } from '../cloth/Garment.ts';
import { cut, flat, folds } from '../cloth/tailor.ts';
import { CREAM, pompoms } from '../cloth/trims.ts';
import { bone } from '../figure/skeleton.ts';

/** Poncho */
export const poncho: Garment = {
  with: 'trousers',
  parts: [
    cut({
      rings: [
        [127, 6.6, 6.3, -0.4],
        [124.6, 7.2, 6.8, -0.2],
        [122.9, 12.4, 9],
        [121.4, 15, 10.6],
        [119, 17.4, 12.2],
        [114, 19.8, 14.4],
        [104, 23, 18],
        [94, 26, 21],
        [84, 28.6, 23.6],
      ],
      edge: flat(125.5),
      hem: border([
        [0, 83.5],
        [90, 87.5],
        [180, 83.5],
      ]),
      fold: folds(9, 118, 84, 1.3),
      columns: 72,
    }),
  ],
  trims(shape, [body]) {
    pompoms(shape, body, 'hem', 1.5, CREAM, 34);
    shape.skin = bone.neck;
    ring(shape, [0, 126.2, -0.4], [6.4, 6.2], [1.7, 2.1], CREAM, {
      n: 28,
      seg: 9,
      lift: (a) => 0.5 * Math.cos(a * 2),
    });
    ring(shape, [0, 128.4, -0.4], [5.9, 5.7], [1.4, 1.5], mix(CREAM, '#ffffff', 0.3), { n: 28, seg: 8 });
    shape.skin = bone.chest;
    for (const [x, y] of [
      [2.2, 113],
      [-1.8, 110.6],
    ]) {
      cone(shape, [x * 0.3, 124.4, 7.2], [x, y + 2, 14.2], 0.32, 0.32, CREAM, { seg: 6, capRings: 1 });
      ball(shape, [x, y, 14.8], 1.9, CREAM, { seg: 10, rings: 7 });
    }
  },
};
