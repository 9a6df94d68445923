import type { Object3D, Vector3 } from 'three';
import { isDestroyed } from '../../../../engine/script/life.ts';
import { withPrefab } from './withPrefab.ts';

/** Shows effects, which end by themselves. */
export class EffectManager {
  /** Places an effect at a point of the world, under a node with which it goes. */
  static PlayEffect(name: string, position: Vector3, parent: Object3D): void {
    const at = position.clone();
    void withPrefab(name, (effect) => {
      if (isDestroyed(parent)) return;
      effect.position.copy(parent.worldToLocal(at));
      parent.add(effect);
    });
  }
}
