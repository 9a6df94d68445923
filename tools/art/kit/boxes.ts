import { come, leave } from '../../../engine/flat/compose.ts';
import type { Layout, PanelLayout, StepLayout } from '../../../engine/flat/description.ts';
import { blocks, cover, key, middle, picture, text, top } from './parts.ts';

// Boxes over a game: how they come and go, and the box that is the same in all games.

/** The cover darkens the game, and the box jumps up. Its title's blocks drop onto it when it has some. */
export function boxIn(letters = 0, on = 'box', over = 'n0'): StepLayout[] {
  const title = Array.from({ length: letters }, (_, at) => `${on}/title/block${at}`);
  return [
    { on: over, ms: 160, from: { alpha: 0 }, to: { alpha: 1 } },
    ...come([on], { scale: 0.6, alpha: 0 }, { ms: 320, ease: 'backOut' }),
    ...come(title, { shiftY: -60, alpha: 0 }, { ms: 260, at: 160, apart: 60, ease: 'bounceOut' }),
  ];
}

export function boxOut(on = 'box'): StepLayout[] {
  return [
    { on: 'n0', ms: 140, from: { alpha: 1 }, to: { alpha: 0 } },
    ...leave([on], { scale: 0.85, alpha: 0 }, { ms: 140, ease: 'quadIn' }),
  ];
}

/** What lies on the board, about whose middle the box grows. */
export const box = (children: Layout[]): Layout => ({
  is: 'node',
  name: 'box',
  ...middle(0, 0, 750, 1334),
  origin: 'middle',
  children,
});

/** A switch with its mark and what it switches. */
export function toggle(name: string, y: number, mark: string, words: string): Layout {
  return {
    is: 'button',
    name,
    ...middle(107, y, 536, 118),
    children: [
      {
        is: 'node',
        name: 'row',
        ...top(0, 0, 536, 118),
        children: [
          picture('panel-inset', top(0, 0, 536, 118)),
          picture('key-frame', top(20, 16, 78, 84)),
          picture(mark, top(34, 28, 50, 50)),
          text(words, 42, top(122, 0, 200, 116), { face: 'title', align: 'left' }),
          picture('toggle-off', top(381, 19, 136, 80)),
        ],
      },
      picture('toggle-on', top(381, 19, 136, 80), { name: 'check' }),
    ],
  };
}

/** What the parts of the settings are called in a game. */
interface SettingsNames {
  /** What darkens the game behind. */
  cover: string;
  board: string;
  sound: string;
  music: string;
  shake: string;
  close: string;
  /** Its two transitions, and whether the first plays by itself. */
  open: string;
  shut: string;
  opensItself?: true;
}

/** Its parts are also found by their places: cover, board, title, three switches, close. */
export function settingsBox(names: SettingsNames): PanelLayout {
  const { board, sound, music, shake, close, open, shut, opensItself } = names;
  const parts = [board, 'title', sound, music, shake, close];
  return {
    is: 'panel',
    width: 750,
    height: 1334,
    transitions: [
      {
        name: open,
        ...(opensItself && { auto: 1 }),
        steps: [
          { on: names.cover, ms: 160, from: { alpha: 0 }, to: { alpha: 1 } },
          ...come(parts, { shiftY: 80, alpha: 0 }, { ms: 320, apart: 20, ease: 'backOut' }),
        ],
      },
      {
        name: shut,
        steps: [
          { on: names.cover, ms: 140, from: { alpha: 1 }, to: { alpha: 0 } },
          ...leave(parts, { shiftY: 60, alpha: 0 }, { ms: 140, ease: 'quadIn' }),
        ],
      },
    ],
    children: [
      { ...cover(), name: names.cover } as Layout,
      picture('panel-board', middle(65, 388, 620, 580), { name: board, touch: 'solid' }),
      blocks('title', '设置', 118, middle(255, 332, 240, 132), ['yellow', 'green']),
      toggle(sound, 484, 'mark-sound', '音效'),
      toggle(music, 618, 'mark-music', '音乐'),
      toggle(shake, 752, 'mark-vibrate', '震动'),
      key(close, 'stop', middle(622, 360, 96, 104), 'mark-close'),
    ],
  };
}
