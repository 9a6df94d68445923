import type { EFFECTS, MUSIC } from '../art/sound/recipes.ts';

/** Whatever the recipes in `art/sound/` make can be heard, by the same name. */
type SoundName = keyof typeof EFFECTS | keyof typeof MUSIC;
export const soundFile = (name: SoundName) => `res/Sound/${name}.ogg` as const;
export type SoundFile = ReturnType<typeof soundFile>;
/** All sounds, the music left out. */
export const ALL_SOUNDS = /^res\/Sound\/(?!\w+_bgm)\w+\.ogg$/;

/** Some that are asked for by names of their own; a few of these are pinyin or misspelt. */
export const SoundFile = {
  /** Music of the daily challenge ("richang": daily). */
  richang: soundFile('dailyrace_bgm'),
  /** Music of the classic race ("putong": ordinary). */
  putong: soundFile('ordinary_bgm'),
  /** A boost. */
  spead: soundFile('speed_up'),
  win: soundFile('win'),
  button: soundFile('button'),
} as const;

export enum Vibrations {
  shortVibration = 10,
  longVibration = 300,
}
