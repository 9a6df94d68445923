/*
 * Renders a fan of five nails for each level. `make` asks `wornOn` what each finger wears, then
 * `drawFan` places the nails under one camera by the table `FAN`. Levels are worked on side by
 * side and share their polishes, motifs, sheets and masks through `once`. Fingers, wishes,
 * polishes and sheets count from 1 in a level, whereas the drawing functions take numbers from 0.
 */
import { MathUtils, Matrix4, PerspectiveCamera } from 'three';
import { encodePhoto, type Pixels } from '../../../../../tools/art/pictures.ts';
import type { Made } from '../../../../../tools/art/recipe.ts';
import type { Level } from '../../levels/Level.ts';
import { LEVELS } from '../../levels/levels.ts';
import { LENGTH } from '../nail/plate.ts';
import { MOTIFS } from '../pictures/motifs.ts';
import { drawMotif } from '../pictures/onNail.ts';
import { drawPolish } from '../pictures/polishes.ts';
import { drawMask, drawSheet } from '../pictures/stickers.ts';
import { inkOf } from '../things/polishes.ts';
import { addNail, throughMask, type Worn } from './choices.ts';
import { SalonPicture } from './SalonPicture.ts';

/** Size of a level's picture in design units, and pixels for each. */
const [WIDE, HIGH, DENSITY] = [420, 300, 1.6];
/** How many nail widths are seen from top to bottom. */
const SEEN = 3.9;

/** From thumb to little finger: middle of the nail against that of the middle finger, degrees to the left, and size. */
const FAN = [
  [-1.9, -1, 24, 1],
  [-1.04, -0.31, 11, 0.98],
  [0, 0, 0, 1],
  [0.96, -0.24, -10, 0.96],
  [1.86, -0.87, -21, 0.84],
] as const;

/** Pictures of what each customer wishes: all five nails of her hand. */
export async function make(): Promise<Made> {
  const drawn = new Map<string, Promise<Pixels>>();
  // Keeps the promise rather than the finished picture, so levels that ask while it is still being
  // drawn share it too. The key must name all that the drawing depends on; its first word keeps
  // polish 1 apart from sticker 1.
  const once = (key: string, draw: () => Promise<Pixels>) => {
    if (!drawn.has(key)) drawn.set(key, draw());
    return drawn.get(key)!;
  };
  const files = LEVELS.map(async (level, nth) => {
    const nails = await Promise.all(FAN.map((_, finger) => wornOn(level, finger + 1, once)));
    return [`res/image/item/1-${nth + 1}.png`, await encodePhoto(drawFan(level, nails))] as const;
  });
  return Object.fromEntries(await Promise.all(files));
}

type Once = (key: string, draw: () => Promise<Pixels>) => Promise<Pixels>;

async function wornOn({ polish, work, alike, sheet }: Level, finger: number, once: Once): Promise<Worn> {
  const plain: Worn = {
    ink: inkOf(polish - 1),
    polish: await once(`polish ${polish}`, () => drawPolish(polish - 1)),
  };
  const kind = alike[finger - 1];
  // Work meant for this very finger wins. Otherwise the last work of the kind that `alike` names
  // for the finger is repeated: for finger 4 that is `alike[3]`. With neither, the nail has just
  // its polish.
  const own =
    work.find((each) => each.finger === finger) ?? [...work].reverse().find(({ step }) => step === kind);
  if (!own) return plain;
  const item = own.wish - 1;
  if (own.step === 'ornament') return { ...plain, ornament: item };
  if (own.step === 'picture')
    return { ...plain, picture: await once(`picture ${item}`, () => drawMotif(MOTIFS[item]!)) };
  // Whatever is neither ornament nor picture is taken as a sticker, coloured by the level's one
  // sheet.
  const [colours, mask] = await Promise.all([
    once(`sheet ${sheet}`, () => drawSheet(sheet - 1)),
    once(`sticker ${item}`, () => drawMask(item)),
  ]);
  return { ...plain, picture: throughMask(colours, mask) };
}

function drawFan({ shape }: Level, nails: Worn[]): Pixels {
  const camera = new PerspectiveCamera(12, WIDE / HIGH, 0.1, 100);
  // Half of the 12 degrees is 6, so the camera hangs at 1.95 / tan 6°, about 18.6, and 3.9 units
  // fill the height of the picture at y = 0.
  camera.position.set(0, SEEN / 2 / Math.tan(MathUtils.degToRad(6)), 0.42);
  // Must come before `lookAt`, which reads it. The default up would be parallel to this view from
  // above.
  camera.up.set(0, 0, -1);
  camera.lookAt(0, 0, 0.42);
  const picture = new SalonPicture(camera, WIDE * DENSITY, HIGH * DENSITY);
  // The matrices act from last to first: the nail's middle is brought to the origin, so that
  // scaling and turning happen around it, and only then is it moved into the fan. `y` is negated
  // because -z is up in the picture.
  FAN.forEach(([x, y, turned, size], finger) => {
    const place = new Matrix4()
      .makeTranslation(x, finger === 2 ? 0.05 : 0, -y)
      .multiply(new Matrix4().makeRotationY(MathUtils.degToRad(turned)))
      .multiply(new Matrix4().makeScale(size, size, size))
      .multiply(new Matrix4().makeTranslation(0, 0, LENGTH / 2));
    addNail(picture, shape, nails[finger]!, place);
  });
  return picture.finish();
}
