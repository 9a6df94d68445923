import { GameManager } from './GameManager.ts';

/** Tells the phone which level begins: the one that is set up, or a garment's custom level. */
export function reportStart(garment = GameManager.getIns().specialLevel): void {
  if (garment) globalThis.tavoSdk?.onGameStart('special', garment);
  else globalThis.tavoSdk?.onGameStart('level', GameManager.getIns().level + 1);
}
