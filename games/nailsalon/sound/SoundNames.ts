import type { EFFECTS, MUSIC } from '../art/sound/recipes.ts';

/** Whatever a recipe in `art/sound/recipes.ts` makes can be played, by the same name. */
export type SoundNames = keyof typeof EFFECTS | keyof typeof MUSIC;

export const soundFile = (name: SoundNames) => `res/sound/${name}.ogg`;
/** All sounds, the music left out. */
export const ALL_SOUNDS = /^res\/sound\/(?!bgm)\w+\.ogg$/;
