/*
 * Builds the three dialogs that follow a dressing: the result with its wheel, the riddle of the
 * new garment, and the photo. Result borrows the target card and the steps from the run; it copies
 * the card with a new place and more children, so the run's own stays as it is. The four steps
 * become a grid of two by two below the card, the last one at 84, 310, each named by its ware. The
 * opening transitions find their parts by name or path, so names here are part of the animation.
 */
import { come } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { blocks, full, picture, text, title, top, wordButton } from '../../../../../tools/art/kit/parts.ts';
import {
  board,
  bottom,
  boxScreen,
  GOLD_EDGE,
  screen,
  videoButton,
} from '../../../../../tools/art/kit/phone.ts';
import { sunburst } from '../../../../../tools/art/kit/sunburst.ts';
import { endWheelBoard } from '../../../../../tools/art/kit/wheel.ts';
import { MYSTERY_LEVELS } from '../../../save/pay.ts';
import { goldCounter } from './counter.ts';
import { icon } from './offers.ts';
import { purpose, STEPS } from './run.ts';

/** Below the target, two in a row: a thing that it shows, and whether she has got it. */
const wish = ([skin, , ware]: (typeof STEPS)[number], at: number): Layout => ({
  is: 'node',
  name: ware,
  ...top((at % 2) * 84, 224 + Math.floor(at / 2) * 86, 80, 82),
  visible: false,
  children: [
    picture('step-later', top(0, 0, 72, 76)),
    picture(skin, top(11, 10, 50, 50)),
    picture('step-done', top(38, 38, 44, 46), {
      name: 'met',
      visible: false,
      children: [picture('mark-tick', top(7, 6, 30, 30))],
    }),
    picture('star-missed', top(34, 34, 50, 50), { name: 'missed', visible: false }),
  ],
});

/**
 * Both outcomes lie in the same place and start hidden, so one of them has to be shown. The blocks
 * must keep the name 'title', because letters builds its paths through it. Anything in `more` is
 * placed from the heading's corner: the award at 93 is centred, (436 - 250) / 2, and at y 130 it
 * hangs just below the 124 of the heading, which doesn't clip.
 */
const heading = (
  name: string,
  words: string,
  colors: Parameters<typeof blocks>[4],
  more: Layout[] = [],
): Layout => ({
  is: 'node',
  name,
  ...top(248, 28, 436, 124),
  touch: 'none',
  visible: false,
  children: [blocks('title', words, 112, top(0, 0, 436, 124), colors), ...more],
});

/** What the level is worth. */
const award = (x: number, y: number, words: string): Layout[] => [
  picture('panel-night', top(x, y, 250, 62)),
  picture('coin', top(x + 48, y + 7, 48, 48), { name: 'iconImg' }),
  text(words, 40, top(x + 106, y + 2, 110, 54), {
    name: 'txtAward',
    face: 'title',
    color: '#FFFFFF',
    align: 'left',
  }),
];

/**
 * Paths to the single characters of a heading: 'won' gives won/title/block0 to won/title/block3.
 * Four are listed because both headings have four characters; a longer or shorter one needs this
 * list changed too. They are in reading order, so the characters drop in from first to last, 70 ms
 * apart.
 */
const letters = (name: string) => [0, 1, 2, 3].map((at) => `${name}/title/block${at}`);

/** She stays in view above it, and shows what she thinks. */
export const Result: PanelLayout = screen(
  'Result',
  'scene/ResultDialog',
  [
    picture('dusk', full, { name: 'cover', touch: 'solid' }),
    goldCounter(60),
    { ...purpose, ...top(20, 170, 164, 214), children: [...purpose.children, ...STEPS.map(wish)] },
    heading('won', '搭配成功', ['pink', 'yellow', 'green', 'blue'], award(93, 130, '+300')),
    heading('lost', '不太像哦', ['blue', 'pink', 'yellow', 'green']),
    endWheelBoard(bottom(30, 540, 660, 622), '只领一份', [
      title('+300', 64, top(292, 258, 220, 78), GOLD_EDGE, {
        name: 'itemNum',
        color: '#FFC61F',
        align: 'left',
      }),
    ]),
    {
      is: 'node',
      name: 'coinLayer',
      ...bottom(89, 824, 542, 62),
      visible: false,
      children: award(146, 0, '+10'),
    },
    videoButton('btnSkip', bottom(110, 895, 500, 132), '直接过关', 58),
    wordButton('btnRestart', 'play', bottom(170, 1037, 380, 116), '再做一次', 52),
  ],
  {
    transitions: [
      {
        name: 'in',
        auto: 1,
        steps: [
          ...come(['cover'], { alpha: 0 }, { ms: 300 }),
          ...come(
            ['endWheel', 'btnSkip', 'btnRestart'],
            { shiftY: 500 },
            { ms: 420, apart: 40, ease: 'backOut' },
          ),
          ...['won', 'lost'].flatMap((name) =>
            come(letters(name), { shiftY: -160 }, { ms: 300, at: 200, apart: 70, ease: 'bounceOut' }),
          ),
        ],
      },
    ],
  },
);

