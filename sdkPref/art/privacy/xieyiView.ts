/*
 * Lays out a full-screen reader for two documents: patterned paper, an empty clipped `panel` for
 * the text, a fade at the foot, and a header with title and close key. The header comes after the
 * paper and the text in the list. The page slides in as a whole, by the name `bg` that `paper`
 * gives it.
 */
import type { Layout } from '../../../engine/flat/description.ts';
import { key, picture, tiles, title, top } from '../../../tools/art/kit/parts.ts';
import { pageMotion, paper, SCREEN } from '../kit.ts';

/**
 * The pattern and the text start where the header ends, so all three use this height. The lighter
 * layers, 104 and 94 high, leave strips of 6 and 10 as its lower edge.
 */
const HEADER = 110;
/**
 * Four across make 960, more than the design's 750, which leaves some for wider stages.
 */
const TILE = 240;
/**
 * Ties a node to both sides, so that it grows with the stage.
 */
const ACROSS = { left: 0, right: 0 };

/**
 * Sets no x or y: both headings lie on the same spot in `title`, told apart by name.
 */
function heading(name: string, words: string, icon: string): Layout {
  return {
    is: 'node',
    name,
    width: 370,
    height: 80,
    children: [
      picture(icon, top(48, 4, 66, 66)),
      title(words, 48, top(128, 0, 200, 76), 'frame', { align: 'left' }),
    ],
  };
}

/** Shows the privacy policy or the user agreement over the whole screen (pinyin xieyi: agreement). */
export const xieyiView: Layout = {
  is: 'panel',
  name: 'xieyiView',
  ...SCREEN,
  touch: 'solid',
  transitions: pageMotion('bg', 200),
  scripts: [{ is: 'SDK/res/privacy/xieyiView' }],
  children: [
    paper('#FFF8E8', [
      { is: 'node', y: HEADER, children: tiles('pattern-paper', TILE, 4, 7) },
      { is: 'node', name: 'panel', clip: true, stretch: { ...ACROSS, top: HEADER, bottom: 0 } },
      picture('fade', { height: 70, stretch: { ...ACROSS, bottom: 0 } }, { touch: 'none' }),
      {
        is: 'shape',
        color: '#123A94',
        height: HEADER,
        stretch: ACROSS,
        children: [
          { is: 'shape', color: '#1B5FD6', height: 104, stretch: ACROSS },
          {
            is: 'shape',
            color: '#2F8BFF',
            height: 94,
            clip: true,
            stretch: ACROSS,
            children: tiles('pattern-toys', TILE, 4, 1),
          },
        ],
      },
      {
        is: 'node',
        name: 'title',
        ...top(190, 10, 370, 80),
        stretch: { centerX: 0 },
        children: [heading('privacy', '隐私政策', 'shield'), heading('agreement', '用户协议', 'paper')],
      },
      key('closeBtn', 'stop', { ...top(646, 4, 88, 95), stretch: { right: 16 } }, 'mark-close'),
    ]),
  ],
};
