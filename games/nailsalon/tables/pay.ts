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

/** What the days of a week of signing in pay in coins (adwards: rewards). On the other days there is a tool. */
export const adwards = ['100', '', '', '300', '500', '1000', ''] as const;

/** The tools among the gifts, by their day: kind from 1, and which one from 0. */
export const signTool: Readonly<Record<number, readonly [kind: number, tool: number]>> = {
  2: [3, 3],
  3: [2, 3],
  7: [1, 4],
};
