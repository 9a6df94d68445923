import { EventManager } from '../events/EventManager.ts';
import { UserRecord } from '../save/UserRecord.ts';

/** Pays coins whose screen has gone: the counter has them at once. */
export function payLate(coins: number): void {
  UserRecord.inst.setGold(coins);
  EventManager.Ins.emit('changeGold');
}
