import { colour } from './colour.ts';

// What there is to choose in the salon, in the order in which players see it. Another one is an entry at the end of
// its list: `npm run types` then asks for its looks, and all that counts the list follows. Never put it between
// others: what players have earned is kept by place.

/** Polishes, by what tints their bottles. */
export const POLISH_TINTS = {
  honey: colour(255, 212, 116),
  lemon: colour(246, 248, 187),
  peach: colour(253, 221, 195),
  lilac: colour(242, 190, 227),
  pistachio: colour(234, 240, 189),
  coral: colour(254, 142, 112),
  sand: colour(233, 210, 170),
  sky: colour(168, 232, 255),
  lavender: colour(185, 176, 255),
  silver: colour(180, 178, 178),
  pearl: colour(239, 223, 234),
  magenta: colour(220, 71, 220),
  apple: colour(184, 255, 180),
};
/** Everybody has so many of them from the beginning. All other choices are unlocked on the way. */
export const FREE_POLISHES = 7;

/** Pictures, by how many pixels are to be painted. */
export const PICTURE_PIXELS = {
  heart: 17933,
  rainbow: 28000,
  strawberry: 25851,
  cat: 30000,
  daisies: 22000,
  butterfly: 28000,
  stars: 12597,
  cherries: 17845,
  ladybird: 20862,
  cupcake: 19196,
  bunny: 22772,
};

export const STICKER_NAMES = [
  'hearts',
  'stars',
  'leopard',
  'zebra',
  'flowers',
  'bolts',
  'waves',
  'bubbles',
  'scales',
  'leaves',
] as const;

export const ORNAMENT_NAMES = ['bow', 'heart', 'daisy', 'crown', 'butterfly', 'star', 'bear'] as const;

/** A tool costs so many times `CLASS_PRICE`. */
type ToolClass = 1 | 2;

/** The shop's tools, by their class. */
export const TOOL_CLASSES = {
  drill: { candy: 1, mint: 1, bee: 1, carrot: 1, unicorn: 2, jewel: 2 },
  card: { plain: 1, checks: 1, dots: 1, lemons: 1, marble: 2, rainbow: 2 },
  file: { hearts: 1, zebra: 1, melon: 1, cookies: 1, galaxy: 2, gold: 2 },
} satisfies Record<string, Record<string, ToolClass>>;

/** Who comes into the salon, by the tint of her skin. */
export const CUSTOMER_SKINS = {
  auburn: colour(255, 235, 235),
  curly: colour(184, 161, 158),
  blonde: colour(255, 255, 255),
};

/**
 * Shapes of nails, by the side on which they are filed: square, round, pointed, slanted with the tip on the left, on
 * the right. Levels know them by their places.
 */
export const NAIL_SHAPES = {
  fang: 'both',
  yuan: 'both',
  jian: 'both',
  xieL: 'right',
  xieR: 'left',
} satisfies Record<string, 'both' | 'left' | 'right'>;

export type PolishName = keyof typeof POLISH_TINTS;
export type PictureName = keyof typeof PICTURE_PIXELS;
export type StickerName = (typeof STICKER_NAMES)[number];
export type OrnamentName = (typeof ORNAMENT_NAMES)[number];
export type CustomerName = keyof typeof CUSTOMER_SKINS;

/** The names of a list, in its order. */
export const namesOf = <Name extends string>(list: Readonly<Record<Name, unknown>>): Name[] =>
  Object.keys(list) as Name[];
