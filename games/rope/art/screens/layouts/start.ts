import { come, leave } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { bottom, button, full, key, picture, text, title, top } from '../../../../../tools/art/kit/parts.ts';
import { centred, use, videoButton } from './pieces.ts';

// What stands over the scene before a level.

/** The player's coins. */
export const cash_money: PanelLayout = {
  is: 'panel',
  width: 208,
  height: 76,
  children: [
    picture('pill', top(0, 0, 208, 76)),
    picture('coin', top(8, 5, 60, 60), { name: 'coin' }),
    text('0', 40, top(80, 8, 112, 50), { name: 'Txt_num', face: 'title', align: 'left', shrink: true }),
  ],
};

/** The magnet for one cast. */
export const Btn_prop: Layout = videoButton(190, 152, top(32, 88, 44, 44), '磁铁', 36, top(80, 84, 84, 50), [
  picture('magnet', top(54, 4, 86, 86)),
]);

/** Where the pointing hand taps on the start button, beside its words. */
const SPOT: [x: number, y: number] = [317, 74];

/** The words swell a little, again and again; the button itself stands still under the finger. */
const startButton: Layout = {
  ...button('Btn_start', 'play', bottom(24, 1046, 396, 160), {
    x: 24 + SPOT[0],
    pivot: SPOT,
    transitions: [
      {
        name: 'breathe',
        auto: 0,
        steps: [
          { on: 'title', ms: 1600, from: { scale: 1 }, to: { scale: 1.05 }, ease: 'sineInOut', swings: 1 },
        ],
      },
    ],
    children: [title('开始', 80, top(20, 0, 356, 138), 'play', { name: 'title', origin: 'middle' })],
  }),
};

const TOP_ROW = ['Btn_setting', 'Cash'];
const KEYS = ['Btn_custom', 'Btn_useIt', 'Btn_start'];

export const Start: PanelLayout = {
  is: 'panel',
  touch: 'solid',
  ...full,
  transitions: [
    {
      name: 'Ani_show',
      steps: [
        ...come(TOP_ROW, { shiftY: -140 }, { ms: 420, ease: 'backOut', apart: 60 }),
        ...come(KEYS, { shiftY: 260 }, { ms: 420, ease: 'backOut', apart: 60 }),
      ],
    },
    { name: 't1', steps: [] },
    {
      name: 'Ani_close',
      steps: [
        ...leave(TOP_ROW, { shiftY: -140 }, { ms: 200, ease: 'quadIn' }),
        ...leave(KEYS, { shiftY: 260 }, { ms: 200, ease: 'quadIn' }),
      ],
    },
  ],
  children: [
    centred(key('Btn_setting', 'frame', top(636, 26, 96, 104), 'mark-gear')),
    use('cash_money', 'Cash', top(22, 30, 208, 76)),
    startButton,
    button('Btn_custom', 'quiet', bottom(24, 882, 190, 152), {
      // The hand points at its middle when something new lies there.
      x: 24 + 95,
      pivot: [95, 76],
      children: [
        picture('glove', top(52, 4, 86, 86)),
        text('装备', 36, top(10, 84, 170, 50), { name: 'title', face: 'title', color: '#123A94' }),
      ],
    }),
    use('Btn_prop', 'Btn_useIt', bottom(230, 882, 190, 152)),
  ],
};
