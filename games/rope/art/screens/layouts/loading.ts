import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import {
  blocks,
  bottom,
  full,
  middle,
  picture,
  tiles,
  title,
  top,
} from '../../../../../tools/art/kit/parts.ts';

/** Side of a tile of the pattern. */
const TILE = 240;

/** Stands over everything while a level is built: a hook flies at a villain. */
export const PGameLoading: PanelLayout = {
  is: 'panel',
  touch: 'solid',
  ...full,
  children: [
    {
      is: 'node',
      name: 'shade',
      ...full,
      children: [picture('load-shade', full), { is: 'node', children: tiles('pattern-toys', TILE, 4, 8) }],
    },
    title('马上开始!', 56, middle(175, 480, 400, 80), '#0B3F7C', { name: 'text' }),
    {
      is: 'bar',
      name: 'progress',
      ...middle(56, 610, 658, 168),
      children: [
        picture('bar-track', top(9, 30, 620, 72)),
        picture('rope', top(79, 44, 400, 44), { name: 'fill' }),
        picture('rope-tip', top(69, 18, 96, 96), { name: 'tip' }),
        picture('bandit', top(526, 0, 132, 132), { name: 'bandit', origin: 'middle' }),
        picture('rope-grip', top(0, 18, 120, 150)),
      ],
    },
  ],
};

/** What players see first. It can't wait for the package of the other screens, so it has files of its own. */
export const whiteScreen: Layout = {
  is: 'node',
  touch: 'solid',
  ...full,
  children: [
    {
      is: 'node',
      name: 'bg',
      ...full,
      // A tall phone sees all of the picture, a short one its middle.
      children: [{ is: 'picture', skin: 'bg', ...middle(0, -183, 750, 1700) }],
    },
    blocks('title', '抛绳闯关', 150, middle(0, 160, 750, 167)),
    title('甩出飞钩，把坏蛋甩飞!', 34, middle(0, 346, 750, 48), 'frame', { face: 'text' }),
    // Hosts want the game's registration below the bar.
    title('正在加载中', 42, bottom(175, 1038, 400, 56), 'frame', { name: 'text', face: 'text' }),
    { is: 'shape', color: '#44518A', corner: 22, ...bottom(109, 1118, 532, 44) },
    { is: 'picture', name: 'pan', skin: 'b', scale: [0, 1], ...bottom(109, 1118, 532, 44) },
    { is: 'picture', skin: 'a', ...bottom(95, 1104, 560, 80) },
  ],
};
