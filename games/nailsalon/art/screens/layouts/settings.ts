/*
 * Lays out the settings box: a shade, and on it a board with three switches.
 */
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { blocks, key, picture, top } from '../../../../../tools/art/kit/parts.ts';
import { group, screen, shade, switchRow } from '../../../../../tools/art/kit/phone.ts';

/**
 * `at` counts rows from 0, 134 apart: 148, 282, 416. The name also picks the skin, so `sound`
 * needs a drawing `sound-on`.
 */
const row = (name: string, at: number, mark: string, words: string): Layout =>
  switchRow(name, [42, 148 + at * 134], mark, words, { name: 'switch', skin: `${name}-on` });

/**
 * The panel starts 56 below the top of `bg`, which leaves room for the title to stand out above
 * it.
 */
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
        row('sound', 0, 'mark-sound', '音效'),
        row('music', 1, 'mark-music', '音乐'),
        row('shake', 2, 'mark-vibrate', '震动'),
        blocks('title', '设置', 124, top(0, -7, 620, 138), ['yellow', 'pink']),
        key('closeBtn', 'stop', top(550, 24, 96, 104), 'mark-close'),
      ],
    },
  ]),
]);
