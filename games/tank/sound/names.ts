import type { EFFECTS, ENGINES, MUSIC } from '../art/sound/recipes.ts';
import type { EFFECTS as HOTEL_EFFECTS, MUSIC as HOTEL_MUSIC } from '../hotel/art/sound/recipes.ts';

// Whatever the recipes in `art/sound/` make can be played, by the same name.

/** Sounds that are heard once; those of the hotel lie in a folder of their own. */
export type SoundName = keyof typeof EFFECTS;
export type HotelSoundName = `hotel/${keyof typeof HOTEL_EFFECTS}`;
/** What is heard until its machine stops. */
export type EngineName = keyof typeof ENGINES;
/** Of the battle, and of the hotel. */
export type MusicName = keyof typeof MUSIC | `hotel/${keyof typeof HOTEL_MUSIC}`;

/** No shot sounds quite like the one before. */
export const SHOTS = [
  'tankack',
  'playerZiDanBaozha',
  'paoDanDaQiangBi',
  'xiaoBingDaQiangBi',
  'npcack',
  'npcXiaoBingSheJi',
  'npcdaodan',
  'airFire',
  'airDaoDan',
  'playerHit',
] as const;

export const soundFile = (name: SoundName | HotelSoundName | EngineName | MusicName) => `Sound/${name}.ogg`;
/** What is heard in battles, beside the music. Somebody who snores and a motor (`effect…`) wait for levels to come. */
export const BATTLE_SOUNDS = /^Sound\/(?!BGM|effect)\w+\.ogg$/;
