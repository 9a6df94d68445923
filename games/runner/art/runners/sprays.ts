import { join } from 'node:path';
import { drawings } from '../../../../tools/art/kit/pictures.ts';
import { drawPicture, encodePicture } from '../../../../tools/art/pictures.ts';
import type { Made } from '../../../../tools/art/recipe.ts';

/** Pixels for a unit of the drawings, which are 128 wide. */
const DENSITY = 2;
/** Each drawing is a little smaller on the back, so that its rim finds room. */
const SIZE = 0.94;
/** Paint that fell beside the stencil: place and size. */
const SPECKS = [
  [9, 34, 2.2],
  [19, 12, 1.4],
  [72, 4, 1.6],
  [118, 22, 2.4],
  [124, 58, 1.4],
  [112, 112, 2.6],
  [84, 123, 1.5],
  [10, 92, 1.8],
  [4, 68, 1.2],
] as const;

/** A drawing as it looks when it is sprayed through a stencil: with a soft white rim, and specks. */
function sprayed(svg: string): string {
  const drawing = svg.replace(/^[\s\S]*?<svg[^>]*>/, '').replace(/<\/svg>\s*$/, '');
  const specks = SPECKS.map(([x, y, size]) => `<circle cx="${x}" cy="${y}" r="${size}"/>`).join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="128" height="128" viewBox="0 0 128 128">
  <filter id="rim" x="-0.1" y="-0.1" width="1.2" height="1.2" color-interpolation-filters="sRGB">
    <feMorphology in="SourceAlpha" operator="dilate" radius="2.6"/>
    <feGaussianBlur stdDeviation="1.1"/>
    <feComponentTransfer result="wide"><feFuncA type="linear" slope="1.6"/></feComponentTransfer>
    <feFlood flood-color="#fff"/>
    <feComposite in2="wide" operator="in"/>
    <feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge>
  </filter>
  <g fill="#fff" opacity=".85">${specks}</g>
  <g filter="url(#rim)" transform="translate(64 64) scale(${SIZE}) translate(-64 -64)">${drawing}</g>
</svg>`;
}

/** The drawings of all back sprays. Their files' numbers are those by which players own them: a new one is the last. */
export const sprays = (): string[] =>
  Object.values(drawings(join(import.meta.dirname, '../screens/svg/spray')));

export async function makeSprays(): Promise<Made> {
  const files = sprays().map(async (svg, index) => [
    `res/texture/tag_${index}.png`,
    await encodePicture(await drawPicture(sprayed(svg), DENSITY)),
  ]);
  return Object.fromEntries(await Promise.all(files));
}
