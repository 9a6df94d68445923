// What a race earns and costs, in gold, and what opens when.

/** Gold for a classic race, on first place and otherwise. */
export const GOLD_FOR_WIN = 100;
export const GOLD_FOR_RACE = 50;
export const goldFor = (place: number) => (place === 1 ? GOLD_FOR_WIN : GOLD_FOR_RACE);

/** Price of another run in the daily challenge, once the day's free one was used. */
export const GOLD_FOR_DAILY = 500;
/** The daily challenge opens with this classic level, counted from 0. */
export const DAILY_FROM_LEVEL = 2;
