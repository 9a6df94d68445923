/*
 * Lays out what is seen while a base is defended: bars and counters at the top, aiming marks and
 * short messages in the middle, upgrade buttons further down. Much of it starts invisible, and the
 * numbers begin at 0, so the layout alone shows a battle that has not begun. The parts of the
 * stick are copied before they are hidden, which leaves the shared list as it was for others.
 */
import type { Layout } from '../../../../../engine/flat/description.ts';
import { button, full, picture, text, title, top } from '../../../../../tools/art/kit/parts.ts';
import { bottom, middle, night, screen } from '../../../../../tools/art/kit/phone.ts';
import { stick } from './stick.ts';

/**
 * A layer over the full screen that starts invisible and takes no touches. Because it is full
 * size, children placed with `middle` or `bottom` land where they would without it.
 */
const hidden = (name: string, children: Layout[]): Layout => ({
  is: 'node',
  name,
  ...full,
  touch: 'none',
  visible: false,
  children,
});

/**
 * A white counter that starts at 0. It shrinks to fit, so long values stay inside their place.
 */
const number = (name: string, place: ReturnType<typeof top>): Layout =>
  text('0', 36, place, { name, face: 'title', color: '#FFFFFF', shrink: true });

/** A bar whose fill is cut off by the node `mask`; `fill` is its full width. */
const bar = (skin: string, fill: string, mask: string): Layout[] => [
  picture('bar-track', top(-6, -6, 316, 48)),
  { is: 'node', name: fill, ...top(0, 0, 304, 36) },
  {
    is: 'node',
    name: mask,
    ...top(0, 0, 304, 36),
    clip: true,
    children: [picture(skin, top(0, 0, 304, 34))],
  },
];

/**
 * Only `x` differs between the two buttons: at 140 and 380, each 200 wide, they leave 40 between
 * them and 140 on either side of a 720 wide screen.
 */
const upgrade = (name: string, words: string, x: number): Layout =>
  button(name, 'buy', bottom(x, 830, 200, 104), {
    children: [title(words, 40, top(0, 24, 200, 50), 'buy')],
  });

/** A base to defend: its health, shells and level, who is still to come, and a drone that looks for them. */
export const Defence = screen('Defence', 'script/core/Defence', [
  { is: 'node', name: 'touchRoot', ...full, visible: false, touch: 'solid' },
  ...stick.map((part): Layout => ({ ...part, visible: false })),
  {
    is: 'node',
    name: 'base',
    ...top(92, 144, 304, 36),
    touch: 'none',
    children: [
      ...bar('bar-fill-green', 'healthFg', 'healthMask'),
      number('healthLabel', top(0, -2, 304, 36)),
    ],
  },
  picture('shell', top(40, 206, 31, 48)),
  number('baseBulletLabel', top(80, 208, 80, 44)),
  number('baseLevelLabel', top(20, 140, 56, 44)),
  picture('foe', top(532, 122, 76, 76)),
  number('zombieTotalLabel', top(608, 134, 88, 58)),
  {
    is: 'node',
    name: 'baseReloadRoot',
    ...top(92, 266, 304, 36),
    visible: false,
    touch: 'none',
    children: bar('bar-fill', 'reloadFg', 'reloadMask'),
  },
  {
    is: 'node',
    name: 'gameValue',
    ...middle(178, 60, 364, 36),
    touch: 'none',
    clip: true,
    children: [
      picture('bar-track', top(0, 0, 364, 36)),
      picture('bar-fill-red', top(0, 4, 28, 28), { name: 'gameValueBar' }),
    ],
  },
  hidden('droneRoot', [
    picture('crosshair', middle(312, 592, 96, 96), { name: 'droneAim' }),
    number('droneBulletLabel', bottom(300, 900, 120, 44)),
  ]),
  hidden('aimRoot', [picture('crosshair', middle(312, 592, 96, 96))]),
  hidden('timeRoot', [night('timeWords', '坚持住!', 44, middle(210, 300, 300, 76))]),
  hidden('gameTips', [night('tipWords', '守住基地', 44, middle(210, 400, 300, 76))]),
  {
    ...night('secondGuide', '拖动对准，松手开炮', 40, middle(110, 500, 500, 72)),
    visible: false,
    touch: 'none',
  },
  text('', 30, middle(60, 700, 600, 40), { name: 'outInfo', face: 'text', color: '#FFFFFF' }),
  {
    is: 'node',
    name: 'towerLevelUp',
    ...full,
    visible: false,
    touch: 'through',
    children: [upgrade('moneyLevelUp', '升级', 140), upgrade('adLevelUp', '免费升级', 380)],
  },
]);