/** The same place for both dresses: the bright one is uncovered from below. */
const dress = top(20, 40, 300, 380);

/**
 * The mask starts at y 440, below the 420 that the riddle shows, so at first nothing of the bright
 * dress is seen. When the mask goes up, the picture inside has to go down by as much to stay on
 * the dark one: with the mask at 210 it belongs at -170, as 210 - 170 = 40, the y of `dress`. That
 * is why it has a name of its own. The sentence below takes its number from MYSTERY_LEVELS, so it
 * follows the setting.
 */
export const Mystery: PanelLayout = boxScreen('Mystery', 'scene/MysteryDialog', { letters: 4 }, [
  ...board(top(50, 218, 620, 830), '神秘新衣', ['pink', 'yellow', 'green', 'blue'], 112),
  sunburst('violet', top(92, 300, 536, 500)),
  {
    is: 'node',
    name: 'riddle',
    ...top(190, 310, 340, 420),
    clip: true,
    children: [
      picture('dark', dress),
      picture('question', top(120, 110, 100, 130)),
      {
        is: 'node',
        name: 'imgMask',
        ...top(0, 440, 340, 420),
        clip: true,
        children: [picture('bright', dress, { name: 'bright' })],
      },
    ],
  },
  { ...icon('garment', top(180, 330, 360, 400)), origin: 'middle', visible: false },
  title('解锁率：0%', 56, top(120, 826, 480, 72), 'frame', { name: 'txtRatio' }),
  text(`每做好 ${MYSTERY_LEVELS} 套，送一件定制新衣`, 32, top(110, 912, 500, 56), { face: 'title' }),
]);

/**
 * Each entry is x, y and size; the first is a heart of 56 by 56 at 38, 160. They are drawn before
 * the card and so lie behind it. The phone spans x 84 to 636, which leaves the hearts in the
 * margins, and the first two reach a little behind its edge. `as const` keeps each entry a tuple
 * of three, so taking it apart gives numbers that are surely there.
 */
const HEARTS = [
  [38, 160, 56],
  [632, 292, 66],
  [12, 724, 64],
  [648, 980, 58],
] as const;

/** The photo in a toy phone. */
export const Photo: PanelLayout = screen(
  'Photo',
  'scene/PhotoDialog',
  [
    { is: 'shape', name: 'bg', color: '#FFD3DF', touch: 'solid', ...full },
    picture('rays-pink', { x: 360, y: 640, width: 2000, height: 2000 }, { pivot: 'middle', name: 'rays' }),
    ...HEARTS.map(([x, y, size]) => picture('heart', top(x, y, size, size), { alpha: 0.75 })),
    {
      is: 'node',
      name: 'card',
      ...top(0, 0, 720, 1280),
      origin: 'middle',
      children: [
        picture('phone', top(84, 108, 552, 1020), { name: 'spPhone', slice: [150, 100, 270, 100] }),
        picture('', top(138, 226, 444, 666), { name: 'spPhoto' }),
        picture('bow', top(478, 92, 176, 112), { name: 'topContent' }),
        {
          is: 'node',
          name: 'content',
          ...top(0, 108, 720, 1000),
          children: [
            picture('star', top(106, 720, 92, 92)),
            picture('heart', top(532, 714, 92, 92), {
              name: 'spoldphoto',
              pivot: 'middle',
              x: 578,
              y: 760,
              scripts: [{ is: 'scripts/Shake' }],
            }),
            wordButton('btnContinue', 'play', top(150, 832, 420, 136), '继续', 64),
          ],
        },
      ],
    },
    { is: 'shape', name: 'flash', color: '#FFFFFF', touch: 'none', alpha: 0, ...full },
  ],
  {
    transitions: [
      {
        name: 'in',
        auto: 1,
        steps: [
          { on: 'flash', ms: 120, from: { alpha: 1 }, to: { alpha: 0 } },
          ...come(['card'], { scale: 0.6, alpha: 0 }, { ms: 380, at: 60, ease: 'backOut' }),
        ],
      },
    ],
  },
);
