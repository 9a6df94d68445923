import { keepWin } from '../../save/gold.ts';
import { UserStore } from '../../save/UserStore.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { TurretState } from '../player/TurretState.ts';

/** The battle is won, if no enemy is left and the player lives. */
export function win(level: LevelDirector): void {
  const isAlive = (level.player?.selfHealth ?? 0) > 0;
  if (level.isWin || !UserStore.gameState || !isAlive || level.npcs.length > 0) return;
  if (!level.scope.isDown) level.miaoZhunLiKai();
  // The turret stays as it is: its commander cheers to the player.
  level.player?.setSelfState(TurretState.Still);
  SoundPlayer.playSound('win');
  level.screens.ShowUIPanel('Box', false);
  UserStore.setTimeScale(1);
  level.hud?.showGameGoldUI(true);
  level.isWin = true;
  keepWin();
  UserStore.isShowSignIn = true;
}
