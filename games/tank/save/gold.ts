import { WIN_GOLD } from './pay.ts';
import { UserStore } from './UserStore.ts';

/** Pays gold to the player, and keeps it at once. */
export function payGold(amount: number): void {
  UserStore.setUserData('gold', UserStore.getUserData('gold') + amount);
  UserStore.saveData();
}

/** A battle is won: whoever leaves before he has claimed its gold comes back to the gold and to the next battle. */
export function keepWin(): void {
  UserStore.setUserData('due', WIN_GOLD);
  UserStore.saveData();
}
