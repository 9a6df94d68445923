import { storage } from '../../../engine/storage.ts';
import { Global } from '../save/Global.ts';
import { UnlockType } from '../tables/kinds.ts';

/** The three prizes of a daily challenge: a back spray, a hand trail and a body skin. */
export interface DailyRewards {
  ID: number;
  type1: UnlockType;
  index1: number;
  type2: UnlockType;
  index2: number;
  type3: UnlockType;
  index3: number;
}

/** Sprays and skins 15 to 26 are prizes, each of the twelve challenges has its own; trails lie 7 lower. */
const FIRST_PRIZE = 15;
const TRAILS_LOWER = 7;

function rewardsOf(challenge: number): DailyRewards {
  const nth = challenge - 100;
  const prize = FIRST_PRIZE + 3 * (nth % 4) + Math.floor(nth / 4);
  return {
    ID: challenge,
    type1: UnlockType.StoreType,
    index1: prize,
    type2: UnlockType.DanceIndex,
    index2: prize - TRAILS_LOWER,
    type3: UnlockType.StoreIndex,
    index3: prize,
  };
}

export function dailyRewards(): Map<number, DailyRewards> {
  return new Map(Array.from({ length: 12 }, (_, nth) => [100 + nth, rewardsOf(100 + nth)]));
}

/** Which share of the percent earns which prize, and its gold for a player who has the item already. */
const TIERS = [
  { from: 0.75, prize: 1, gold: 50, paid: 'specialGold1' },
  { from: 0.9, prize: 2, gold: 150, paid: 'specialGold2' },
  { from: 0.99, prize: 3, gold: 300, paid: 'specialGold3' },
] as const;

/** Pays what today's percent has reached: the item, or once a day its gold. */
export function payDailyRewards(rewards: DailyRewards): void {
  for (const { from, prize, gold, paid } of TIERS) {
    if (Global.specialGold < from) continue;
    const kind = rewards[`type${prize}`];
    const item = rewards[`index${prize}`];
    if (!Global.IsUnlock(kind, item)) Global.Unlock(kind, item);
    else if (Global[paid] === 0) {
      Global.Gold += gold;
      Global[paid] = 1;
      storage.set(paid, '1');
    }
  }
}
