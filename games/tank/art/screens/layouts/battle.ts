import type { Layout } from '../../../../../engine/flat/description.ts';
import { goldPill } from '../../../../../tools/art/kit/goldPill.ts';
import { button, full, key, onFace, picture, text, title, top } from '../../../../../tools/art/kit/parts.ts';
import { bottom, GOLD_EDGE, middle, night, screen, wag } from '../../../../../tools/art/kit/phone.ts';
import { FREE_GOLD } from '../../../save/pay.ts';
import { loadPanel } from './loading.ts';
import { scope } from './scope.ts';

// What is seen over a battle, from the bottom to the top.

const GREEN_EDGE = '#34461A';

const crosshair: Layout = {
  ...picture('crosshair', middle(312, 592, 96, 96), { name: 'zhunXing' }),
  x: 360,
  pivot: 'middle',
  visible: false,
  touch: 'none',
};

/** The button with which the scope comes up. It wiggles inside its group. */
const fire: Layout = {
  is: 'node',
  name: 'fireRoot',
  ...bottom(476, 936, 200, 208),
  children: [
    picture('fire-pulse', top(100, 104, 260, 260), { name: 'zhiyin3', pivot: 'middle', visible: false }),
    {
      is: 'button',
      name: 'fireBut',
      face: { skin: 'fire', down: 'fire-down' },
      ...top(0, 0, 200, 208),
      visible: false,
      // A tap only lets the scope flash up, and the hand has gone with the first one.
      children: [title('按住', 42, top(0, 138, 200, 56), '#7A3000')],
    },
    {
      is: 'node',
      name: 'zhiyin1',
      ...top(-32, -132, 256, 334),
      touch: 'none',
      visible: false,
      children: [
        night('words', '按住瞄准', 40, top(0, 0, 256, 72)),
        // From the side: the button's word and its cross stay free.
        picture('hand', top(146, 202, 115, 121), { name: 'hand', origin: 'middle', angle: -60 }),
      ],
    },
  ],
};

const reload: Layout = {
  is: 'node',
  name: 'reloadBox',
  ...bottom(446, 990, 254, 108),
  touch: 'none',
  children: [
    {
      is: 'node',
      name: 'reloadRoot',
      ...top(25, 57, 210, 32),
      visible: false,
      children: [
        picture('panel-night', top(-25, -57, 260, 108)),
        text('装弹中', 34, top(-25, -52, 260, 46), { face: 'title', color: '#FFFFFF' }),
        picture('bar-track', top(0, 0, 210, 32)),
        {
          is: 'node',
          name: 'reload',
          ...top(0, 0, 210, 32),
          clip: true,
          children: [picture('bar-fill', top(5, 4, 200, 23))],
        },
      ],
    },
  ],
};

/** The stars of the player's hotel towards its next level, between his health and the enemies. */
const stars: Layout = {
  is: 'node',
  name: 'starRoot',
  ...top(350, 128, 174, 68),
  touch: 'none',
  children: [
    picture('bar-track', top(32, 13, 142, 42)),
    {
      is: 'node',
      name: 'starMask',
      ...top(37, 18, 132, 31),
      clip: true,
      children: [picture('bar-fill', top(0, 0, 132, 31), { name: 'starFg' })],
    },
    title('0/30', 30, top(66, 10, 104, 44), 'frame', { name: 'starLabel', shrink: true }),
    picture('star', top(-2, -2, 72, 72)),
    title('1', 32, top(-2, 0, 72, 70), GOLD_EDGE, { name: 'levelLabel', shrink: true }),
  ],
};

/** Gold, level and settings: one group, so that the last shot clears the whole picture. */
const topRow: Layout = {
  is: 'node',
  name: 'goldRoot',
  ...full,
  children: [
    goldPill('goldLabel'),
    {
      ...picture('button-frame', top(286, 24, 180, 80)),
      children: [
        title('第', 36, top(14, 10, 44, 50), GREEN_EDGE),
        title('1', 46, top(56, 10, 68, 52), GREEN_EDGE, { name: 'lvLabel', shrink: true }),
        title('关', 36, top(122, 10, 44, 50), GREEN_EDGE),
      ],
    },
    stars,
    key('setBtn', 'frame', top(604, 20, 96, 104), 'mark-gear'),
  ],
};

