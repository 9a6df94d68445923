import { UserStore } from '../../save/UserStore.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import type { HotelHud } from '../outside/HotelHud.ts';

/** The player's gold, which he has in the hotel as in the battle. */
export class Purse {
  constructor(private readonly hud: () => HotelHud | null) {}

  get gold(): number {
    return UserStore.getUserData('gold');
  }

  /** Changes it, and shows it. The next save keeps it. */
  add(amount: number): void {
    UserStore.setUserData('gold', Math.max(this.gold + amount, 0));
    this.hud()?.refreshGoldUI();
  }

  /** Changes it and keeps it at once. */
  collect(amount: number): void {
    this.add(amount);
    UserStore.saveData();
    if (amount > 0) SoundPlayer.playSound('coin');
  }
}
