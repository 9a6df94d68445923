/*
 * Shows effects at a point of the level: the public methods differ only in the model they name,
 * and `addEffect` copies it from the `FX` group and gives it a `TimedEffect`.
 */
import type { Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript } from '../../../../engine/script/life.ts';
import { copyNode } from '../../../../engine/world/copy.ts';
import type { BattleScene } from '../outside/BattleScene.ts';
import { TimedEffect } from '../shells/TimedEffect.ts';
import { HotelGuides } from './HotelGuides.ts';

/** Small effects that the hotel shows in its rooms. */
export abstract class HotelEffects extends HotelGuides {
  /**
   * Only narrows the type. A field without `declare` could overwrite an inherited value with
   * undefined.
   */
  declare scene: BattleScene;

  addPropCleanEffect(at: Vector3): void {
    this.addEffect('E1', at);
  }
  addRoomCleanEffect(at: Vector3): void {
    this.addEffect('E1_1', at);
  }
  addMoveSmokeEffect(at: Vector3): void {
    this.addEffect('E1', at);
  }
  addGrenadeEffect(at: Vector3): void {
    this.addEffect('E14', at);
  }

  private addEffect(name: string, at: Vector3): void {
    const group = childNamed(this.scene.models, 'FX');
    const model = group && childNamed(group, name);
    if (!model) return;
    const effect = copyNode(model);
    // A local position, so `at` counts in the owner's space.
    effect.position.copy(at);
    this.owner.add(effect);
    addScript(effect, TimedEffect);
  }
}
