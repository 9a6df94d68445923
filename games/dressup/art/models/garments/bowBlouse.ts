/*
 * Describes a blouse of one cut part that is worn with a skirt, flares below a waist at 98, and
 * gets its sleeves as solids so that they are painted like the cloth.
 */
import { ring } from '../../../../../tools/art/shape/solids.ts';
import type { Garment } from '../cloth/Garment.ts';
import { cut, flat, folds, SHOULDERS, sleeves } from '../cloth/tailor.ts';
import { band, bow, CREAM, cuffs, pinned, piping } from '../cloth/trims.ts';
import { bone } from '../figure/skeleton.ts';

/** Bow blouse */
export const bowBlouse: Garment = {
  with: 'skirt',
  parts: [
    cut({
      rings: [
        [124.4, 7.2, 6.1, -0.2],
        ...SHOULDERS.slice(1),
        [118, 12.9, 9.6],
        [112.5, 12.5, 10.6, 0.8],
        [105, 11.2, 9.6],
        [98, 10.4, 9.0],
        [94, 11.6, 10],
        [84.5, 15.4, 13.6],
      ],
      edge: flat(124),
      hem: flat(84.5),
      fold: folds(10, 99, 85, 0.9),
    }),
  ],
  solids(shape) {
    sleeves(shape, [3.6, 4.2, 4.8, 5.3, 5.5, 5.0, 3.4], 119.2, 91, { out: 0.4 });
  },
  trims(shape, [body]) {
    piping(shape, body, 'hem', 0.5, CREAM);
    // The collar ring hangs on the neck bone and so follows her neck; the chest is set again
    // afterwards, or the neck would still be set when the bow is added.
    shape.skin = bone.neck;
    ring(shape, [0, 124.6, -0.4], [6.2, 5.9], [1.0, 1.5], CREAM, { n: 26, seg: 7 });
    shape.skin = bone.chest;
    pinned(shape, body, 0, 119.4, 1.8, () => bow(shape, 7.2, CREAM, { tails: 1.9 }));
    // At 90 the cuffs sit a centimetre below the 91 given to the sleeves, and their 3.6 is a
    // little wider than the last sleeve size, 3.4.
    cuffs(shape, { x: 16.2, y: 90, size: 3.6 });
    band(shape, body, 99.2, 96.4, CREAM, { out: 0.3 });
  },
};
