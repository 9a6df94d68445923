import { GoldPill } from '../../../common/screens/GoldPill.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { getScript } from '../../../engine/script/life.ts';
import { UserStore } from '../save/UserStore.ts';
import { SoundPlayer } from '../sound/SoundPlayer.ts';

/** Gold comes in from where it was earned, up to what the player has now. */
export function bringGold(from: Node2D, { goldPill }: { goldPill: Node2D }): void {
  const gold = UserStore.getUserData('gold');
  getScript(goldPill, GoldPill)?.receive(from, gold, () => SoundPlayer.playSound('coin'));
}
