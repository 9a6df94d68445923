/*
 * Lays out the shop stand, its nine buy buttons and a line of text that shows for a moment. The
 * buttons form a panel of their own, which the scene places under the name ShopPlan; its opening
 * transition fades that name in while the title and coins drop from above and the back button
 * rises. Steps find their parts by name, so a renamed child needs its step renamed too. The text
 * pops up, starts to fade at 1360 ms and is gone at 1600.
 */
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import {
  blocks,
  bottom,
  button,
  full,
  middle,
  picture,
  text,
  title,
  top,
  wordButton,
} from '../../../../../tools/art/kit/parts.ts';
import { use } from './pieces.ts';

/** Where the plates under the stand's goods are seen from the camera's place before it. */
const PLATES: [x: number, y: number][] = [
  [126, 434],
  [424, 434],
  [129, 716],
  [420, 716],
];
/** Buttons without a place on the stand are there for larger ones; they stay hidden. */
const SPARE: [x: number, y: number] = [275, 850];
const BUTTONS = 9;

/**
 * Names count from 1 while places count from 0: nth 0 gives ShopBtn_1 at 126, 434.
 */
const price = (nth: number): Layout => {
  // Only nth 0 to 3 have a plate; 4 to 8 all fall back to SPARE and lie on top of each other
  // there.
  const [x, y] = PLATES[nth] ?? SPARE;
  return button(`ShopBtn_${nth + 1}`, 'buy', top(x, y, 200, 92), {
    children: [
      picture('coin', top(20, 10, 54, 54)),
      title('100', 40, top(76, 0, 108, 74), 'buy', { name: 'title', shrink: true }),
    ],
  });
};

export const ShopBtnPlan: PanelLayout = {
  is: 'panel',
  width: 750,
  height: 1334,
  pivot: 'middle',
  children: Array.from({ length: BUTTONS }, (_, nth) => price(nth)),
};

export const ShopScene: PanelLayout = {
  is: 'panel',
  touch: 'solid',
  ...full,
  transitions: [
    {
      name: 'Ani_open',
      auto: 1,
      steps: [
        { on: 'title', ms: 300, from: { shiftY: -160 }, to: { shiftY: 0 }, ease: 'backOut' },
        { on: 'Cash', ms: 300, from: { shiftY: -160 }, to: { shiftY: 0 }, ease: 'backOut' },
        { on: 'ShopPlan', ms: 240, from: { alpha: 0 }, to: { alpha: 1 } },
        { on: 'BackBtn', at: 100, ms: 320, from: { shiftY: 320 }, to: { shiftY: 0 }, ease: 'backOut' },
      ],
    },
  ],
  children: [
    use('ShopBtnPlan', 'ShopPlan', { stretch: { centerX: 0, centerY: 0 } }),
    wordButton('BackBtn', 'play', bottom(155, 1046, 440, 160), '继续闯关', 60),
    use('cash_money', 'Cash', top(22, 30, 208, 76)),
    blocks('title', '装备铺', 94, top(248, 14, 254, 104), ['yellow', 'red', 'green']),
  ],
};

/** A line that says why something doesn't go. */
export const TipsCom: PanelLayout = {
  is: 'panel',
  ...full,
  transitions: [
    {
      name: 'Play',
      steps: ['back', 'Tips_Txt'].flatMap((on) => [
        { on, ms: 160, from: { scale: 0.8, alpha: 0 }, to: { scale: 1, alpha: 1 }, ease: 'backOut' as const },
        { on, at: 1360, ms: 240, to: { alpha: 0 } },
      ]),
    },
  ],
  children: [
    picture('panel-night', middle(135, 880, 480, 92), { name: 'back', origin: 'middle' }),
    text('', 32, middle(145, 898, 460, 56), {
      name: 'Tips_Txt',
      color: '#FFFFFF',
      origin: 'middle',
      shrink: true,
    }),
  ],
};
