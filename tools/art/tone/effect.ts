import type { Recipe } from '../recipe.ts';
import { soundFiles } from './encode.ts';
import { play, type Song } from './song.ts';
import { level, trim } from './stereo.ts';

/** A short sound as a file of the game. `loudness` in LUFS; music has -18. */
export function effect(name: string, song: Song, loudness: number, folder = 'res/Sound'): Recipe {
  return {
    name,
    from: [],
    make: () => soundFiles(`${folder}/${name}.ogg`, level(trim(level(play(song), loudness)), loudness)),
  };
}
