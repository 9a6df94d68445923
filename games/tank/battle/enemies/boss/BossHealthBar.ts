import type { Object3D } from 'three';
import { tweens } from '../../../../../engine/time/Tweens.ts';
import { UserStore } from '../../../save/UserStore.ts';
import type { LevelDirector } from '../../LevelDirector.ts';
import type { HealthBar } from '../../outside/BattleScreens.ts';
import { placeOf } from '../../space.ts';

/** Pixels of the full strip, and milliseconds in which the orange one follows the red one. */
const WIDTH = 210;
const FOLLOWS = 800;

/** The boss's health bar, which stays over him as long as he lives. */
export class BossHealthBar {
  private readonly view: HealthBar;

  constructor(
    private readonly level: LevelDirector,
    private readonly anchor: Object3D | undefined,
  ) {
    this.view = level.screens.createHitBloodUI();
    // Screens that cover the battle hide it.
    UserStore.boosUI = this.view;
  }

  /** Shows how much health is left, from 0 to 1. */
  show(share: number): void {
    const { view } = this;
    view.visible = true;
    view.bg.visible = false;
    view.boosBg.visible = true;
    this.follow();
    view.red1.width = WIDTH * share;
    tweens.to(view.orange1, { width: WIDTH * share }, FOLLOWS);
  }

  follow(): void {
    const { view, anchor, level } = this;
    if (!view.visible || view.destroyed || !anchor) return;
    const { x, y } = level.scenePosToScreenPos(placeOf(anchor));
    view.position.set(x, y);
  }

  end(): void {
    UserStore.boosUI = null;
    this.view.destroy();
  }
}
