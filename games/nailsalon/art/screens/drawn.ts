import { join } from 'node:path';
import { drawings, KIT_FOLDER } from '../../../../tools/art/kit/pictures.ts';
import { PAPER } from '../../../../tools/art/kit/tones.ts';

/** Folder of the game's own drawings. */
export const SVG = join(import.meta.dirname, 'svg');

const kit = drawings(KIT_FOLDER);

const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

const RAYS = 12;

/** Rays in all directions, which can turn. */
function rays(tone: string): string {
  const corner = (turn: number) => {
    const angle = (turn / RAYS) * 2 * Math.PI;
    return `${(200 + 200 * Math.cos(angle)).toFixed(1)} ${(200 + 200 * Math.sin(angle)).toFixed(1)}`;
  };
  const wedges = Array.from({ length: RAYS }, (_, at) => `M200 200L${corner(at)}L${corner(at + 0.5)}Z`);
  return svg(400, 400, `<path fill="${tone}" d="${wedges.join('')}"/>`);
}

/** Drawings that are put together from others, or made of numbers. */
export const drawn: Record<string, string> = {
  // The code changes them one by one.
  ...Object.fromEntries(
    ['music', 'sound', 'shake'].flatMap((name) => [
      [`${name}-on`, kit['toggle-on']!],
      [`${name}-off`, kit['toggle-off']!],
    ]),
  ),
  'rays-gold': rays('#FFE08A'),
  'rays-violet': rays('#A893EA'),
  // Rounds off what lies on a board.
  corners: svg(
    80,
    80,
    `<path fill="${PAPER}" fill-rule="evenodd" d="M0 0H80V80H0ZM32 0A32 32 0 0 0 0 32V48A32 32 0 0 0 32 80H48A32 32 0 0 0 80 48V32A32 32 0 0 0 48 0Z"/>`,
  ),
  // Darkens what lies behind the result, from the fingers down.
  dusk: svg(
    16,
    640,
    `<linearGradient id="dusk" x1="0" y1="0" x2="0" y2="1"><stop offset=".42" stop-color="#07524B" stop-opacity="0"/><stop offset=".78" stop-color="#07524B" stop-opacity=".72"/></linearGradient><rect width="16" height="640" fill="url(#dusk)"/>`,
  ),
};
