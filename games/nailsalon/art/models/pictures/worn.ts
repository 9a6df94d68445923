/*
 * Draws flat pictures and returns them as encoded files keyed by path. All the drawings start
 * together, and `add` waits for each one, encodes it and stores it in the shared `made`, so that
 * record is complete only once the outer `Promise.all` has settled. Lists count from 0 but file
 * names from 1: the first polish becomes `NailColour_1`.
 */
import { encodePhoto, encodePicture, type Pixels } from '../../../../../tools/art/pictures.ts';
import type { Made } from '../../../../../tools/art/recipe.ts';
import { PICTURE } from '../nail/place.ts';
import { POLISHES } from '../things/polishes.ts';
import { BOARDS, drawBoardPicture } from './boards.ts';
import { MOTIFS } from './motifs.ts';
import { drawMotif } from './onNail.ts';
import { drawPolish } from './polishes.ts';
import { SHEETS } from './sheets.ts';
import { drawMask, drawSheet, filmOf, STICKERS } from './stickers.ts';

const FINGERS = 5;

/** All pictures that nails and tools wear, by the names that the game asks for. */
export async function make(): Promise<Made> {
  const made: Made = {};
  const add = async (name: string, picture: Pixels | Promise<Pixels>, encode = encodePicture) => {
    made[`res/image/${name}.png`] = await encode(await picture);
  };
  // The nail's own polish shows where nothing is painted yet.
  const nothing = { width: PICTURE, height: PICTURE, data: new Uint8Array(PICTURE * PICTURE * 4) };
  await Promise.all([
    ...POLISHES.map((_, nth) => add(`NailColour_${nth + 1}`, drawPolish(nth), encodePhoto)),
    ...Array.from({ length: FINGERS }, (_, nth) => add(`start_${nth + 1}`, nothing)),
    ...MOTIFS.map((motif, nth) => add(`NailPicture_${nth + 1}`, drawMotif(motif))),
    ...STICKERS.map(async (_, nth) => {
      // Both files come from this one mask, so it is awaited before `filmOf` can work on it. Other
      // stickers go on meanwhile.
      const mask = await drawMask(nth);
      await Promise.all([add(`NailSticker_${nth + 1}`, mask), add(`NailSticker2_${nth + 1}`, filmOf(mask))]);
    }),
    ...Object.keys(SHEETS).map((_, nth) => add(`target_${nth + 1}`, drawSheet(nth), encodePhoto)),
    ...([2, 3] as const).flatMap((tab) =>
      BOARDS[tab].map((board, nth) => add(`${tab}_${nth + 1}`, drawBoardPicture(board), encodePhoto)),
    ),
  ]);
  return made;
}
