import { daysSince } from './daysSince.ts';
import { GameManager } from './GameManager.ts';
import { GIFT_PACKS } from './giftPacks.ts';
import { owns } from './wares.ts';

const KINDS = ['special', 'pattern', 'color', 'jewelry'] as const;

/** One pack a day: it was taken, it can be taken now, or another one was taken today. */
export type GiftState = 'taken' | 'open' | 'tomorrow';

const isTodayTaken = () => daysSince(GameManager.getIns().gameInfo.giftReceiveTime) < 1;

export function giftState(at: number): GiftState {
  if (GameManager.getIns().gameInfo.giftReceive.includes(at)) return 'taken';
  return isTodayTaken() ? 'tomorrow' : 'open';
}

/** Gives a pack to the player for good. Answers false when today's was taken already. */
export function takeGift(at: number): boolean {
  if (giftState(at) !== 'open') return false;
  const game = GameManager.getIns();
  const pack = GIFT_PACKS[at]!;
  for (const kind of KINDS) if (!owns(kind, pack[kind])) game.gameInfo[kind].push(pack[kind]);
  game.gameInfo.giftReceive.push(at);
  game.gameInfo.giftReceiveTime = Date.now();
  game.setStorage();
  return true;
}
