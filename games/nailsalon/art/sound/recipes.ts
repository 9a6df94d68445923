import type { Recipe } from '../../../../tools/art/recipe.ts';
import { button } from '../../../../tools/art/tone/button.ts';
import { type Source, short } from '../../../../tools/art/tone/effect.ts';
import { soundFiles } from '../../../../tools/art/tone/encode.ts';
import { shutter } from '../../../../tools/art/tone/shutter.ts';
import { play } from '../../../../tools/art/tone/song.ts';
import { level } from '../../../../tools/art/tone/stereo.ts';
import { type SoundName, soundFile } from '../../sound/SoundNames.ts';
import { afternoon } from './salon.ts';
import { coin, joy, unlock, win } from './screens.ts';
import { brush, drill, file, pen } from './tools.ts';

/** Every sound of the game: what makes it, and how loud it is (LUFS). Tools lie under everything else. */
const EFFECTS: Record<Exclude<SoundName, 'bgm'>, [Source, number]> = {
  button: [button, -21],
  Coins: [coin, -23],
  win: [win, -18],
  win_end: [joy, -18],
  win_photo: [shutter, -24],
  unlock: [unlock, -18],
  prop1: [drill, -27],
  prop2: [brush, -27],
  prop3: [file, -27],
  prop4: [pen, -29],
};

/** Quieter than other games: here nobody hurries. */
const MUSIC = -23;

export const sound: Recipe[] = [
  ...Object.entries(EFFECTS).map(([name, [source, lufs]]) => ({
    name,
    from: [],
    make: () => soundFiles(soundFile(name as SoundName), short(source, lufs)),
  })),
  {
    name: 'bgm',
    from: [],
    make: () => soundFiles(soundFile('bgm'), level(play(afternoon), MUSIC), { loop: true, quality: 1 }),
  },
];
