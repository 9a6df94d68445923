import type { Layout } from '../../../engine/flat/description.ts';
import { blocks, board, closeKey, cover, pageMotion } from '../kit.ts';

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
    cover,
    {
      is: 'node',
      name: 'bg',
      width: 540,
      height: 806,
      pivot: 'middle',
      stretch: { centerX: 0, centerY: 0 },
      children: [
        { ...board(540, 806), stretch: { left: 0, right: 0, top: 0, bottom: 0 } },
        { ...blocks('适龄提示', ['green', 'blue', 'yellow', 'red'], 87.6), x: 104, y: -38 },
        { is: 'node', name: 'panel', x: 24, y: 44, width: 492, height: 720 },
        closeKey({ x: 466, y: -22, width: 72, height: 78 }),
      ],
    },
  ],
};
