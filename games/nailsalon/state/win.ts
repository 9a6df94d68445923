import { loader } from '../../../engine/load/loader.ts';
import { storage } from '../../../engine/storage.ts';
import { LocalStore } from '../save/LocalStore.ts';
import { UserRecord } from '../save/UserRecord.ts';
import { LEVEL_TABLE, type LevelRecord, type LevelTable } from '../tables/LevelRecord.ts';
import { LEAST_COINS, TRIAL_COINS } from '../tables/pay.ts';
import { GameGlobals } from './GameGlobals.ts';
import { moveOn } from './progress.ts';

const DUE = 'nailsalon-due';

/** The last nail is done. What it earns is the player's from now on, also if he leaves before he has seen it. */
export function winLevel(): void {
  const { isOver, bTryUse, taskScore, nShowScene } = GameGlobals;
  if (isOver) return;
  GameGlobals.isOver = true;
  GameGlobals.taskScore = bTryUse ? TRIAL_COINS : taskScore || LEAST_COINS;
  keepWin(GameGlobals.taskScore);
  const next = nextChoices();
  if (bTryUse || !next || next.UnlockLV > nShowScene) return;
  freeChoices(next);
  news = next;
}

let news: LevelRecord | undefined;

/** What the last win has freed, once: it wants to be shown. */
export function takeNews(): LevelRecord | undefined {
  const taken = news;
  news = undefined;
  return taken;
}

/**
 * The first level that brings something which is still locked. It may lie behind the player: choices that came with
 * an update are earned with his next wins.
 */
export function nextChoices(): LevelRecord | undefined {
  const levels = Object.values(loader.get<LevelTable>(LEVEL_TABLE) ?? {});
  return levels.find(({ UnlockState: steps, UnlockIndex: items }) =>
    steps.some((step, at) => GameGlobals.tUnlockData[step]?.[items[at]! - 1] !== 1),
  );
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
