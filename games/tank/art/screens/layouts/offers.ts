/*
 * Lays out two boxes as data for `boxScreen`: one lends a tank for a level, the other pays gold
 * day by day, with seven cells from `day`. `letters` equals the count of characters in the title,
 * and the `video` path begins with the name of a button among the children, so these must change
 * together. In the first box the text link, x 200 to 520, lies across both the tick box and the
 * small button, so that row has room for one or the other.
 */
import type { Layout } from '../../../../../engine/flat/description.ts';
import { key, link, picture, text, tickBox, top } from '../../../../../tools/art/kit/parts.ts';
import { board, boxScreen, digits, golden, rays, videoButton } from '../../../../../tools/art/kit/phone.ts';
import { corners } from '../../../../../tools/art/kit/sunburst.ts';
import { SOFT } from '../../../../../tools/art/kit/tones.ts';
import { strengthBar } from './strength.ts';

/** Before each level: a tank on trial. */
export const Push = boxScreen('Push', 'script/PanelPush', { letters: 4, video: 'addBut/video_ad' }, [
  ...board(top(40, 170, 640, 908), '试开坦克', ['pink', 'yellow', 'blue', 'green']),
  {
    is: 'node',
    name: 'push',
    ...top(82, 258, 556, 478),
    clip: true,
    children: [{ is: 'shape', color: '#CFE295', ...top(0, 0, 556, 478) }, rays(278, 239, 900, 0.45), corners],
  },
  picture('stand', top(134, 580, 452, 149)),
  { is: 'node', name: 'isShow', ...top(160, 256, 400, 400) },
  ...strengthBar(top(200, 280, 320, 36)),
  videoButton('addBut', top(92, 764, 536, 136), '开它出战', 58),
  key('fangqiBut', 'stop', top(612, 142, 96, 104), 'mark-close'),
  tickBox(top(84, 926, 280, 88), '试开这辆坦克'),
  videoButton('btn_shiyong', top(404, 928, 224, 88), '试开', 40),
  link('btn_nothank', '不用了，直接出发', top(200, 926, 320, 88), SOFT),
]);

/** Looks of a day: claimed, on offer, to come. */
const DAY_LOOKS = ['cell-equipped', 'cell-selected', 'cell-owned'];
/**
 * The steps are larger than the cell, which leaves gaps of 12 across and 10 down.
 */
const DAY = { width: 180, height: 180, across: 192, down: 190 };

function day(number: number): Layout {
  const isLast = number === 7;
  const at = number - 1;
  // Days 1 to 6 fill three columns and two rows: day 5 has `at` 4, so column 1 and row 1, at x 270
  // and y 442. The seventh is a strip beneath, as wide as the three columns together.
  const place = isLast
    ? top(78, 632, 564, 150)
    : top(78 + (at % 3) * DAY.across, 252 + Math.floor(at / 3) * DAY.down, DAY.width, DAY.height);
  const { width = 0, height = 0 } = place;
  const words = { name: 'day', face: 'title' } as const;
  // All three looks and the tick start unseen, each under a name by which a script can switch it
  // on.
  return {
    is: 'node',
    name: `item${number}`,
    ...place,
    origin: 'middle',
    children: [
      ...DAY_LOOKS.map((skin) => picture(skin, top(0, 0, width, height), { name: skin, visible: false })),
      ...(isLast
        ? [
            text('第7天', 32, top(30, 40, 100, 56), words),
            picture('coins', top(158, 6, 124, 124)),
            golden('goldTex', '700', 80, top(290, 24, 180, 90)),
          ]
        : [
            text(`第${number}天`, 30, top(10, 14, 160, 44), words),
            picture('coin', top(56, 55, 68, 68)),
            digits('goldTex', '100', 40, top(10, 119, 160, 44)),
          ]),
      picture('tick', top(width - 48, -6, 58, 58), { name: 'get', visible: false }),
    ],
  };
}

/** After a win on a new day: that day's gold. */
export const Sign = boxScreen('Sign', 'script/PanelSignIn', { letters: 4, video: 'adButton/video_ad' }, [
  ...board(top(30, 170, 660, 936), '每日签到', ['green', 'yellow', 'red', 'blue']),
  ...[1, 2, 3, 4, 5, 6, 7].map(day),
  videoButton('adButton', top(78, 808, 564, 132), '双倍领取', 58),
  link('closeButton', '只领一份', top(200, 950, 320, 88), SOFT),
]);
