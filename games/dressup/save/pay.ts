import { MomentaryOffer } from '../../../common/screens/MomentaryOffer.ts';
import type { Week } from '../../../common/toolkit/Week.ts';

// What the player earns and what it buys, in gold.

/** For each point of a won level, before the wheel multiplies it; and for a level without a point. */
export const POINT_GOLD = 100;
export const FAIL_GOLD = 10;

/** For a video, in the shop and wherever gold is short; and for showing friends how the look was made. */
export const FREE_GOLD = 1000;
export const SHARE_GOLD = 1000;

/** For each day of signing in; then the days begin anew. A video multiplies it. */
export const adwards: Week<number> = [100, 150, 200, 300, 400, 500, 600];
export const SIGN_VIDEO_RATE = 5;

/** Price of a garment to colour as one likes. */
export function garmentPrice(id: number): number {
  if (id <= 3) return 2000;
  return id <= 6 ? 2500 : 3000;
}

/** Price of a colour, a pattern or a piece of jewellery. */
export const ITEM_PRICE = 2000;

/** Every so many levels that are done, one of the first garments comes as a gift. */
export const MYSTERY_LEVELS = 5;
export const MYSTERY_GARMENTS = 8;

/** Points that a level counts when a video has passed it. */
export const SKIP_POINTS = 3;

/** What a video gives for this run alone: another head, another look, beginning anew, passing a lost level. */
export const OTHER_HEAD = new MomentaryOffer('dressup.head');
export const LOOK_ON_TRIAL = new MomentaryOffer('dressup.look');
export const BEGIN_ANEW = new MomentaryOffer('dressup.again');
export const SKIP_LEVEL = new MomentaryOffer('dressup.skip');
