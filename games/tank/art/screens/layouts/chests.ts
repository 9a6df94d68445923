/*
 * Lays out the screen on which players open chests with keys. A board holds nine chest buttons in
 * a grid, and the keys lie before it in the corner. The larger buttons for more keys and for going
 * on start hidden in the place where the hint is seen, so they take turns with it. Node names are
 * what tells the parts apart, the chests by their number.
 */
import type { Layout } from '../../../../../engine/flat/description.ts';
import { goldPill } from '../../../../../tools/art/kit/goldPill.ts';
import {
  button,
  link,
  picture,
  tickBox,
  title,
  top,
  wordButton,
} from '../../../../../tools/art/kit/parts.ts';
import { board, boxScreen, FAR, rays, videoButton } from '../../../../../tools/art/kit/phone.ts';
import { INK } from '../../../../../tools/art/kit/tones.ts';
import { CHESTS } from '../../../save/pay.ts';

/**
 * For the tick box and the link, which lie below the board's lower edge at 170 + 728 = 898.
 */
const WHITE = '#FFFFFF';
/**
 * `across` and `down` are the steps from one chest to the next, so they must exceed width and
 * height: gaps of 8 and 10 remain.
 */
const CHEST = { width: 196, height: 188, across: 204, down: 198 };
/**
 * One slot for each key. The list is walked twice, so that every golden key lies exactly over an
 * empty one and hiding it uncovers that.
 */
const KEYS = [0, 1, 2];

/** A chest in its two states. On its front the open one says what was in it. */
function chest(number: number): Layout {
  // Numbers start at 1. Chest 5 gets column 4 % 3 = 1 and row 1, so its corner is at 58 + 204 =
  // 262 and 240 + 198 = 438.
  const [column, row] = [(number - 1) % 3, Math.floor((number - 1) / 3)];
  const { width, height, across, down } = CHEST;
  // Both states fill the same 180 by 158 frame, so swapping their visibility moves nothing. The
  // closed one shows at first.
  return {
    is: 'button',
    name: `BoxBtn${number}`,
    ...top(58 + column * across, 240 + row * down, width, height),
    children: [
      picture('panel-inset', top(0, 0, width, height)),
      picture('chest-open', top(8, 8, 180, 158), {
        name: 'open',
        origin: 'middle',
        visible: false,
        children: [title('+100', 42, top(10, 92, 160, 52), '#861414', { name: 'num', shrink: true })],
      }),
      picture('chest-closed', top(8, 8, 180, 158), {
        name: 'close',
        origin: 'middle',
        children: [
          picture('button-video', top(46, 106, 88, 70), {
            name: 'ad',
            visible: false,
            children: [picture('video', top(21, 6, 46, 46))],
          }),
        ],
      }),
    ],
  };
}

/** Golden for each key that is left. */
const keys: Layout = {
  is: 'node',
  name: 'keys',
  y: 24,
  width: 200,
  height: 80,
  stretch: { right: 20 },
  children: [
    picture('panel-night', top(0, 0, 200, 80)),
    ...KEYS.map((at) => picture('key-empty', top(8 + at * 60, 6, 64, 64))),
    ...KEYS.map((at) => picture('key', top(8 + at * 60, 6, 64, 64), { name: `key${at}` })),
  ],
};

/**
 * Takes no touches, as it only points at the chests above.
 */
const hint: Layout = {
  is: 'node',
  name: 'hint',
  ...top(0, 930, 720, 84),
  touch: 'none',
  children: [picture('hand', top(212, 8, 72, 72)), title('点一个宝箱', 44, top(288, 12, 220, 60), INK)],
};

/** After each win: nine chests and two keys. */
export const Box = boxScreen(
  'Box',
  'script/core/PanelBaoXiang',
  { letters: 3, video: 'addBut/video_ad' },
  [
    ...board(top(18, 170, 684, 728), '开宝箱', ['red', 'yellow', 'green'], 108),
    ...Array.from({ length: 9 }, (_, at) => chest(at + 1)),
    hint,
    { is: 'node', name: 'adBox', visible: false },
    {
      ...button('addBut', 'video', top(100, 914, 520, 132), {
        children: [
          picture('video', top(66, 18, 78, 78), { name: 'video_ad', origin: 'middle' }),
          title(`再来 ${CHESTS.videoKeys} 把`, 50, top(146, 12, 230, 84), 'video'),
          picture('key', top(380, 16, 76, 76)),
        ],
      }),
      visible: false,
    },
    { ...wordButton('closeBut', 'play', top(170, 914, 380, 132), '继续', 60), visible: false },
    tickBox(top(62, 1058, 330, 88), `看视频拿 ${CHESTS.videoKeys} 把钥匙`, WHITE),
    videoButton('btn_open', top(430, 1060, 228, 88), '领取', 40),
    link('btn_nothank', '不开了，继续', top(200, 1058, 320, 88), WHITE),
    // Only where the game is built into a phone app.
    { is: 'node', name: 'propityBox', visible: false },
  ],
  {
    behind: [rays(360, 520, FAR, 0.2)],
    before: [goldPill('gold'), keys],
  },
);
