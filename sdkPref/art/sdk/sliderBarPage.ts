/*
 * Describes a box with a title, three numbered steps and a row of buttons, and hands the buttons
 * and the third step to the script by path. Several nodes share one place as alternatives: the two
 * titles, and the buttons 'ok' and 'jump' over 'video' and 'get'. The layout hides none of them,
 * so what is seen together is not settled here.
 */
import type { Layout } from '../../../engine/flat/description.ts';
import { blocks, button, key, picture, text, title, top, wordButton } from '../../../tools/art/kit/parts.ts';
import { board, boxMotion, SCREEN, shade } from '../kit.ts';

/**
 * Titles and the button row take their width from here too, so they follow the board when it
 * changes.
 */
const BOX = { width: 640, height: 1000 };
/**
 * Both titles use this place: they start 59 units above the board's edge and reach 80 into it.
 */
const TITLE = top(0, -59, BOX.width, 139);
/** A step: a number, what to do, and a picture of it. */
const STEP = { width: 552, height: 204, apart: 216 };
const PICTURES = 'sdkRes/sdk/Shortcut/';

/**
 * The number is at once the node's name, the printed digit and the position, so it must be a
 * numeral. Steps '1', '2' and '3' start at 56, 272 and 488, and a height of 204 leaves 12 units
 * between them. Renaming '3' would also break the script's path 'box/info/3'.
 */
function step(number: string, children: Layout[]): Layout {
  return picture(
    'panel-inset',
    top(0, 56 + (Number(number) - 1) * STEP.apart, STEP.width, number === '3' ? 208 : STEP.height),
    {
      name: number,
      children: [
        {
          is: 'shape',
          oval: true,
          color: '#123A94',
          ...top(14, 14, 54, 54),
          children: [{ is: 'shape', oval: true, color: '#2F8BFF', ...top(5, 5, 44, 44) }],
        },
        title(number, 34, top(14, 14, 54, 54)),
        ...children,
      ],
    },
  );
}

/**
 * The name serves for the node and for its file. The picture ends at 534, which leaves 18 units to
 * the step's right edge.
 */
const guide = (name: string): Layout => ({
  is: 'picture',
  name,
  skin: `${PICTURES}tt/${name}.png`,
  ...top(284, 14, 250, 176),
});
/**
 * Ends at 13 + 268 = 281, just short of the picture at 284. It sets no name, so step '2' spreads
 * the result to add one.
 */
const todo = (words: string) =>
  text(words, 34, top(13, 82, 268, 52), { face: 'title', bold: false, shrink: true });

/**
 * 'video' (44 to 374) and 'get' (386 to 596) stand side by side. 'ok' and 'jump' both span 120 to
 * 520, the middle of the board, and so overlap them and each other.
 */
const buttons: Layout = {
  is: 'node',
  name: 'btn',
  width: BOX.width,
  height: 185,
  stretch: { bottom: 0 },
  children: [
    button('video', 'video', top(44, 0, 330, 112), {
      children: [
        picture('video', top(44, 18, 60, 60)),
        title('领取', 44, top(112, 0, 100, 94), 'video'),
        { is: 'picture', name: 'num', skin: `${PICTURES}num/2.png`, ...top(222, 14, 88, 68) },
      ],
    }),
    wordButton('get', 'play', top(386, 0, 210, 112), '领取', 44),
    wordButton('ok', 'play', top(120, 0, 400, 112), '知道了', 46),
    wordButton('jump', 'play', top(120, 0, 400, 112), '打开侧边栏', 46),
  ],
};

/** Shows how to find the game in the host's side bar, and pays whoever came from there. */
export const sliderBarPage: Layout = {
  is: 'panel',
  name: 'sliderBarPage',
  ...SCREEN,
  touch: 'solid',
  transitions: boxMotion('box', 'title'),
  scripts: [
    {
      is: 'SDK/res/sdk/sliderBar/SliderBar',
      with: {
        closeBtn: { node: 'box/closeBtn' },
        okBtn: { node: 'box/btn/ok' },
        getBtn: { node: 'box/btn/get' },
        videoBtn: { node: 'box/btn/video' },
        jumpBtn: { node: 'box/btn/jump' },
        rewardNode: { node: 'box/info/3' },
      },
    },
  ],
  children: [
    shade,
    {
      ...board('box', { ...BOX, stretch: { centerX: 0, centerY: -7 } }),
      origin: 'middle',
      children: [
        blocks('title', '侧栏有礼', 125, TITLE, ['red', 'yellow', 'green', 'blue']),
        blocks('titleGuide', '快速进入', 125, TITLE, ['blue', 'yellow', 'green', 'pink']),
        {
          is: 'node',
          name: 'info',
          ...top(44, 94, STEP.width, 640),
          children: [
            {
              is: 'node',
              name: 'tips',
              ...top(0, 0, STEP.width, 44),
              children: [text('', 30, top(0, 0, STEP.width, 44), { name: 'label' })],
            },
            step('1', [todo('打开侧边栏'), guide('list_1')]),
            step('2', [
              guide('list_2'),
              {
                is: 'node',
                name: '2',
                children: [{ ...todo(''), name: 'name' }],
              },
              { is: 'slot', name: 'icon', ...top(307, 76, 46, 46) },
              text('', 26, top(361, 80, 110, 38), { name: 'name', shrink: true }),
            ]),
            step('3', [
              todo('领取奖励'),
              picture('rays-yellow', top(284, 14, 250, 180)),
              { is: 'slot', name: 'icon', ...top(299, 44, 112, 112) },
              title('', 44, top(413, 76, 110, 60), '#9C4B00', {
                name: 'num',
                color: '#FFC933',
                shrink: true,
              }),
            ]),
          ],
        },
        buttons,
        key('closeBtn', 'stop', top(573, -30, 96, 104), 'mark-close'),
      ],
    },
  ],
};
