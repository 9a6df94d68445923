import type { Recipe } from '../../../../tools/art/recipe.ts';
import { button } from '../../../../tools/art/tone/button.ts';
import { effect, music, type Source } from '../../../../tools/art/tone/effect.ts';
import { shutter } from '../../../../tools/art/tone/shutter.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';
import { afternoon } from './salon.ts';
import { coin, joy, praise, unlock, win } from './screens.ts';
import { brush, drill, file, pen } from './tools.ts';

/** Every sound of the game: what makes it, and how loud it is (LUFS). Tools lie under everything else. */
export const EFFECTS = {
  button: [button, -19],
  // A coin has landed.
  Coins: [coin, -18],
  // A nail has turned out well.
  praise: [praise, -18],
  // The last nail is done; the result opens.
  win: [win, -14],
  win_end: [joy, -13],
  win_photo: [shutter, -20],
  // A tool has been bought.
  unlock: [unlock, -14],
  prop1: [drill, -24],
  prop2: [brush, -23],
  prop3: [file, -24],
  prop4: [pen, -25],
} satisfies Record<string, [Source, number]>;

export const MUSIC = { bgm: afternoon } satisfies Record<string, Song>;

const folder = 'res/sound';

export const sound: Recipe[] = [
  ...Object.entries(EFFECTS).map(([name, [source, lufs]]) => effect(name, source, lufs, folder)),
  // Quieter than in other games: here nobody hurries.
  ...Object.entries(MUSIC).map(([name, song]) => music(name, song, { loudness: -25, quality: 0, folder })),
];
