import { DARKEST } from '../../../paint/rules.ts';
import { COLORS } from '../../../tables/choices.ts';

// What garments wear: colours, patterns, and both together.

export const SIZE = 512;

/** Colours by their ids. 0 is the blank garment. */
export const COLOURS = ['#ffffff', ...COLORS.map(([, ink]) => ink)];
/** Colours get deeper towards the last row, and have a faint weave from corner to corner. */
const DEEPENS = 0.1;
const WEAVE = 0.988;

/** The pixels of a colour's picture. */
export function colourPixels(number: number): Uint8Array {
  const tones = [1, 3, 5].map((at) => Number.parseInt(COLOURS[number]!.slice(at, at + 2), 16));
  const pixels = new Uint8Array(SIZE * SIZE * 4).fill(255);
  if (number === 0) return pixels;
  for (let y = 0; y < SIZE; y++)
    for (let x = 0; x < SIZE; x++) {
      const light = (1 - DEEPENS * (y / SIZE)) * ((x + y) % 4 < 2 ? WEAVE : 1);
      const tone = tones.map((part) => Math.max(DARKEST, Math.round(part * light)));
      pixels.set(tone, (y * SIZE + x) * 4);
    }
  return pixels;
}

/** Lays a pattern over a colour as the game does: any pixel that is seen replaces the colour. */
export function patterned(colour: Uint8Array, pattern: Uint8Array): Uint8Array {
  const both = colour.slice();
  for (let at = 0; at < both.length; at += 4)
    if (pattern[at + 3] !== 0) both.set(pattern.subarray(at, at + 4), at);
  return both;
}
