/*
 * Describes a page with a three by three grid of chests, a counter, a timer, two buttons and a
 * text plate. Each chest stacks the pictures 'light', 'closed' and 'open' on one centre, and its
 * clips show, hide and move them by those names. 'animation' puts the chest back to closed,
 * 'animation2' jumps and swaps closed for open, 'animation4' turns the light once in 12 seconds,
 * and 'wag' rocks the closed chest. A picture's name, its file and the steps of the clips must
 * therefore change together.
 */
import { set } from '../../../engine/flat/compose.ts';
import type { Layout, StepLayout, TransitionLayout } from '../../../engine/flat/description.ts';
import { blocks, full, picture, text, tiles, title, top, wordButton } from '../../../tools/art/kit/parts.ts';
import { centred, pageMotion, paper, SCREEN } from '../kit.ts';

/**
 * Side of a chest. With the cells 226 by 220 apart, 26 units stay free between neighbours across
 * and 20 down.
 */
const SIZE = 200;
/** From one chest to the next; the middle one stands in the middle of the grid. */
const APART = { x: 226, y: 220 };
/**
 * The base of the dark plates; each spreads it and adds its own name, corner and place. `as const`
 * keeps `is` the literal 'shape' instead of a plain string, which the layout type can tell apart
 * from other kinds.
 */
const GLASS = { is: 'shape', color: '#1C2755', opacity: 0.72 } as const;

/**
 * Centres a square picture of any size on the chest. The light of 280 starts at (200 - 280) / 2 =
 * -40 and so juts out by 40 on each side, while a picture of 200 starts at 0. The name also picks
 * the file.
 */
const part = (name: string, size: number): Layout => ({
  is: 'picture',
  name,
  skin: `sdkRes/sdk/chest/${name}.png`,
  ...top((SIZE - size) / 2, (SIZE - size) / 2, size, size),
  origin: 'middle',
  touch: 'none',
});

/**
 * The closed chest is squashed for 120 ms, then rises 24 units until 200 ms. There the open one
 * takes over at the same height, which hides the swap, and bounces down until 500 ms while the
 * light grows. The 200 here and in the two `set` calls of 'animation2' must stay equal, or both
 * chests or neither would be seen for a moment.
 */
const JUMP: StepLayout[] = [
  { on: 'closed', to: { scaleX: 1.08, scaleY: 0.88 }, ms: 120, ease: 'quadOut' },
  { on: 'closed', at: 120, to: { scaleX: 1, scaleY: 1, shiftY: -24 }, ms: 80, ease: 'quadOut' },
  { on: 'open', at: 200, from: { shiftY: -24 }, to: { shiftY: 0 }, ms: 300, ease: 'bounceOut' },
  { on: 'light', at: 200, from: { scale: 0 }, to: { scale: 1 }, ms: 300, ease: 'backOut' },
];

/** The chest's moves, by the names of its clips. */
const moves: TransitionLayout[] = [
  {
    name: 'animation',
    steps: [
      ...set(['open', 'light'], { visible: false }),
      ...set(['closed'], { visible: true, shiftY: 0, scale: 1 }),
    ],
  },
  {
    name: 'animation2',
    steps: [
      ...JUMP,
      ...set(['open', 'light'], { visible: true }, 200),
      ...set(['closed'], { visible: false }, 200),
    ],
  },
  { name: 'animation4', steps: [{ on: 'light', from: { angle: 0 }, to: { angle: 360 }, ms: 12_000 }] },
  {
    name: 'wag',
    steps: [
      { on: 'closed', from: { angle: 0 }, to: { angle: -4 }, ms: 100 },
      { on: 'closed', at: 100, to: { angle: 4 }, ms: 150 },
      { on: 'closed', at: 250, to: { angle: 0 }, ms: 100 },
      { on: 'closed', at: 3000, to: {} },
    ],
  },
];

/**
 * Takes the signature of an `Array.from` callback, whose first argument is undefined here; only
 * the index counts. Taking 1 from column and row puts index 4 at (0, 0), index 0 at (-226, -220)
 * and index 5 at (226, 0). As laid out, the open picture shows and the closed one is hidden;
 * running 'animation' turns that round.
 */
