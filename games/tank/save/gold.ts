import { UserStore } from './UserStore.ts';

/** Pays gold to the player, and keeps it at once. */
export function payGold(amount: number): void {
  UserStore.setUserData('gold', UserStore.getUserData('gold') + amount);
  UserStore.saveData();
}
