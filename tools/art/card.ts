import sharp, { type OverlayOptions } from 'sharp';
import type { Made } from './recipe.ts';
import type { Drawing } from './shape/raster.ts';

/**
 * Size of a game's picture in the hall, in pixels. The name of the game stands over its left third, which fades
 * out; the upper eighth lies over the card's edge, and only who moves is seen there.
 */
export const CARD = { width: 720, height: 326 };

/** How the hall shows a game: a place in its world, and who moves there. */
interface Card {
  /** What lies behind, the farthest first. */
  world: (Drawing | string)[];
  /** One round of a movement, which begins anew for ever. What is transparent shows the world. */
  moments: Drawing[];
  /** Milliseconds for each moment. */
  lasts: number;
}

/** The two files of a card. */
export async function cardFiles({ world, moments, lasts }: Card): Promise<Made> {
  const { width, height } = CARD;
  const behind = sharp({ create: { width, height, channels: 4, background: '#fff' } })
    .composite(world.map(layer))
    .removeAlpha()
    .webp({ quality: 78, effort: 6 });
  const rounds = sharp(Buffer.concat(moments.map(({ data }) => data)), {
    raw: { width, height: height * moments.length, channels: 4, pageHeight: height },
  }).webp({ quality: 76, alphaQuality: 80, effort: 5, loop: 0, delay: moments.map(() => lasts) });
  return { 'card/world.webp': await behind.toBuffer(), 'card/moves.webp': await rounds.toBuffer() };
}

/** A drawing, or what stands in an SVG of the card's size. */
function layer(source: Drawing | string): OverlayOptions {
  const { width, height } = CARD;
  if (typeof source !== 'string')
    return { input: Buffer.from(source.data), raw: { width, height, channels: 4 } };
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${source}</svg>`;
  return { input: Buffer.from(svg) };
}
