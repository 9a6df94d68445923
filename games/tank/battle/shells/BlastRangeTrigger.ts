import type { Object3D } from 'three';
import { getScript, getScripts, setActive } from '../../../../engine/script/life.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { nodesNear } from '../../../../engine/world/near.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { placeOf } from '../space.ts';

/** Whoever has a blast. */
interface Blasting {
  attackRangeFunction(node: Object3D): void;
}

/** The reach of a blast. It rests until something goes off, and then reports all that stands in it, once. */
export class BlastRangeTrigger extends Script3D {
  declare private node: Object3D;

  initData({ node }: { node: Object3D }): void {
    this.node = node;
  }

  /** Lets the blast reach everybody who is in its range now. */
  sweep(): void {
    const [wide, high] = getScript(this.owner, Collider)?.size ?? [1, 1];
    for (const met of nodesNear(placeOf(this.owner), wide / 2, high)) this.onTriggerEnter(met);
    setActive(this.owner, false);
  }

  override onTriggerEnter(met: Object3D): void {
    for (const script of getScripts(this.node, Script3D)) {
      if ('attackRangeFunction' in script) (script as Script3D & Blasting).attackRangeFunction(met);
    }
  }
}
