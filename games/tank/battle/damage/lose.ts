import { UserStore } from '../../save/UserStore.ts';
import type { LevelDirector } from '../LevelDirector.ts';

/** Asks a beaten player whether he goes on, as soon as his scope is down. */
export function lose(level: LevelDirector): void {
  if (UserStore.gameState || !level.scope.isDown) return;
  UserStore.gameState = true;
  level.player?.goDown();
  level.hud?.seeDefeat();
  level.screens.ShowUIPanel('Fail', false);
}
