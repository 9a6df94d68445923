import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { blocks, key, picture, text, top } from '../../../../../tools/art/kit/parts.ts';
import { group, screen, shade } from '../../../../../tools/art/kit/phone.ts';

const ROW = { width: 536, height: 118, down: 134 };

/** The whole row is the switch. */
const row = (name: string, at: number, mark: string, words: string): Layout => ({
  is: 'button',
  name,
  ...top(42, 148 + at * ROW.down, ROW.width, ROW.height),
  children: [
    picture('panel-inset', top(0, 0, ROW.width, ROW.height)),
    picture('key-frame', top(14, 12, 88, 92)),
    picture(mark, top(31, 26, 54, 54)),
    text(words, 42, top(126, 0, 200, 116), { face: 'title', align: 'left' }),
    picture(`${name}-on`, top(381, 19, 136, 80), { name: 'switch' }),
  ],
});

export const SettingView: PanelLayout = screen('SettingView', 'script/core/SettingView', [
  shade(),
  group('box', [
    {
      is: 'node',
      name: 'bg',
      ...top(50, 294, 620, 632),
      origin: 'middle',
      children: [
        picture('panel-board', top(0, 56, 620, 576), { touch: 'solid' }),
        row('music', 0, 'mark-music', '音乐'),
        row('sound', 1, 'mark-sound', '音效'),
        row('shake', 2, 'mark-vibrate', '震动'),
        blocks('title', '设置', 124, top(0, -7, 620, 138), ['yellow', 'pink']),
        key('closeBtn', 'stop', top(550, 24, 96, 104), 'mark-close'),
      ],
    },
  ]),
]);
