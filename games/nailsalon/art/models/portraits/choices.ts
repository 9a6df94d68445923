/*
 * Renders a portrait of a single nail for each polish, motif, sticker and ornament. `make` first
 * collects by file name what the nail wears, partly as promises, then `drawChoice` sets up a
 * camera, lets `addNail` put the nail into a `SalonPicture` and encodes the result. `addNail` and
 * `throughMask` are shared with the pictures of levels, so a change to them shows there too.
 */
import { Matrix4, PerspectiveCamera } from 'three';
import { encodePhoto, type Pixels } from '../../../../../tools/art/pictures.ts';
import type { Made } from '../../../../../tools/art/recipe.ts';
import { rgb } from '../../../../../tools/art/shape/colors.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { addPart } from '../../../../../tools/art/shape/surface.ts';
import { drawNail } from '../nail/drawNail.ts';
import type { NailShape } from '../nail/outlines.ts';
import { LENGTH, plateHeight } from '../nail/plate.ts';
import { MOTIFS } from '../pictures/motifs.ts';
import { drawMotif } from '../pictures/onNail.ts';
import { drawPolish } from '../pictures/polishes.ts';
import { SHEETS } from '../pictures/sheets.ts';
import { drawMask, drawSheet, STICKERS } from '../pictures/stickers.ts';
import { ORNAMENTS } from '../things/ornaments.ts';
import { POLISHES } from '../things/polishes.ts';
import { SalonPicture } from './SalonPicture.ts';

/** Size of a choice in a list, in design units, and pixels for each. */
const [WIDE, HIGH, DENSITY] = [116, 250, 2];

/** What a nail wears. */
export interface Worn {
  /**
   * Base colour of the whole nail; it shows wherever the pictures above it are not opaque.
   */
  ink: string;
  polish?: Pixels;
  picture?: Pixels;
  /** An ornament's number, from 0. */
  ornament?: number;
}

/** A colour sheet seen through a sticker. */
export function throughMask(sheet: Pixels, mask: Pixels): Pixels {
  // One sheet goes under many masks, so the new opacities must not be written into the sheet
  // itself.
  const data = sheet.data.slice();
  // Opacity is the last of each pixel's four bytes. The mask is read at the same index, so both
  // pictures need the same size.
  for (let at = 3; at < data.length; at += 4) data[at] = mask.data[at]!;
  return { ...sheet, data };
}

/** Pastels on which each picture and each ornament stands out, in turn. */
const PASTELS =
  '#ffe3ec #c8f0ff #fff3bf #9be8dc #cbc0ff #ffe3ec #8f74ff #ffffff #d2ffb0 #c8f0ff #ff9fc6'.split(' ');
const UNDER_ORNAMENTS = ['#ffe3ec', '#ffffff', '#9be8dc', '#cbc0ff', '#fff0b0', '#ff9fc6', '#c8f0ff'];

export function addNail(picture: SalonPicture, form: NailShape, worn: Worn, place = new Matrix4()): void {
  const plain = new Shape();
  drawNail(plain, form);
  const nail = new Shape();
  addPart(nail, plain, place);
  const ink = rgb(worn.ink);
  // Three numbers replace three, so the list keeps its length and the colours stay in step with
  // the points.
  for (let at = 0; at < nail.points; at++) nail.colors.splice(at * 3, 3, ...ink);
  // Order matters: later pictures are laid over earlier ones, so the motif or sticker covers the
  // polish.
  const pictures = [worn.polish, worn.picture].filter((each) => each !== undefined);
  picture.add(nail, { finish: 'lacquer', pictures });
  if (worn.ornament === undefined) return;
  const [item, seated] = [new Shape(), new Shape()];
  item.detail = 1.6;
  ORNAMENTS[worn.ornament]!.draw(item);
  // The seat is given in the nail's own space: 0.02 below the plate's surface at z = -1.2, so that
  // the ornament doesn't hover. Multiplying by `place` from the left then moves, turns and scales
  // it along with the nail.
  const seat = new Matrix4().makeScale(0.95, 0.95, 0.95).setPosition(0, plateHeight(0, 1.2) - 0.02, -1.2);
  addPart(seated, item, place.clone().multiply(seat));
  picture.add(seated, { finish: 'gloss' });
}

function drawChoice(worn: Worn): Promise<Uint8Array> {
  const camera = new PerspectiveCamera(14, WIDE / HIGH, 0.1, 100);
  camera.position.set(0, 11.2, -LENGTH / 2);
  // Straight down, the view would run parallel to the camera's up. The tiny step towards -z
  // settles that -z is at the top of the picture.
  camera.lookAt(0, 0, -LENGTH / 2 - 1e-5);
  const picture = new SalonPicture(camera, WIDE * DENSITY, HIGH * DENSITY);
  addNail(picture, 'yuan', worn);
  return encodePhoto(picture.finish());
}

/** Pictures of all that can be chosen for a nail, by the steps of the game: polishes, pictures, stickers, ornaments. */
export async function make(): Promise<Made> {
  // Their number decides how many pictures each sticker gets: with three sheets, the first sticker
  // yields `5_1` and `5_1-1` to `5_1-3`.
  const sheets = await Promise.all(Object.keys(SHEETS).map((_, nth) => drawSheet(nth)));
  const pastel = (nth: number) => PASTELS[nth % PASTELS.length]!;
  const choices: Record<string, Promise<Worn> | Worn> = {};
  for (const [nth, { ink }] of POLISHES.entries())
    choices[`2_${nth + 1}`] = drawPolish(nth).then((polish) => ({ ink, polish }));
  for (const [nth, motif] of MOTIFS.entries())
    choices[`4_${nth + 1}`] = drawMotif(motif).then((picture) => ({ ink: pastel(nth), picture }));
  for (const nth of STICKERS.keys()) {
    const mask = drawMask(nth);
    // Each call waits for the same promise, so a sticker's mask is drawn once however many sheets
    // shine through it.
    const inColours = (sheet: Pixels) =>
      mask.then((mask) => ({ ink: '#fff6fa', picture: throughMask(sheet, mask) }));
    choices[`5_${nth + 1}`] = inColours(sheets[nth % sheets.length]!);
    // A level shows its stickers in the colours that will shine through them.
    for (const [at, sheet] of sheets.entries()) choices[`5_${nth + 1}-${at + 1}`] = inColours(sheet);
  }
  for (const nth of ORNAMENTS.keys())
    choices[`6_${nth + 1}`] = {
      ink: UNDER_ORNAMENTS[nth % UNDER_ORNAMENTS.length]!,
      ornament: nth,
    };
  const files = Object.entries(choices).map(async ([name, worn]) => [
    `res/image/item/${name}.png`,
    await drawChoice(await worn),
  ]);
  return Object.fromEntries(await Promise.all(files));
}
