/*
 * Lays out what follows a finished hand: the earnings that rise over it, a result on a plain
 * ground, and the box with three new choices. The first two show the same coins, number and pair
 * of buttons, but under different button names, so code for one does not fit the other. Moving
 * parts are addressed by paths of node names, which start below the panel that owns the
 * transition. Whoever renames or nests a node there has to change its path as well.
 */
import { come } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { blocks, full, key, picture, text, top, wordButton } from '../../../../../tools/art/kit/parts.ts';
import {
  board,
  bottom,
  boxScreen,
  golden,
  middle,
  screen,
  videoButton,
  wag,
} from '../../../../../tools/art/kit/phone.ts';
import { sunburst } from '../../../../../tools/art/kit/sunburst.ts';
import { goldCounter } from './goldCounter.ts';

/** One for the polish, and one for each finger. */
const MOST_WISHES = [0, 1, 2, 3, 4, 5];
/**
 * `apart` is less than `width`, so neighbours overlap by 6. They are laid out from right to left:
 * `wish0` starts at 250 - 60 = 190 and ends at 256, just before the coin at 262, while `wish2`
 * starts at 70.
 */
const WISH = { width: 66, height: 115, apart: 60 };

/**
 * Paths from the panel `earned` to the blocks of its title, one for each of the four characters. A
 * title of another length needs another list here. The first block starts to fall at 300 ms, while
 * the board is still rising until 420 ms.
 */
const BLOCKS = [0, 1, 2, 3].map((at) => `board/title/block${at}`);

/** A wish left of the coins, the last one next to them: its nail, and whether she got it. */
const wish = (at: number): Layout => ({
  is: 'node',
  name: `wish${at}`,
  ...top(250 - (at + 1) * WISH.apart, 0, WISH.width, WISH.height),
  visible: false,
  children: [
    picture('slot', top(0, 0, WISH.width, WISH.height)),
    picture('', top(7, 5, 52, 99), { name: 'nail' }),
    picture('state2', top(30, 74, 42, 45), { name: 'met', visible: false }),
    picture('missed', top(30, 74, 42, 45), { name: 'missed', visible: false }),
  ],
});

/** What the finished hand has earned. It rises when the hand has been seen, which stays in view above it. */
const earned: Layout = {
  is: 'panel',
  name: 'earned',
  ...full,
  visible: false,
  children: [
    picture('dusk', full, { name: 'bg', touch: 'solid' }),
    {
      is: 'node',
      name: 'board',
      ...bottom(0, 0, 720, 1280),
      children: [
        picture('panel-board', top(40, 790, 640, 376), { touch: 'solid' }),
        blocks('title', '大功告成', 112, top(0, 738, 720, 124), ['pink', 'yellow', 'green', 'blue']),
        {
          is: 'node',
          name: 'sum',
          ...top(0, 864, 720, WISH.height),
          children: [
            ...MOST_WISHES.map(wish),
            picture('coin', top(262, 22, 72, 72), { name: 'bjjlsp' }),
            golden('scoreTxt', '0', 72, top(336, 14, 140, 88)),
          ],
        },
        videoButton('adGetBtn', top(88, 992, 318, 126), '领三倍', 52),
        wordButton('getBtn', 'play', top(418, 992, 214, 126), '领取', 52),
      ],
    },
  ],
  transitions: [
    {
      name: 'in',
      steps: [
        ...come(['bg'], { alpha: 0 }, { ms: 300 }),
        ...come(['board'], { shiftY: 520 }, { ms: 420, ease: 'backOut' }),
        ...come(BLOCKS, { shiftY: -90, alpha: 0 }, { ms: 260, at: 300, apart: 60, ease: 'bounceOut' }),
      ],
    },
    wag('board/adGetBtn/video_ad'),
  ],
};

/**
 * The gold counter comes after `earned`, so the dusk that covers the whole screen lies below it
 * and the coins stay bright. `earned` starts hidden, and its transition `in` has no `auto`:
 * showing the panel and playing its entrance are left to whoever uses the view. In `ResultView`,
 * by contrast, the board is there from the start, and its titles `won` and `lost` share one place,
 * so just one of them can be readable at a time.
 */
export const ShowOffView: PanelLayout = screen('ShowOffView', 'script/core/ShowOffView', [
  earned,
  goldCounter(),
]);

/** On a ground of its own: nobody's hand is seen behind it. */
export const ResultView: PanelLayout = screen('ResultView', 'script/core/ResultView', [
  { is: 'shape', color: '#51A5E5', ...full, touch: 'solid' },
  goldCounter(),
  {
    is: 'node',
    name: 'board',
    ...middle(0, 0, 720, 1280),
    children: [
      picture('panel-board', top(40, 390, 640, 420)),
      blocks('won', '大功告成', 112, top(0, 338, 720, 124), ['pink', 'yellow', 'green', 'blue']),
      blocks('lost', '再试一次', 112, top(0, 338, 720, 124), ['blue', 'green', 'yellow', 'pink']),
      picture('coin', top(252, 500, 72, 72), { name: 'bjjlsp' }),
      golden('scoreTxt', '0', 72, top(330, 492, 166, 88)),
      wordButton('passBtn', 'video', top(88, 620, 318, 126), '领三倍', 52),
      wordButton('closeBtn', 'play', top(418, 620, 214, 126), '领取', 52),
    ],
  },
]);

/** Turned by the dialog: the nails hang a little lower at the sides. */
const nail = (at: number): Layout =>
  picture('', top(116 + at * 174, at === 1 ? 380 : 400, 140, 300), {
    name: `lockImg${at + 1}`,
    origin: 'middle',
  });
/**
 * Numbers from 1, because `nail` names its pictures with `at + 1`. The paths start at `ani`, whose
 * child is `nails`. Both sets of steps below use them: the last nail starts to grow at 200 + 2 *
 * 120 = 440 ms and is done at 700, so the swinging at 900 finds all three at full size. There `as
 * const` keeps `ease` a literal type, where the mapped objects would otherwise have a plain
 * string.
 */
const NAILS = [1, 2, 3].map((number) => `nails/lockImg${number}`);

/** Three choices are free from now on. */
export const UnlockNewDialog: PanelLayout = boxScreen(
  'UnlockNewDialog',
  'script/core/UnlockNewDialog',
  { letters: 4 },
  [
    ...board(top(40, 262, 640, 790), '新款到手', ['yellow', 'pink', 'green', 'blue'], 118),
    sunburst('gold', top(84, 344, 552, 420)),
    {
      is: 'panel',
      name: 'ani',
      ...top(0, 0, 720, 1280),
      touch: 'none',
      children: [{ is: 'node', name: 'nails', ...top(0, 0, 720, 1280), children: [0, 1, 2].map(nail) }],
      transitions: [
        {
          name: 'ani1',
          steps: [
            ...come(NAILS, { scale: 0 }, { ms: 260, at: 200, apart: 120, ease: 'backOut' }),
            ...NAILS.map((on) => ({
              on,
              at: 900,
              ms: 6000,
              swings: 3,
              from: { angle: -3 },
              to: { angle: 3 },
              ease: 'sineInOut' as const,
            })),
          ],
        },
      ],
    },
    text('以后做美甲，免费随便用', 32, top(60, 786, 600, 50), { face: 'title' }),
    wordButton('unlockBtn', 'play', top(130, 850, 460, 128), '太好了!', 60),
    key('closeBtn', 'stop', top(606, 234, 96, 104), 'mark-close'),
  ],
);
