import type { Layout } from '../../../../../engine/flat/description.ts';
import { full, picture, placesOn, text, title, top, wordButton } from '../../../../../tools/art/kit/parts.ts';
import { SOFT } from '../../../../../tools/art/kit/tones.ts';
import { CHOICES } from '../../../dressing/choices.ts';
import type { Ware } from '../../../save/wares.ts';

const { bottom } = placesOn(1280);

/** The four steps of a run, by their pictures and names, and what is chosen there. */
export const STEPS = [
  ['kind-dress', '衣服', 'special'],
  ['kind-spray', '喷色', 'color'],
  ['kind-pattern', '花纹', 'pattern'],
  ['kind-jewel', '饰品', 'jewelry'],
] as const satisfies readonly [skin: string, words: string, ware: Ware][];
const CHIP = { width: 72, height: 76, across: 84 };

/** One step: still to come, under way, done, or done without its point. */
const chip = ([skin, words]: (typeof STEPS)[number], at: number): Layout => ({
  is: 'panel',
  name: `step${at}`,
  ...top(at * CHIP.across, 0, CHIP.width, CHIP.height),
  origin: 'middle',
  children: [
    picture('step-later', top(0, 0, CHIP.width, CHIP.height), { name: 'later' }),
    picture('step-now', top(0, 0, CHIP.width, CHIP.height), { name: 'now' }),
    picture(skin, top(11, 10, 50, 50), { name: 'kind' }),
    picture('step-done', top(0, 0, CHIP.width, CHIP.height), {
      name: 'done',
      children: [picture('mark-tick', top(12, 10, 48, 48))],
    }),
    picture('star-missed', top(11, 8, 50, 50), { name: 'missed' }),
    title(words, 30, top(-14, 76, 100, 44), '#1C2755', { name: 'words' }),
  ],
  controllers: [
    {
      name: 'state',
      pages: (['later', 'now', 'done', 'missed'] as const).map((state) => ({
        later: { visible: state === 'later' || state === 'missed' },
        now: { visible: state === 'now' },
        kind: { visible: state === 'later' || state === 'now' },
        done: { visible: state === 'done' },
        missed: { visible: state === 'missed' },
        words: { visible: state === 'now' },
      })),
    },
  ],
});

const steps: Layout = {
  is: 'node',
  name: 'steps',
  ...top(212, 26, 324, 76),
  touch: 'none',
  children: [
    ...[0, 1, 2].map((at): Layout => {
      const line = top(at * CHIP.across + CHIP.width - 4, 32, CHIP.across - CHIP.width + 8, 10);
      return { is: 'shape', color: '#7F1046', ...line };
    }),
    ...STEPS.map(chip),
  ],
};

/** The look that is asked for. */
export const purpose = {
  is: 'node',
  name: 'spPurpose',
  ...top(20, 20, 164, 214),
  visible: false,
  children: [
    picture('card', top(0, 0, 164, 197)),
    picture('', top(16, 18, 132, 152), { name: 'imgPurpose' }),
    picture('tag', top(30, 163, 104, 48), { slice: [22, 24, 24, 24] }),
    title('目标', 28, top(30, 163, 104, 42), 'frame'),
  ],
} satisfies Layout;

/**
 * Says what to do with the tool, and shows it on the cloth, until it is done. The game moves the hand; its tip is a
 * little beside the stand's axis, so that the garment turns one way under whoever does the same.
 */
const paintTip: Layout = {
  is: 'panel',
  name: 'paintTip',
  ...bottom(200, 1072, 320, 84),
  touch: 'none',
  visible: false,
  children: [
    picture('panel-night', top(0, 0, 320, 84)),
    text('按住，上下涂满', 34, top(20, 0, 280, 80), { face: 'title', color: '#FFFFFF' }),
    picture('hand', top(120, -400, 112, 112), { name: 'hand', pivot: [49, 12] }),
  ],
};

/** Points at the part of a garment that the player has left out. The game says how high it stands. */
const bareTip: Layout = {
  is: 'panel',
  name: 'bareTip',
  ...top(10, 0, 264, 84),
  touch: 'none',
  visible: false,
  children: [
    picture('panel-night', top(0, 6, 206, 72)),
    text('这里还没涂', 32, top(10, 6, 168, 70), { face: 'title', color: '#FFFFFF' }),
    picture('hand', top(184, 2, 80, 80), { name: 'hand', origin: 'middle', angle: 90 }),
  ],
  transitions: [
    {
      name: 'point',
      auto: 0,
      steps: [
        { on: 'hand', ms: 700, from: { shiftX: -8 }, to: { shiftX: 14 }, swings: 1, ease: 'sineInOut' },
      ],
    },
  ],
};

