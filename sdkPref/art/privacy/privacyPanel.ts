/*
 * Lays out the consent box: a title of blocks, a picture, a short text, two keys for the
 * documents, and below them the keys to agree and to refuse. The name `bg` and the title's name
 * `title` are handed to boxMotion, which builds from them the paths of four blocks,
 * `bg/title/block0` to `block3`, one for each character of the title.
 */
import type { Layout } from '../../../engine/flat/description.ts';
import { blocks, picture, text, top, wordButton } from '../../../tools/art/kit/parts.ts';
import { DEEP } from '../../../tools/art/kit/tones.ts';
import { board, boxMotion, SCREEN, shade } from '../kit.ts';

/**
 * Built ahead of the panel because its finished children are needed there, to put the seconds
 * before them. The spread counts on wordButton giving children; without them it would throw as the
 * module loads.
 */
const refuse = wordButton('ret', 'quiet', top(130, 760, 380, 96), '不同意', 39);
/** The seconds that are left to change one's mind. */
const seconds = text('', 32, top(249, 14, 106, 48), { name: 'seconds', color: DEEP.quiet });

/** Asks for consent to the documents before the game begins. */
export const privacyPanel: Layout = {
  is: 'panel',
  name: 'privacyPanel',
  ...SCREEN,
  touch: 'solid',
  transitions: boxMotion('bg', 'title'),
  scripts: [{ is: 'SDK/res/privacy/privacyPanel' }],
  children: [
    shade,
    {
      ...board('bg', { width: 640, height: 940, stretch: { centerX: 0, centerY: -1 } }),
      origin: 'middle',
      children: [
        blocks('title', '隐私保护', 125, top(0, -59, 640, 139), ['green', 'yellow', 'blue', 'red']),
        picture('rays', top(42, 82, 556, 250)),
        picture('shield', top(225, 105, 190, 190)),
        text('开始前请先阅读下面两份文件，了解\n我们收集哪些信息、怎样使用。', 32, top(42, 366, 556, 80), {
          lineSpace: 16,
        }),
        wordButton('user', 'quiet', top(52, 476, 262, 112), '用户协议', 39, { skin: 'paper', size: 56 }),
        wordButton('privacy', 'quiet', top(326, 476, 262, 112), '隐私政策', 39, { skin: 'shield', size: 56 }),
        wordButton('ok', 'play', top(52, 604, 536, 136), '同意并开始', 61),
        // The countdown is written into the first child.
        { ...refuse, children: [seconds, ...refuse.children!] },
      ],
    },
  ],
};
