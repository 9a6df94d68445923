import sharp from 'sharp';
import type { Drawing } from './shape/raster.ts';

/** Pixels of a game's icon, from edge to edge. */
export const ICON = 256;

/** A game's icon, as hosts show it: somebody of the game before a colour, in a square with round corners. */
export function gameIcon(
  portrait: Drawing,
  [light, deep]: [light: string, deep: string],
): Promise<Uint8Array> {
  const square = `<svg xmlns="http://www.w3.org/2000/svg" width="${ICON}" height="${ICON}">
    <linearGradient id="a" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient>
    <rect width="100%" height="100%" rx="56" fill="url(#a)"/></svg>`;
  const { width, height, data } = portrait;
  return sharp(Buffer.from(square))
    .composite([
      { input: Buffer.from(data), raw: { width, height, channels: 4 } },
      { input: Buffer.from(square), blend: 'dest-in' },
    ])
    .webp({ quality: 88, effort: 6 })
    .toBuffer();
}
