/*
 * Describes the level's screen as plain data: the smaller constants are built first and MainLayer
 * puts them together under the script that it names. Many parts start with `visible: false`, so
 * they stay hidden until something shows them. Transitions are lists of timed steps; a step with
 * `on` moves the child of that name, one without it moves the panel itself, so a child and its
 * steps must be renamed together. Times are in milliseconds and count from the start of the
 * transition.
 */
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { button, full, key, picture, text, title, top } from '../../../../../tools/art/kit/parts.ts';
import { bottom, middle, SCREEN, screen } from '../../../../../tools/art/kit/phone.ts';
import { GameTables } from '../../../tables/GameTables.ts';

/**
 * Width and gap make a pitch of 130. The scroller is 216 high, the cell's 200 with RIM above and
 * below, and starts at 92 in the tray's panel; the cells are set down by RIM again, so they appear
 * at 100. A change to RIM therefore widens the margin without moving the cells.
 */
const CELL = { width: 122, height: 200, gap: 8 };
/** A cell for each choice of the step that has most of them. */
const CELLS = Math.max(...Object.values(GameTables.choices));
/** Room above the cells and at their sides for the ring round one of them. */
const RIM = 8;

/**
 * Cells are numbered from 0, so `cell0` starts at 14 and `cell1` at 144. The ring reaches 7 beyond
 * the cell at the left, right and top and 5 below, which just fits into RIM; a larger ring would
 * be cut off by the scroller. Icon and title have no picture yet, and ring, video mark, label and
 * `type` start hidden, so a new cell shows only its slot.
 */
const cell = (at: number): Layout => ({
  is: 'button',
  name: `cell${at}`,
  face: { skin: 'slot', slice: [40, 40, 44, 40] },
  ...top(14 + at * (CELL.width + CELL.gap), RIM, CELL.width, CELL.height),
  children: [
    picture('', top(16, 10, 90, 172), { name: 'icon' }),
    picture('video-mark', top(62, 144, 64, 56), { name: 'imgVideo', visible: false }),
    picture('ring', top(-7, -7, 136, 212), { name: 'selectImg', slice: [50, 50, 50, 50], visible: false }),
    { is: 'label', name: 'porssTxt', visible: false },
    { is: 'node', name: 'type', visible: false },
  ],
});

/** What can be chosen, in a tray that comes from below. */
const choices: Layout = {
  is: 'panel',
  name: 'selectNode',
  ...bottom(0, 832, SCREEN.width, 448),
  children: [
    picture('tray', top(-4, 36, 728, 760), { slice: [70, 60, 20, 60], touch: 'solid' }),
    {
      is: 'scroller',
      name: 'list2',
      sideways: true,
      ...top(0, 100 - RIM, SCREEN.width, CELL.height + 2 * RIM),
      children: Array.from({ length: CELLS }, (_, at) => cell(at)),
    },
    picture('', top(235, 0, 250, 84), { name: 'imgTitle' }),
    button('btnOk', 'play', top(260, 330, 200, 90), { visible: false }),
  ],
  transitions: [
    {
      name: 'in',
      steps: [{ ms: 320, from: { shiftY: 300, alpha: 0 }, to: { shiftY: 0, alpha: 1 }, ease: 'backOut' }],
    },
    {
      name: 'out',
      steps: [{ ms: 140, from: { shiftY: 0, alpha: 1 }, to: { shiftY: 300, alpha: 0 }, ease: 'quadIn' }],
    },
  ],
};

/** The bubble with her wish for this step. */
const wish: Layout = {
  is: 'panel',
  name: 'taskBg',
  ...top(550, 14, 168, 240),
  origin: 'middle',
  touch: 'none',
  visible: false,
  children: [
    picture('wish-play', top(0, 0, 168, 230)),
    picture('', top(30, 36, 104, 150), { name: 'taskImg' }),
    picture('wish-tag', top(16, 186, 132, 50)),
    picture('state2', top(-18, 140, 72, 77), { name: 'met', origin: 'middle', visible: false }),
    picture('missed', top(-18, 140, 72, 77), { name: 'missed', origin: 'middle', visible: false }),
  ],
  transitions: [
    { name: 'ani3', steps: [{ ms: 320, from: { scale: 0 }, to: { scale: 1 }, ease: 'backOut' }] },
    { name: 'met', steps: [{ on: 'met', ms: 320, from: { scale: 0 }, to: { scale: 1 }, ease: 'backOut' }] },
    {
      name: 'missed',
      steps: [
        { on: 'missed', ms: 320, from: { scale: 0 }, to: { scale: 1 }, ease: 'backOut' },
        ...[8, -8, 5].map((angle, nth) => ({
          at: nth * 160,
          ms: 160,
          swings: 1,
          ease: 'sineInOut' as const,
          from: { angle: 0 },
          to: { angle },
        })),
      ],
    },
  ],
};

