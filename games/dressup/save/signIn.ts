import { storage } from '../../../engine/storage.ts';
import { daysSince } from './daysSince.ts';
import { GameManager } from './GameManager.ts';
import { adwards } from './pay.ts';

const [TIME, DAY] = ['sign_time', 'sign_day'];

/** Whether the sign-in is to come by itself: once on each day. */
export const isSignInDue = () => daysSince(GameManager.getIns().gameInfo.popSignTime) !== 0;

/** It has come by itself. */
export function keepSignInTime(): void {
  const game = GameManager.getIns();
  game.gameInfo.popSignTime = Date.now();
  game.setStorage();
}

/** The days of a week on which the player signs in, whenever they come. */
export interface SignData {
  /** When the player last signed in, in milliseconds since 1970, or 0. */
  signTime: number;
  /** Days of this week that were signed. */
  signDay: number;
  /** 1 when the home view has asked for it in this visit. */
  prop: 0 | 1;
}

const kept = (key: string) => Math.max(Number.parseInt(storage.get(key) || '0', 10) || 0, 0);

/** The days that were kept. After a whole week, another one begins on the next day. */
export function readDays(): SignData & { isSigned: boolean } {
  const signTime = kept(TIME);
  const isSigned = daysSince(signTime) <= 0;
  const signDay = Math.min(kept(DAY), adwards.length);
  return { signTime, signDay: isSigned || signDay < adwards.length ? signDay : 0, prop: 0, isSigned };
}

export function keepDays({ signTime, signDay }: Readonly<SignData>): void {
  storage.set(TIME, String(signTime));
  storage.set(DAY, String(signDay));
}
