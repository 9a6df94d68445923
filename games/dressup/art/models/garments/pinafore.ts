import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import { pillow } from '../../../../../tools/art/shape/solids.ts';
import { border } from '../cloth/drape.ts';
import type { Garment } from '../cloth/Garment.ts';
import { cut, flat, folds, over } from '../cloth/tailor.ts';
import { band, button, CREAM, pinned, strap } from '../cloth/trims.ts';
import { torsoBones } from '../figure/body.ts';
import { heart, upright } from '../outlines.ts';

/** Pinafore */
export const pinafore: Garment = {
  with: 'tee',
  parts: [
    cut({
      rings: [
        over(116, 1.3),
        over(110, 1.3),
        over(104, 1.2),
        [98, 10.6, 9.2],
        [95, 11, 9.6],
        [89, 14.4, 12.6],
        [80, 16.4, 14.6],
        [68.5, 18, 16.2],
      ],
      edge: border([
        [0, 114.6],
        [31, 114.4],
        [42, 102],
        [60, 101],
        [140, 101],
        [152, 108],
        [180, 108],
      ]),
      hem: flat(68.5),
      fold: folds(8, 96, 70, 1.0),
      columns: 96,
    }),
  ],
  solids(shape) {
    for (const side of [1, -1]) {
      const line: Point[] = [
        [side * 5.2, 113.2, 10.8],
        [side * 6.6, 119, 8.6],
        [side * 7.6, 123.3, 1.0],
        [side * 5.6, 118, -8.4],
        [side * 3.6, 107.4, -9.6],
      ];
      strap(shape, line, 1.5, '#ffffff', torsoBones);
    }
  },
  trims(shape, [body]) {
    band(shape, body, 99.4, 96.2, CREAM, { out: 0.35 });
    band(shape, body, 71.2, 68.9, CREAM, { out: 0.3 });
    for (const side of [1, -1]) pinned(shape, body, side * 24, 112.8, 0.9, () => button(shape, 1.5));
    pinned(shape, body, 0, 107.4, 0.2, () => {
      upright(shape, () =>
        pillow(shape, heart(3.4), [
          [1, -0.5, CREAM],
          [0.98, 0.2, CREAM],
          [0.7, 0.7, CREAM],
          [0, 0.9, CREAM],
        ]),
      );
    });
  },
};