/**
 * White words beside a hint's pictures; left and width must stay inside the panel's 440, as 186 +
 * 230 = 416 does. In the dragging hint that follows, the hand appears in 150 ms, slides down until
 * 850, rests for 50 and is gone at 1200. In the tapping hint, the ring starts to spread at 300,
 * halfway through the hand's 600 ms press.
 */
const plate = (words: string, left: number, width: number): Layout =>
  text(words, 34, top(left, 0, width, 124), { face: 'title', color: '#FFFFFF' });

/** Says how to drag a tool. */
const dragHint: Layout = {
  is: 'panel',
  name: 'slipBg',
  ...bottom(140, 1018, 440, 128),
  touch: 'none',
  visible: false,
  children: [
    picture('panel-night', top(0, 0, 440, 128)),
    picture('arrow-down', top(50, 20, 46, 84)),
    picture('hint-hand', top(84, 12, 88, 88), { name: 'hand' }),
    plate('按住往下拉', 186, 230),
  ],
  transitions: [
    {
      name: 'ani2',
      steps: [
        { on: 'hand', ms: 150, from: { shiftY: -22, alpha: 0 }, to: { shiftY: -22, alpha: 1 } },
        { on: 'hand', at: 150, ms: 700, from: { shiftY: -22 }, to: { shiftY: 28 }, ease: 'sineInOut' },
        { on: 'hand', at: 900, ms: 300, from: { alpha: 1 }, to: { alpha: 0 } },
      ],
    },
  ],
};

/** Says that a tap is enough. */
const tapHint: Layout = {
  is: 'panel',
  name: 'slipBg1',
  ...bottom(140, 1018, 440, 128),
  touch: 'none',
  visible: false,
  children: [
    picture('panel-night', top(0, 0, 440, 128)),
    picture('hint-ring', top(46, 2, 108, 108), { name: 'ring', origin: 'middle' }),
    picture('hint-hand', top(54, 42, 88, 88), { name: 'hand', origin: 'middle' }),
    plate('点一下贴好', 176, 240),
  ],
  transitions: [
    {
      name: 'ani4',
      steps: [
        { on: 'hand', ms: 600, from: { scale: 1 }, to: { scale: 0.9 }, swings: 1, ease: 'sineInOut' },
        { on: 'ring', at: 300, ms: 600, from: { scale: 0.6, alpha: 1 }, to: { scale: 1, alpha: 0 } },
      ],
    },
  ],
};

/** Shows how the file is held. The tip of the finger lies in the ring's middle. */
const holdHint: Layout[] = [
  picture('hint-ring', middle(270, 776, 180, 180), { name: 'imgRing', touch: 'none', visible: false }),
  {
    is: 'node',
    name: 'imgHand',
    ...middle(269, 850, 160, 160),
    origin: 'middle',
    touch: 'none',
    visible: false,
    children: [
      picture('hint-hand', top(0, 0, 160, 160)),
      picture('panel-night', top(-25, 172, 232, 72), {
        children: [text('按住不放', 34, top(0, 0, 232, 68), { face: 'title', color: '#FFFFFF' })],
      }),
    ],
  },
];

/**
 * The full size of the bar's filling. The track is 358 by 52, which leaves an edge of 7 all round,
 * so the two must change together. `progressBar` starts with no width and clips its child:
 * widening it uncovers the picture without stretching it, and a width of 172 shows the left half.
 * The step marks under the bar are named from `img1` and stand 60 apart, from 87 to 267, so the
 * counter at 327 takes the next place in the row.
 */
const BAR = { width: 344, height: 38 };

/** Lies over the hand while a level runs. */
export const MainLayer: PanelLayout = screen('MainLayer', 'script/core/MainLayer', [
  { is: 'node', name: 'imgBg', ...full, touch: 'solid' },
  ...holdHint,
  dragHint,
  tapHint,
  picture('bar-track', top(181, 22, 358, 52), {
    name: 'barBg',
    touch: 'none',
    children: [
      {
        is: 'node',
        name: 'progressBar',
        clip: true,
        ...top(7, 7, 0, BAR.height),
        children: [picture('bar-fill', top(0, 0, BAR.width, BAR.height))],
      },
    ],
  }),
  {
    is: 'node',
    name: 'pointbg',
    ...top(156, 84, 408, 58),
    touch: 'none',
    children: [
      ...[0, 1, 2, 3].map((at) =>
        picture('state1', top(87 + at * 60, 0, 54, 58), {
          name: `img${at + 1}`,
          // Lies over the tick of a step that was done otherwise than she wished.
          children: [picture('missed', top(0, 0, 54, 58), { name: 'missed', visible: false })],
        }),
      ),
      // In the place of a fifth mark: how many steps are left that have none.
      title('', 34, top(327, 0, 54, 54), 'frame', { name: 'more', bold: true }),
    ],
  },
  wish,
  { is: 'label', name: 'textTips', visible: false, ...bottom(60, 1020, 600, 60) },
  choices,
  key('btnReset', 'frame', top(20, 20, 96, 104), 'mark-back'),
  button('btnComplete', 'play', bottom(260, 1040, 200, 100), { visible: false }),
]);
