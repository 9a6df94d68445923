import type { ScreenScript } from '../../../common/screens/ScreenScript.ts';
import { UserStore } from '../save/UserStore.ts';
import { UiHub } from './UiHub.ts';

/**
 * Leaves a battle that is over for the player's next one. The old display stays until the new one takes its
 * place: as long as the old battle stands, it needs it. So does the screen that leads on, or the old
 * battlefield would be seen for a moment.
 */
export async function nextBattle(from?: ScreenScript): Promise<void> {
  if (from) from.isClosing = true;
  UserStore.isCameraTrack = false;
  await UiHub.ShowUIPanel('GameRun', false);
  from?.owner.destroy();
}
