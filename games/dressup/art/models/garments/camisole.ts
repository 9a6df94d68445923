/*
 * Describes a short top that is worn with trousers: one cut part with a curved upper edge, and two
 * straps that `solids` adds to the cloth so that they are painted with it.
 */
import type { Point } from '../../../../../tools/art/shape/Shape.ts';
import { border } from '../cloth/drape.ts';
import type { Garment } from '../cloth/Garment.ts';
import { BODICE, cut, flat, folds, over } from '../cloth/tailor.ts';
import { band, bow, CREAM, frill, pinned, piping, strap } from '../cloth/trims.ts';
import { torsoBones } from '../figure/body.ts';

/** Camisole */
export const camisole: Garment = {
  with: 'trousers',
  parts: [
    cut({
      rings: [...BODICE, over(94, 1), [88, 13.7, 11.4], [82.5, 15.4, 12.9]],
      edge: border([
        [0, 112.4],
        [24, 115.4],
        [50, 113.6],
        [90, 110.4],
        [180, 110],
      ]),
      hem: flat(82.5),
      fold: folds(11, 97, 83, 0.8),
    }),
  ],
  solids(shape) {
    for (const side of [1, -1]) {
      // Runs from the front over the shoulder, highest at 122.9, to the back. It starts at 114.6,
      // below the edge's peak of 115.4, and ends at 110, level with the edge at the back, so that
      // no gap shows.
      const line: Point[] = [
        [side * 5.4, 114.6, 9.2],
        [side * 6.9, 119, 7.6],
        [side * 7.7, 122.9, 1.0],
        [side * 6.9, 119, -7.2],
        [side * 5.6, 110, -8.9],
      ];
      strap(shape, line, 0.85, '#ffffff', torsoBones);
    }
  },
  trims(shape, [body]) {
    piping(shape, body, 'edge', 0.42, CREAM);
    frill(shape, body, 'hem', 2.6, CREAM, { waves: 30, flare: 0.5 });
    band(shape, body, 98.2, 96.2, CREAM, { out: 0.3 });
    // Height 97.2 is the middle of the band from 98.2 to 96.2.
    pinned(shape, body, 0, 97.2, 1.1, () => bow(shape, 3.1, CREAM));
  },
};
