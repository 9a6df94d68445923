import type { Object3D } from 'three';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { gleam } from '../look/LacquerMaterial.ts';

/** Ticks that a light takes over the nails, and from one to the next. */
const [RUNS, EVERY] = [45, 150];
/** The first comes when the hand is up. */
const FIRST = 60;

/** Lets a light run over the finished nails now and then. */
export class Gleam extends Script<Object3D> {
  private ticks = 0;

  override onEnable(): void {
    this.ticks = EVERY - FIRST;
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
