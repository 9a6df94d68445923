/*
 * Describes the home panel as data: keys along the edges, the swipe hint and the start button, and
 * the transitions that bring them in and out. The hint, the start button and the thought bubble
 * are panels with transitions of their own, so their small movements are separate from those of
 * the whole. Transitions find their parts by name, so the lists of names below must agree with the
 * children of `home`. Only `breathe` has `auto`; the others are named for whoever plays them.
 */
import { come, leave } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout, TransitionLayout } from '../../../../../engine/flat/description.ts';
import {
  full,
  key,
  picture,
  placesOn,
  text,
  title,
  top,
  wordButton,
} from '../../../../../tools/art/kit/parts.ts';
import { smallKey } from '../../../../../tools/art/kit/phone.ts';
import { goldCounter } from './counter.ts';

/**
 * Only the swipe hint and the start button are placed with this; their y still counts from the top
 * of a screen 1280 high.
 */
const { bottom } = placesOn(1280);

/**
 * Counted from the start panel's own corner, and as large as that panel. The pulsing node and both
 * faces of the button share it, so the video face covers the plain one exactly. The pulse has a
 * node of its own: breathing scales that node, while coming in shifts the panel round it, and
 * neither disturbs the other.
 */
const START = top(0, 0, 380, 146);

/** It breathes until it is pressed. Another head than the level's own costs a video: the whole button then says so. */
const startButton: Layout = {
  is: 'panel',
  name: 'start',
  ...bottom(170, 1006, 380, 146),
  children: [
    {
      is: 'node',
      name: 'pulse',
      ...START,
      origin: 'middle',
      children: [
        wordButton('btnStart', 'play', START, '开始', 72, undefined, {
          children: [
            {
              ...wordButton('vocStart', 'video', START, '开始', 72, { skin: 'video' }),
              visible: false,
              touch: 'none',
            },
          ],
        }),
      ],
    },
  ],
  transitions: [
    {
      name: 'breathe',
      auto: 0,
      steps: [{ on: 'pulse', ms: 1000, from: { scale: 1 }, to: { scale: 1.1 }, swings: 1 }],
    },
  ],
};

/**
 * With its pivot in the middle, x is the arrow's centre, and 28 is half the hint's height. A scale
 * of -1 therefore mirrors the arrow on the spot and makes it point the other way. The centres 38
 * and 122 lie evenly on both sides of the hand, whose middle is at 80.
 */
const arrow = (x: number, scale: number): Layout =>
  picture('mark-forward', top(x, 28, 48, 48), { pivot: 'middle', scale: [scale, 1], tint: '#8FF0FF' });

/** Says that her hair can be changed. The hand shows how. */
const swipeHint: Layout = {
  is: 'panel',
  name: 'spMoveChange',
  ...bottom(180, 942, 360, 56),
  touch: 'none',
  children: [
    picture('panel-night', top(0, 0, 360, 56)),
    arrow(38, -1),
    arrow(122, 1),
    picture('hand', top(50, -2, 60, 60), { name: 'hand' }),
    text('滑动换发型', 30, top(156, 0, 190, 54), { face: 'title', color: '#FFFFFF' }),
  ],
  transitions: [
    {
      name: 'ani4',
      steps: [
        { on: 'hand', ms: 1200, from: { shiftX: -30 }, to: { shiftX: 30 }, swings: 1, ease: 'sineInOut' },
      ],
    },
    { name: 'blink', steps: [{ ms: 2000, from: { alpha: 1 }, to: { alpha: 0.3 }, swings: 1 }] },
  ],
};

/**
 * The order in a list is the order of arrival. With `at: 300` and `apart: 60` these four set out
 * at 300, 360, 420 and 480 ms. Hidden parts such as agBtn are listed too and keep their turn, so
 * they are in place if they are shown later.
 */
const TOP = ['fastWebSubReturnBtn', 'spTop', 'btnSet', 'agBtn'];
/**
 * The name spGold is given inside goldCounter, and btnGift is hidden at first.
 */
const LEFT = ['spGold', 'btnSign', 'btnShop', 'imgTip', 'btnGift'];
/**
 * These wait until 1200 ms, well after the left side, and set out 80 ms apart.
 */
