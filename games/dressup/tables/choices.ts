// What garments are decorated with, in the order of their ids, which count from 1. Another one comes at the end of its
// list; pictures, drawers and shop follow. Never put it between others: what players own is kept by its id.

/** What the can sprays. It paints no darker than 50 in any channel. */
export const COLORS = [
  ['pink', '#ff7dab'],
  ['red', '#ee4352'],
  ['orange', '#ff9145'],
  ['yellow', '#ffc93f'],
  ['green', '#8bcf53'],
  ['teal', '#33c3b3'],
  ['sky', '#5bb7f6'],
  ['blue', '#4b67de'],
  ['lilac', '#ab8bf3'],
  ['plum', '#6e3f86'],
] as const;

/** `npm run types` asks for the drawing of each: patterns in `art/models/pictures/`, jewellery in `art/models/jewels/`. */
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

export type PatternName = (typeof PATTERN_NAMES)[number];
export type JewelName = (typeof JEWEL_NAMES)[number];

/** The ids of a list, and 0 for none. */
export type IdIn<List extends readonly unknown[]> = Partial<List>['length'];
