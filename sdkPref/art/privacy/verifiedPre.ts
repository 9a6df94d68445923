import type { Layout } from '../../../engine/flat/description.ts';
import { blocks, board, boxMotion, cover, mainButton, SCREEN, skin } from '../kit.ts';

function field(name: string, icon: string, y: number, prompt: string, maxLength: number): Layout[] {
  return [
    {
      is: 'picture',
      skin: skin('field'),
      slice: [34, 34, 34, 34],
      x: 52,
      y,
      width: 536,
      height: 104,
      children: [{ is: 'picture', skin: skin(icon), x: 14, y: 16, width: 74, height: 74 }],
    },
    {
      is: 'field',
      name,
      x: 160,
      y,
      width: 414,
      height: 104,
      fontSize: 38,
      color: '#1C2755',
      prompt,
      maxLength,
    },
  ];
}

/** Asks for the player's name and identity number. It has no key to close it: the law wants them. */
export const verifiedPre: Layout = {
  is: 'panel',
  name: 'verifiedPre',
  ...SCREEN,
  touch: 'solid',
  transitions: boxMotion('panel', 'title'),
  scripts: [{ is: 'SDK/res/privacy/verified' }],
  children: [
    cover,
    {
      ...board(640, 664),
      name: 'panel',
      origin: 'middle',
      y: 206,
      stretch: { centerX: 0 },
      children: [
        { ...blocks('实名认证', ['blue', 'red', 'yellow', 'green'], 125), x: 83, y: -59 },
        {
          is: 'label',
          face: 'text',
          bold: true,
          text: '按国家规定，玩游戏前要先实名认证',
          fontSize: 30,
          x: 42,
          y: 112,
          width: 556,
          align: 'center',
        },
        ...field('nameEditBox', 'person', 172, '姓名', 30),
        ...field('idEditBox', 'id-card', 292, '身份证号码', 18),
        mainButton({
          name: 'btn',
          label: 'text',
          text: '认证',
          fontSize: 62,
          x: 52,
          y: 434,
          width: 536,
          height: 132,
        }),
      ],
    },
  ],
};
