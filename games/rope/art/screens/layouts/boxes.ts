import { come } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { boxIn, boxOut, settingsBox } from '../../../../../tools/art/kit/boxes.ts';
import {
  blocks,
  cover,
  full,
  link,
  middle,
  picture,
  text,
  top,
  wordButton,
} from '../../../../../tools/art/kit/parts.ts';
import { SOFT } from '../../../../../tools/art/kit/tones.ts';
import { empty, golden, use, videoButton } from './pieces.ts';

// Boxes over the scene: settings, offers, what was found.

/** A board with its title and whatever lies on it. It stops touches, so that only the cover closes the box. */
function board(y: number, height: number, words: string, parts: Layout[]): Layout {
  return {
    is: 'node',
    name: 'board',
    touch: 'solid',
    origin: 'middle',
    ...middle(55, y, 640, height),
    children: [
      picture('panel-board', top(0, 0, 640, height)),
      blocks('title', words, 118, top(0, -66, 640, 132), ['red', 'yellow', 'green', 'blue']),
      ...parts,
    ],
  };
}

/** Parts that stand over the board come and go with it. */
const IN = { scale: 0.6, alpha: 0 } as const;
const with_ = (parts: string[]) => come(parts, IN, { ms: 320, ease: 'backOut' });
const out = (parts: string[]) => [
  ...boxOut('board'),
  ...parts.map((on) => ({ on, ms: 140, to: { alpha: 0 } })),
];

export const Setting: PanelLayout = settingsBox({
  cover: 'bg',
  board: 'bgImg',
  sound: 'Btn_sound',
  music: 'Btn_music',
  shake: 'Btn_shake',
  close: 'Btn_close',
  open: 'Ani_show',
  shut: 'Ani_close',
  opensItself: true,
});

export const btn_unlock: Layout = videoButton(
  520,
  148,
  top(92, 22, 84, 84),
  '免费拿走',
  58,
  top(186, 24, 250, 80),
);

/** Something to wear, free for a video. */
export const GetProp: PanelLayout = {
  is: 'panel',
  touch: 'solid',
  ...full,
  transitions: [
    { name: 'Ani_open', auto: 1, steps: [...boxIn(4, 'board', 'bg'), ...with_(['Item', 'Btn_unlock'])] },
  ],
  children: [
    { ...cover(), name: 'bg' } as Layout,
    board(194, 886, '免费装备', [
      picture('rays-sky', top(42, 142, 556, 330)),
      text('看视频，它就归你了', 34, top(40, 490, 560, 52)),
    ]),
    { is: 'slot', name: 'Item', origin: 'middle', ...middle(225, 348, 300, 300) },
    empty,
    use('btn_unlock', 'Btn_unlock', middle(115, 758, 520, 148)),
    link('Btn_close', '不用了，直接开始', middle(215, 922, 320, 92), SOFT),
  ],
};

/** The hook of the beginning hangs down, each a little aslant in its own way; `tilt` in degrees. */
const hook = (nth: number, x: number, tilt: number): Layout => ({
  is: 'slot',
  name: `hook${nth}`,
  url: 'res/Other/icon/Arrow.png',
  angle: tilt,
  origin: 'middle',
  ...top(x, 14, 200, 200),
});

