import type { Recipe } from '../../../../tools/art/recipe.ts';
import { button } from '../../../../tools/art/tone/button.ts';
import { type Source, short } from '../../../../tools/art/tone/effect.ts';
import { soundFiles } from '../../../../tools/art/tone/encode.ts';
import { shutter } from '../../../../tools/art/tone/shutter.ts';
import { play } from '../../../../tools/art/tone/song.ts';
import { level } from '../../../../tools/art/tone/stereo.ts';
import { type SoundNames, soundFile } from '../../sound/SoundNames.ts';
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

/** Quieter than other games: here nobody hurries. */
const MUSIC = -25;

export const sound: Recipe[] = [
  ...Object.entries(EFFECTS).map(([name, [source, lufs]]) => ({
    name,
    from: [],
    make: () => soundFiles(soundFile(name as SoundNames), short(source, lufs)),
  })),
  {
    name: 'bgm',
    from: [],
    make: () => soundFiles(soundFile('bgm'), level(play(afternoon), MUSIC), { loop: true, quality: 0 }),
  },
];
