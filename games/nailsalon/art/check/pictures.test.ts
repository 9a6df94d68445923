/*
 * Checks the finished picture files pixel by pixel against the numbers by which the game judges
 * painting. The opacity of every picture and sticker is read once before the tests and kept by
 * name. The first test counts, for each nail shape, the pixels that are painted, on the nail and
 * within the brush's reach; the second looks at the files alone. All pixel lists run row by row,
 * so column and row come from the remainder and the quotient by PICTURE.
 */
import { beforeAll, expect, it } from 'vitest';
import type { Outline } from '../../../../tools/art/shape/outlines.ts';
import { STICKER_NAMES } from '../../tables/choices.ts';
import { GameTables } from '../../tables/GameTables.ts';
import { nailOutline, SHAPES } from '../models/nail/outlines.ts';
import { PICTURE, PLACE, placeOfPixel } from '../models/nail/place.ts';

/** Pixels of each picture that the game counts; at four fifths of them it is finished. */
const COUNTED = Object.values(GameTables.DrawPixs);
const FINISHED = 0.8;
/** Pixels that the middle of the brush comes to, and how far it paints round them. */
const REACH = { left: 170, right: 335, top: 45, bottom: 450, radius: 20 };
/** Columns that the spray presses. */
const PRESSED = { left: 146, right: 366 };

/**
 * One alpha value for each pixel, from 0 to 255, by the file's name without its ending.
 */
const opaque = new Map<string, Uint8Array>();

beforeAll(async () => {
  const names = [
    ...COUNTED.map((_, nth) => `NailPicture_${nth + 1}`),
    ...STICKER_NAMES.map((_, nth) => `NailSticker_${nth + 1}`),
  ];
  await Promise.all(names.map(async (name) => opaque.set(name, await readOpacity(name))));
});

async function readOpacity(name: string): Promise<Uint8Array> {
  const answer = await fetch(`/games/nailsalon/res/image/${name}.png`);
  if (!answer.ok) throw new Error(`There is no ${name}: run \`npm run art\` first`);
  const picture = await createImageBitmap(await answer.blob(), { premultiplyAlpha: 'none' });
  // Every later sum takes the width to be PICTURE, so another size would mix up rows and columns.
  // The name is there for the message.
  expect([name, picture.width, picture.height]).toEqual([name, PICTURE, PICTURE]);
  const canvas = new OffscreenCanvas(PICTURE, PICTURE).getContext('2d')!;
  canvas.drawImage(picture, 0, 0);
  const { data } = canvas.getImageData(0, 0, PICTURE, PICTURE);
  // Each pixel has four bytes, red, green, blue and alpha; only the fourth is kept.
  return Uint8Array.from({ length: PICTURE ** 2 }, (_, pixel) => data[pixel * 4 + 3]!);
}

/**
 * Distance to the rectangle that the brush's middle can reach, 0 inside it, so its corners are
 * rounded. Pixel (160, 460) is 10 off both ways, 14.1 in all, and is reached; (155, 465) is 21.2
 * off and isn't.
 */
const isInReach = (column: number, row: number) => {
  const aside = Math.max(REACH.left - column, 0, column - REACH.right);
  const along = Math.max(REACH.top - row, 0, row - REACH.bottom);
  return Math.hypot(aside, along) < REACH.radius;
};

/** Pixels that lie on a nail of this shape, as 1. */
function onNail(line: Outline): Uint8Array {
  return Uint8Array.from({ length: PICTURE ** 2 }, (_, pixel) => {
    // Half a pixel is added to test the pixel's middle and not its corner.
    const [worldX, worldZ] = placeOfPixel((pixel % PICTURE) + 0.5, Math.floor(pixel / PICTURE) + 0.5);
    // Into the outline's own measure: nail widths from the place of work, with y growing as the
    // world's z falls.
    const [x, y] = [(worldX - PLACE.x) / PLACE.width, (PLACE.z - worldZ) / PLACE.width];
    // Counts the edges that a line to the right crosses: an odd number means inside. An edge
    // counts only if its ends lie on different sides of y, so level edges never lead to a division
    // by zero, and a corner shared by two edges isn't counted twice.
    const crossings = line.filter(([fromX, fromY], at) => {
      // The remainder joins the last point to the first and so closes the outline.
      const [toX, toY] = line[(at + 1) % line.length]!;
      return fromY > y !== toY > y && x < fromX + ((y - fromY) / (toY - fromY)) * (toX - fromX);
    });
    return crossings.length % 2;
  });
}

it.each(SHAPES)('lets the brush finish every picture on nails of the shape %s', (shape) => {
  const nail = onNail(nailOutline(shape));
  const unfinished = COUNTED.flatMap((counted, nth) => {
    const picture = opaque.get(`NailPicture_${nth + 1}`)!;
    const reached = picture.filter(
      (seen, pixel) =>
        Boolean(seen && nail[pixel]) && isInReach(pixel % PICTURE, Math.floor(pixel / PICTURE)),
    ).length;
    // A picture that counts 10000 pixels needs at least 8000 within reach.
    return reached >= counted * FINISHED ? [] : [`picture ${nth + 1}: ${reached} of ${counted}`];
  });
  expect(unfinished).toEqual([]);
});

it('gives every picture and sticker pixels that are there or not, where the tools reach', () => {
  const faults: string[] = [];
  for (const [name, pixels] of opaque) {
    if (pixels.some((value) => value !== 0 && value !== 255)) faults.push(`${name} has half pixels`);
    const isSticker = name.startsWith('NailSticker');
    // Gives the first opaque pixel outside the pressed columns, or -1. The right edge is excluded,
    // so columns 146 to 365 are allowed; pictures aren't held to this.
    const outside = pixels.findIndex(
      (value, pixel) =>
        value > 0 && isSticker && (pixel % PICTURE < PRESSED.left || pixel % PICTURE >= PRESSED.right),
    );
    if (outside >= 0) faults.push(`${name} is wider than what is pressed`);
  }
  expect(faults).toEqual([]);
});
