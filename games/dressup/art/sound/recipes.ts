import type { Recipe } from '../../../../tools/art/recipe.ts';
import { button } from '../../../../tools/art/tone/button.ts';
import { perform, type Source, short } from '../../../../tools/art/tone/effect.ts';
import { wavFile } from '../../../../tools/art/tone/encode.ts';
import { shutter } from '../../../../tools/art/tone/shutter.ts';
import { play, type Song } from '../../../../tools/art/tone/song.ts';
import { level } from '../../../../tools/art/tone/stereo.ts';
import type { Wave } from '../../../../tools/art/tone/wave.ts';
import { boutique } from './boutique.ts';
import { correct, fail, gold, shine, star, success } from './screens.ts';
import { brush, spray } from './tools.ts';

/** Every sound of the game: what makes it, and how loud it is (LUFS). */
export const EFFECTS = {
  btn: [button, -18],
  fail: [fail, -15],
  gold: [gold, -17],
  // Something new is put on.
  shine: [shine, -19],
  star: [star, -13],
  success: [success, -12],
  // The pattern is on.
  correct: [correct, -16],
  photo: [shutter, -19],
} satisfies Record<string, [Source, number]>;

/** Tools, heard while they are pressed. They lie under everything else. */
export const TOOLS = {
  spray: [spray, -30],
  brush: [brush, -30],
} satisfies Record<string, [() => Wave, number]>;

export const MUSIC = { bg: boutique } satisfies Record<string, Song>;
/** Music in LUFS: as loud as a phone plays other things, with room for the sounds above it. */
const LOUDNESS = -24;
const MUSIC_KBIT = 48;

const path = (name: string) => `sound/${name}.mp3`;

export const sound: Recipe[] = [
  ...Object.entries(EFFECTS).map(([name, [source, lufs]]) => ({
    name,
    from: [],
    make: () => wavFile(path(name), short(source, lufs)),
  })),
  ...Object.entries(TOOLS).map(([name, [source, lufs]]) => ({
    name,
    from: [],
    make: () => wavFile(path(name), level(perform(source), lufs), { loop: true }),
  })),
  ...Object.entries(MUSIC).map(([name, song]) => ({
    name,
    from: [],
    make: () => wavFile(path(name), level(play(song), LOUDNESS), { loop: true, bitrate: MUSIC_KBIT }),
  })),
];
