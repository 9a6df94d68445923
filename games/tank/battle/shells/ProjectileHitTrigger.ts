import type { Object3D } from 'three';
import { getScripts } from '../../../../engine/script/life.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';

/** Whoever has a blast. */
interface Blasting {
  attackRangeFunction(node: Object3D): void;
}

/**
 * A volume that tells its shell whom it meets. That of the shell itself is never switched on: shells look ahead with
 * rays instead.
 */
export class ProjectileHitTrigger extends Script3D {
  declare private node: Object3D;

  initData({ node }: { node: Object3D }): void {
    this.node = node;
  }

  override onTriggerEnter(met: Object3D): void {
    for (const script of getScripts(this.node, Script3D)) {
      if ('attackRangeFunction' in script) (script as Script3D & Blasting).attackRangeFunction(met);
    }
  }
}
