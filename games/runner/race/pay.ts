import { MomentaryOffer } from '../../../common/screens/MomentaryOffer.ts';

// What races earn and cost, in gold, and what opens when. The shop counts its prices in won races: they stand in
// art/tables/shop.ts.

/** Gold for a classic race, on first place and otherwise. */
export const GOLD_FOR_WIN = 100;
export const GOLD_FOR_RACE = 50;
export const goldFor = (place: number) => (place === 1 ? GOLD_FOR_WIN : GOLD_FOR_RACE);
/** A video pays a classic race so many times. */
export const VIDEO_TIMES = 3;
/** Gold for whoever shares his result, and for the side bar that some hosts have. */
export const SHARE_GOLD = 50;
/** Gold for whoever puts the game on his phone's desktop, on hosts where he can. */
export const DESKTOP_GOLD = 50;
export const SIDE_BAR_GOLD = 100;

/** What a video gives for this race alone. */
export const BATTERIES = new MomentaryOffer('runner.batteries');

/** The daily challenge opens with this classic level, counted from 0. */
export const DAILY_FROM_LEVEL = 2;
/** Price of another run in the daily challenge, once the day's free one was used. */
export const GOLD_FOR_DAILY = 500;

/** The prizes of a daily challenge: the percent that earns each, and its gold for who has the item already. */
export const DAILY_PRIZES = [
  { nth: 1, percent: 75, gold: 50 },
  { nth: 2, percent: 90, gold: 150 },
  { nth: 3, percent: 99, gold: 300 },
] as const;

/** Least and most that a daily race adds to the percent of its challenge, in hundredths. */
export function dailyHundredthsFor(place: number): [least: number, most: number] {
  if (place === 1) return [1000, 2000];
  return place === 2 ? [500, 1000] : [200, 500];
}
