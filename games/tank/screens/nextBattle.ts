import { UserStore } from '../save/UserStore.ts';
import { UiHub } from './UiHub.ts';

/**
 * Leaves a battle that is over for the player's next one. The old display stays until the new one takes its
 * place: as long as the old battle stands, it needs it.
 */
export function nextBattle(): void {
  UserStore.isCameraTrack = false;
  void UiHub.ShowUIPanel('GameRun', false);
}
