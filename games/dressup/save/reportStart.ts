import { GameManager } from './GameManager.ts';

/** Tells the phone that the level begins which is set up, or the custom one of a garment. */
export function reportStart(): void {
  const { specialLevel, level } = GameManager.getIns();
  if (specialLevel) globalThis.tavoSdk?.onGameStart('special', specialLevel);
  else globalThis.tavoSdk?.onGameStart('level', level + 1);
}
