/*
 * Describes four dialogs as plain data, made once when the module loads: the weekly sign-in, the
 * settings, a new garment and free gold. Each hands boxScreen a name, a scene path, options and a
 * list of children that starts with the board. The amounts of gold are read from the save code's
 * adwards and FREE_GOLD, so the screens follow when those change. A `video` option is a path that
 * begins with a button's name: rename both together.
 */
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { key, link, picture, text, title, top, wordButton } from '../../../../../tools/art/kit/parts.ts';
import {
  board,
  boxScreen,
  GOLD_EDGE,
  golden,
  night,
  switchRow,
  videoButton,
} from '../../../../../tools/art/kit/phone.ts';
import { sunburst } from '../../../../../tools/art/kit/sunburst.ts';
import { SOFT } from '../../../../../tools/art/kit/tones.ts';
import { adwards, FREE_GOLD } from '../../../save/pay.ts';
import { goldCounter } from './counter.ts';
import { icon, plainTick } from './offers.ts';

/**
 * The steps are the cell's size plus a gap of 12: 136 + 12 across, 192 + 12 down.
 */
const DAY = { width: 136, height: 192, across: 148, down: 204 };

/** A day of the week: its gold, or the tick when it was signed. */
function day(number: number): Layout {
  // The last day is as wide as two cells and the gap between them: 2 * 136 + 12 = 284.
  const isLast = number === adwards.length;
  const at = number - 1;
  const width = isLast ? 284 : DAY.width;
  // Each background is named after its skin. Only cell-owned is visible at first; the other two
  // lie ready in the same place.
  const back = (skin: string, more = {}) =>
    picture(skin, top(0, 0, width, DAY.height), { name: skin, ...more });
  // Four cells to a row. Day 5 has at = 4, so it opens the second row at x 70, y 508. Day 7 has at
  // = 6 and starts at x 366; its double width ends at 650, flush with the fourth cell above.
  return {
    is: 'node',
    name: `item${number}`,
    ...top(70 + (at % 4) * DAY.across, 304 + Math.floor(at / 4) * DAY.down, width, DAY.height),
    children: [
      back('cell-owned'),
      back('cell-equipped', { visible: false }),
      back('cell-selected', { visible: false }),
      isLast
        ? picture('gift', top(24, 20, 104, 104), { name: 'prize' })
        : picture('coin', top(33, 13, 70, 70), { name: 'prize' }),
      title(
        `${adwards[at]}`,
        isLast ? 46 : 40,
        isLast ? top(130, 48, 148, 60) : top(0, 82, width, 50),
        GOLD_EDGE,
        {
          name: 'gold',
          color: '#FFC61F',
        },
      ),
      picture('tick', top(width / 2 - 38, 25, 76, 76), { name: 'tick', visible: false }),
      text(`第${number}天`, 30, top(0, 135, width, 40), { name: 'day', face: 'title' }),
    ],
  };
}

/**
 * There are as many day cells as entries in adwards. The hidden `done` note lies over the place of
 * getBtn, so the two should not be visible together.
 */
export const Sign: PanelLayout = boxScreen(
  'Sign',
  'scene/SignDialog',
  { letters: 4, video: 'getMoreBtn/video_ad' },
  [
    ...board(top(20, 214, 680, 552), '七天签到', ['pink', 'yellow', 'green', 'blue'], 112),
    ...adwards.map((_, at) => day(at + 1)),
    key('closeBtn', 'stop', top(612, 176, 96, 104), 'mark-close'),
    videoButton('getMoreBtn', top(100, 782, 520, 132), '领五倍', 58),
    wordButton('getBtn', 'play', top(210, 926, 300, 108), '领取', 48),
    videoButton('btn_lingqu', top(370, 1048, 300, 108), '领取', 44, 'mark'),
    plainTick(top(50, 1056, 296, 92)),
    { ...night('done', '今天签好啦，明天再来', 34, top(150, 934, 420, 84)), visible: false },
  ],
  { before: [goldCounter(60)] },
);

/**
 * Rows are 134 apart: 442, 576, 710. Each calls its switch `switch`, so it can only be told apart
 * by way of its row.
 */
const row = (name: string, at: number, mark: string, words: string): Layout =>
  switchRow(name, [92, 442 + at * 134], mark, words, { name: 'switch', skin: 'toggle-on' });

/**
 * Two signs in the title, two colours and `letters: 2`; the other boxes have four of each.
 */
export const Setting: PanelLayout = boxScreen('Setting', 'scene/SettingDialog', { letters: 2 }, [
  ...board(top(50, 346, 620, 566), '设置', ['yellow', 'blue'], 118),
  row('btnSound', 0, 'mark-sound', '音效'),
  row('btnMusic', 1, 'mark-music', '音乐'),
  row('btnRock', 2, 'mark-vibrate', '震动'),
  key('btnClose', 'stop', top(600, 318, 96, 104), 'mark-close'),
]);

/**
 * Sunburst and icon are both centred on x 360, so move them together.
 */
export const Unlock: PanelLayout = boxScreen('Unlock', 'scene/UnlockDialog', { letters: 4 }, [
  ...board(top(50, 218, 620, 800), '新衣到手', ['yellow', 'pink', 'green', 'blue'], 112),
  sunburst('gold', top(92, 300, 536, 500)),
  icon('imgIcon', top(170, 330, 380, 430)),
  wordButton('btnUse', 'play', top(110, 822, 500, 140), '立即制作', 62),
  key('btnClose', 'stop', top(600, 188, 96, 104), 'mark-close'),
]);

export const AdGetDiamond: PanelLayout = boxScreen(
  'AdGetDiamond',
  'scene/AdGetDiamond',
  { letters: 4, video: 'btn_adGet/video_ad' },
  [
    ...board(top(50, 268, 620, 700), '免费金币', ['yellow', 'green', 'pink', 'blue'], 112),
    sunburst('gold', top(92, 350, 536, 296)),
    picture('coins', top(270, 362, 180, 180)),
    golden('amount', `+${FREE_GOLD}`, 84, top(160, 540, 400, 100)),
    videoButton('btn_adGet', top(100, 676, 520, 136), '看视频领取', 54),
    videoButton('btn_lingqu', top(210, 824, 300, 100), '领取', 44, 'mark'),
    link('btn_nothank', '不用了', top(200, 830, 320, 88), SOFT),
    key('btn_close', 'stop', top(600, 238, 96, 104), 'mark-close'),
    plainTick(top(212, 996, 296, 92)),
  ],
);
