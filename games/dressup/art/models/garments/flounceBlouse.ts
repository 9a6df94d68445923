/*
 * Describes a blouse of two parts that is worn with trousers: a fitted body, and a loose flounce
 * around chest and upper arms. The flounce has its own `skin`, which shares each point between
 * chest and arm, so it gives when she lifts an arm. `trims` pipes both parts.
 */
import { smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Pull } from '../../../../../tools/art/shape/Shape.ts';
import { border } from '../cloth/drape.ts';
import type { Garment } from '../cloth/Garment.ts';
import { cut, flat, folds, over } from '../cloth/tailor.ts';
import { band, bow, CREAM, pinned, piping } from '../cloth/trims.ts';
import { bone } from '../figure/skeleton.ts';

/** Flounce blouse */
export const flounceBlouse: Garment = {
  with: 'trousers',
  parts: [
    cut({
      rings: [
        over(114, 0.8),
        over(108),
        over(102),
        [97, 10, 8.5],
        [90, 13.2, 11.5],
        [82, 16, 14.2],
        [73.5, 18.2, 16.4],
      ],
      edge: flat(113),
      hem: flat(73.5),
      fold: folds(10, 96, 74, 1.0),
    }),
    {
      rings: [
        [118, 15.2, 9.4],
        [116.4, 16.4, 10.6],
        [112, 18.2, 13],
        [105.5, 20, 15.2],
      ],
      edge: border([
        [0, 115.4],
        [90, 118],
        [180, 115.8],
      ]),
      hem: border([
        [0, 104.6],
        [90, 107.4],
        [180, 104.6],
      ]),
      fold: folds(12, 117, 106, 1.25),
      skin: shoulderBones,
      levels: 12,
    },
  ],
  // Takes the parts in the order of `parts`, so body must stay first and flounce second.
  trims(shape, [body, flounce]) {
    piping(shape, flounce, 'edge', 0.6, CREAM);
    piping(shape, flounce, 'hem', 0.5, CREAM);
    piping(shape, body, 'hem', 0.5, CREAM);
    band(shape, body, 98.4, 95.8, CREAM, { out: 0.35 });
    // Sits on the band, but at -30 rather than at the middle of the front.
    pinned(shape, body, -30, 97, 1.1, () => bow(shape, 3.6, CREAM, { tails: 2 }));
  },
};

// The flounce lies on chest and upper arms.
function shoulderBones(x: number, _y: number): Pull {
  // The arm's share grows with the distance from her middle, between 9 and 17, and is held to 0.6
  // so that the chest keeps a hold on the outermost cloth.
  const arm = 0.6 * smooth(9, 17, Math.abs(x));
  // The two shares add up to 1: an arm share of 0.3 leaves 0.7 to the chest.
  return [
    [bone.chest, 1 - arm],
    [x > 0 ? bone.armL : bone.armR, arm],
  ];
}
