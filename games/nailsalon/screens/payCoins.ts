import { EventManager } from '../events/EventManager.ts';
import { UserRecord } from '../save/UserRecord.ts';

/** Pays coins for good: the counter has them at once. */
export function payCoins(coins: number): void {
  UserRecord.inst.setGold(coins);
  EventManager.Ins.emit('changeGold');
}
