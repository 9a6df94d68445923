import type { Object3D } from 'three';
import { Script } from '../script/Script.ts';
import type { ParticleExtras } from './extras.ts';

/** A small fountain of pictures or shapes. It plays by itself whenever its node is switched on. */
export class Particles extends Script<Object3D> {
  playing = false;

  /** Begins anew, or goes on after a pause. */
  play(): void {
    this.playing = true;
  }

  /** Gives off no new ones; those in the air live on. */
  stop(): void {
    this.playing = false;
  }

  /** Holds everything where it is. */
  pause(): void {
    this.playing = false;
  }

  furnish(_: ParticleExtras): void {}
}
