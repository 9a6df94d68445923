import type { Layout } from '../../../../../engine/flat/description.ts';
import { blocks, key, picture, text, top } from '../../../../../tools/art/kit/parts.ts';
import { boxScreen } from '../../../../../tools/art/kit/phone.ts';

const ROW = { width: 536, height: 118 };

/** The whole row is the switch. */
function row(name: string, y: number, mark: string, words: string): Layout {
  return {
    is: 'button',
    name,
    ...top(42, y, ROW.width, ROW.height),
    children: [
      picture('panel-inset', top(0, 0, ROW.width, ROW.height)),
      picture('key-frame', top(14, 12, 88, 92)),
      picture(mark, top(31, 26, 54, 54)),
      text(words, 42, top(126, 0, 200, 116), { face: 'title', align: 'left' }),
      picture('toggle-on', top(381, 19, 136, 80), { name: 'set' }),
    ],
  };
}

export const set = boxScreen('set', 'script/core/settingUI', { letters: 2, cover: 'panel', box: 'middle' }, [
  {
    ...picture('panel-board', top(50, 300, 620, 710), { name: 'bg', origin: 'middle', touch: 'solid' }),
    children: [
      row('music', 96, 'mark-music', '音乐'),
      row('sound', 230, 'mark-sound', '音效'),
      row('shake', 364, 'mark-vibrate', '震动'),
      picture('panel-inset', top(42, 498, ROW.width, ROW.height), {
        children: [text('回游戏大厅', 42, top(30, 0, 300, 116), { face: 'title', align: 'left' })],
      }),
      // The SDK adds its key about this point.
      { is: 'node', name: 'hall', x: 491, y: 555 },
      key('closeBtn', 'stop', top(558, -28, 96, 104), 'mark-close'),
    ],
  },
  blocks('title', '设置', 124, top(0, 230, 720, 138), ['yellow', 'green']),
]);
