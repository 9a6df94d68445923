import type { Object3D } from 'three';
import { tweens } from '../../../../../engine/time/Tweens.ts';
import { UserStore } from '../../../save/UserStore.ts';
import type { LevelDirector } from '../../LevelDirector.ts';
import { FOLLOWS, HealthStrip } from '../shared/HealthStrip.ts';

/** Pixels of the full strip. */
const WIDTH = 210;

/** The boss's health bar, which stays over him as long as he lives. */
export class BossHealthBar extends HealthStrip {
  constructor(level: LevelDirector, anchor: Object3D | undefined) {
    super(level, anchor);
    // Screens that cover the battle hide it.
    UserStore.boosUI = this.view;
    this.bloodNodeShow(1);
  }

  override bloodNodeShow(share: number): void {
    const { view } = this;
    view.visible = true;
    view.bg.visible = false;
    view.boosBg.visible = true;
    this.bloodUpdate();
    view.red1.width = WIDTH * share;
    tweens.to(view.orange1, { width: WIDTH * share }, FOLLOWS);
  }

  override end(): void {
    UserStore.boosUI = null;
    super.end();
  }
}
