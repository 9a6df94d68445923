/*
 * Draws the garments in three sizes, the looks that levels ask for and the pictures in gift packs,
 * and returns them by output path. Garments are built once on load; a picture then goes through
 * sit, which frames a turned copy, and is encoded. The work is split by index over several calls
 * of make, so the set of files is whole only when every share from 0 to shares - 1 has run.
 */
import sharp from 'sharp';
import { drawings } from '../../../../../tools/art/kit/pictures.ts';
import { drawPicture, encodePhoto, type Pixels } from '../../../../../tools/art/pictures.ts';
import type { Made } from '../../../../../tools/art/recipe.ts';
import { mix, rgb } from '../../../../../tools/art/shape/colors.ts';
import type { Sitter } from '../../../../../tools/art/shape/portrait.ts';
import { GIFT_PACKS } from '../../../save/giftPacks.ts';
import { LevelData } from '../../../tables/LevelData.ts';
import { SVG } from '../../screens/folder.ts';
import { GARMENTS, makeGarment } from '../garments/index.ts';
import { colourPixels, patterned, SIZE } from '../pictures/fabrics.ts';
import { patternPixels } from '../pictures/patterns.ts';
import { encodeSitting, sit } from './sitting.ts';
import { drawJewel } from './wares.ts';

const fabric = (data: Uint8Array): Pixels => ({ width: SIZE, height: SIZE, data });

/** A garment that is given away may have any colour: it shows them all, from hem to neck. */
const RAINBOW = ['#FF5F9F', '#FF9A4A', '#FFD23F', '#6FD06A', '#3FBFE6', '#9A78FF'];

function rainbow(): Pixels {
  const data = new Uint8Array(SIZE * SIZE * 4);
  for (let y = 0; y < SIZE; y++) {
    // The place runs from 0 to just under 5: halfway down it is 2.5, an even mix of the third and
    // fourth colours.
    const place = (y / SIZE) * (RAINBOW.length - 1);
    const at = Math.floor(place);
    const ink = rgb(mix(RAINBOW[at]!, RAINBOW[Math.min(at + 1, RAINBOW.length - 1)]!, place - at));
    // Channels are encoded with a gamma of 2.2; a negative one is lifted to 0 first, as a
    // fractional power of it would be NaN.
    const tone = ink.map((light) => Math.round(255 * Math.max(0, light) ** (1 / 2.2)));
    for (let x = 0; x < SIZE; x++) data.set([...tone, 255], (y * SIZE + x) * 4);
  }
  return fabric(data);
}

/**
 * Garment ids count from 1, so a garment sits at its id - 1.
 */
const garments = GARMENTS.map((_, at) => makeGarment(at + 1));

/** The garment as it hangs, and what is sewn on. */
function garmentIn(id: number, wears?: Pixels): Sitter[] {
  // Only the cloth gets the picture; the trims are passed without one.
  const { cloth, trims } = garments[id - 1]!;
  return [{ shape: cloth, wears }, { shape: trims }];
}

const TARGET: [number, number] = [172, 200];
/** A piece of jewellery that is asked for stands in the corner, so large. */
const CORNER = 0.4;

/** A look that a customer asks for. */
async function drawTarget({ modelId, colorId, patternId, jewelryId }: (typeof LevelData)[number]) {
  const colour = colourPixels(colorId);
  const worn = patternId > 0 ? patterned(colour, await patternPixels(patternId)) : colour;
  const look = sit(garmentIn(modelId, fabric(worn)), { size: TARGET });
  if (jewelryId === 0) return encodePhoto(look);
  // The look is 344 pixels wide, so the chip is scaled from 138. Sizes given to sit are doubled in
  // pixels: 0.36 makes a jewel of 99, about 0.72 of that width.
  const wide = Math.round(look.width * CORNER);
  const chip = await drawPicture(drawings(SVG)['step-later']!, wide / 72);
  const jewel = drawJewel(jewelryId, [wide * 0.36, wide * 0.36]);
  const raw = ({ width, height, data }: Pixels) => ({
    input: Buffer.from(data),
    raw: { width, height, channels: 4 as const },
  });
  const [left, top] = [look.width - chip.width, look.height - chip.height];
  const base = raw(look);
  return sharp(base.input, base)
    .composite([
      { ...raw(chip), left, top },
      {
        ...raw(jewel),
        left: left + Math.round((chip.width - jewel.width) / 2),
        top: top + Math.round((chip.height - jewel.height) / 2),
      },
    ])
    .webp({ quality: 84, alphaQuality: 90, effort: 6, smartSubsample: true })
    .toBuffer();
}

/**
 * Pictures of garments: white ones to choose from, those that customers ask for, and those that are given away.
 * Of all of them this is one of `shares`, counted from 0.
 */
export async function make(share: number, shares: number): Promise<Made> {
  // With 6 shares, share 1 takes indices 1, 7, 13, that is garments 2, 8, 14.
  const isOurs = (at: number) => at % shares === share;
  const free = rainbow();
  // Promises are kept, not bytes, so that gift files can point at a drawing under way without
  // starting it twice.
  const made: Record<string, Promise<Uint8Array>> = {};
  for (const at of [...GARMENTS.keys()].filter(isOurs)) {
    const id = at + 1;
    made[`select/y${id}.png`] = encodeSitting(garmentIn(id), { size: [134, 158], turned: [-14, 0] });
    made[`level/D-${id}.png`] = encodeSitting(garmentIn(id, free), { size: TARGET });
    made[`res/unlock/${id}.png`] = encodeSitting(garmentIn(id, free), { size: [360, 400] });
  }
  for (const { imgIndex, special } of GIFT_PACKS) {
    // A pack must follow the share of its garment: in another share both lookups below would give
    // undefined.
    if (!isOurs(special - 1)) continue;
    made[`gift/${imgIndex}.png`] = made[`res/unlock/${special}.png`]!;
    made[`gift/${imgIndex}z.png`] = made[`level/D-${special}.png`]!;
  }
  for (const [at, level] of LevelData.entries())
    if (isOurs(at)) made[`level/1-${at + 1}.png`] = drawTarget(level);
  const files = await Promise.all(Object.entries(made).map(async ([path, file]) => [path, await file]));
  return Object.fromEntries(files);
}
