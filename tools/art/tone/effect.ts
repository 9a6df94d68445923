import type { Recipe } from '../recipe.ts';
import { soundFiles } from './encode.ts';
import { play, type Song } from './song.ts';
import { impact, level, type Stereo, trim } from './stereo.ts';
import type { Wave } from './wave.ts';

/** What makes a sound: a few bars of music, or a wave. */
export type Source = Song | (() => Wave);

/** Plays a source. A wave comes out of both loudspeakers alike. */
export function perform(source: Source): Stereo {
  if (typeof source !== 'function') return play(source);
  const wave = source();
  return [wave, wave];
}

/**
 * A short sound without the silence at its ends, as loud as it should be in its loudest moment (LUFS). Beside
 * music of -23, a tap has -18, a hit -14 and a blast -10.
 */
export const short = (source: Source, loudness: number): Stereo =>
  level(trim(perform(source)), loudness, impact);

/** A short sound as a file of the game. A wave needs one loudspeaker only: it has no place in the room. */
export function effect(name: string, source: Source, loudness: number, folder = 'res/Sound'): Recipe {
  const make = () => {
    const [left, right] = short(source, loudness);
    return soundFiles(`${folder}/${name}.ogg`, typeof source === 'function' ? [left] : [left, right]);
  };
  return { name, from: [], make };
}

interface Loop {
  /** In LUFS: as loud as a phone plays other things, with room for the sounds above it. */
  loudness?: number;
  /** Of the encoder, from -1 to 10. */
  quality?: number;
  folder?: string;
}

/** A piece of music as a file of the game, which begins again without a gap. */
export function music(
  name: string,
  song: Song,
  { loudness = -23, quality = 1, folder = 'res/Sound' }: Loop = {},
): Recipe {
  const make = () =>
    soundFiles(`${folder}/${name}.ogg`, level(play(song), loudness), { quality, loop: true });
  return { name, from: [], make };
}
