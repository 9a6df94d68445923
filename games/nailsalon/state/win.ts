import { storage } from '../../../engine/storage.ts';
import { LocalStore } from '../save/LocalStore.ts';
import { UserRecord } from '../save/UserRecord.ts';
import type { LevelRecord } from '../tables/LevelRecord.ts';
import { LEAST_COINS, TRIAL_COINS } from '../tables/pay.ts';
import { LAST_UNLOCK } from '../tables/unlocks.ts';
import { GameGlobals } from './GameGlobals.ts';
import { moveOn } from './progress.ts';

const DUE = 'nailsalon-due';

/** The last nail is done. What it earns is the player's from now on, also if he leaves before he has seen it. */
export function winLevel(): void {
  const { isOver, bTryUse, taskScore } = GameGlobals;
  if (isOver) return;
  GameGlobals.isOver = true;
  GameGlobals.taskScore = bTryUse ? TRIAL_COINS : taskScore || LEAST_COINS;
  keepWin(GameGlobals.taskScore);
  const news = newsOfLevel();
  if (news) freeChoices(news);
}

/** The level, if its win brings new choices. */
export function newsOfLevel(): LevelRecord | undefined {
  const { _curData: level, nCurScene, nShowScene, bTryUse } = GameGlobals;
  return !bTryUse && nShowScene <= LAST_UNLOCK && nCurScene === level?.UnlockLV ? level : undefined;
}

/**
 * The hand is done. Its coins, and the next level unless it was one on trial, are kept until they have come: whoever
 * leaves before finds both when he comes back.
 */
export function keepWin(coins: number): void {
  LocalStore.setJson(DUE, { coins, leadsOn: !GameGlobals.bTryUse });
}

/** All that the win brings has come. */
export function forgetWin(): void {
  storage.remove(DUE);
}

/** Gives what was still to come when the player left. */
export function settleWin(): void {
  const { coins, leadsOn } = LocalStore.getJson(DUE);
  forgetWin();
  if (Number.isSafeInteger(coins) && Number(coins) > 0) UserRecord.inst.setGold(Number(coins));
  if (leadsOn === true) moveOn();
}

/** The choices that a level brings are free from now on. */
export function freeChoices({ UnlockState: steps, UnlockIndex: items }: LevelRecord): void {
  for (const [at, step] of steps.entries()) {
    const open = GameGlobals.tUnlockData[step];
    if (open) open[items[at]! - 1] = 1;
  }
  GameGlobals.setJson('UnlockData', GameGlobals.tUnlockData);
}
