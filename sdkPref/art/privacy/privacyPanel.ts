import type { Layout } from '../../../engine/flat/description.ts';
import { blocks, board, boxMotion, cover, mainButton, quietButton, SCREEN, skin } from '../kit.ts';

/** Asks for consent to the documents before the game begins. */
export const privacyPanel: Layout = {
  is: 'panel',
  name: 'privacyPanel',
  ...SCREEN,
  touch: 'solid',
  transitions: boxMotion('bg', 'title'),
  scripts: [{ is: 'SDK/res/privacy/privacyPanel' }],
  children: [
    cover,
    {
      ...board(640, 940),
      name: 'bg',
      origin: 'middle',
      stretch: { centerX: 0, centerY: -1 },
      children: [
        { ...blocks('隐私保护', ['green', 'yellow', 'blue', 'red'], 125), x: 83, y: -59 },
        { is: 'picture', skin: skin('rays'), x: 42, y: 82, width: 556, height: 250 },
        { is: 'picture', skin: skin('shield'), x: 225, y: 105, width: 190, height: 190 },
        {
          is: 'label',
          face: 'text',
          bold: true,
          text: '开始前请先阅读下面两份文件，了解\n我们收集哪些信息、怎样使用。',
          fontSize: 32,
          lineSpace: 16,
          x: 42,
          y: 366,
          width: 556,
          align: 'center',
        },
        quietButton({
          name: 'user',
          text: '用户协议',
          icon: 'paper',
          fontSize: 39,
          x: 52,
          y: 476,
          width: 262,
          height: 112,
        }),
        quietButton({
          name: 'privacy',
          text: '隐私政策',
          icon: 'shield',
          fontSize: 39,
          x: 326,
          y: 476,
          width: 262,
          height: 112,
        }),
        mainButton({ name: 'ok', text: '同意并开始', fontSize: 61, x: 52, y: 604, width: 536, height: 136 }),
        quietButton({
          name: 'ret',
          text: '不同意',
          fontSize: 39,
          x: 130,
          y: 760,
          width: 380,
          height: 96,
          children: [
            // The seconds that are left to change one's mind.
            {
              is: 'label',
              face: 'text',
              bold: true,
              fontSize: 32,
              color: '#123A94',
              x: 249,
              y: 14,
              width: 106,
              height: 48,
              align: 'center',
              valign: 'middle',
            },
          ],
        }),
      ],
    },
  ],
};
