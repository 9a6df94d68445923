import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { blocks, button, key, picture, text, tiles, title, top } from '../../../../../tools/art/kit/parts.ts';
import { bottom, screen } from '../../../../../tools/art/kit/phone.ts';
import { tabPages } from '../../../../../tools/art/kit/tabs.ts';
import { MOST } from '../../../dressing/choices.ts';
import { FREE_GOLD } from '../../../save/pay.ts';
import { goldCounter } from './counter.ts';
import { icon } from './offers.ts';

const TABS = [
  ['kind-dress', '定制'],
  ['kind-jewel', '饰品'],
  ['kind-spray', '颜色'],
  ['kind-pattern', '花纹'],
] as const;
/** Three rows and a piece of the fourth fit on the shortest phones: whoever can scroll sees that there is more. */
const ITEM = { width: 216, height: 224, across: 228, down: 236 };
const PAPER = '#FFF6EC';

/** The chosen tab goes over into the paper below it. */
const tab = ([skin, words]: readonly [string, string], at: number): Layout => ({
  is: 'button',
  name: `tab${at}`,
  face: { skin: 'tab-off', selected: 'tab-on', slice: [56, 56, 10, 56] },
  ...top(16 + at * 173, 0, 169, 100),
  children: [
    picture(skin, top(16, 20, 56, 56)),
    title(words, 34, top(70, 6, 92, 84), 'frame', { name: 'off' }),
    text(words, 34, top(70, 6, 92, 84), { name: 'on', face: 'title', visible: false }),
  ],
});

const item = (at: number): Layout => {
  const { width, height, across, down } = ITEM;
  return {
    is: 'button',
    name: `item${at}`,
    ...top(24 + (at % 3) * across, 18 + Math.floor(at / 3) * down, width, height),
    children: [
      picture('item', top(0, 0, width, height), { name: 'imgBg' }),
      icon('imgIcon', top(18, 12, 180, 132)),
      text('', 25, top(8, 138, 200, 36), { name: 'txtLevel', face: 'title' }),
      text('', 29, top(8, 173, 200, 38), { name: 'txtDesc', face: 'title', color: '#FFFFFF' }),
    ],
  };
};

export const Shop: PanelLayout = screen('Shop', 'scene/ShopDialog', [
  {
    is: 'node',
    name: 'bglayer',
    stretch: { left: 0, right: 0, top: 0, bottom: 0 },
    children: [
      {
        is: 'shape',
        color: '#FF9CC2',
        touch: 'solid',
        stretch: { left: 0, right: 0, top: -140, bottom: -300 },
      },
      { is: 'node', alpha: 0.4, y: -140, children: tiles('pattern-toys', 240, 3, 2) },
      { is: 'shape', color: PAPER, stretch: { left: 0, right: 0, top: 256, bottom: -300 } },
      blocks('title', '商店', 112, top(220, 34, 280, 124), ['yellow', 'blue']),
      key('btnClose', 'stop', top(604, 40, 96, 104), 'mark-close'),
      {
        is: 'panel',
        name: 'tabs',
        ...top(0, 160, 720, 100),
        children: TABS.map(tab),
        controllers: [{ name: 'tab', pages: tabPages(TABS.map((_, at) => `tab${at}`)) }],
      },
      {
        is: 'scroller',
        name: 'list',
        // Higher phones show more wares.
        stretch: { left: 0, right: 0, top: 260, bottom: 248 },
        children: [
          ...Array.from({ length: MOST }, (_, at) => item(at)),
          { is: 'node', ...top(0, 18 + Math.ceil(MOST / 3) * ITEM.down, 10, 1) },
        ],
      },
      {
        is: 'node',
        name: 'counter',
        ...bottom(0, 1032, 720, 248),
        children: [
          { is: 'shape', color: '#FFDDEA', touch: 'solid', ...top(0, 0, 720, 900) },
          button('btnVideo', 'video', top(20, 14, 262, 114), {
            children: [
              picture('video', top(22, 20, 54, 54), { name: 'video_ad', origin: 'middle' }),
              picture('coin', top(84, 24, 46, 46)),
              title(`+${FREE_GOLD}`, 40, top(128, 0, 126, 96), 'video', { shrink: true }),
            ],
          }),
          button('btnBuy', 'buy', top(298, 14, 402, 114), {
            children: [
              picture('coin', top(44, 22, 52, 52), { name: 'buyCoin' }),
              title('', 48, top(60, 0, 326, 96), 'buy', { name: 'txtBuy', shrink: true }),
            ],
          }),
        ],
      },
    ],
  },
  goldCounter(60),
]);
