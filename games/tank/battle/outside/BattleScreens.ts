import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { BattleHud } from './BattleHud.ts';

/** A health bar over an enemy. The boss has a frame and strips of his own. */
export interface HealthBar extends Node2D {
  readonly bg: Node2D;
  readonly red: Node2D;
  /** Follows the red strip slowly, so that a hit can be seen. */
  readonly orange: Node2D;
  readonly boosBg: Node2D;
  readonly red1: Node2D;
  readonly orange1: Node2D;
}

/** A screen that moves with the battle's frames. */
interface Moving {
  uiUpdate(): void;
}

/** All that the battle knows of screens. `UiHub` is this for the game; a test brings a quiet one. */
export interface BattleScreens {
  gameUI: BattleHud | null;
  pushUI: Moving | null;
  shopUI: Moving | null;
  ShowUIPanel(name: 'Box' | 'Fail', closeOthers: boolean): void;
  /** A health bar, hidden at first. */
  createHitBloodUI(): HealthBar;
  /** Lets a number rise from a point of the stage. */
  showHitValueUI(at: { x: number; y: number }, value: number): void;
}
