import type { Recipe } from '../../../../tools/art/recipe.ts';
import { soundFiles } from '../../../../tools/art/tone/encode.ts';
import { play, type Song } from '../../../../tools/art/tone/song.ts';
import { level, trim } from '../../../../tools/art/tone/stereo.ts';
import { button, jump, land, overtake, speedUp, splash, win } from './effects.ts';
import { music } from './music.ts';

/** `loudness` in LUFS; the music has -18. */
function effect(name: string, song: Song, loudness: number): Recipe {
  return {
    name,
    from: [],
    make: () => soundFiles(`res/Sound/${name}.ogg`, level(trim(level(play(song), loudness)), loudness)),
  };
}

export const sound: Recipe[] = [
  ...music,
  effect('speed_up', speedUp, -17),
  effect('win', win, -14),
  effect('button', button, -19),
  effect('jump', jump, -26),
  effect('land', land, -24),
  effect('overtake', overtake, -20),
  effect('splash', splash, -20),
];
