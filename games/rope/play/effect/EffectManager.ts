import type { Object3D, Vector3 } from 'three';
import { addScript, isDestroyed } from '../../../../engine/script/life.ts';
import { Upright } from './Upright.ts';
import { withPrefab } from './withPrefab.ts';

/** Shows effects, which end by themselves. */
export class EffectManager {
  /** Places an effect at a point of the world, under a node with which it goes. */
  static PlayEffect(name: string, position: Vector3, parent: Object3D): void {
    // Whoever it belongs to may have moved on when it is there.
    const at = parent.worldToLocal(position.clone());
    void withPrefab(name, (effect) => {
      if (isDestroyed(parent)) return;
      effect.position.copy(at);
      parent.add(effect);
      addScript(effect, Upright);
    });
  }
}
