import { CHOICES } from '../dressing/choices.ts';
import { GameManager } from './GameManager.ts';
import { MYSTERY_GARMENTS, MYSTERY_LEVELS, POINT_GOLD } from './pay.ts';
import { owns } from './wares.ts';

/** How a level that is done brings the mystery garment closer. */
export interface MysteryStep {
  /** Wins of its group that came before. */
  before: number;
  /** The garment that it gives, after the last one of a group; else 0. */
  garment: number;
}

/** The run is won. All that it brings is kept at once, for whoever leaves before the result. */
export function keepWin(): void {
  const { score, gameInfo } = GameManager.getIns();
  gameInfo.due = score * POINT_GOLD;
  keepLevel(score);
}

/**
 * The level counts as made with so many points, and brings the mystery garment closer. Asked again about the same run,
 * it answers the same. Custom levels don't count.
 */
export function keepLevel(points: number): MysteryStep {
  const game = GameManager.getIns();
  if (game.mystery) return game.mystery;
  const { gameInfo, specialLevel, realLevel } = game;
  const wins = gameInfo.completeness.filter(Boolean).length + gameInfo.wonAgain;
  const before = wins % MYSTERY_LEVELS;
  const step = { before, garment: 0 };
  if (points > 0 && !specialLevel) {
    if (before + 1 === MYSTERY_LEVELS) step.garment = nextGarment();
    if (step.garment) gameInfo.special.push(step.garment);
    if (gameInfo.completeness[realLevel]) gameInfo.wonAgain++;
    gameInfo.completeness[realLevel] = points;
    game.mystery = step;
  }
  game.setStorage();
  return step;
}

/** The first of the garments that may come so, and that the player doesn't own yet; 0 when none is left. */
export function nextGarment(): number {
  const ids = Array.from({ length: MYSTERY_GARMENTS }, (_, at) => at + 1);
  return ids.find((id) => !owns('special', id)) ?? 0;
}

/** Whether the level that has just ended shows the mystery garment: as long as there was something to win. */
export function isMysteryDue(): boolean {
  const { mystery, gameInfo } = GameManager.getIns();
  return mystery !== null && (mystery.garment > 0 || gameInfo.special.length < CHOICES.special.count);
}
