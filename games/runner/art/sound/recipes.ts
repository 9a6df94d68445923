import { basename } from 'node:path';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { button } from '../../../../tools/art/tone/button.ts';
import { effect, type Source } from '../../../../tools/art/tone/effect.ts';
import { SoundFile } from '../../sound/files.ts';
import { coin, jump, land, overtake, speedUp, splash, win } from './effects.ts';
import { music } from './music.ts';

/** Every sound of the game beside its music: what makes it, and how loud it is (LUFS). */
const EFFECTS: Record<Exclude<SoundFile, SoundFile.putong | SoundFile.richang>, [Source, number]> = {
  [SoundFile.spead]: [speedUp, -17],
  [SoundFile.win]: [win, -14],
  [SoundFile.button]: [button, -19],
  [SoundFile.jump]: [jump, -26],
  [SoundFile.land]: [land, -24],
  [SoundFile.overtake]: [overtake, -20],
  [SoundFile.splash]: [splash, -20],
  [SoundFile.coin]: [coin, -24],
};

export const sound: Recipe[] = [
  ...music,
  ...Object.entries(EFFECTS).map(([file, [source, lufs]]) => effect(basename(file, '.ogg'), source, lufs)),
];