/** One more hook hangs at the hand. */
export const Unlock: PanelLayout = {
  is: 'panel',
  touch: 'solid',
  ...full,
  controllers: [
    {
      name: 'number',
      pages: [
        { 'Item/three': { visible: false } },
        {
          Txt_title: { text: '第 3 个飞钩' },
          Txt_info: { text: '先钩住三个坏蛋，再一起甩飞!' },
          'Item/two': { visible: false },
        },
      ],
    },
  ],
  transitions: [
    {
      name: 'Ani_autoPlay',
      auto: 1,
      steps: [
        ...boxIn(3, 'board'),
        ...with_(['Txt_title', 'Txt_info', 'Btn_ok']),
        ...come(
          ['Item/two/hook0', 'Item/two/hook1', 'Item/three/hook0', 'Item/three/hook1', 'Item/three/hook2'],
          { shiftY: -160, alpha: 0 },
          { ms: 260, at: 320, apart: 120, ease: 'bounceOut' },
        ),
      ],
    },
    { name: 'Ani_close', steps: out(['Txt_title', 'Txt_info', 'Btn_ok', 'Item']) },
  ],
  children: [
    { ...cover(), name: 'n0' } as Layout,
    board(290, 760, '新飞钩', [picture('rays-gold', top(42, 86, 556, 330))]),
    golden('第 2 个飞钩', 46, middle(175, 636, 400, 64), 'Txt_title'),
    empty,
    text('先钩住两个坏蛋，再一起甩飞!', 34, middle(115, 728, 520, 52), { name: 'Txt_info' }),
    wordButton('Btn_ok', 'play', middle(155, 806, 440, 148), '试试看', 60),
    {
      is: 'node',
      name: 'Item',
      ...middle(107, 396, 536, 240),
      children: [
        { is: 'node', name: 'two', children: [hook(0, 70, 10), hook(1, 266, -58)] },
        { is: 'node', name: 'three', children: [hook(0, 0, 10), hook(1, 168, -24), hook(2, 336, -58)] },
      ],
    },
  ],
};

/** What opens a chest; more of them cost videos. */
const keys: Layout = {
  is: 'node',
  name: 'keys',
  ...middle(165, 700, 420, 170),
  children: [
    ...[0, 1, 2].map((nth) => picture('key', top(72 + nth * 96, 0, 84, 84))),
    text('3 把钥匙，开 1 个宝箱', 36, top(0, 96, 420, 56)),
  ],
};

/** What a chest held. Its keys lie below the chests, where no finger taps that is about to open the next one. */
export const Box: PanelLayout = {
  is: 'panel',
  touch: 'solid',
  ...full,
  transitions: [
    { name: 't0', steps: [] },
    {
      name: 't1',
      steps: [
        // Invisible, not only clear: whoever taps on for the next chest would leave the room.
        { on: 'Btn_nothanks', at: 1200, from: { visible: false }, to: { visible: true } },
        { on: 'Btn_nothanks', at: 1200, ms: 250, from: { alpha: 0 }, to: { alpha: 1 } },
      ],
    },
    {
      name: 'Ani_close',
      steps: out(['Txt_number', 'Item', 'keys', 'Btn_continue', 'Btn_ad', 'Btn_nothanks']),
    },
    {
      name: 'Ani_open',
      auto: 1,
      steps: [...boxIn(3, 'board'), ...with_(['Txt_number', 'Item', 'keys', 'Btn_continue', 'Btn_ad'])],
    },
  ],
  children: [
    { ...cover(), name: 'n0' } as Layout,
    board(234, 954, '开宝箱', [picture('rays-gold', top(42, 112, 556, 330))]),
    golden('100', 104, middle(355, 430, 250, 160), 'Txt_number'),
    picture('coins', middle(130, 406, 210, 210), { name: 'Item', origin: 'middle' }),
    wordButton('Btn_continue', 'play', middle(115, 892, 520, 148), '收下金币', 60),
    wordButton('Btn_ad', 'video', middle(115, 892, 520, 148), '再开一个', 58, { skin: 'video', size: 84 }),
    link('Btn_nothanks', '收下金币，去下一关', middle(195, 1046, 360, 92), SOFT),
    keys,
  ],
};

export const Reward: PanelLayout = {
  is: 'panel',
  touch: 'solid',
  ...full,
  transitions: [
    { name: 't0', steps: [] },
    { name: 'Ani_autoPlay', steps: [] },
  ],
  children: [
    { ...cover(), name: 'n0' } as Layout,
    board(234, 826, '奖励', [picture('rays-gold', top(42, 142, 556, 330))]),
    empty,
    { is: 'slot', name: 'Item', ...middle(225, 380, 300, 300) },
    wordButton('Btn_continue', 'play', middle(115, 742, 520, 148), '收下', 60),
  ],
};
