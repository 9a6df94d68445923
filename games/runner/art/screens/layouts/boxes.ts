/*
 * Describes the boxes as plain data: a cover, a board with its contents on top, and an open
 * transition. The pause and the try-out box start hidden and become children of the main menu,
 * while the speed-up view has its own width and height and stands alone. Both offers end in the
 * same row from choice, at the same height.
 */
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { box, boxIn, settingsBox } from '../../../../../tools/art/kit/boxes.ts';
import {
  blocks,
  cover,
  full,
  link,
  picture,
  text,
  tickBox,
  title,
  top,
  wordButton,
} from '../../../../../tools/art/kit/parts.ts';
import { SOFT } from '../../../../../tools/art/kit/tones.ts';

// Boxes over the menu and the race: offers, the pause, the settings.

export const pauseBox: PanelLayout = {
  is: 'panel',
  name: 'Panel_stop',
  visible: false,
  ...full,
  transitions: [{ name: 'open', steps: boxIn(2) }],
  children: [
    cover(),
    box([
      picture('panel-board', top(65, 440, 620, 450)),
      blocks('title', '暂停', 118, top(255, 382, 240, 132), ['blue', 'yellow']),
      text('现在离开，这场比赛就不算了', 30, top(100, 560, 550, 60)),
      wordButton('btn_stop_no', 'play', top(117, 664, 318, 132), '继续跑', 54),
      wordButton('btn_stop_yes', 'quiet', top(447, 664, 186, 132), '离开', 42),
    ]),
  ],
};

/**
 * The mark on the large video buttons. The claim button in choice spreads it and lowers the size
 * to 54, because that button is only 96 high instead of 136.
 */
const videoMark = { skin: 'video', name: 'video', size: 78 };

/** Tick box on the left, claim and decline on its right or alone in the middle. */
const choice = (tick: string, declineName: string, decline: string, y: number): Layout[] => [
  tickBox(top(107, y, 270, 88), tick),
  wordButton(
    'btn_lingqu',
    'video',
    top(395, y - 6, 240, 96),
    '领取',
    40,
    { ...videoMark, size: 54 },
    { visible: false },
  ),
  link(declineName, decline, top(215, y - 4, 320, 88), SOFT),
];

/**
 * One offer comes after the other: where the first is declined, the next has the same words. On a slow phone it
 * is late, and whoever taps again must not find a video there.
 */
const DECLINE_Y = 970;

/**
 * The parts of the box are stacked closely: the main button ends at 824 + 136 = 960 and the claim
 * button begins at 970 - 6 = 964. Moving DECLINE_Y up by more than 4 would make them overlap, and
 * it moves the row in the try-out box as well.
 */
export const speedUpView: PanelLayout = {
  is: 'panel',
  width: 750,
  height: 1334,
  transitions: [{ name: 'open', steps: boxIn(4) }],
  children: [
    cover(),
    box([
      picture('panel-board', top(65, 346, 620, 770)),
      picture('rays-yellow', top(101, 420, 548, 316)),
      blocks('title', '加速冲刺', 120, top(125, 290, 500, 134), ['red', 'yellow', 'green', 'blue']),
      picture('battery', top(190, 450, 186, 186)),
      picture('battery', top(376, 450, 186, 186)),
      title('开局装满2节电池', 42, top(125, 642, 500, 70), 'play'),
      text('比赛中连点两下摇杆，立刻冲刺', 30, top(100, 748, 550, 56)),
      wordButton('btn_adGet', 'video', top(115, 824, 520, 136), '免费装上', 60, videoMark),
      ...choice('装满电池', 'btn_noThank', '不用了，谢谢', DECLINE_Y),
    ]),
  ],
};

/**
 * A pill with an icon and a word; its children are placed from the pill's own corner. Three pills
 * 164 wide at 112, 293 and 474 leave gaps of 17 and end at 638, which centres the row on 375, the
 * middle of the 750 wide screen.
 */
const kind = (x: number, icon: string, words: string): Layout => ({
  is: 'node',
  ...top(x, 706, 164, 74),
  children: [
    picture('pill', top(0, 0, 164, 74)),
    picture(icon, top(14, 8, 54, 54)),
    text(words, 32, top(66, 0, 92, 66), { face: 'title' }),
  ],
});

/**
 * The holder is an empty place, listed after the rays and before the title and pills, so what is
 * put into it lies between them.
 */
export const tryOutBox: PanelLayout = {
  is: 'panel',
  name: 'C_shiyong',
  visible: false,
  ...full,
  transitions: [{ name: 'open', steps: boxIn(4) }],
  children: [
    cover(),
    box([
      picture('panel-board', top(45, 212, 660, 900)),
      picture('rays-blue', top(81, 296, 588, 456)),
      { is: 'holder', name: 'kongtupian', ...top(135, 300, 480, 480) },
      blocks('title', '免费试穿', 120, top(125, 160, 500, 134), ['pink', 'yellow', 'blue', 'green']),
      kind(112, 'kind-spray', '喷漆'),
      kind(293, 'kind-skin', '皮肤'),
      kind(474, 'kind-trail', '特效'),
      wordButton('Btn_ljsy', 'video', top(115, 826, 520, 136), '穿上开跑', 54, videoMark),
      ...choice('看视频领取', 'btn_nothank', '不用了，直接跑', DECLINE_Y),
    ]),
  ],
};

/**
 * The whole layout comes from settingsBox; only the names of its parts are chosen here.
 */
export const settings: PanelLayout = settingsBox({
  cover: 'n0',
  board: 'board',
  sound: 'sound',
  music: 'music',
  shake: 'shake',
  close: 'close',
  open: 'open',
  shut: 'close',
});