/** How much of the pattern is on; the bar first, then its number. */
const progress: Layout = picture('bar-track', top(196, 158, 504, 56), {
  name: 'progress_brush',
  touch: 'none',
  visible: false,
  children: [
    {
      is: 'node',
      name: 'fill',
      clip: true,
      ...top(9, 8, 0, 40),
      children: [picture('bar-fill', top(0, 0, 486, 40))],
    },
    title('0%', 34, top(0, 0, 504, 54), '#1C2755', { name: 'share' }),
  ],
});

/** What is seen round the stand during a run. */
export const run: Layout = {
  is: 'node',
  name: 'run',
  ...full,
  children: [
    purpose,
    { ...steps, visible: false },
    wordButton(
      'btnRestart',
      'video',
      top(560, 22, 140, 92),
      '重来',
      32,
      { skin: 'video', name: 'video_ad', size: 44 },
      { visible: false },
    ),
    progress,
    picture('', top(252, 0, 216, 156), { name: 'jewel', origin: 'middle', touch: 'none', visible: false }),
    paintTip,
    bareTip,
  ],
};

/** A drawer of slots that comes from below. The frame marks the slot that was tapped last. */
interface Drawer {
  name: string;
  place: [x: number, y: number, width: number, height: number];
  slots: Layout[];
  frame: [width: number, height: number];
}

/** A row that is `long`er than its place can be scrolled sideways. */
function drawer({ name, place, slots, frame }: Drawer, long: number): Layout {
  const [x, y, width, height] = place;
  const content: Layout[] = [
    ...slots,
    picture('ring', top(0, 0, ...frame), {
      name: 'box_xz',
      slice: [50, 50, 50, 50],
      touch: 'none',
      visible: false,
    }),
  ];
  const row: Layout = { is: 'node', name: 'row', ...top(0, 0, width, height), children: content };
  return {
    is: 'node',
    name,
    ...bottom(x, y, width, height),
    visible: false,
    children: [
      picture('tray', top(-x - 4, -26, 728, 800), { slice: [30, 20, 20, 20], touch: 'solid' }),
      text('', 32, top(0, height + 20, 720 - 2 * x, 60), { name: 'hint', face: 'title', color: SOFT }),
      long > width ? scrolled(row, x, long) : row,
    ],
  };
}

/** A row that is longer than the screen. Its window reaches from edge to edge, with room for the frame above. */
const scrolled = (row: Layout, left: number, long: number): Layout => ({
  is: 'scroller',
  name: 'slots',
  sideways: true,
  ...top(-left, -ABOVE, 720, 230),
  children: [{ ...row, ...top(left, ABOVE, long, 214) }],
});
const ABOVE = 14;

type Box = [x: number, y: number, width: number, height: number];

const slot = (at: number, place: Box, icon: Box, mark: Box): Layout => ({
  is: 'button',
  name: `slot${at}`,
  face: { skin: 'slot', slice: [40, 40, 44, 40] },
  ...top(...place),
  children: [
    picture('', top(...icon), { name: 'cushion' }),
    picture('', top(...icon), { name: 'icon' }),
    picture('video-mark', top(...mark), { name: 'spAd', visible: false }),
  ],
});

/** Colours, patterns and jewellery share a drawer of two rows; more than five columns are scrolled. */
const ITEMS = Math.max(CHOICES.color.count, CHOICES.pattern.count, CHOICES.jewelry.count);
const COLUMNS = Math.ceil(ITEMS / 2);
/** From one to the next. Whoever can scroll sees a piece of the sixth. */
const ACROSS = COLUMNS > 5 ? 132 : 143;

export const drawers: Layout[] = [
  drawer(
    {
      name: 'boxBtn1',
      place: [24, 854, 696, 214],
      frame: [170, 210],
      slots: Array.from({ length: CHOICES.special.count }, (_, at) =>
        slot(at, [at * 170, 0, 148, 190], [7, 11, 134, 158], [92, 140, 58, 51]),
      ),
    },
    // The same space after the last one as before the first.
    CHOICES.special.count * 170 + 2,
  ),
  drawer(
    {
      name: 'boxBtn2',
      place: [11, 836, 698, 232],
      frame: [ACROSS, 110],
      slots: Array.from({ length: ITEMS }, (_, at) => {
        const [x, y, width] = [(at % COLUMNS) * ACROSS, Math.floor(at / COLUMNS) * 110, ACROSS - 16];
        return slot(at, [x, y, width, 98], [0, 0, width, 92], [width - 44, 58, 48, 42]);
      }),
    },
    COLUMNS * ACROSS - 17,
  ),
];

/** Turned a little, the outer ones lower. */
const STARS = [
  { place: [102, 88, 136, 136], angle: -12 },
  { place: [285, 9, 150, 150], angle: 0 },
  { place: [482, 88, 136, 136], angle: 12 },
] as const;

export const stars: Layout = {
  is: 'node',
  name: 'spStar',
  ...full,
  touch: 'none',
  visible: false,
  children: STARS.map(({ place: [x, y, width, height], angle }, at) =>
    picture('star-missed', top(x, y, width, height), { name: `imgStar${at}`, origin: 'middle', angle }),
  ),
};
