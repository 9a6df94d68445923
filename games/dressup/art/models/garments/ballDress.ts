/*
 * Shapes a gown from one cut part, whose skirt swells to 24.2 at its foot, with a puff on each
 * upper arm. `solids` adds the puffs to the cloth, where makeGarment has them painted too; `trims`
 * adds the cream pieces to a separate shape.
 */
import { ball, ring } from '../../../../../tools/art/shape/solids.ts';
import { border } from '../cloth/drape.ts';
import type { Garment } from '../cloth/Garment.ts';
import { BODICE, cut, flat, folds } from '../cloth/tailor.ts';
import { band, bow, CREAM, frill, pinned, piping } from '../cloth/trims.ts';
import { bone } from '../figure/skeleton.ts';

/** Ball dress */
export const ballDress: Garment = {
  parts: [
    cut({
      rings: [
        ...BODICE,
        [95.4, 10.2, 8.9],
        [92, 13.6, 12.2],
        [86, 18, 16.4],
        [76, 22, 20.4],
        [65, 24, 22.4],
        [55.5, 24.2, 22.6],
      ],
      edge: border([
        [0, 111.6],
        [24, 114.6],
        [52, 113.4],
        [90, 111],
        [180, 110.6],
      ]),
      hem: flat(57.5),
      fold: folds(11, 96, 64, 1.5),
      levels: 28,
    }),
  ],
  solids(shape) {
    for (const side of [1, -1]) {
      // `skin` stays set on the shape for what is added next, so each side needs its own arm bone
      // before its ball.
      shape.skin = side > 0 ? bone.armL : bone.armR;
      ball(shape, [side * 13.8, 115.8, 0], [4.7, 4.3, 5.0], '#ffffff', { seg: 18, rings: 11 });
    }
  },
  trims(shape, [body]) {
    piping(shape, body, 'edge', 0.5, CREAM);
    // Hangs from a copy of the part with its hem at 58.5, a centimetre above the real 57.5, so the
    // frill starts on the cloth and `body` keeps its own hem.
    frill(shape, { ...body, hem: flat(58.5) }, 'hem', 4, CREAM, {
      waves: 40,
      flare: 0.6,
      out: -0.4,
      steps: 160,
    });
    band(shape, body, 99, 94.6, CREAM, { out: 0.4 });
    pinned(shape, body, 0, 96.6, 1.6, () => bow(shape, 5.6, CREAM, { tails: 2.2 }));
    for (const side of [1, -1]) {
      shape.skin = side > 0 ? bone.armL : bone.armR;
      shape.at([side * 14.2, 112.2, 0], [0, 0, side * 8], 1, () =>
        ring(shape, [0, 0, 0], 3.6, [0.6, 0.8], CREAM, { n: 20, seg: 6 }),
      );
    }
  },
};
