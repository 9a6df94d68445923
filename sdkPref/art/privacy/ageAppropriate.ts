import type { Layout } from '../../../engine/flat/description.ts';
import { blocks, full, key, top } from '../../../tools/art/kit/parts.ts';
import { board, pageMotion, shade } from '../kit.ts';

/** The notice is drawn in a measure of its own and enlarged to the stage. */
const WIDTH = 580;

/** Tells for which age the game is made. */
export const ageAppropriate: Layout = {
  is: 'panel',
  name: 'morvik_ageAppropriate',
  width: WIDTH,
  height: 1032,
  touch: 'solid',
  transitions: pageMotion('bg', 60),
  scripts: [{ is: 'SDK/res/privacy/morvik_AgeAppropriate' }],
  children: [
    shade,
    {
      is: 'node',
      name: 'bg',
      width: 540,
      height: 806,
      pivot: 'middle',
      stretch: { centerX: 0, centerY: 0 },
      children: [
        board('board', full),
        blocks('title', '适龄提示', 87.6, top(104, -38, 332, 98), ['green', 'blue', 'yellow', 'red']),
        { is: 'node', name: 'panel', x: 24, y: 44, width: 492, height: 720 },
        key('closeBtn', 'stop', top(466, -22, 72, 78), 'mark-close'),
      ],
    },
  ],
};
