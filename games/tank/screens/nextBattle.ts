import { UserStore } from '../save/UserStore.ts';
import { UiHub } from './UiHub.ts';

/** Leaves a battle that is over, and opens the display of the next one, which loads the player's level. */
export function nextBattle(): void {
  UserStore.isCameraTrack = false;
  UiHub.gameUI?.owner.destroy();
  UiHub.gameUI = null;
  UiHub.winUI = null;
  UiHub.FailUI = null;
  UiHub.ShowUIPanel('GameRun', false);
}
