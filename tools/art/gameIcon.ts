import sharp from 'sharp';
import { svgLayer } from './pictures.ts';
import type { Drawing } from './shape/raster.ts';

/** Pixels of a game's icon, from edge to edge. */
export const ICON = 256;

/** A game's icon, as hosts show it: somebody of the game before a colour, in a square with round corners. */
export function gameIcon(
  portrait: Drawing,
  [light, deep]: [light: string, deep: string],
): Promise<Uint8Array> {
  const square = svgLayer(
    `<linearGradient id="a" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient>
    <rect width="100%" height="100%" rx="56" fill="url(#a)"/>`,
    { width: ICON, height: ICON },
  );
  const { width, height, data } = portrait;
  return sharp(square.input)
    .composite([
      { input: Buffer.from(data), raw: { width, height, channels: 4 } },
      { ...square, blend: 'dest-in' },
    ])
    .webp({ quality: 88, effort: 6 })
    .toBuffer();
}
