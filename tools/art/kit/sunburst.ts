import type { Layout } from '../../../engine/flat/description.ts';
import { full, type Place, picture, top } from './parts.ts';
import { PAPER } from './tones.ts';

/** Reaches every corner while it turns. */
const SIZE = 760;
const TONES = { gold: '#FFF1C4', violet: '#B9A6F2' };

/** Rounds off what lies on a board. */
export const corners: Layout = picture('corners', full, { slice: [36, 36, 36, 36] });

/** A part of a board with rays behind what is offered. They turn when something turns `rays`. */
export function sunburst(tone: keyof typeof TONES, place: Place): Layout {
  const { width = 0, height = 0 } = place;
  return {
    is: 'node',
    name: 'sunburst',
    ...place,
    clip: true,
    children: [
      { is: 'shape', color: TONES[tone], ...full },
      picture(`rays-${tone}`, top(width / 2, height / 2, SIZE, SIZE), { name: 'rays', pivot: 'middle' }),
      corners,
    ],
  };
}

const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

const RAYS = 12;

/** Rays in all directions, which can turn. */
export function rays(tone: string): string {
  const corner = (turn: number) => {
    const angle = (turn / RAYS) * 2 * Math.PI;
    return `${(200 + 200 * Math.cos(angle)).toFixed(1)} ${(200 + 200 * Math.sin(angle)).toFixed(1)}`;
  };
  const wedges = Array.from({ length: RAYS }, (_, at) => `M200 200L${corner(at)}L${corner(at + 0.5)}Z`);
  return svg(400, 400, `<path fill="${tone}" d="${wedges.join('')}"/>`);
}

/** Darkens what lies behind a result, from that share of its height down. */
export const dusk = (tone: string, from = 0.42): string =>
  svg(
    16,
    640,
    `<linearGradient id="dusk" x1="0" y1="0" x2="0" y2="1"><stop offset="${from}" stop-color="${tone}" stop-opacity="0"/><stop offset=".78" stop-color="${tone}" stop-opacity=".72"/></linearGradient><rect width="16" height="640" fill="url(#dusk)"/>`,
  );

/** One colour that goes over into another, from above. */
export const blush = (above: string, below: string): string =>
  svg(
    16,
    320,
    `<linearGradient id="blush" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${above}"/><stop offset="1" stop-color="${below}"/></linearGradient><rect width="16" height="320" fill="url(#blush)"/>`,
  );

/** The drawings that a sunburst shows. */
export const sunburstDrawings: Record<string, string> = {
  'rays-gold': rays('#FFE08A'),
  'rays-violet': rays('#A893EA'),
  corners: svg(
    80,
    80,
    `<path fill="${PAPER}" fill-rule="evenodd" d="M0 0H80V80H0ZM32 0A32 32 0 0 0 0 32V48A32 32 0 0 0 32 80H48A32 32 0 0 0 80 48V32A32 32 0 0 0 48 0Z"/>`,
  ),
};
