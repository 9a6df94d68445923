/*
 * Paints one polish as a square picture of 256 pixels. The ink is the ground; a second colour,
 * then shimmer or glitter, are laid over it as marks. Specks come from a small random generator
 * that starts from the polish's number, so each polish gets the same picture every time.
 */
import { drawPicture, type Pixels } from '../../../../../tools/art/pictures.ts';
import { POLISHES } from '../things/polishes.ts';
import { disc, svg } from './marks.ts';

const SIZE = 256;
const SPARKS = ['#ffffff', '#ffe9b0', '#fff7e0', '#d8c8ff', '#8a7f78'];

/** A polish as it lies on a nail: a tint, with shimmer or glitter, or another colour towards the tip. */
export function drawPolish(polish: number): Promise<Pixels> {
  const { ink, finish, towards } = POLISHES[polish]!;
  // Zero would stay zero for ever, so the start is 8 for the first polish. Every call moves the
  // seed on: adding or moving one changes all specks after it.
  let seed = 8 + polish;
  const random = () => {
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  };
  const marks: string[] = [];
  if (towards) {
    // Above y 20 there is only the second colour, below 170 only the ink.
    const stops = `<stop offset="0" stop-color="${towards}"/><stop offset="1" stop-color="${ink}"/>`;
    marks.push(
      `<linearGradient id="run" x1="0" y1="20" x2="0" y2="170" gradientUnits="userSpaceOnUse">${stops}</linearGradient>`,
      '<rect width="100%" height="100%" fill="url(#run)"/>',
    );
  }
  if (finish === 'shimmer')
    for (let nth = 0; nth < 900; nth++)
      marks.push(
        `<g opacity="${0.25 + 0.5 * random()}">${disc(random() * SIZE, random() * SIZE, 0.4 + random() * 0.7, '#fff')}</g>`,
      );
  if (finish === 'glitter')
    for (let nth = 0; nth < 700; nth++) {
      const place = `translate(${random() * SIZE} ${random() * SIZE}) rotate(${random() * 172})`;
      const half = 1 + random() * 2;
      const spark = `fill="${SPARKS[Math.floor(random() * SPARKS.length)]}" fill-opacity="${0.4 + 0.6 * random()}"`;
      marks.push(
        `<rect transform="${place}" x="${-half}" y="${-half}" width="${half * 2}" height="${half * 2}" ${spark}/>`,
      );
    }
  return drawPicture(svg(SIZE, SIZE, marks, ink), 1);
}
