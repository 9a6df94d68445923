import { getScript } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { GameObject } from './GameObject.ts';

/** A plank on a hinge: a hook lets it swing down, and what lies on it falls. */
export class Plank extends GameObject {
  override ApplyImpulse(): void {}

  override OnHit(): boolean {
    const animator = getScript(this.owner, Animator);
    if (animator) {
      animator.play('Play');
      if (this.rigidBody) this.rigidBody.enabled = false;
    }
    return true;
  }
}
