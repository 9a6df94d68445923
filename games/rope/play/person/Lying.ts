import { Quaternion, Vector3 } from 'three';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { VILLAIN } from '../rules.ts';

/** How much thicker a head is than the body with which its owner falls, in units. */
const HEAD = 0.2;

/** Whoever lies there rests his head on the road, not in it. It moves what is seen of him, without his body. */
export class Lying extends Script3D {
  private isLifted = false;

  override onUpdate(): void {
    const person = this.owner.parent;
    if (!person) return;
    up.copy(UP).applyQuaternion(person.getWorldQuaternion(turned).invert());
    const share = Math.max(1 - Math.abs(up.y) / VILLAIN.topples, 0);
    // On his feet, others move it.
    if (share > 0 || this.isLifted) this.owner.position.copy(up).multiplyScalar(share * HEAD);
    this.isLifted = share > 0;
  }
}

const UP = new Vector3(0, 1, 0);
const up = new Vector3();
const turned = new Quaternion();
