import type { Object3D } from 'three';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';

/** While it is on, other things aren't seen: the finale has a ground of its own. */
export class Curtain extends Script<Object3D> {
  hides: Object3D[] = [];

  override onEnable(): void {
    this.show(false);
  }

  override onDisable(): void {
    this.show(true);
  }

  private show(seen: boolean): void {
    for (const node of this.hides) node.visible = seen;
  }
}

registerScript('Curtain', Curtain);
