import type { Object3D } from 'three';
import { tweens } from '../../../../../engine/time/Tweens.ts';
import type { LevelDirector } from '../../LevelDirector.ts';
import type { HealthBar } from '../../outside/BattleScreens.ts';
import { placeOf } from '../../space.ts';

/** Milliseconds in which the orange strip follows the red one. */
export const FOLLOWS = 800;

/** The health bar that floats over an enemy for a moment after a hit. */
export class HealthStrip {
  readonly view: HealthBar;

  /** `anchor` is where it floats. With `goesOn`, each hit lets it stay for its whole time again. */
  constructor(
    private readonly level: LevelDirector,
    private readonly anchor: Object3D | undefined,
    private readonly goesOn = false,
  ) {
    this.view = level.screens.createHitBloodUI();
  }

  /** Shows how much health is left, from 0 to 1. */
  bloodNodeShow(share: number): void {
    const { view } = this;
    const { bg, red, orange } = view;
    const width = bg.width * share;
    view.visible = true;
    this.bloodUpdate();
    red.width = width;
    if (this.goesOn) tweens.stop(orange);
    tweens.to(orange, { width }, FOLLOWS, {
      done: () => {
        view.visible = false;
      },
    });
  }

  /** Keeps it over its enemy. */
  bloodUpdate(): void {
    const { view, anchor, level } = this;
    if (!view.visible || view.destroyed || !anchor) return;
    const { x, y } = level.scenePosToScreenPos(placeOf(anchor));
    view.position.set(x, y);
  }

  end(): void {
    this.view.destroy();
  }
}
