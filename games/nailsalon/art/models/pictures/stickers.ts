/*
 * Makes the pictures behind the stickers from patterns drawn in half pixels around the middle of
 * the nail. drawMask doubles a pattern, draws it with pixels that are either opaque or empty, and
 * clears the columns beside the nail. filmOf reads such opacity and gives a film without holes,
 * with the pattern tinted and shaded. drawSheet makes the colours by themselves, so a pattern and
 * a sheet can be combined freely.
 */
import type { Pixels } from '../../../../../tools/art/pictures.ts';
import { STICKER_NAMES, type StickerName } from '../../../tables/choices.ts';
import { PICTURE } from '../nail/place.ts';
import { disc, heart, line, oval, path, petals, star } from './marks.ts';
import { drawOnNail, placed } from './onNail.ts';
import { SHEETS } from './sheets.ts';

// Stickers are patterns over a whole nail. One picture says where colour goes through, another how the film
// looks, and a sheet of colours shines through.

/** Columns that the game presses. */
const [LEFT, RIGHT] = [146, 366];
/**
 * Which ink this is doesn't matter to filmOf, which looks at opacity alone.
 */
const INK = '#000000';

/**
 * Row comes before column here, while the function of the same kind in boards.ts gives the column
 * first.
 */
type Put = (x: number, y: number, row: number, column: number) => string;

/** Puts a mark again and again, every second row a little to the side. */
function rows(across: number, down: number, put: Put, shift = 0.5): string[] {
  const marks: string[] = [];
  // Rows go both ways from the middle, about 125 up and down, which at double size fills the
  // height of the nail. The bit test finds odd rows below zero too: -5 & 1 is 1.
  for (let row = -Math.ceil(125 / down); row * down < 130; row++)
    for (let column = -4; column < 5; column++)
      marks.push(put((column + (row & 1 ? shift : 0)) * across, row * down, row, column));
  return marks;
}

/**
 * Eleven bands, from -5 to 5, each drawn for the left and then for the right.
 */
const bands = (draw: (band: number, side: 1 | -1) => string): string[] =>
  Array.from({ length: 11 }, (_, nth) => nth - 5).flatMap((band) => [draw(band, -1), draw(band, 1)]);

function wave(y: number): string {
  // Points 4 apart from -60 to 60, joined by straight lines; one full wave is about 44 long.
  const points = Array.from({ length: 31 }, (_, nth) => {
    const x = nth * 4 - 60;
    return `${x} ${(y + 7 * Math.sin(x / 7)).toFixed(1)}`;
  });
  return line(`M${points.join('L')}`, INK, 9);
}

/** Lengths are half pixels from the middle of the nail. */
const DRAWN: Record<StickerName, () => string[]> = {
  hearts: () => rows(33, 31, (x, y) => heart(x, y, 12.5, INK)),
  stars: () =>
    rows(31, 30, (x, y, row, column) => star(x, y, (row + column) & 1 ? 13 : 8, INK, column * 0.4)),
  leopard: () =>
    rows(29, 25, (x, y, row, column) => {
      // The angle depends on row and column, so neighbours differ but the pattern is the same each
      // time.
      const angle = column * 2.1 + row * 1.3;
      const turned = `translate(${x + 3 * Math.sin(angle)} ${y}) rotate(${(angle * 180) / Math.PI})`;
      // An oval ring left open at its upper right, about a quarter of the way around.
      const ring = 'M8.6 2.07A9 7 0 1 1 1.68-6.88';
      return `<path transform="${turned}" d="${ring}" fill="none" stroke="${INK}" stroke-width="6" stroke-linecap="round"/>`;
    }),
  zebra: () =>
    bands((band, s) => {
      // Right stripes lie 12 lower than left ones, half a step of 24. Each runs 8 past the middle
      // to a point, so the two sides interlock.
      const y = band * 24 + (s > 0 ? 12 : 0);
      const upper = `M${s * 56} ${y - 8}C${s * 30} ${y - 12} ${s * 16} ${y + 4} ${s * -8} ${y + 6}`;
      return path(`${upper}C${s * 14} ${y + 9} ${s * 34} ${y + 4} ${s * 56} ${y + 6}Z`, INK);
    }),
  flowers: () => rows(37, 35, (x, y) => petals(x, y, 17, 5, INK, INK)),
  bolts: () =>
    rows(32, 40, (x, y) => {
      const corners = [
        [4, -17],
        [-10, 3],
        [-1, 3],
        [-5, 17],
        [10, -4],
        [1, -4],
      ].map(([dx, dy]) => `${x + dx!} ${y + dy!}`);
      return path(`M${corners.join('L')}Z`, INK);
    }),
  waves: () => Array.from({ length: 12 }, (_, nth) => wave(nth * 22 - 120)),
  bubbles: () =>
    rows(26, 23, (x, y, row, column) =>
      disc(x + 4 * Math.sin(column * 3 + row), y, [11, 6, 8.5][(row * 2 + column + 30) % 3]!, INK),
    ),
  scales: () =>
    rows(29, 17, (x, y) => path(`M${x - 12.9} ${y + 1.6}A13 13 0 0 0 ${x + 12.9} ${y + 1.6}Z`, INK)),
  // Outer leaves sit 12 lower than inner ones, to fall into the gaps between them. The stem comes
  // last, over their inner ends.
  leaves: () => [
    ...bands((band, side) => oval(side * 15, band * 23, 15, 6.5, INK, side * -0.65)),
    ...bands((band, side) => oval(side * 43, band * 23 + 12, 11, 5, INK, side * -0.65)),
    path('M-2-120H2V120H-2Z', INK),
  ],
};

