/*
 * Lays out three boxes: the gifts of a week, the offer of a free customer, and the question to
 * whoever leaves a video early. `day` builds one cell from the table of gifts, and `UISign` maps
 * the numbers 1 to 7 through it. There `slice(1)` drops the first part of the board, because
 * `frame` brings its own panel in the same place, with the cells as its children. `VideoTip`
 * spreads a finished box and then sets `scripts` to an empty list, which must come after the
 * spread to win.
 */
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { key, link, picture, text, top, wordButton } from '../../../../../tools/art/kit/parts.ts';
import { board, boxScreen, digits, night, videoButton } from '../../../../../tools/art/kit/phone.ts';
import { sunburst } from '../../../../../tools/art/kit/sunburst.ts';
import { SOFT } from '../../../../../tools/art/kit/tones.ts';
import { signTool, TRIAL_COINS } from '../../../tables/pay.ts';
import { goldCounter } from './goldCounter.ts';

/**
 * `across` and `down` are steps from cell to cell, which leaves gaps of 12 and 10. Four columns
 * take 3 * 142 + 130 = 556, so the margin in the 640 wide frame is 42 on both sides.
 */
const CELL = { width: 130, height: 196, across: 142, down: 206 };

/** A day of the week: its gift, and the tick when it has been taken. */
function day(number: number): Layout {
  // Days count from 1, places from 0. Day 5 has place 4: column 0 of the second row, at 42, 294 in
  // the frame.
  const at = number - 1;
  const { height, across, down } = CELL;
  // The last day fills two columns and the gap between them: 130 + 142 = 272. It starts in the
  // third column, so the second row ends flush with the first.
  const width = number === 7 ? 272 : CELL.width;
  // A day without an entry here shows coins instead. The second value of an entry counts from 0
  // but the files from 1, hence the + 1 in the path.
  const tool = signTool[number];
  // The height is three quarters of this. The sum for the top keeps the middle of either size at
  // 79: 34.75 + 44.25 for the narrow one, 7.75 + 71.25 for the wide one.
  const wide = number === 7 ? 190 : 118;
  // The order matters: the mask lies over the gift and its number, the tick over the mask. Mask,
  // tick and ring start hidden and have names by which they can be found. The middle origin lets
  // the cell breathe without drifting to one side.
  return {
    is: 'panel',
    name: `item${number}`,
    ...top(82 - 40 + (at % 4) * across, 324 - 236 + Math.floor(at / 4) * down, width, height),
    origin: 'middle',
    children: [
      picture('cell-owned', top(0, 0, width, height)),
      tool
        ? picture(
            `res/image/shop/${tool[0]}_${tool[1] + 1}.png`,
            top((width - wide) / 2, 20 + (118 - wide * 0.75) / 2, wide, wide * 0.75),
          )
        : picture('coin', top((width - 72) / 2, 14, 72, 72)),
      digits('gold', '', 38, top(0, 90, width, 44)),
      picture('sign-mask', top(0, 0, width, height), {
        name: 'sign_mask',
        slice: [34, 34, 34, 34],
        visible: false,
      }),
      picture('tick', top((width - 78) / 2, 36, 78, 78), { name: 'gou', visible: false }),
      text(`第${number}天`, 28, top(0, 137, width, 40), { face: 'title' }),
      picture('ring', top(-7, -7, width + 14, height + 12), {
        name: 'today',
        slice: [50, 50, 50, 50],
        visible: false,
      }),
    ],
    transitions: [
      {
        name: 'breathe',
        steps: [{ ms: 1200, from: { scale: 1 }, to: { scale: 1.04 }, swings: 1, ease: 'sineInOut' }],
      },
    ],
  };
}

/** A gift for each day of seven. */
export const UISign: PanelLayout = boxScreen(
  'UISign',
  'script/core/UISign',
  { letters: 4, video: 'getMoreBtn/video_ad', cover: 'bg' },
  [
    {
      is: 'node',
      name: 'frame',
      ...top(40, 236, 640, 560),
      children: [
        picture('panel-board', top(0, 0, 640, 560), { touch: 'solid' }),
        ...[1, 2, 3, 4, 5, 6, 7].map(day),
      ],
    },
    ...board(top(40, 236, 640, 560), '七天签到', ['pink', 'yellow', 'green', 'blue'], 116).slice(1),
    wordButton('getBtn', 'play', top(160, 814, 400, 116), '领取', 56),
    videoButton('getMoreBtn', top(100, 942, 520, 128), '领双份', 56),
    key('closeBtn', 'stop', top(604, 206, 96, 104), 'mark-close'),
  ],
  { before: [goldCounter()] },
);

/** A customer for whom everything is free, for a video. */
export const TryUseDialog: PanelLayout = boxScreen(
  'TryUseDialog',
  'script/core/TryUseDialog',
  { letters: 4, video: 'videoBtn/video_ad' },
  [
    ...board(top(40, 186, 640, 890), '贵宾到店', ['pink', 'yellow', 'blue', 'green'], 118),
    sunburst('violet', top(84, 268, 552, 456)),
    picture('', top(100, 300, 520, 371), { name: 'icon' }),
    night('offer', `款式随便用，完工稳得 ${TRIAL_COINS} 金币`, 30, top(118, 640, 484, 66)),
    videoButton('videoBtn', top(100, 748, 520, 136), '接待贵宾', 60),
    link('passBtn', '不用了，下次吧', top(180, 906, 360, 88), SOFT),
    key('Btn_OPClose', 'stop', top(606, 158, 96, 104), 'mark-close'),
  ],
);

/** Whoever leaves a video early is asked. Whoever opens it gives its keys their meaning. */
export const VideoTip: PanelLayout = {
  ...boxScreen('VideoTip', '', { letters: 4 }, [
    ...board(top(60, 420, 600, 420), '看完有奖', ['pink', 'yellow', 'green', 'blue'], 112),
    text('看完整个视频才能领奖励哦', 36, top(80, 520, 560, 80), { face: 'title' }),
    wordButton('leave', 'quiet', top(90, 650, 240, 120), '不看了', 48),
    wordButton('goOn', 'video', top(350, 650, 280, 120), '继续看', 48),
  ]),
  scripts: [],
};
