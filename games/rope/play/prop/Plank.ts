import { getScript } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { GameObject } from './GameObject.ts';

/** A plank on a hinge: a hook lets it swing down, and what lies on it falls. */
export class Plank extends GameObject {
  override ApplyImpulse(): void {}

  override OnHit(): boolean {
    const animator = getScript(this.owner, Animator);
    if (animator) {
      animator.play('Play');
      for (const solid of [this.rigidBody, getScript(this.owner, Collider)]) if (solid) solid.enabled = false;
    }
    return true;
  }
}
