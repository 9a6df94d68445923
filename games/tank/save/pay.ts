import { MomentaryOffer } from '../../../common/screens/MomentaryOffer.ts';
import type { Week } from '../../../common/toolkit/Week.ts';
import type { TankName } from '../battle/rules.ts';

// What the player earns and what it buys, in gold.

/** Prices of the tanks, in the order in which they stand in the shop. The first one is the player's. */
export const TANK_PRICES: Record<TankName, number> = {
  Player1: 0,
  Player2: 2000,
  Player3: 5000,
  Player4: 5000,
  Player5: 5000,
  Player6: 5000,
};

/** Gold for a video, on the start screen and where gold is short. */
export const FREE_GOLD = 2000;

/** Gold for a won battle, before the wheel multiplies it. */
export const WIN_GOLD = 200;

/** Gold for each day of signing in; then the days begin anew. */
export const DAY_GOLD: Week<number> = [100, 150, 200, 250, 300, 350, 700];

/** What the chests after a win hold. */
export const CHESTS = {
  /** Keys at first, and after a video. */
  keys: 2,
  videoKeys: 3,
  /** Least and most gold of a chest, and of the best prize. */
  gold: [25, 150],
  best: [100, 200],
  /** Chance in per cent that the chest holds the best prize, by how many have been opened with it. */
  bestChance: [0, 0, 10, 30, 40, 50, 80, 90, 100],
} as const;

/** What a video gives for this battle alone. */
export const TANK_ON_TRIAL = new MomentaryOffer('tank.trial');
export const REVIVE = new MomentaryOffer('tank.revive');
