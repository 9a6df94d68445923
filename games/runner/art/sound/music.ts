import type { Recipe } from '../../../../tools/art/recipe.ts';
import { soundFiles } from '../../../../tools/art/tone/encode.ts';
import { play, type Song } from '../../../../tools/art/tone/song.ts';
import { level } from '../../../../tools/art/tone/stereo.ts';
import { carnival } from './carnival.ts';
import { seaside } from './seaside.ts';

/** In LUFS: as loud as a phone plays other things, with room for the sounds above it. */
const LOUDNESS = -18;

const piece = (name: string, song: Song): Recipe => ({
  name,
  from: [],
  make: () => soundFiles(`res/Sound/${name}.ogg`, level(play(song), LOUDNESS), { quality: -1, loop: true }),
});

export const music = [piece('ordinary_bgm', seaside), piece('dailyrace_bgm', carnival)];
