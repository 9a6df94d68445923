/*
 * Renders each garment colour and pattern as a square picture of SIZE pixels and gathers the
 * encoded bytes under their output paths.
 */
import { encodePicture } from '../../../../../tools/art/pictures.ts';
import type { Made } from '../../../../../tools/art/recipe.ts';
import { PATTERN_NAMES } from '../../../tables/choices.ts';
import { COLOURS, colourPixels, SIZE } from './fabrics.ts';
import { patternPixels } from './patterns.ts';

const encode = (data: Uint8Array) => encodePicture({ width: SIZE, height: SIZE, data });

/** The colours and patterns that garments wear. Pinyin huawen: a pattern. */
export async function make(): Promise<Made> {
  const colours = COLOURS.map(async (_, at) => [`res/skin/colour_${at}.png`, await encode(colourPixels(at))]);
  // Pattern numbers count from 1, unlike colours, because 0 stands for no pattern where looks are
  // drawn.
  const patterns = PATTERN_NAMES.map(async (_, at) => [
    `res/skin/huawen_${at + 1}.png`,
    await encode(await patternPixels(at + 1)),
  ]);
  return Object.fromEntries(await Promise.all([...colours, ...patterns]));
}
