import { type Object3D, Vector3 } from 'three';
import { barrelsLeft, roster } from '../level/roster.ts';
import { THROW } from '../rules.ts';

/**
 * Where players throw to the side, they mean what stands there: whatever is flung bends its way to the
 * nearest villain or barrel on that side, but not to those who fly along. Answers how fast it must go into
 * the depth, in units per second.
 */
export function steer(thing: Object3D, sideways: number): number {
  const from = thing.getWorldPosition(new Vector3());
  let nearest = THROW.steersFar;
  let speed = 0;
  for (const { owner, isHit } of [...roster.enemies, ...barrelsLeft()]) {
    if (owner === thing || isHit) continue;
    const way = owner.getWorldPosition(to).sub(from);
    const ahead = way.x * Math.sign(sideways);
    if (ahead < THROW.steersNear || ahead > nearest || Math.abs(way.z) > THROW.steersDeep) continue;
    nearest = ahead;
    speed = (way.z / ahead) * Math.abs(sideways);
  }
  return speed;
}

const to = new Vector3();
