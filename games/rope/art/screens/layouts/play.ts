/*
 * Lays out the stage during play: a base panel that takes the touches, a panel with the skip
 * button and the key counter, and one that flashes the combo. Panels embed the smaller components
 * by their exported names, while transitions address them by the name given at the place of use.
 */
import { come, leave } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { full, picture, title, top } from '../../../../../tools/art/kit/parts.ts';
import { centred, empty, GOLD, levelPill, use, videoButton } from './pieces.ts';

// What is seen while a level is played.

const KEYS = [0, 1, 2];
/** From one key to the next. */
const STEP = 66;

/** Under all menus: the level's number, and the whole stage to tap and swipe on. */
export const Main: PanelLayout = {
  is: 'panel',
  ...full,
  transitions: [{ name: 'Ani_autoPlay', steps: [] }],
  children: [...levelPill('Txt_level', 275, 30), { is: 'node', name: 'Btn_shoot', touch: 'solid', ...full }],
};

/**
 * Mark and words share the width without touching: the mark ends at 21 + 50 = 71, the words run
 * from 74 to 158 of 170.
 */
export const Btn_Skip: Layout = videoButton(170, 96, top(21, 16, 50, 50), '跳过', 34, top(74, 14, 84, 50));

/** Three keys open the treasure room; each page shows one more. */
export const Key_Right: PanelLayout = {
  is: 'panel',
  width: 214,
  height: 76,
  controllers: [
    {
      name: 'number',
      pages: Array.from({ length: KEYS.length + 1 }, (_, have) =>
        Object.fromEntries(KEYS.map((nth) => [`key${nth}`, { visible: nth < have }])),
      ),
    },
  ],
  children: [
    picture('panel-night', top(0, 0, 214, 76)),
    ...KEYS.map((nth) => picture('key-empty', top(8 + nth * STEP, 5, 66, 66))),
    ...KEYS.map((nth) => picture('key', top(8 + nth * STEP, 5, 66, 66), { name: `key${nth}` })),
  ],
};

/**
 * Names of the children in Game, not of their components: 'Btn_skip' is an instance of 'Btn_Skip'.
 * Entrance and exit share the list, so both move the same parts.
 */
const PARTS = ['Btn_skip', 'Key'];

/**
 * A shift of -140 clears the stage's upper edge for both parts, whose lower edges are at 26 + 96 =
 * 122 and 30 + 76 = 106.
 */
export const Game: PanelLayout = {
  is: 'panel',
  ...full,
  transitions: [
    { name: 'Ani_autoPlay', auto: 1, steps: come(PARTS, { shiftY: -140 }, { ms: 300, ease: 'backOut' }) },
    { name: 'Ani_hide', steps: leave(PARTS, { shiftY: -140 }, { ms: 200, ease: 'quadIn' }) },
  ],
  children: [
    empty,
    use('Btn_Skip', 'Btn_skip', top(560, 26, 170, 96)),
    use('Key_Right', 'Key', top(22, 30, 214, 76)),
  ],
};

/**
 * Both labels centre on x = 180, half the width, so the burst stays symmetrical when scaled.
 */
export const Combo: PanelLayout = {
  is: 'panel',
  width: 360,
  height: 260,
  children: [
    picture('combo-burst', top(0, 0, 360, 260)),
    title('x2', 120, top(60, 48, 240, 140), '#1C2755', { name: 'number', angle: -6, origin: 'middle' }),
    title('连击', 42, top(120, 186, 120, 54), '#1C2755', { color: GOLD }),
  ],
};

/**
 * Combo rests at alpha 0, and the first step sets alpha and shiftY anew because the last one
 * leaves them at 0 and -60. It overshoots to 1.15, settles by 200 ms, holds until 650 and is gone
 * at 900.
 */
export const Event: PanelLayout = {
  is: 'panel',
  ...full,
  transitions: [
    {
      name: 'Ani_combo',
      steps: [
        {
          on: 'Combo',
          ms: 120,
          from: { scale: 0.4, alpha: 1, shiftY: 0 },
          to: { scale: 1.15 },
          ease: 'quadOut',
        },
        { on: 'Combo', at: 120, ms: 80, to: { scale: 1 } },
        { on: 'Combo', at: 650, ms: 250, to: { shiftY: -60, alpha: 0 }, ease: 'quadIn' },
      ],
    },
  ],
  children: [{ ...centred(use('Combo', 'Combo', top(195, 150, 360, 260))), alpha: 0 }],
};
