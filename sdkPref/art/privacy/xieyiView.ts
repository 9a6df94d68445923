import type { Layout } from '../../../engine/flat/description.ts';
import { closeKey, pageMotion, SCREEN, skin, tiles } from '../kit.ts';

const HEADER = 110;
const TILE = 240;

function title(name: string, text: string, icon: string): Layout {
  return {
    is: 'node',
    name,
    width: 370,
    height: 80,
    children: [
      { is: 'picture', skin: skin(icon), x: 48, y: 4, width: 66, height: 66 },
      {
        is: 'label',
        text,
        bold: true,
        fontSize: 48,
        color: '#FFFFFF',
        outline: { color: '#123A94', width: 14 },
        x: 128,
        height: 76,
        valign: 'middle',
      },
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
    {
      is: 'shape',
      name: 'bg',
      color: '#FFF8E8',
      stretch: { left: 0, right: 0, top: 0, bottom: 0 },
      children: [
        { is: 'node', y: HEADER, children: tiles('pattern-paper', TILE, 4, 7) },
        { is: 'scroller', name: 'panel', y: HEADER, width: 750, height: SCREEN.height - HEADER },
        {
          is: 'picture',
          skin: skin('fade'),
          height: 70,
          stretch: { left: 0, right: 0, bottom: 0 },
          touch: 'none',
        },
        {
          is: 'shape',
          color: '#123A94',
          height: HEADER,
          stretch: { left: 0, right: 0 },
          children: [
            { is: 'shape', color: '#1B5FD6', height: 104, stretch: { left: 0, right: 0 } },
            {
              is: 'shape',
              color: '#2F8BFF',
              height: 94,
              clip: true,
              stretch: { left: 0, right: 0 },
              children: tiles('pattern-toys', TILE, 4, 1),
            },
          ],
        },
        {
          is: 'node',
          name: 'title',
          y: 10,
          width: 370,
          height: 80,
          stretch: { centerX: 0 },
          children: [title('privacy', '隐私政策', 'shield'), title('agreement', '用户协议', 'paper')],
        },
        closeKey({ y: 4, width: 88, height: 95, stretch: { right: 16 } }),
      ],
    },
  ],
};
