import { CHOICES } from '../dressing/choices.ts';
import { GameManager } from './GameManager.ts';

/** Whether the level that has just ended brings the mystery garment closer. */
export function isMysteryDue(): boolean {
  const { score, specialLevel, gameInfo } = GameManager.getIns();
  return score > 0 && !specialLevel && gameInfo.special.length < CHOICES.special.count;
}
