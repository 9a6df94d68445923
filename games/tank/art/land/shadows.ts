import sharp from 'sharp';
import { drawPicture } from '../../../../tools/art/pictures.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { hull } from '../outline.ts';
import type { Place } from './Place.ts';
import type { StandingShape } from './StandingShape.ts';

// Shadows of all that stands still are a picture on the ground: soft, and free for the phone.

/** The ground that the picture covers, and its width and height in pixels. */
const AREA = { x: -30, z: -12, wide: 60, long: 96 };
const SIZE = 512;

/** Tells each point of the ground its place in the picture. */
export function placeInPicture({ positions, uvs }: Shape): void {
  for (let at = 0; at * 3 < positions.length; at++) {
    uvs[at * 2] = (positions[at * 3]! - AREA.x) / AREA.wide;
    uvs[at * 2 + 1] = (positions[at * 3 + 2]! - AREA.z) / AREA.long;
  }
}

/** Lets every solid fall on the floor along the sun and fills its outline. Answers with a JPEG. */
export async function paintShadows(
  standing: StandingShape[],
  sun: Point,
  { shadow: { ink, strength = 0.5 }, night }: Pick<Place, 'shadow' | 'night'>,
): Promise<Uint8Array> {
  const outlines = standing.flatMap((shape) => shape.solids.map((solid) => fallen(shape, solid, sun)));
  const path = outlines
    .filter((outline) => outline.length > 2)
    .map(written)
    .join('');
  const ground = night?.ink ?? '#ffffff';
  const { data, width, height } = await drawPicture(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}" viewBox="0 0 ${SIZE} ${SIZE}">
      <defs>${soft('skirt', 5)}${soft('core', 1.1)}${LAMP}</defs>
      <rect width="${SIZE}" height="${SIZE}" fill="${ground}"/>
      ${(night?.lamps ?? []).map(lampLight).join('')}
      <g fill="${ink}">
        <g opacity="0.2" filter="url(#skirt)"><path d="${path}"/></g>
        <g opacity="${strength}" filter="url(#core)"><path d="${path}"/></g>
      </g>
      <rect x="1" y="1" width="${SIZE - 2}" height="${SIZE - 2}" fill="none" stroke="${ground}" stroke-width="4"/>
    </svg>`,
    1,
  );
  return sharp(data, { raw: { width, height, channels: 4 } })
    .removeAlpha()
    .jpeg({ quality: 84, chromaSubsampling: '4:4:4' })
    .toBuffer();
}

const across = (x: number) => ((x - AREA.x) / AREA.wide) * SIZE;
const down = (z: number) => ((z - AREA.z) / AREA.long) * SIZE;

function fallen(
  { positions }: Shape,
  [from, to]: [number, number],
  [sunX, sunY, sunZ]: Point,
): [number, number][] {
  const points: [number, number][] = [];
  for (let at = from; at < to; at++) {
    const [x, y, z] = positions.slice(at * 3, at * 3 + 3) as Point;
    const far = Math.max(0, y) / sunY;
    points.push([across(x - sunX * far), down(z - sunZ * far)]);
  }
  return hull(points);
}

const written = (outline: [number, number][]) =>
  `M${outline.map((point) => point.map((part) => part.toFixed(1)).join(' ')).join('L')}Z`;

const soft = (id: string, blur: number) =>
  `<filter id="${id}" filterUnits="userSpaceOnUse" x="0" y="0" width="${SIZE}" height="${SIZE}">
    <feGaussianBlur stdDeviation="${blur}"/>
  </filter>`;

const LAMP = `<radialGradient id="lamp">
  <stop offset="0" stop-color="#fff6d6"/>
  <stop offset="0.35" stop-color="#ffecbe" stop-opacity="0.8"/>
  <stop offset="1" stop-color="#ffe1aa" stop-opacity="0"/>
</radialGradient>`;

const lampLight = ([x, z, radius]: [number, number, number]) =>
  `<ellipse cx="${across(x)}" cy="${down(z)}" fill="url(#lamp)"
    rx="${(radius / AREA.wide) * SIZE}" ry="${(radius / AREA.long) * SIZE}"/>`;
