/*
 * Describes a gown of one cut part that stays close to the body down to the knees and then flares,
 * from 13.6 at 66.5 to 23.4 at the hem. It takes `tightBones` as its `skin`, and its trims mark
 * the edge, the flare and the hem.
 */
import { border } from '../cloth/drape.ts';
import type { Garment } from '../cloth/Garment.ts';
import { cut, flat, folds, over, tightBones } from '../cloth/tailor.ts';
import { bow, CREAM, frill, pinned, piping } from '../cloth/trims.ts';

/** Mermaid gown */
export const mermaidGown: Garment = {
  parts: [
    cut({
      rings: [
        over(114, 0.8),
        over(112, 0.7),
        over(107),
        over(102),
        over(97),
        [88, 12.8, 10.7],
        [80, 14, 11.9],
        [72, 13.5, 11.9],
        [66.5, 13.6, 12.2],
        [62, 16, 14.6],
        [56.5, 20, 18.4],
        [50.5, 23.4, 21.4],
      ],
      edge: border([
        [0, 111.4],
        [26, 113.5],
        [54, 112.6],
        [90, 110.6],
        [180, 110.2],
      ]),
      hem: flat(50.5),
      skin: tightBones,
      fold: folds(9, 69, 52, 2.2),
      levels: 30,
    }),
  ],
  trims(shape, [body]) {
    // Takes a height instead of 'hem': 66.5 is the ring from which the skirt widens, so the frill
    // covers the start of the flare.
    frill(shape, body, 66.5, 3.2, CREAM, { waves: 30, flare: 2.2, steps: 120 });
    piping(shape, body, 'hem', 0.5, CREAM);
    piping(shape, body, 'edge', 0.5, CREAM);
    // 111.4 is the height of the edge at the middle of the front; move both together.
    pinned(shape, body, 0, 111.4, 1.2, () => bow(shape, 6.6, CREAM, { tails: 0 }));
  },
};
