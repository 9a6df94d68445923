import type { Object3D } from 'three';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { gleam } from '../look/LacquerMaterial.ts';

/** Ticks that a light takes over the nails, and from one to the next. */
const [RUNS, EVERY] = [45, 150];

/** Lets a light run over the nails now and then, as long as its node is active. */
export class Gleam extends Script<Object3D> {
  /** Ticks until the first one. */
  first = 0;
  private ticks = 0;

  override onEnable(): void {
    this.ticks = EVERY - this.first;
  }

  override onUpdate(): void {
    this.ticks = (this.ticks + 1) % EVERY;
    gleam.value = this.ticks < RUNS ? -0.2 + 1.4 * (this.ticks / RUNS) : -1;
  }

  override onDisable(): void {
    gleam.value = -1;
  }
}

registerScript('Gleam', Gleam);
