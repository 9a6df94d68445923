import type { Layout } from '../../../../engine/flat/description.ts';
import { blocks, full, middle, picture, title, top } from '../../../../tools/art/kit/parts.ts';

/** Colours of the picture's upper and lower edge, for phones that are taller than it. */
export const SKY = '#5CBCFF';
const COURSE = '#FFF2C7';

/** Everybody is on the start line, whatever the height of the phone; the name of the game stands above. */
const background: Layout = {
  is: 'node',
  name: 'image_bg',
  ...full,
  children: [
    { is: 'shape', color: SKY, ...full },
    { is: 'shape', color: COURSE, ...middle(0, 1334, 750, 667) },
    picture('Background', middle(0, -183, 750, 1700)),
    blocks('title', '跑酷大赛', 150, top(0, 127, 750, 167)),
    title('和 5 个对手赛跑，第一个冲过终点!', 30, top(0, 306, 750, 48), 'frame', { face: 'text' }),
  ],
};

const progress: Layout = {
  is: 'bar',
  name: 'ProgressBar',
  value: 0,
  ...middle(108, 650, 533, 33),
  children: [
    picture('bar-track', top(-6, -5, 545, 45)),
    picture('bar-fill', top(0, 0, 533, 34), { name: 'fill' }),
  ],
};

/** What players see first, until the start line is ready. */
export const LoadingView: Layout = {
  is: 'node',
  name: 'LoadingView',
  touch: 'solid',
  ...full,
  children: [
    background,
    title('正在加载中', 50, middle(173, 590, 250, 60), 'frame', { face: 'text' }),
    title('(0%)', 50, middle(495, 590, 160, 60), 'frame', {
      name: 'label_progress',
      face: 'text',
      align: 'left',
    }),
    progress,
    { is: 'picture', name: 'logo', visible: false, scale: 0.8, ...top(295, 372, 200, 200) },
  ],
};
