import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import { ball, loft, ring, tube } from '../../../../../tools/art/shape/solids.ts';
import type { Garment } from '../cloth/Garment.ts';
import { clothBones, cut, flat, sleeves, tightBones } from '../cloth/tailor.ts';
import { CREAM, GOLD, onCloth, pinned, piping } from '../cloth/trims.ts';
import { torsoBones } from '../figure/body.ts';
import { bone } from '../figure/skeleton.ts';

/** Silk sheath */
export const silkSheath: Garment = {
  parts: [
    cut({
      rings: [
        [125.4, 5.2, 5.1, -0.5],
        [124.2, 7.4, 6.2, -0.2],
        [122.6, 10.6, 7.5],
        [121, 12.6, 8.4],
        [118, 12.8, 9.2],
        [112.5, 12.3, 10.3, 0.9],
        [105, 10.6, 8.9],
        [97, 9.8, 8.4],
        [87, 13.1, 10.8],
        [80, 14.1, 11.8],
        [70, 14.0, 12],
        [55.5, 14.6, 12.9],
      ],
      edge: flat(125),
      hem: flat(55.5),
      skin: tightBones,
      levels: 30,
    }),
  ],
  solids(shape) {
    sleeves(shape, [3.9, 4.2, 4.0], 119.4, 113.2);
  },
  trims(shape, [body]) {
    shape.skin = bone.neck;
    loft(
      shape,
      [
        [124.2, 5.4, 5.3, { z: -0.5, c: CREAM }],
        [127.8, 5.0, 4.9, { z: -0.5 }],
        [128.2, 4.7, 4.6, { z: -0.5 }],
        [127, 4.3, 4.2, { z: -0.5 }],
      ],
      { seg: 24 },
    );
    ring(shape, [0, 128, -0.5], [4.9, 4.8], 0.36, GOLD, { n: 24, seg: 6 });
    piping(shape, body, 'hem', 0.5, GOLD);
    shape.skin = torsoBones;
    const line: Point[] = [
      [2, 124.2],
      [14, 121.6],
      [32, 118],
      [50, 115.4],
      [66, 112],
    ].map(([a, y]) => onCloth(body, a, y, 0.15));
    tube(shape, line, 0.36, GOLD, { seg: 6, n: 14 });
    for (const [a, y] of [
      [6, 123],
      [26, 119.3],
      [50, 115.4],
    ]) {
      pinned(
        shape,
        body,
        a,
        y,
        0.5,
        () => {
          for (const side of [1, -1]) {
            shape.at([side * 1.25, 0, 0], [90, 0, 0], 1, () =>
              ring(shape, [0, 0, 0], [0.95, 0.5], 0.26, GOLD, { n: 12, seg: 5 }),
            );
          }
          ball(shape, [0, 0, 0.1], 0.6, GOLD, { seg: 8, rings: 6 });
        },
        -28,
      );
    }
    for (const side of [1, -1]) {
      const slit = [
        [82, 56.5],
        [84, 65],
        [88, 74],
      ].map(([a, y]) => onCloth(body, side * a, y, 0.12));
      shape.skin = clothBones;
      tube(shape, slit, 0.36, GOLD, { seg: 6, n: 8 });
      shape.skin = side > 0 ? bone.armL : bone.armR;
      shape.at([side * 12.95, 113.3, -0.4], [0, 0, side * 6], 1, () =>
        ring(shape, [0, 0, 0], 4.0, 0.42, GOLD, { n: 20, seg: 6 }),
      );
    }
  },
};
