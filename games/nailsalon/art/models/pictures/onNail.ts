import { drawPicture, type Pixels } from '../../../../../tools/art/pictures.ts';
import { PICTURE } from '../nail/place.ts';
import { svg } from './marks.ts';
import type { Motif } from './motifs.ts';

/** Pixels of a nail are wider than high: what is drawn is stretched, so that circles are round on the nail. */
const STRETCH = 5000 / 4500;
/** Column of the nail's middle. */
export const MIDDLE = 252.5;
/** Columns and rows that lie on a nail. */
const SEEN = { left: 151, right: 354, top: 26, bottom: 469 };
const STEPS = 8;
const CLOSE = 12;

export const placed = (marks: string[], row: number, size = 1): string =>
  `<g transform="translate(${MIDDLE} ${row}) scale(${size * STRETCH} ${size})">${marks.join('')}</g>`;

/** Draws marks into a nail's picture. A pixel is there or it isn't: half ones could never be painted. */
export async function drawOnNail(marks: string[], ground?: string): Promise<Pixels> {
  const picture = await drawPicture(svg(PICTURE, PICTURE, marks, ground), 1);
  const { data } = picture;
  for (let at = 0; at < data.length; at += 4)
    if (data[at + 3]! < 128) data.fill(0, at, at + 4);
    else data[at + 3] = 255;
  return picture;
}

/** Opaque pixels that lie on a nail. */
function countSeen({ data }: Pixels): number {
  let count = 0;
  for (let row = SEEN.top; row <= SEEN.bottom; row++)
    for (let column = SEEN.left; column <= SEEN.right; column++)
      if (data[(column + PICTURE * row) * 4 + 3]) count++;
  return count;
}

/** A motif as large as it takes to have as many pixels as the game expects, within a few. */
export async function drawMotif({ pixels, row, draw }: Motif): Promise<Pixels> {
  const marks = draw();
  let size = 1.5;
  let best: { picture: Pixels; off: number } | undefined;
  for (let step = 0; step < STEPS; step++) {
    const picture = await drawOnNail([placed(marks, row, size)]);
    const count = countSeen(picture);
    const off = Math.abs(count - pixels);
    if (!best || off < best.off) best = { picture, off };
    if (off <= CLOSE) break;
    // What is larger has more pixels by its square.
    size *= Math.sqrt(pixels / count);
  }
  return best!.picture;
}
