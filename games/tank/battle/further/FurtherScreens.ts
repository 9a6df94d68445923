import type { PointData } from 'pixi.js';
import type { BattleHud } from '../outside/BattleHud.ts';
import type { BattleScreens } from '../outside/BattleScreens.ts';

/** What further levels ask of the screens, beside what every battle does. */
export interface FurtherScreens extends BattleScreens {
  gameUI: FurtherHud | null;
  /** Lets a number with a minus rise from a point of the stage. */
  showWoundUI(at: PointData, value: number): void;
}

export interface HealthReport {
  healthValue: number;
  healthMax: number;
  /** Where on the stage the player's head is. */
  screenPos: PointData;
}

export interface FurtherHud extends BattleHud {
  /** The player's health, over his head. */
  refreshPlayerHealthUI(report: HealthReport): void;
}
