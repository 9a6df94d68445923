/*
 * Plays a node's particles whenever an update finds more children on it than the update before; a
 * swap that leaves the number equal passes unnoticed.
 */
import type { Object3D } from 'three';
import { getScript } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { Particles } from '../../../engine/world/Particles.ts';

/** Particles of this node greet whatever is put on it. */
export class Greets extends Script<Object3D> {
  private count = 0;

  override onAwake(): void {
    this.count = this.owner.children.length;
  }

  override onEnable(): void {
    getScript(this.owner, Particles)?.stop();
  }

  override onUpdate(): void {
    const { length } = this.owner.children;
    // From 2 children to 3 it plays; back at 2 the count falls too, so the next arrival is greeted
    // again.
    if (length > this.count) getScript(this.owner, Particles)?.play();
    this.count = length;
  }
}

registerScript('Greets', Greets);
