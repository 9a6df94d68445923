// What garments are decorated with, and her heads, in the order of their ids, which count from 1. Another one is a
// name at the end of its list: `npm run types` then asks for its looks; pictures, drawers and shop follow. Never put
// it between others: what players own is kept by its id.

export const COLOR_NAMES = [
  'pink',
  'red',
  'orange',
  'yellow',
  'green',
  'teal',
  'sky',
  'blue',
  'lilac',
  'plum',
] as const;

export const PATTERN_NAMES = [
  'Dots',
  'Stripes',
  'Hearts',
  'Daisies',
  'Argyle',
  'Stars',
  'Cherries',
  'Leopard',
  'Lemons',
  'Scallops',
] as const;

export const JEWEL_NAMES = [
  'Pearls',
  'Tiara',
  'FlowerCrown',
  'CatEyeShades',
  'SatinBow',
  'CatEars',
  'Handbag',
  'Bangles',
  'ButterflyWings',
  'StarWand',
] as const;

/** The heads that a player can swipe through. */
export const HEAD_NAMES = ['Waves', 'Bob', 'Ponytail', 'Curls'] as const;

export type ColorName = (typeof COLOR_NAMES)[number];
export type PatternName = (typeof PATTERN_NAMES)[number];
export type JewelName = (typeof JEWEL_NAMES)[number];
export type HeadName = (typeof HEAD_NAMES)[number];

/** The ids of a list, and 0 for none. */
export type IdIn<List extends readonly string[]> = Partial<List>['length'];