/** In the order of the game's choices. */
export const STICKERS = STICKER_NAMES.map((name) => DRAWN[name]);

/** Where colour goes through a sticker. */
export async function drawMask(sticker: number): Promise<Pixels> {
  const mask = await drawOnNail([placed(STICKERS[sticker]!(), 247, 2)]);
  for (let at = 0; at < mask.data.length; at += 4) {
    const column = (at / 4) % PICTURE;
    // LEFT is kept and RIGHT is not, so 220 columns remain, from 146 to 365.
    if (column < LEFT || column >= RIGHT) mask.data.fill(0, at, at + 4);
  }
  return mask;
}

const FILM = [255, 250, 253];
const CUT = [250, 226, 240];
const EDGE = [222, 190, 214];

/** The unused film: milky, with the pattern cut into it. */
export function filmOf({ width, height, data }: Pixels): Pixels {
  const film = new Uint8Array(data.length);
  const isCut = (at: number) => Boolean(data[at + 3]);
  for (let at = 0; at < data.length; at += 4) {
    // A cut pixel is shaded if the one three rows above or three to the right (12 bytes) is film,
    // which gives the upper and right edges a shadow. Above the first row there is no data, and
    // that counts as film.
    const shaded = isCut(at) && !(isCut(at - width * 4 * 3) && isCut(at + 12));
    film.set([...(isCut(at) ? (shaded ? EDGE : CUT) : FILM), 255], at);
  }
  return { width, height, data: film };
}

/** A sheet of colours, by its place in their list. */
export function drawSheet(sheet: number): Promise<Pixels> {
  // The number follows the order in which SHEETS is written, so moving an entry there changes what
  // a number means.
  const inks = Object.values(SHEETS)[sheet]!;
  const stops = inks.map((ink, nth) => `<stop offset="${nth / (inks.length - 1)}" stop-color="${ink}"/>`);
  const way = 'x1="110" y1="20" x2="390" y2="480" gradientUnits="userSpaceOnUse"';
  const glitter = Array.from({ length: 420 }, (_, nth) => {
    // Fixed steps scatter the specks between x 130 and 380: the second is at 227.3, 61.7.
    const place = `cx="${(130 + ((nth * 97.3) % 250)).toFixed(1)}" cy="${((nth * 61.7) % PICTURE).toFixed(1)}"`;
    return `<circle ${place} r="${0.8 + (nth % 3) * 0.6}" fill="#fff" fill-opacity="${0.35 + 0.3 * (nth % 2)}"/>`;
  });
  // The specks are partly clear, but the gradient under them is opaque, so drawOnNail's limit of
  // 128 removes none of them.
  return drawOnNail([
    `<linearGradient id="run" ${way}>${stops.join('')}</linearGradient>`,
    '<rect width="100%" height="100%" fill="url(#run)"/>',
    ...glitter,
  ]);
}
