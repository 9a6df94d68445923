import type { Object3D } from 'three';
import { getScript } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { Particles } from '../../../engine/world/Particles.ts';
import { onFrame } from '../../../engine/world/World.ts';

/** Ticks that the mist goes on after the last move. */
const LASTS = 9;

/**
 * The colour on a sticker goes down faster than the bottle that sprays it is moved. What hangs on this node is
 * drawn where the colour is: it runs ahead by a third of the way. It sprays while it is moved.
 */
export class RunsAhead extends Script<Object3D> {
  /** Where the bottle begins, and how far ahead its mist is there. */
  begins = 0;
  ahead = 0;
  declare mist: Object3D;

  private last = 0;
  private rests = LASTS;

  override onEnable(): void {
    running.add(this);
    this.last = this.owner.position.z;
    getScript(this.mist, Particles)?.stop();
  }

  override onDisable(): void {
    running.delete(this);
  }

  override onUpdate(): void {
    const { z } = this.owner.position;
    const mist = getScript(this.mist, Particles);
    this.rests = z > this.last ? 0 : this.rests + 1;
    this.last = z;
    if (this.rests === 0 && !mist?.playing) mist?.play();
    // It must not spray by itself either when it comes.
    if (this.rests >= LASTS && mist?.playing) mist.stop();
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
