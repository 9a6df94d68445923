import type { MUSIC, SOUNDS } from '../art/sound/recipes.ts';

/** Sounds and music by the names that their recipes have: whatever `art/sound/recipes.ts` makes can be played. */
export type ESounds = keyof typeof SOUNDS;
export type EBGMs = keyof typeof MUSIC;

/** All sounds, music left out. */
export const ALL_SOUNDS = /\/sound\/wav\/\w+\.wav$/;
