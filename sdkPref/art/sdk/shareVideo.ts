import type { Layout } from '../../../engine/flat/description.ts';
import { blocks, key, picture, text, top, wordButton } from '../../../tools/art/kit/parts.ts';
import { board, boxMotion, SCREEN, shade } from '../kit.ts';

/** Offers to send the last recording to friends. */
export const shareVideo: Layout = {
  is: 'panel',
  name: 'ShareVideo',
  ...SCREEN,
  touch: 'solid',
  transitions: boxMotion('box', 'title'),
  scripts: [{ is: 'SDK/res/sdk/ShareVideo' }],
  children: [
    shade,
    {
      ...board('box', { width: 640, height: 660, stretch: { centerX: 0, centerY: -20 } }),
      origin: 'middle',
      children: [
        picture('rays', top(42, 92, 556, 250)),
        picture('video', top(230, 126, 180, 180)),
        text('把刚才的精彩瞬间发给好友看看', 32, top(42, 366, 556, 50)),
        wordButton('share', 'play', top(52, 446, 536, 136), '分享录屏', 61),
        blocks('title', '精彩录屏', 125, top(0, -59, 640, 139), ['yellow', 'green', 'red', 'blue']),
        key('close', 'stop', top(573, -30, 96, 104), 'mark-close'),
      ],
    },
  ],
};
