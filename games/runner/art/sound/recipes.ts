import type { Recipe } from '../../../../tools/art/recipe.ts';
import { soundFiles } from '../../../../tools/art/tone/encode.ts';
import { play, type Song } from '../../../../tools/art/tone/song.ts';
import { level, trim } from '../../../../tools/art/tone/stereo.ts';
import { carnival } from './carnival.ts';
import { button, speedUp, win } from './effects.ts';
import { seaside } from './seaside.ts';

/** Loudness of the music, in LUFS: as loud as a phone plays other things, with room for the sounds above it. */
const MUSIC = -18;

function music(name: string, song: Song): Recipe {
  return {
    name,
    from: [],
    make: () => soundFiles(`res/Sound/${name}.ogg`, level(play(song), MUSIC), { quality: -0.5, loop: true }),
  };
}

function effect(name: string, song: Song, loudness: number): Recipe {
  return {
    name,
    from: [],
    make: () => soundFiles(`res/Sound/${name}.ogg`, level(trim(level(play(song), loudness)), loudness)),
  };
}

export const sound: Recipe[] = [
  music('ordinary_bgm', seaside),
  music('dailyrace_bgm', carnival),
  effect('speed_up', speedUp, -17),
  effect('win', win, -14),
  effect('button', button, -19),
];
