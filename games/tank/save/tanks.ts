import type { SkinShopEntry } from './defaults.ts';
import { UserStore } from './UserStore.ts';

/** The tank that goes into battle. */
export function equippedTank(): SkinShopEntry {
  const tanks = UserStore.getUserData('shopDatas');
  return tanks.find(({ isTrue }) => isTrue) ?? tanks[0]!;
}

/** Sends another tank into battle; its number counts from 0. The record isn't kept yet. */
export function equipTank(number: number): void {
  const tanks = UserStore.getUserData('shopDatas');
  UserStore.setUserData(
    'shopDatas',
    tanks.map((tank, at) => ({ ...tank, isTrue: at === number })),
  );
}

/** Pays for a tank and equips it. Answers whether the gold was enough. */
export function buyTank(number: number): boolean {
  const price = UserStore.getUserData('shopDatas')[number]!.goldValue;
  const gold = UserStore.getUserData('gold');
  if (gold < price) return false;
  UserStore.setUserData('gold', gold - price);
  equipTank(number);
  UserStore.getUserData('shopDatas')[number]!.goldValue = 0;
  UserStore.saveData();
  return true;
}
