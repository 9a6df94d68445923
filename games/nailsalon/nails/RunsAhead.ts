import type { Object3D } from 'three';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { onFrame } from '../../../engine/world/World.ts';

/**
 * The colour on a sticker goes down faster than the bottle that sprays it is moved. What hangs on this node is
 * drawn where the colour is: it runs ahead by a third of the way.
 */
export class RunsAhead extends Script<Object3D> {
  /** Where the bottle begins, and how far ahead its mist is there. */
  begins = 0;
  ahead = 0;

  override onEnable(): void {
    running.add(this);
  }

  override onDisable(): void {
    running.delete(this);
  }

  follow(): void {
    const [seen] = this.owner.children;
    if (seen) seen.position.z = this.ahead + (this.owner.position.z - this.begins) / 3;
  }
}

const running = new Set<RunsAhead>();
onFrame('pose', () => {
  for (const each of running) each.follow();
});

registerScript('RunsAhead', RunsAhead);
