/*
 * Builds the settings box: a board with three switches, a row back to the hall and a key to close,
 * under a title that overlaps its upper edge. Rows and key are children of the board and count
 * from its corner, but the title does not.
 */
import type { Layout } from '../../../../../engine/flat/description.ts';
import { blocks, key, picture, text, top } from '../../../../../tools/art/kit/parts.ts';
import { boxScreen, switchRow } from '../../../../../tools/art/kit/phone.ts';

/**
 * The switch is called `set` in each row, so only the row's own name tells them apart.
 */
const row = (name: string, y: number, mark: string, words: string): Layout =>
  switchRow(name, [42, y], mark, words, { name: 'set', skin: 'toggle-on' });

/**
 * Rows step down by 134. The last ends at 616 of 710, so one more needs a taller board.
 */
export const set = boxScreen('set', 'script/core/settingUI', { letters: 2, cover: 'panel', box: 'middle' }, [
  {
    ...picture('panel-board', top(50, 300, 620, 710), { name: 'bg', origin: 'middle', touch: 'solid' }),
    children: [
      row('music', 96, 'mark-music', '音乐'),
      row('sound', 230, 'mark-sound', '音效'),
      row('shake', 364, 'mark-vibrate', '震动'),
      {
        is: 'button',
        name: 'hallRow',
        ...top(42, 498, 536, 118),
        children: [
          picture('panel-inset', top(0, 0, 536, 118)),
          text('回游戏大厅', 42, top(30, 0, 300, 116), { face: 'title', align: 'left' }),
        ],
      },
      // The SDK adds its key about this point.
      { is: 'node', name: 'hall', x: 491, y: 555 },
      key('closeBtn', 'stop', top(558, -28, 96, 104), 'mark-close'),
    ],
  },
  blocks('title', '设置', 124, top(0, 230, 720, 138), ['yellow', 'green']),
]);
