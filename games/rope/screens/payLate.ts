import { MainDataProxy } from '../save/MainDataProxy.ts';
import { UICom_Shop } from './UICom_Shop.ts';
import { UIComStart } from './UIComStart.ts';

/** Pays coins whose screen has gone. Where the player sees his coins now, they come to them. */
export function payLate(coins: number): void {
  MainDataProxy.instance.AddMoney(coins);
  UIComStart.instance.bringCoins();
  if (UICom_Shop.instance.ifShow) UICom_Shop.instance.SettingGold();
}
