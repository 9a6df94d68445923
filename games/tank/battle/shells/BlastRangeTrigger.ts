import { getScript, setActive } from '../../../../engine/script/life.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { nodesNear } from '../../../../engine/world/near.ts';
import { placeOf } from '../space.ts';
import { ProjectileHitTrigger } from './ProjectileHitTrigger.ts';

/** The reach of a blast. It rests until something goes off, and then reports all that stands in it, once. */
export class BlastRangeTrigger extends ProjectileHitTrigger {
  /** Lets the blast reach everybody who is in its range now. */
  sweep(): void {
    const [wide, high] = getScript(this.owner, Collider)?.size ?? [1, 1];
    for (const met of nodesNear(placeOf(this.owner), wide / 2, high)) this.onTriggerEnter(met);
    setActive(this.owner, false);
  }
}
