/*
 * Draws the pictures of what can be chosen and keeps the bytes by output path. Paint pots,
 * cushions and jewellery are built as shapes, framed through encodeSitting and stored one after
 * another; drawJewel gives the same view of a jewel as raw pixels, for use inside a larger
 * picture. The gift entries come last, since they reuse bytes that the earlier loops have stored.
 */
import type { Pixels } from '../../../../../tools/art/pictures.ts';
import type { Made } from '../../../../../tools/art/recipe.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { GIFT_PACKS } from '../../../save/giftPacks.ts';
import { PATTERN_NAMES } from '../../../tables/choices.ts';
import { JEWELLERY, makeJewel } from '../jewels/jewellery.ts';
import { COLOURS, colourPixels, patterned, SIZE } from '../pictures/fabrics.ts';
import { patternPixels } from '../pictures/patterns.ts';
import { pot } from '../room/props.ts';
import { encodeSitting, type Frame, sit } from './sitting.ts';

const ICON: [number, number] = [180, 130];
/** Bangles are worn on both wrists; one shows what they are. */
const BANGLES = 8;

/** Some are best seen from the side, or from above. */
const SEEN: Record<number, [yaw: number, pitch: number]> = {
  2: [0, 22],
  3: [0, 52],
  8: [30, 34],
  7: [24, 8],
};

function jewelAlone(number: number): Shape {
  const shape = makeJewel(number);
  if (number !== BANGLES) return shape;
  const corners: number[] = [];
  // A triangle is judged by its first corner alone, which is enough as long as no triangle spans x
  // = 0.
  for (let at = 0; at < shape.indices.length; at += 3)
    if (shape.positions[shape.indices[at]! * 3]! > 0) corners.push(...shape.indices.slice(at, at + 3));
  const one = new Shape();
  // Old corner numbers map to new ones, so a corner shared by several triangles is copied once and
  // stays shared.
  const known = new Map<number, number>();
  for (const corner of corners) {
    if (!known.has(corner)) {
      known.set(corner, one.points);
      for (const list of ['positions', 'normals', 'colors'] as const)
        one[list].push(...shape[list].slice(corner * 3, corner * 3 + 3));
      one.uvs.push(0, 0);
    }
    one.indices.push(known.get(corner)!);
  }
  return one;
}

/**
 * A number that SEEN lacks gives undefined, and sit then falls back to no turn.
 */
export const drawJewel = (number: number, size: [number, number] = ICON): Pixels =>
  sit([{ shape: jewelAlone(number) }], { size, turned: SEEN[number], margin: 0.06 });

/** A cushion, wider than high, that wears the middle of a picture on its front. */
function cushion(): Shape {
  // Front and back are two grids of 29 by 29 points that meet at the rim, where the puff is 0.
  const shape = new Shape();
  const steps = 28;
  const [wide, high, thick] = [16, 11, 4.2];
  shape.begin();
  for (const side of [1, -1]) {
    const grid = Array.from({ length: steps + 1 }, (_, row) =>
      Array.from({ length: steps + 1 }, (_, column) => {
        const [u, v] = [(column / steps) * 2 - 1, 1 - (row / steps) * 2];
        // Corners stand out, edges are drawn in.
        const [x, y] = [u * (0.88 + 0.12 * v * v), v * (0.86 + 0.14 * u * u)];
        // Thickness is full in the middle and 0 where u or v is 1 or -1; Math.max keeps rounding
        // from sending a negative number to the root.
        const puff = Math.sqrt(Math.max(0, (1 - u ** 4) * (1 - v ** 4)));
        // The picture's middle 0.28 by 0.196 is shown, close to the cushion's own ratio of 16 to
        // 11, so patterns are hardly stretched.
        return shape.point(x * wide, y * high, side * thick * puff, '#ffffff', [
          0.5 + u * 0.14,
          0.5 - v * 0.098,
        ]);
      }),
    );
    shape.join(grid, { open: true, flip: side < 0 });
  }
  return shape.end();
}

/** Unlike the slots, and unlike anything in the patterns. */
const CUSHION = '#4DABFF';

/**
 * Pictures of what is chosen from: paint pots, cushions in each pattern, jewellery. Patterns also come alone, for a white
 * cushion that the game dyes.
 */
export async function make(): Promise<Made> {
  const made: Record<string, Uint8Array> = {};
  for (const [at, colour] of COLOURS.entries()) {
    if (at === 0) continue;
    const shape = new Shape();
    pot(shape, 0, 0, 0, colour);
    made[`level/z${at}.png`] = await encodeSitting([{ shape }], {
      size: ICON,
      turned: [0, 24],
      margin: 0.05,
    });
  }
  const plain = colourPixels(0);
  // Red, green and blue are overwritten, #4DABFF giving 77, 171, 255, while the fourth byte,
  // alpha, stays.
  for (let at = 0; at < plain.length; at += 4)
    plain.set(
      [1, 3, 5].map((digit) => Number.parseInt(CUSHION.slice(digit, digit + 2), 16)),
      at,
    );
  const frame: Frame = { size: ICON, turned: [-10, 10], margin: 0.1 };
  const drawCushion = (data?: Uint8Array) =>
    encodeSitting([{ shape: cushion(), wears: data && { width: SIZE, height: SIZE, data } }], frame);
  made['select/cushion.png'] = await drawCushion();
  for (const at of PATTERN_NAMES.keys()) {
    const pattern = await patternPixels(at + 1);
    made[`select/h${at + 1}.png`] = await drawCushion(pattern);
    made[`level/h${at + 1}.png`] = await drawCushion(patterned(plain, pattern));
  }
  for (const at of JEWELLERY.keys())
    made[`level/c${at + 1}.png`] = await encodeSitting([{ shape: jewelAlone(at + 1) }], {
      size: ICON,
      margin: 0.06,
      turned: SEEN[at + 1],
    });
  // Numbers in a pack count from 1 and must name a picture stored above; pots start at 1 because
  // colour 0 was skipped.
  for (const { imgIndex, pattern, color, jewelry } of GIFT_PACKS) {
    made[`gift/${imgIndex}h.png`] = made[`level/h${pattern}.png`]!;
    made[`gift/${imgIndex}y.png`] = made[`level/z${color}.png`]!;
    made[`gift/${imgIndex}s.png`] = made[`level/c${jewelry}.png`]!;
  }
  return made;
}
