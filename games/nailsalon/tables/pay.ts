import { MomentaryOffer } from '../../../common/screens/MomentaryOffer.ts';
import type { Week } from '../../../common/toolkit/Week.ts';
import { namesOf, TOOL_CLASSES } from './choices.ts';

// What the player gets and pays, in coins.

/** What a level pays for all wishes met; so much of it is for the polish, the rest for the fingers in equal shares. */
export const ALL_WISHES = 100;
export const POLISH_SHARE = 40;
/** What it pays with no wish met at all, and on trial. A video multiplies it. */
export const LEAST_COINS = 10;
export const TRIAL_COINS = 100;
export const VIDEO_RATE = 3;
/** For a lost level, on hosts that know them. */
export const LOST_COINS = 30;

/** A tool costs so many times its class, which stands in `TOOL_CLASSES` (`choices.ts`). */
export const CLASS_PRICE = 1000;

type Tools = typeof TOOL_CLASSES;
type Gift = { coins: number } | { [Kind in keyof Tools]: { is: Kind; tool: keyof Tools[Kind] } }[keyof Tools];

/** What the days of a week of signing in give. */
const GIFTS: Week<Gift> = [
  { coins: 100 },
  { is: 'file', tool: 'cookies' },
  { is: 'card', tool: 'lemons' },
  { coins: 300 },
  { coins: 500 },
  { coins: 1000 },
  { is: 'drill', tool: 'unicorn' },
];

/** Their coins as texts, empty on days that give a tool (adwards: rewards). */
export const adwards: readonly string[] = GIFTS.map((gift) => ('coins' in gift ? `${gift.coins}` : ''));

/** Their tools by the day: kind from 1, and which one from 0. */
export const signTool: Readonly<Record<number, readonly [kind: number, tool: number]>> = Object.fromEntries(
  GIFTS.flatMap((gift, at) => ('tool' in gift ? [[at + 1, placeOf(gift.is, gift.tool)]] : [])),
);

function placeOf(kind: keyof Tools, tool: string): readonly [kind: number, tool: number] {
  return [namesOf(TOOL_CLASSES).indexOf(kind) + 1, Object.keys(TOOL_CLASSES[kind]).indexOf(tool)];
}

/** What a video gives for this level alone: the special customer, and a locked choice for one nail. */
export const SPECIAL_CUSTOMER = new MomentaryOffer('nailsalon.customer');
export const LOCKED_CHOICE = new MomentaryOffer('nailsalon.choice');
