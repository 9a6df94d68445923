import type { Object3D } from 'three';
import { getScript } from '../../../engine/script/life.ts';
import { Script3D } from '../../../engine/world/Script3D.ts';
import { Player } from '../runner/Player.ts';

/** A part of the course that does something to the runners who come through it. */
export abstract class Volume extends Script3D {
  override onTriggerEnter(other: Object3D): void {
    const runner = getScript(other, Player);
    if (runner) this.enter(runner);
  }

  override onTriggerExit(other: Object3D): void {
    const runner = getScript(other, Player);
    if (runner) this.leave(runner);
  }

  protected enter(_runner: Player): void {}
  protected leave(_runner: Player): void {}
}
