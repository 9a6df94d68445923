/*
 * Lays out the menu and the way its parts enter. Small builders and constants make the shortcuts,
 * the wish and the preview of the next unlock, and the screen at the end puts them together. The
 * entrance finds its parts by node name, so a renamed part has to be renamed in the lists for
 * `comeIn` too. The wish has its own slow pulse, `ani1`, which lacks the `auto` that the entrance
 * has.
 */
import { come } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout, TransitionLayout } from '../../../../../engine/flat/description.ts';
import { button, full, key, picture, text, top, wordButton } from '../../../../../tools/art/kit/parts.ts';
import { bottom, middle, screen, smallKey } from '../../../../../tools/art/kit/phone.ts';
import { goldCounter } from './goldCounter.ts';

/** Leads to one kind of tools in the shop. */
const shortcut = (name: string, skin: string, y: number): Layout =>
  button(name, 'quiet', middle(608, y, 100, 106), { children: [picture(skin, top(12, 6, 76, 76))] });

/** What she would like to have on her nails. */
const wish: Layout = {
  is: 'panel',
  name: 'taskbg',
  ...middle(458, 186, 250, 250),
  origin: 'middle',
  children: [
    picture('wish-menu', top(0, 0, 250, 250)),
    {
      is: 'button',
      name: 'taskimg',
      ...top(14, 19, 222, 160),
      children: [picture('', full, { name: 'picture' })],
    },
  ],
  transitions: [
    {
      name: 'ani1',
      steps: [{ ms: 1600, from: { scale: 1 }, to: { scale: 1.04 }, swings: 1, ease: 'sineInOut' }],
    },
  ],
};

/** What the next unlock brings, on the rim of the start button. */
const next: Layout = {
  is: 'node',
  name: 'unlockBg',
  ...bottom(136, 874, 448, 116),
  children: [
    picture('next', top(0, 0, 448, 116), { slice: [40, 44, 36, 44] }),
    picture('lock', top(28, 24, 44, 44)),
    text('即将免费', 32, top(76, 22, 150, 48), { face: 'title', align: 'left' }),
    { is: 'label', name: 'lockText' },
    ...[0, 1, 2].map((at) => picture('', top(240 + at * 62, 10, 48, 90), { name: `lockImg${at + 1}` })),
  ],
};

/**
 * Enter from above in this order. The two keys end at 70 + 104 = 174, so a shift of 190 puts them
 * wholly above the screen at first.
 */
const TOP = ['GoldSp', 'fastWebSubReturnBtn', 'btnSetting'];
/**
 * These end at 12 + 108 = 120 from the left edge, so a shift of 160 hides them completely before
 * they enter.
 */
const LEFT = ['btnSign', 'btnShop'];
/**
 * Must match the names given to `shortcut`. They stand at 608, and 608 + 160 = 768 lies beyond a
 * width of 720.
 */
const RIGHT = ['m0', 'm1', 'm2'];

/** The parts come from all sides. */
const comeIn: TransitionLayout = {
  name: 'in',
  auto: 1,
  steps: [
    ...come(TOP, { shiftY: -190 }, { ms: 420, at: 80, apart: 60, ease: 'backOut' }),
    ...come(LEFT, { shiftX: -160 }, { ms: 420, at: 200, apart: 70, ease: 'backOut' }),
    ...come(RIGHT, { shiftX: 160 }, { ms: 420, at: 260, apart: 70, ease: 'backOut' }),
    ...come(['start'], { shiftY: 420 }, { ms: 460, at: 140, ease: 'backOut' }),
    ...come(['taskbg'], { scale: 0 }, { ms: 420, at: 620, ease: 'backOut' }),
  ],
};

/**
 * The node `touch` comes first, so it lies behind the keys and does not cover them. `start` holds
 * the preview, the rim and the button in one full-size node, so that a single step lifts them
 * together; the preview begins at 874, and 874 + 420 is below a height of 1280. `Breathe` sits on
 * the inner node `pulse`, apart from the rim, which leaves 14 free at the sides.
 */
export const GameStartView: PanelLayout = screen(
  'GameStartView',
  'script/core/GameStartView',
  [
    { is: 'node', name: 'touch', ...full, touch: 'solid' },
    goldCounter(),
    key('fastWebSubReturnBtn', 'frame', top(496, 70, 96, 104), 'mark-home', {
      scripts: [{ is: 'SDK/fastModule/script/fastWebSubReturnBtn' }],
    }),
    key('btnSetting', 'frame', top(604, 70, 96, 104), 'mark-gear'),
    smallKey('btnSign', 'calendar', middle(12, 190, 108, 124), '签到', [
      picture('badge-dot', top(74, -12, 44, 44), { name: 'due', visible: false }),
    ]),
    smallKey('btnShop', 'shop', middle(12, 328, 108, 124), '商店'),
    wish,
    shortcut('m0', 'kind-drill', 452),
    shortcut('m1', 'kind-swatch', 566),
    shortcut('m2', 'kind-file', 680),
    {
      is: 'node',
      name: 'start',
      ...full,
      children: [
        next,
        picture('start-rim', bottom(156, 988, 408, 172), { slice: [70, 70, 80, 70] }),
        {
          is: 'node',
          name: 'pulse',
          ...bottom(170, 1000, 380, 146),
          origin: 'middle',
          scripts: [{ is: 'script/core/Breathe' }],
          children: [wordButton('btnPlayer', 'play', top(0, 0, 380, 146), '开始', 76)],
        },
      ],
    },
    // Texts that nobody sees.
    { is: 'label', name: 'txtCoins', visible: false },
    { is: 'label', name: 'textLevel', visible: false },
  ],
  { transitions: [comeIn] },
);
