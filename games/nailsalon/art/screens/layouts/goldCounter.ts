import type { Layout } from '../../../../../engine/flat/description.ts';
import { picture, text, top } from '../../../../../tools/art/kit/parts.ts';

/** The player's coins. It has the same place on all screens: where flying coins land. */
export const goldCounter = (): Layout => ({
  is: 'node',
  name: 'GoldSp',
  ...top(12, 83, 200, 76),
  scripts: [{ is: 'script/core/GoldSp' }],
  children: [
    picture('pill', top(0, 0, 200, 76)),
    picture('coin', top(8, 7, 58, 58)),
    text('0', 40, top(68, 12, 118, 46), { name: 'txt', face: 'title', align: 'left', shrink: true }),
  ],
});
