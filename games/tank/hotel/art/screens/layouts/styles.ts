/*
 * Lays out a sheet near the bottom of the phone with three cards side by side, a title above them
 * and one confirm button below. The cards come from one function that takes the style's number,
 * which sets both the name and the place: lefts of 44, 244 and 444 at a width of 184 leave 44 free
 * at both edges of the 672 wide box. Moving in and out shifts the box alone, so the cover stays
 * put.
 */
import { come, leave } from '../../../../../../engine/flat/compose.ts';
import type { Layout } from '../../../../../../engine/flat/description.ts';
import { blocks, full, picture, title, top, wordButton } from '../../../../../../tools/art/kit/parts.ts';
import { bottom, screen } from '../../../../../../tools/art/kit/phone.ts';

/** One of three looks: the room as it would be, and what comes on top. */
const look = (style: number): Layout => ({
  is: 'button',
  name: `style${style}`,
  ...top(44 + 200 * style, 74, 184, 168),
  children: [
    picture('cell-owned', top(0, 0, 184, 168), { name: 'free' }),
    picture('cell-selected', top(0, 0, 184, 168), { name: 'chosen', visible: false }),
    { is: 'picture', name: 'room', ...top(14, 14, 156, 128) },
    picture('tick', top(6, 108, 46, 46), { name: 'tick', visible: false }),
    ...(style === 2 ? [reward] : []),
  ],
});

/**
 * Read when look(2) runs, not when look is defined, so it may stand below look but has to stay
 * above Styles.
 */
const reward: Layout = {
  ...picture('badge-get', top(92, -20, 104, 50), { name: 'reward' }),
  children: [
    title('+50', 32, top(4, 0, 62, 46), 'buy', { name: 'extra' }),
    picture('coin', top(64, 6, 36, 36)),
  ],
};

/** The choice of a better room's look. The room itself is seen above it, so nothing covers it. */
export const Styles = screen(
  'HotelStyles',
  'hotel/StyleBox',
  [
    { is: 'node', name: 'cover', touch: 'solid', ...full },
    {
      is: 'node',
      name: 'box',
      ...bottom(24, 726, 672, 434),
      children: [
        picture('panel-board', top(0, 0, 672, 434)),
        blocks('title', '选样式', 100, top(0, -57, 672, 111), ['yellow', 'green', 'blue']),
        look(0),
        look(1),
        look(2),
        wordButton('confirm', 'play', top(68, 252, 536, 116), '就要这间', 54),
      ],
    },
  ],
  {
    transitions: [
      { name: 'in', auto: 1, steps: come(['box'], { shiftY: 560 }, { ms: 320, ease: 'backOut' }) },
      { name: 'out', steps: leave(['box'], { shiftY: 560 }, { ms: 180, ease: 'quadIn' }) },
    ],
  },
);