const chest = (_: unknown, at: number): Layout => ({
  is: 'node',
  name: `chest${at}`,
  x: ((at % 3) - 1) * APART.x,
  y: (Math.floor(at / 3) - 1) * APART.y,
  width: SIZE,
  height: SIZE,
  pivot: 'middle',
  children: [
    {
      is: 'panel',
      name: 'baoxiang',
      width: SIZE,
      height: SIZE,
      transitions: moves,
      children: [
        { ...part('light', 280), visible: false },
        { ...part('closed', SIZE), visible: false },
        part('open', SIZE),
      ],
    },
    {
      is: 'node',
      name: 'award',
      ...top(40, 4, 120, 160),
      origin: 'middle',
      touch: 'none',
      children: [
        { is: 'slot', name: 'icon', ...top(10, 0, 100, 100) },
        title('', 42, top(0, 100, 120, 48), '#1C2755', { name: 'num', shrink: true }),
      ],
    },
    {
      is: 'picture',
      name: 'ad',
      skin: 'sdkRes/sdk/videoAd.png',
      ...top(126, -2, 78, 58),
      visible: false,
      touch: 'none',
    },
  ],
});

/** Nine chests with prizes. */
export const adGridChest: Layout = {
  is: 'panel',
  name: 'AdGridChest',
  ...SCREEN,
  touch: 'solid',
  transitions: pageMotion('page', 200),
  scripts: [{ is: 'SDK/res/sdk/adGridChest/AdGridChest' }],
  children: [
    {
      is: 'node',
      name: 'page',
      ...full,
      children: [
        paper('#2F8BFF', [
          picture('pattern-rays', full),
          { is: 'node', children: tiles('pattern-toys', 240, 4, 7) },
        ]),
        blocks('title', '幸运宝箱', 125, centred(0, 34, 750, 139), ['red', 'yellow', 'green', 'blue']),
        {
          ...GLASS,
          name: 'count',
          corner: 26,
          ...centred(215, 192, 320, 72),
          children: [
            text('还能开', 32, top(52, 0, 104, 72), { color: '#FFFFFF' }),
            title('3', 38, top(157, 0, 50, 72), '#1C2755', { name: 'num' }),
            text('次', 32, top(208, 0, 50, 72), { color: '#FFFFFF' }),
          ],
        },
        {
          is: 'node',
          name: 'box',
          x: 375,
          stretch: { centerX: 0, centerY: -69 },
          children: Array.from({ length: 9 }, chest),
        },
        {
          ...GLASS,
          name: 'time',
          corner: 26,
          ...centred(203, 936, 344, 72),
          children: [
            picture('clock', top(18, 12, 48, 48)),
            text('', 32, top(76, 0, 256, 72), { name: 'txt', color: '#FFFFFF' }),
          ],
        },
        {
          is: 'node',
          name: 'btn',
          ...centred(35, 914, 680, 116),
          children: [
            {
              ...wordButton('get', 'video', top(0, 0, 410, 116), '', 46),
              visible: false,
              children: [
                { is: 'picture', name: 'ad', skin: 'sdkRes/sdk/videoAd.png', ...top(52, 20, 78, 58) },
                title('次数+3', 46, top(136, 0, 250, 98), 'video', { name: 'txt' }),
              ],
            },
            {
              ...wordButton('close', 'quiet', top(424, 0, 256, 116), '', 42),
              visible: false,
              children: [
                text('不开了', 42, top(0, 0, 256, 98), {
                  name: 'txt',
                  face: 'title',
                  bold: false,
                  color: '#123A94',
                }),
              ],
            },
          ],
        },
        {
          ...GLASS,
          name: 'probability',
          corner: 26,
          ...centred(20, 1042, 710, 148),
          visible: false,
          children: [
            text('', 23, top(22, 12, 666, 124), {
              name: 'info',
              color: '#FFFFFF',
              align: 'left',
              valign: 'top',
              wrap: true,
              lineSpace: 10,
            }),
          ],
        },
      ],
    },
  ],
};
