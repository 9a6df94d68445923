import type { Object3D } from 'three';
import { Script3D } from '../../../../engine/world/Script3D.ts';

/** A shell's own volume. Shells look ahead with rays instead, so it is never switched on. */
export class ProjectileHitTrigger extends Script3D {
  /** The shell that would hear of it. */
  private shell: { attackRangeFunction(node: Object3D): void } | null = null;

  initData(): void {}

  override onTriggerEnter(met: Object3D): void {
    this.shell?.attackRangeFunction(met);
  }
}
