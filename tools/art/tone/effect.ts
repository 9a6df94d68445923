import type { Recipe } from '../recipe.ts';
import { soundFiles } from './encode.ts';
import { play, type Song } from './song.ts';
import { level, type Stereo, trim } from './stereo.ts';
import type { Wave } from './wave.ts';

/** What makes a sound: a few bars of music, or a wave. */
export type Source = Song | (() => Wave);

/** Plays a source. A wave comes out of both loudspeakers alike. */
export function perform(source: Source): Stereo {
  if (typeof source !== 'function') return play(source);
  const wave = source();
  return [wave, wave];
}

/** A short sound, as loud as it should be (LUFS; music has -18) and without the silence at its ends. */
export const short = (source: Source, loudness: number): Stereo =>
  level(trim(level(perform(source), loudness)), loudness);

/** A short sound as a file of the game. */
export function effect(name: string, source: Source, loudness: number, folder = 'res/Sound'): Recipe {
  return { name, from: [], make: () => soundFiles(`${folder}/${name}.ogg`, short(source, loudness)) };
}
