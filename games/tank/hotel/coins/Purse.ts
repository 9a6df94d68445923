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

  /** Gold that waits for him in the hotel. The record has it from the first moment: phones close pages without a word. */
  get owed(): number {
    return UserStore.getUserData('hotelGold');
  }
  /** More gold waits for him, or less: what is taken off is kept together with what has become of it. */
  owe(amount: number): void {
    UserStore.setUserData('hotelGold', Math.max(this.owed + amount, 0));
    if (amount > 0) UserStore.saveData();
  }
  /** He picks up what has waited for him. */
  pickUp(amount: number): void {
    this.owe(-amount);
    this.collect(amount);
  }
}
