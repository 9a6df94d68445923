/*
 * Lays out the real-name form: a title, a line that says why, two fields and a key to confirm.
 * Each field is a pair of nodes that `field` makes and the board takes in as its own children. The
 * board is centred across the screen only; its height there is fixed by `y`.
 */
import type { Layout } from '../../../engine/flat/description.ts';
import { blocks, button, onFace, picture, text, title, top } from '../../../tools/art/kit/parts.ts';
import { board, boxMotion, SCREEN, shade } from '../kit.ts';

/**
 * Gives the frame and the input as neighbours, not one inside the other, so callers must spread
 * the result. Only the input bears the name.
 */
function field(name: string, icon: string, y: number, prompt: string, maxLength: number): Layout[] {
  // The icon ends at 52 + 14 + 74 = 140, so the input starts at 160 and ends at 574, within the
  // frame's 588.
  return [
    picture('field', top(52, y, 536, 104), { children: [picture(icon, top(14, 16, 74, 74))] }),
    { is: 'field', name, ...top(160, y, 414, 104), fontSize: 38, color: '#1C2755', prompt, maxLength },
  ];
}

/**
 * Kept as a constant because the key and the words on its face are both measured from it.
 */
const check = top(52, 434, 536, 132);

/** Asks for the player's name and identity number. It has no key to close it: the law wants them. */
export const verifiedPre: Layout = {
  is: 'panel',
  name: 'verifiedPre',
  ...SCREEN,
  touch: 'solid',
  transitions: boxMotion('panel', 'title'),
  scripts: [{ is: 'SDK/res/privacy/verified' }],
  children: [
    shade,
    {
      ...board('panel', { y: 206, width: 640, height: 664, stretch: { centerX: 0 } }),
      origin: 'middle',
      children: [
        blocks('title', '实名认证', 125, top(0, -59, 640, 139), ['blue', 'red', 'yellow', 'green']),
        text('按国家规定，玩游戏前要先实名认证', 30, top(42, 112, 556, 32)),
        ...field('nameEditBox', 'person', 172, '姓名', 30),
        ...field('idEditBox', 'id-card', 292, '身份证号码', 18),
        button('btn', 'play', check, {
          children: [title('认证', 62, onFace(check), 'play', { name: 'text' })],
        }),
      ],
    },
  ],
};
