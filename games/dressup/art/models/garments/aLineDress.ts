/*
 * Describes a dress of one cut part, whose rings widen from the waist near 105 down to the hem at
 * 61.5, and trims it in cream with a collar, a band and three buttons down the front.
 */
import type { Garment } from '../cloth/Garment.ts';
import { cut, flat, folds, SHOULDERS } from '../cloth/tailor.ts';
import { band, button, CREAM, pinned, roundCollar } from '../cloth/trims.ts';

/** A-line dress */
export const aLineDress: Garment = {
  parts: [
    cut({
      rings: [
        [124.6, 6.5, 5.9, -0.3],
        ...SHOULDERS,
        [118, 13, 9.4],
        [113, 12.8, 10.8, 0.6],
        [105, 12.0, 10.2],
        [97, 12.3, 10.6],
        [88, 14.6, 12.6],
        [76, 17.8, 15.6],
        [61.5, 21, 18.6],
      ],
      edge: flat(124.4),
      hem: flat(61.5),
      fold: folds(8, 96, 62, 1.1),
    }),
  ],
  trims(shape, [body]) {
    roundCollar(shape, body, CREAM);
    // The band stops at 61.9, just short of the hem at 61.5.
    band(shape, body, 65.8, 61.9, CREAM, { out: 0.25 });
    for (const y of [112, 106, 100]) pinned(shape, body, 0, y, 0.35, () => button(shape, 1.35));
  },
};
