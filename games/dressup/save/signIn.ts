import { GameManager } from './GameManager.ts';

/** Whether the sign-in is to come by itself: once on each day. Then it has come. */
export function takeSignIn(): boolean {
  const game = GameManager.getIns();
  const last = new Date(game.gameInfo.popSignTime);
  const now = new Date();
  if (last.toDateString() === now.toDateString()) return false;
  game.gameInfo.popSignTime = now.getTime();
  game.setStorage();
  return true;
}
