import { come, leave } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout, TransitionLayout } from '../../../../../engine/flat/description.ts';
import {
  blocks,
  cover,
  full,
  key,
  link,
  middle,
  picture,
  text,
  tickBox,
  title,
  top,
  wordButton,
} from '../../../../../tools/art/kit/parts.ts';
import { SOFT } from '../../../../../tools/art/kit/tones.ts';

// Boxes over the menu and the race: offers, the pause, the settings.

/** How boxes come. */
const boxIn = (name: string, letters: number): TransitionLayout => ({
  name,
  steps: [
    { on: 'n0', ms: 160, from: { alpha: 0 }, to: { alpha: 1 } },
    ...come(['box'], { scale: 0.6, alpha: 0 }, { ms: 320, ease: 'backOut' }),
    ...come(
      Array.from({ length: letters }, (_, at) => `box/title/block${at}`),
      { shiftY: -60, alpha: 0 },
      { ms: 260, at: 160, apart: 60, ease: 'bounceOut' },
    ),
  ],
});
/** What lies on the board, about whose middle the box grows. */
const box = (children: Layout[]): Layout => ({
  is: 'node',
  name: 'box',
  ...middle(0, 0, 750, 1334),
  origin: 'middle',
  children,
});

export const pauseBox: PanelLayout = {
  is: 'panel',
  name: 'Panel_stop',
  visible: false,
  ...full,
  transitions: [boxIn('open', 2)],
  children: [
    cover(),
    box([
      picture('panel-board', top(65, 440, 620, 450)),
      blocks('title', '暂停', 118, top(255, 382, 240, 132), ['blue', 'yellow']),
      text('现在离开,这场比赛就不算了', 30, top(100, 560, 550, 60)),
      wordButton('btn_stop_no', 'play', top(117, 664, 318, 132), '继续跑', 54),
      wordButton('btn_stop_yes', 'quiet', top(447, 664, 186, 132), '离开', 42),
    ]),
  ],
};

const videoMark = { skin: 'video', name: 'video', size: 78 };

/** Tick box on the left, claim and decline on its right or alone in the middle. */
const choice = (declineName: string, y: number): Layout[] => [
  tickBox(top(107, y, 270, 88), '看视频领取'),
  wordButton(
    'btn_lingqu',
    'video',
    top(395, y - 6, 240, 96),
    '领取',
    40,
    { skin: 'video', size: 54 },
    { visible: false },
  ),
  link(declineName, '不用了,直接跑', top(215, y - 4, 320, 88), SOFT),
];

export const speedUpView: PanelLayout = {
  is: 'panel',
  width: 750,
  height: 1334,
  transitions: [boxIn('open', 4)],
  children: [
    cover(),
    box([
      picture('panel-board', top(65, 288, 620, 770)),
      picture('rays-yellow', top(101, 362, 548, 316)),
      blocks('title', '加速冲刺', 120, top(125, 232, 500, 134), ['red', 'yellow', 'green', 'blue']),
      picture('battery', top(190, 392, 186, 186)),
      picture('battery', top(376, 392, 186, 186)),
      title('开局装满2节电池', 42, top(125, 584, 500, 70), 'play'),
      text('比赛中连点两下摇杆,立刻冲刺', 30, top(100, 690, 550, 56)),
      wordButton('btn_adGet', 'video', top(115, 766, 520, 136), '免费装上', 60, videoMark),
      ...choice('btn_noThank', 912),
    ]),
  ],
};

const kind = (x: number, icon: string, words: string): Layout => ({
  is: 'node',
  ...top(x, 706, 164, 74),
  children: [
    picture('pill', top(0, 0, 164, 74)),
    picture(icon, top(14, 8, 54, 54)),
    text(words, 32, top(66, 0, 92, 66), { face: 'title' }),
  ],
});

export const tryOutBox: PanelLayout = {
  is: 'panel',
  name: 'C_shiyong',
  visible: false,
  ...full,
  transitions: [boxIn('open', 4)],
  children: [
    cover(),
    box([
      picture('panel-board', top(45, 212, 660, 900)),
      picture('rays-blue', top(81, 296, 588, 456)),
      { is: 'holder', name: 'kongtupian', ...top(135, 268, 480, 480) },
      blocks('title', '免费试穿', 120, top(125, 160, 500, 134), ['pink', 'yellow', 'blue', 'green']),
      kind(112, 'kind-spray', '喷漆'),
      kind(293, 'kind-skin', '皮肤'),
      kind(474, 'kind-trail', '特效'),
      wordButton('Btn_ljsy', 'video', top(115, 826, 520, 136), '穿上去比赛', 54, videoMark),
      ...choice('btn_nothank', 970),
    ]),
  ],
};

function toggle(name: string, y: number, mark: string, words: string): Layout {
  return {
    is: 'button',
    name,
    ...top(107, y, 536, 118),
    children: [
      {
        is: 'node',
        name: 'row',
        ...top(0, 0, 536, 118),
        children: [
          picture('panel-inset', top(0, 0, 536, 118)),
          picture('key-frame', top(20, 16, 78, 84)),
          picture(mark, top(34, 28, 50, 50)),
          text(words, 42, top(122, 0, 200, 116), { face: 'title', align: 'left' }),
          picture('toggle-off', top(381, 19, 136, 80)),
        ],
      },
      picture('toggle-on', top(381, 19, 136, 80)),
    ],
  };
}

/** Its parts are found by their places: cover, board, title, three switches, close. */
export const settings: PanelLayout = {
  is: 'panel',
  width: 750,
  height: 1334,
  transitions: [
    {
      name: 'open',
      steps: [
        { on: 'n0', ms: 160, from: { alpha: 0 }, to: { alpha: 1 } },
        ...come(
          ['board', 'title', 'sound', 'music', 'shake', 'close'],
          { shiftY: 80, alpha: 0 },
          { ms: 320, apart: 20, ease: 'backOut' },
        ),
      ],
    },
    {
      name: 'close',
      steps: [
        { on: 'n0', ms: 140, from: { alpha: 1 }, to: { alpha: 0 } },
        ...leave(
          ['board', 'title', 'sound', 'music', 'shake', 'close'],
          { shiftY: 60, alpha: 0 },
          { ms: 140, ease: 'quadIn' },
        ),
      ],
    },
  ],
  children: [
    cover(),
    { ...picture('panel-board', middle(65, 388, 620, 580)), name: 'board' },
    blocks('title', '设置', 118, middle(255, 332, 240, 132), ['yellow', 'green']),
    { ...toggle('sound', 484, 'mark-sound', '音效'), ...middle(107, 484, 536, 118) } as Layout,
    { ...toggle('music', 618, 'mark-music', '音乐'), ...middle(107, 618, 536, 118) } as Layout,
    { ...toggle('shake', 752, 'mark-vibrate', '震动'), ...middle(107, 752, 536, 118) } as Layout,
    key('close', 'stop', middle(622, 360, 96, 104), 'mark-close'),
  ],
};
