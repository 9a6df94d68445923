import type { Object3D } from 'three';
import { Script } from '../../../../engine/script/Script.ts';

/** Seconds of a tick. */
const TICK = 1 / 60;

/** An effect that runs its course by itself whenever its node is switched on. */
export abstract class Course extends Script<Object3D> {
  /** How long it takes, in seconds. */
  abstract readonly lasts: number;
  private passed = 0;

  /** Shows what it looks like after so many seconds. */
  protected abstract show(seconds: number): void;

  override onEnable(): void {
    this.passed = 0;
    this.show(0);
  }

  override onUpdate(): void {
    if (this.passed > this.lasts) return;
    this.passed += TICK;
    this.show(this.passed);
  }

  /** A copy makes its own meshes. */
  override copyFrom(_source: this): void {}
}
