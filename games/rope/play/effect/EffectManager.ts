import type { Object3D, Vector3 } from 'three';
import { isDestroyed } from '../../../../engine/script/life.ts';
import { EssentialResUrls } from '../../load/EssentialResUrls.ts';
import { ResLoad } from '../../load/ResLoad.ts';

/** Shows effects, which end by themselves. */
export class EffectManager {
  /** Places an effect at a point of the world, under a node with which it goes. */
  static PlayEffect(name: string, position: Vector3, parent: Object3D): void {
    const url = EssentialResUrls.PrefabURL(name);
    if (!url) return;
    const at = position.clone();
    ResLoad.Load3D(url, () => {
      const effect = isDestroyed(parent) ? undefined : ResLoad.GetRes(url);
      if (!effect) return;
      effect.position.copy(parent.worldToLocal(at));
      parent.add(effect);
    });
  }
}
