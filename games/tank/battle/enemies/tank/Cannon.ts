import type { Object3D, Vector3 } from 'three';
import { tweens } from '../../../../../engine/time/Tweens.ts';
import { face, frontOf, placeOf, towards } from '../../space.ts';

/** How much of the way to its target the gun is lifted in a tick. */
const TURN = 0.05;
/** How far it jumps back with a shot, and milliseconds until it is out again. */
const KICK = { way: 0.35, back: 250 };

/** The gun in an enemy's turret. */
export class Cannon {
  /** Where it is in the turret, along z. */
  private readonly out: number;

  constructor(private readonly barrel: Object3D) {
    this.out = barrel.position.z;
  }

  /** Lifts itself towards a point. */
  aim(target: Vector3): void {
    const from = placeOf(this.barrel);
    face(this.barrel, frontOf(this.barrel).lerp(towards(from, target), TURN).add(from));
  }

  /** Jumps back into the turret and comes out again. */
  kick(): void {
    const { position } = this.barrel;
    tweens.stop(position);
    position.z = this.out - KICK.way;
    tweens.to(position, { z: this.out }, KICK.back, { ease: 'quadOut' });
  }

  /** From now on it flies by itself. */
  release(): void {
    tweens.stop(this.barrel.position);
  }
}
