import type { Layout } from '../../../../../engine/flat/description.ts';
import { picture, top, wordButton } from '../../../../../tools/art/kit/parts.ts';
import { group, night } from '../../../../../tools/art/kit/phone.ts';

/** Marks on the ring that say where a hit came from: upper right, lower right, lower left, upper left. */
const HIT_MARKS = [0, 90, 180, 270].map(
  (angle, at): Layout =>
    picture('hit-mark', top(360, 640, 360, 360), {
      name: `yuJing${at + 1}`,
      pivot: [0, 360],
      angle,
      alpha: 0,
      touch: 'none',
    }),
);

/** A hand on the way out, for who is hit hard. Its words are where no finger that aims covers them. */
const coverHint: Layout = {
  is: 'node',
  name: 'coverHint',
  ...top(0, 0, 720, 1280),
  visible: false,
  touch: 'none',
  children: [
    night('words', '点返回躲起来，打不中你', 40, top(100, 206, 520, 72)),
    picture('hand', top(166, 1032, 128, 134), { name: 'hand', origin: 'middle', angle: -60 }),
  ],
};

/** The lens with everything round it. Its middle is where a shot goes. */
export const scope: Layout = group(
  'miaoRoot',
  [
    {
      is: 'node',
      name: 'miaobg',
      // Higher than the tallest phone: whoever aims reaches no key beside it.
      ...top(0, -360, 720, 2000),
      touch: 'solid',
      scripts: [{ is: 'LensShade' }],
    },
    picture('scope-cross', top(360, 640, 600, 600), { name: 'miaoZhunJing', pivot: 'middle', touch: 'none' }),
    picture('scope-ring', top(360, 644, 720, 728), { name: 'ring', pivot: 'middle', touch: 'none' }),
    ...HIT_MARKS,
    picture('pill', top(252, 294, 216, 76), { name: 'ammo', touch: 'none' }),
    {
      is: 'node',
      name: 'wayOut',
      ...top(24, 1040, 176, 104),
      origin: 'middle',
      children: [wordButton('fanHuiBut', 'quiet', top(0, 0, 176, 104), '返回', 38)],
    },
    { ...night('zhiyin2', '拖动对准，松手开炮', 40, top(110, 206, 500, 72)), visible: false, touch: 'none' },
    coverHint,
  ],
  { visible: false, alpha: 0 },
);
