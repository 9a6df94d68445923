import type { Point } from '../../../../../tools/art/shape/Shape.ts';

// The one place where every nail is worked on. Tools are steered there in units of the world: x to the right,
// z down the screen; 1/4000 unit is one pixel of the stage.

/** Middle of the nail's root, and the width of the nail. Its tip points to −z. */
export const PLACE = { x: 0.0695, y: 0.11, z: 0.4292, width: 0.0406 };
/** One centimetre of a hand at work. */
export const CENTIMETRE = 0.0419;

/** Pixels of a nail's picture. */
export const PICTURE = 512;

/** The pixel of its picture that a place of the nail wears: the game's pen and spray count in the same way. */
export const pixelAt = (x: number, z: number): [column: number, row: number] => [
  170 + 5000 * (x - 0.053),
  4500 * (z - 0.325),
];
export const placeOfPixel = (column: number, row: number): [x: number, z: number] => [
  0.053 + (column - 170) / 5000,
  0.325 + row / 4500,
];

/** Where a place of the nail lies in its picture, from 0 to 1: `x` across, `y` from root to tip, in nail widths. */
export function uvOnNail(x: number, y: number): [number, number] {
  const [column, row] = pixelAt(PLACE.x + x * PLACE.width, PLACE.z - y * PLACE.width);
  return [column / PICTURE, row / PICTURE];
}

/** A place over the nail at work in the world's units, from nail widths: across, towards the tip, above the plate. */
export const overNail = (x: number, y: number, up = 0): Point => [
  PLACE.x + x * PLACE.width,
  PLACE.y + up * PLACE.width,
  PLACE.z - y * PLACE.width,
];
