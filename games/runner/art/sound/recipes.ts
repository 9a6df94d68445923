import type { Recipe } from '../../../../tools/art/recipe.ts';
import { button } from '../../../../tools/art/tone/button.ts';
import { effect, music, type Source } from '../../../../tools/art/tone/effect.ts';
import type { Song } from '../../../../tools/art/tone/song.ts';
import { carnival } from './carnival.ts';
import { coin, jump, land, overtake, puff, speedUp, splash, win } from './effects.ts';
import { seaside } from './seaside.ts';

/** Every sound of the game beside its music: what makes it, and how loud it is (LUFS). */
export const EFFECTS = {
  speed_up: [speedUp, -16],
  win: [win, -11],
  button: [button, -18],
  jump: [jump, -20],
  land: [land, -18],
  // The player has passed a rival.
  overtake: [overtake, -16],
  splash: [splash, -14],
  puff: [puff, -16],
  // Gold comes in.
  coin: [coin, -18],
} satisfies Record<string, [Source, number]>;

export const MUSIC = {
  // Of the classic race, and of the daily challenge.
  ordinary_bgm: seaside,
  dailyrace_bgm: carnival,
} satisfies Record<string, Song>;

export const sound: Recipe[] = [
  ...Object.entries(MUSIC).map(([name, song]) => music(name, song, { loudness: -22, quality: -1 })),
  ...Object.entries(EFFECTS).map(([name, [source, lufs]]) => effect(name, source, lufs)),
];
