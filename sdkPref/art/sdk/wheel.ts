import type { Layout } from '../../../engine/flat/description.ts';
import { link, picture, text, title, top, wordButton } from '../../../tools/art/kit/parts.ts';
import { SOFT } from '../../../tools/art/kit/tones.ts';
import { thinBoard } from '../kit.ts';

/** The widgets are drawn in a measure of their own. */
const SCALE = 1.3;
const WIDTH = 444;

/** The amount with its coin, both yellow in all games. */
function amount(y: number): Layout {
  return title('+300', 40, top(194, y, 190, 44), '#9C4B00', {
    name: 'itemNum',
    color: '#FFC933',
    align: 'left',
    children: [picture('coin', top(-42, 3, 38, 38))],
  });
}

function tick(y: number): Layout {
  const box = top(4, 27, 33, 33);
  return {
    is: 'button',
    name: 'checkBox',
    ...top(68, y, 307, 88),
    children: [
      picture('check-box', box),
      picture('check-mark', box, { name: 'checkMark', visible: false }),
      text('看视频拿更多金币', 24, top(44, 27, 263, 33), { name: 'tips', align: 'left' }),
    ],
  };
}

/** Everything below the dial or the bar. What stands on the same place is never seen together. */
function claims(y: number): Layout[] {
  return [
    amount(y),
    tick(y + 20),
    wordButton('btn_duobeilingqu', 'video', top(0, y + 94, WIDTH, 88), '翻倍领取', 40, {
      skin: 'video',
      name: 'ad',
      size: 54,
    }),
    wordButton('btn_lingqu', 'video', top(82, y + 186, 280, 88), '领取', 36, { skin: 'video', size: 46 }),
    link('btn_putonglingqu', '只领一份', top(82, y + 186, 280, 88), SOFT),
  ];
}

function widget(height: number, below: number): Omit<Layout & { is: 'node' }, 'name'> {
  return {
    is: 'node',
    width: WIDTH,
    height,
    pivot: 'middle',
    scale: SCALE,
    stretch: { centerX: 0, centerY: below },
  };
}

/** A pointer over a dial multiplies the reward of a win screen. */
export const endWheel: Layout = {
  ...widget(500, 110),
  name: 'endWheel',
  scripts: [{ is: 'SDK/res/sdk/endWheel' }],
  children: [
    thinBoard(SCALE, top(-36, 150, 516, 414)),
    picture('wheel-dial', top(16, 0, 412, 229), { name: 'wheel' }),
    {
      is: 'node',
      name: 'pointer',
      ...top(222, 200, 76, 76),
      pivot: 'middle',
      children: [picture('wheel-arrow', top(14, -48, 48, 92)), picture('wheel-hub', top(0, 0, 76, 76))],
    },
    ...claims(232),
  ],
};

/** The same with a marker that slides along a bar. */
export const endRectangles: Layout = {
  ...widget(440, 140),
  name: 'endRectangles',
  scripts: [{ is: 'SDK/res/sdk/endRectangles' }],
  children: [
    thinBoard(SCALE, top(-36, 62, 516, 450)),
    picture('bar-cells', top(3, 20, 324, 104), {
      name: 'img_tiao',
      scale: 1.35,
      children: [picture('bar-marker', top(132, -21, 60, 140), { name: 'img_zb', stretch: { centerX: 0 } })],
    }),
    ...claims(180),
  ],
};
