import { MainDataProxy } from '../save/MainDataProxy.ts';
import { UIComStart } from './UIComStart.ts';

/** Pays coins whose screen has gone. They fly in if the player sees his coins now. */
export function payLate(coins: number): void {
  MainDataProxy.instance.AddMoney(coins);
  UIComStart.instance.bringCoins();
}
