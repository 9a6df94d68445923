import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import { border } from '../cloth/drape.ts';
import type { Garment } from '../cloth/Garment.ts';
import { cut, flat, folds, over } from '../cloth/tailor.ts';
import { bow, CREAM, piping, strap } from '../cloth/trims.ts';
import { torsoBones } from '../figure/body.ts';
import { bone } from '../figure/skeleton.ts';

/** Tiered sundress */
export const tieredSundress: Garment = {
  parts: [
    cut({
      rings: [over(117, 0.8), over(112.5, 0.8), over(107), over(101), [95, 10.4, 8.9]],
      edge: border([
        [0, 114],
        [40, 115],
        [90, 111.4],
        [180, 111],
      ]),
      hem: flat(95),
      levels: 10,
    }),
    cut({
      rings: [
        [97.4, 9.9, 8.4],
        [94, 12.6, 11],
        [82, 16.4, 14.6],
      ],
      edge: flat(97.4),
      hem: flat(82),
      fold: folds(10, 97, 83, 1.1),
      levels: 10,
      columns: 96,
    }),
    cut({
      rings: [
        [84, 14.4, 12.8],
        [81, 16.8, 15],
        [69, 20.2, 18.2],
      ],
      edge: flat(84),
      hem: flat(69),
      fold: folds(12, 84, 70, 1.2, 2),
      levels: 10,
      columns: 96,
    }),
    cut({
      rings: [
        [71, 18, 16.2],
        [68, 20.4, 18.4],
        [55.5, 23.6, 21.4],
      ],
      edge: flat(71),
      hem: flat(55.5),
      fold: folds(14, 71, 57, 1.3, 4),
      levels: 10,
      columns: 96,
    }),
  ],
  solids(shape) {
    for (const side of [1, -1]) {
      const line: Point[] = [
        [side * 6.4, 114.4, 9.2],
        [side * 7.6, 119, 7.8],
        [side * 8.2, 122.8, 1.0],
        [side * 7.6, 119, -7.2],
        [side * 6.4, 111, -8.9],
      ];
      strap(shape, line, 1.2, '#ffffff', torsoBones);
    }
  },
  trims(shape, tiers) {
    piping(shape, tiers[0], 'edge', 0.45, CREAM);
    for (const tier of tiers.slice(1)) piping(shape, tier, 'hem', 0.55, CREAM, { out: 0.1 });
    for (const side of [1, -1]) {
      shape.skin = bone.chest;
      shape.at([side * 8.2, 123.6, 1.6], [-20, side * 16, side * -10], 1, () =>
        bow(shape, 2.9, CREAM, { tails: 1.2 }),
      );
    }
  },
};
