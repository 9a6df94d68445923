import { WIN_COINS } from '../tables/pay.ts';
import type { MainData } from './MainData.ts';

/** The level is won, once: the next one follows, and its coins wait until they are claimed. */
export function countWin(data: MainData): void {
  data.level++;
  data.due = WIN_COINS;
  data.isWon = false;
}
