import type { Object3D } from 'three';
import { setActive } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';

/** How long it goes on, in ticks, and how far it moves in each: lines of smoke need a way. */
const LASTS = 40;
const STEP = 0.12;

/**
 * Runs effects once out of sight while a level opens. Their shaders are ready then, and the first shot of a
 * battle doesn't stutter.
 */
export class Foretaste extends Script<Object3D> {
  private ticks = 0;

  override onUpdate(): void {
    this.owner.position.x += STEP;
    if (++this.ticks > LASTS) setActive(this.owner, false);
  }
}

registerScript('Foretaste', Foretaste);
