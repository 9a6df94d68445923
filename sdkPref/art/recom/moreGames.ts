import type { Layout } from '../../../engine/flat/description.ts';
import { blocks, button, key, text, top } from '../../../tools/art/kit/parts.ts';
import { board, boxMotion, SCREEN, shade } from '../kit.ts';

/** Another game of the house: the whole tile is its key. */
export const moreGameIcon: Layout = {
  ...button('MoreGameIcon', 'quiet', top(0, 0, 184, 213)),
  scripts: [{ is: 'SDK/res/recom/MoreGameTile' }],
  children: [
    { is: 'slot', name: 'picture', fit: 'fill', ...top(9, 9, 166, 156) },
    text('', 27, top(8, 164, 168, 36), {
      name: 'name',
      color: '#123A94',
      face: 'title',
      bold: false,
      shrink: true,
    }),
  ],
};

/** Other games of the house, three in a row. */
export const moreGameBox: Layout = {
  is: 'panel',
  name: 'MoreGameBox',
  ...SCREEN,
  touch: 'solid',
  transitions: boxMotion('box', 'title'),
  scripts: [{ is: 'SDK/res/recom/MoreGames' }],
  children: [
    shade,
    {
      ...board('box', { width: 660, height: 856, stretch: { centerX: 0, centerY: -23 } }),
      origin: 'middle',
      children: [
        { is: 'scroller', name: 'games', ...top(42, 90, 576, 690) },
        blocks('title', '更多好玩', 125, top(0, -59, 660, 139), ['pink', 'blue', 'yellow', 'green']),
        key('close', 'stop', top(593, -30, 96, 104), 'mark-close'),
      ],
    },
  ],
};
