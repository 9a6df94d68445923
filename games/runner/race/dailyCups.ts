import { storage } from '../../../engine/storage.ts';
import { CHALLENGES, FIRST_CHALLENGE } from '../save/daily.ts';
import { Global } from '../save/Global.ts';
import { FIRST_PRIZE, UnlockType } from '../tables/kinds.ts';
import { DAILY_PRIZES } from './pay.ts';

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

function rewardsOf(challenge: number): DailyRewards {
  const nth = challenge - FIRST_CHALLENGE;
  const prize = 3 * (nth % 4) + Math.floor(nth / 4);
  const numberOf = (kind: UnlockType) => FIRST_PRIZE[kind] + prize;
  return {
    ID: challenge,
    type1: UnlockType.StoreType,
    index1: numberOf(UnlockType.StoreType),
    type2: UnlockType.DanceIndex,
    index2: numberOf(UnlockType.DanceIndex),
    type3: UnlockType.StoreIndex,
    index3: numberOf(UnlockType.StoreIndex),
  };
}

export function dailyRewards(): Map<number, DailyRewards> {
  return new Map(
    Array.from({ length: CHALLENGES }, (_, nth) => [FIRST_CHALLENGE + nth, rewardsOf(FIRST_CHALLENGE + nth)]),
  );
}

/** Pays what today's percent has reached: the item, or once a day its gold. */
export function payDailyRewards(rewards: DailyRewards): void {
  for (const { nth, percent, gold } of DAILY_PRIZES) {
    // Both are whole hundredths.
    if (Math.round(Global.specialGold * 10000) < percent * 100) continue;
    const [kind, item, paid] = [rewards[`type${nth}`], rewards[`index${nth}`], `specialGold${nth}` as const];
    if (!Global.IsUnlock(kind, item)) Global.Unlock(kind, item);
    else if (Global[paid] === 0) {
      Global.Gold += gold;
      Global[paid] = 1;
      storage.set(paid, '1');
    }
  }
}