/** What is there until the player begins. Touches go through the start button: the first one anywhere starts. */
const ready: Layout = {
  is: 'node',
  name: 'readyRoot',
  ...full,
  children: [
    picture('logo-tank', top(80, 205, 560, 173), { name: 'logo' }),
    // The SDK adds its key about this point.
    { is: 'node', name: 'hall', x: 540, y: 72 },
    {
      ...picture('button-play', bottom(186, 1016, 348, 136), { name: 'readyTips', origin: 'middle' }),
      touch: 'none',
      children: [title('出发!', 76, onFace({ width: 348, height: 136 }), '#7A3000')],
    },
  ],
};

const shop: Layout = button('shopButton', 'quiet', bottom(20, 1000, 152, 152), {
  children: [
    picture('shop', top(28, 8, 96, 92)),
    text('商店', 32, top(0, 100, 152, 38), { face: 'title', color: GREEN_EDGE }),
  ],
});

const gold: Layout = button('goldButton', 'video', bottom(548, 1000, 152, 152), {
  children: [
    picture('coins', top(20, 6, 76, 76)),
    picture('video', top(92, 12, 50, 50), { name: 'video_gold', origin: 'middle' }),
    title(`+${FREE_GOLD}`, 42, top(4, 84, 144, 48), 'video'),
  ],
});

/** Health and enemies left stay bright over the scope. */
const counters: Layout = {
  is: 'node',
  name: 'gameRoot',
  ...full,
  touch: 'none',
  visible: false,
  children: [
    // The rim of the picture gets red with the player's wounds.
    picture('hurt', full, { name: 'hurt', visible: false }),
    {
      is: 'node',
      name: 'xtRoot',
      ...top(92, 144, 236, 36),
      children: [
        picture('bar-track', top(-6, -6, 248, 48)),
        {
          is: 'node',
          name: 'lost',
          ...top(0, 0, 236, 36),
          clip: true,
          children: [picture('bar-fill', top(0, 0, 236, 34))],
        },
        {
          is: 'node',
          name: 'xtMask',
          ...top(0, 0, 236, 36),
          clip: true,
          children: [
            picture('bar-fill-green', top(0, 0, 236, 34), { name: 'health' }),
            picture('bar-fill-red', top(0, 0, 236, 34), { name: 'danger', visible: false }),
          ],
        },
        picture('heart', top(-76, -20, 80, 80), { name: 'heart', origin: 'middle' }),
      ],
    },
    picture('panel-night', top(560, 134, 140, 60)),
    picture('foe', top(532, 122, 76, 76), { name: 'foe', origin: 'middle' }),
    text('0/0', 42, top(608, 134, 88, 58), {
      name: 'npcNum',
      origin: 'middle',
      face: 'title',
      color: '#FFFFFF',
      shrink: true,
    }),
  ],
};

/** The player's health over his head, for levels that show it there. Its middle is where it is put. */
const floatingHealth: Layout = {
  is: 'node',
  name: 'playerHealthRoot',
  ...top(0, 0, 160, 28),
  pivot: 'middle',
  visible: false,
  touch: 'none',
  children: [
    picture('bar-track', top(0, 0, 160, 28)),
    { is: 'node', name: 'playerHealthFg', ...top(4, 4, 152, 20) },
    {
      is: 'node',
      name: 'playerHealthMask',
      ...top(4, 4, 152, 20),
      clip: true,
      children: [picture('bar-fill-green', top(0, 0, 152, 20))],
    },
    text('0', 24, top(0, -2, 160, 28), { name: 'playerHealthLabel', face: 'title', color: '#FFFFFF' }),
  ],
};

export const GameRun = screen(
  'GameRun',
  'script/core/PanelGameRun',
  [
    { is: 'node', name: 'touchRoot', touch: 'solid', ...full },
    crosshair,
    fire,
    reload,
    topRow,
    shop,
    gold,
    ready,
    scope,
    { is: 'node', name: 'xuTiaoRoot', touch: 'none', ...full },
    floatingHealth,
    counters,
    loadPanel,
  ],
  {
    transitions: [
      {
        name: 'breathe',
        auto: 0,
        steps: [
          {
            on: 'readyRoot/readyTips',
            ms: 1600,
            from: { scale: 1 },
            to: { scale: 1.04 },
            swings: 1,
            ease: 'sineInOut',
          },
        ],
      },
      wag('goldButton/video_gold'),
      {
        name: 'point',
        auto: 0,
        steps: [
          {
            on: 'miaoRoot/coverHint/hand',
            ms: 700,
            from: { shiftX: 12 },
            to: { shiftX: -12 },
            swings: 1,
            ease: 'sineInOut',
          },
        ],
      },
    ],
  },
);
