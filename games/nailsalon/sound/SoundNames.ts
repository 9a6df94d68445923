import type { EFFECTS, MUSIC } from '../art/sound/recipes.ts';

/** Whatever a recipe in `art/sound/recipes.ts` makes can be played, by the same name. */
export type SoundNames = keyof typeof EFFECTS | keyof typeof MUSIC;

export const soundFile = (name: SoundNames) => `res/sound/${name}.ogg`;
/** What a finished nail and a finished hand sound like: nobody hears them before he has worked for a while. */
export const PRAISE_SOUNDS = /^res\/sound\/(win\w*|praise)\.ogg$/;
/** All others, the music left out. */
export const FIRST_SOUNDS = /^res\/sound\/(?!bgm|win|praise)\w+\.ogg$/;