const RIGHT = ['spThink', 'btnColor', 'btnPattern', 'btnJewelry'];
/**
 * Names of the panels, not of the constants swipeHint and startButton. The start button is last of
 * all: it sets out at 1780 ms and arrives at 2200.
 */
const LOW = ['spMoveChange', 'start'];

/** The parts come from all sides while she walks in; the start button is there when she is. */
const comeIn: TransitionLayout = {
  name: 'in',
  steps: [
    ...come(TOP, { shiftY: -140 }, { ms: 420, at: 300, apart: 60, ease: 'backOut' }),
    ...come(LEFT, { shiftX: -240 }, { ms: 420, at: 480, apart: 60, ease: 'backOut' }),
    ...come(RIGHT, { shiftX: 240 }, { ms: 420, at: 1200, apart: 80, ease: 'backOut' }),
    ...come(LOW, { shiftY: 400 }, { ms: 420, at: 1700, apart: 80, ease: 'backOut' }),
  ],
};

/**
 * Each group leaves by the side it came from, so these shifts should stay equal to those in
 * comeIn. No start time or spacing is given here, and 260 ms is shorter than the 420 of the way
 * in: the screen clears much faster than it fills.
 */
const goOut: TransitionLayout = {
  name: 'out',
  steps: [
    ...leave(TOP, { shiftY: -140 }, { ms: 260, ease: 'quadIn' }),
    ...leave(LEFT, { shiftX: -240 }, { ms: 260, ease: 'quadIn' }),
    ...leave(RIGHT, { shiftX: 240 }, { ms: 260, ease: 'quadIn' }),
    ...leave(LOW, { shiftY: 400 }, { ms: 260, ease: 'quadIn' }),
  ],
};

/** What is seen round her before a run. */
export const home: PanelLayout = {
  is: 'panel',
  name: 'home',
  ...full,
  children: [
    key('fastWebSubReturnBtn', 'frame', top(20, 20, 96, 104), 'mark-home', {
      scripts: [{ is: 'SDK/fastModule/script/fastWebSubReturnBtn' }],
    }),
    // Hosts have no hall to return to.
    picture('', top(32, 26, 72, 92), {
      name: 'agBtn',
      visible: false,
      scripts: [{ is: 'SDK/res/privacy/ageBtn' }],
    }),
    {
      ...picture('button-frame', { x: 360, y: 62, width: 248, height: 80 }),
      name: 'spTop',
      pivot: 'middle',
      children: [title('第 1 关', 40, top(10, 0, 228, 68), 'frame', { name: 'txtLevel', shrink: true })],
    },
    key('btnSet', 'frame', top(604, 20, 96, 104), 'mark-gear'),
    goldCounter(134),
    smallKey('btnSign', 'calendar', top(20, 236, 108, 124), '签到', [
      picture('badge-dot', top(74, -12, 44, 44), { name: 'due', visible: false }),
    ]),
    smallKey('btnShop', 'shop', top(20, 374, 108, 124), '商店'),
    { ...smallKey('btnGift', 'gift', top(20, 656, 108, 124), '礼包'), visible: false },
    picture('speech-make', top(14, 492, 196, 150), { name: 'imgTip' }),
    {
      is: 'panel',
      name: 'spThink',
      ...top(500, 138, 212, 300),
      children: [
        picture('think', top(0, 0, 212, 300)),
        picture('', top(20, 20, 172, 206), { name: 'imgThink' }),
      ],
      transitions: [
        {
          name: 'ani3',
          steps: [{ ms: 1600, from: { shiftY: -6 }, to: { shiftY: 6 }, swings: 1, ease: 'sineInOut' }],
        },
      ],
    },
    smallKey('btnColor', 'kind-spray', top(600, 462, 100, 106), '3+'),
    smallKey('btnPattern', 'kind-pattern', top(600, 578, 100, 106), '3+'),
    smallKey('btnJewelry', 'kind-jewel', top(600, 694, 100, 106), '3+'),
    swipeHint,
    startButton,
  ],
  transitions: [comeIn, goOut],
};
