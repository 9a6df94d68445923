import { countTo } from '../../../common/screens/celebrate.ts';
import { GoldPill } from '../../../common/screens/GoldPill.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { getScript } from '../../../engine/script/life.ts';
import { payGold } from '../save/gold.ts';
import { UserStore } from '../save/UserStore.ts';
import { SoundPlayer } from '../sound/SoundPlayer.ts';
import { UiHub } from './UiHub.ts';

/** Pays gold whose screen has gone: it is there at once, wherever the player looks. */
export function payLate(amount: number): void {
  payGold(amount);
  UiHub.gameUI?.refreshGoldUI();
  for (const screen of [UiHub.shopUI, UiHub.boxUI, UiHub.winUI])
    if (screen) countTo(screen.gold, UserStore.getUserData('gold'));
}

/** Gold comes in from where it was earned, up to what the player has now. */
export function bringGold(from: Node2D, { goldPill }: { goldPill: Node2D }): void {
  const gold = UserStore.getUserData('gold');
  getScript(goldPill, GoldPill)?.receive(from, gold, () => SoundPlayer.playSound('coin'));
}
