import type { Recipe } from '../../../../tools/art/recipe.ts';
import { button } from '../../../../tools/art/tone/button.ts';
import { perform, type Source, short } from '../../../../tools/art/tone/effect.ts';
import { wavFile } from '../../../../tools/art/tone/encode.ts';
import { shutter } from '../../../../tools/art/tone/shutter.ts';
import { play } from '../../../../tools/art/tone/song.ts';
import { level } from '../../../../tools/art/tone/stereo.ts';
import type { Wave } from '../../../../tools/art/tone/wave.ts';
import { boutique } from './boutique.ts';
import { correct, fail, gold, shine, star, success } from './screens.ts';
import { brush, spray } from './tools.ts';

/** Every sound of the game: what makes it, and how loud it is (LUFS). */
const EFFECTS: Record<string, [Source, number]> = {
  btn: [button, -20],
  fail: [fail, -18],
  gold: [gold, -21],
  shine: [shine, -23],
  star: [star, -17],
  success: [success, -16],
  correct: [correct, -19],
  photo: [shutter, -22],
};

/** Tools, heard while they are pressed. They lie under everything else. */
const ENDLESS: Record<string, [() => Wave, number]> = { spray: [spray, -31], brush: [brush, -30] };

/** As loud as a phone plays other things, with room for the sounds above it. */
const MUSIC = { lufs: -22, bitrate: 64 };

const path = (name: string) => `sound/${name}.mp3`;

export const sound: Recipe[] = [
  ...Object.entries(EFFECTS).map(([name, [source, lufs]]) => ({
    name,
    from: [],
    make: () => wavFile(path(name), short(source, lufs)),
  })),
  ...Object.entries(ENDLESS).map(([name, [source, lufs]]) => ({
    name,
    from: [],
    make: () => wavFile(path(name), level(perform(source), lufs), { loop: true }),
  })),
  {
    name: 'bg',
    from: [],
    make: () =>
      wavFile(path('bg'), level(play(boutique), MUSIC.lufs), { loop: true, bitrate: MUSIC.bitrate }),
  },
];
