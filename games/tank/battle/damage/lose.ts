import { keepDefeat } from '../../save/hints.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { enemyOn } from '../roster/behaviour.ts';

/** Asks a beaten player whether he goes on, as soon as his scope is down. */
export function lose(level: LevelDirector): void {
  if (UserStore.gameState || !level.scope.isDown) return;
  UserStore.gameState = true;
  for (const unit of level.npcs) enemyOn(unit)?.hum?.pause();
  keepDefeat();
  level.player?.goDown();
  level.hud?.seeDefeat();
  level.screens.ShowUIPanel('Fail', false);
}
