import type { Object3D } from 'three';
import { childNamed } from '../../../engine/script/find.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { onFrame } from '../../../engine/world/World.ts';
import { filed } from '../look/FiledMaterial.ts';

/** The shape that the nails of this hand were filed to last. */
let shape = '';

/** Nails being filed. Their clip moves two bare nodes from 0 to 1: how far each side is. */
export class Filing extends Script<Object3D> {
  shape = '';

  override onEnable(): void {
    shape = this.shape;
    running.add(this);
  }

  override onDisable(): void {
    running.delete(this);
  }

  follow(): void {
    for (const side of ['left', 'right'] as const)
      filed[side].value = childNamed(this.owner, side)?.position.x ?? 1;
  }
}

/** Finished nails of one shape: of several, those are seen that the hand was filed to. */
export class OfShape extends Script<Object3D> {
  shape = '';

  override onEnable(): void {
    this.owner.visible = this.shape === shape;
  }
}

const running = new Set<Filing>();
onFrame('pose', () => {
  for (const filing of running) filing.follow();
});

registerScript('Filing', Filing);
registerScript('OfShape', OfShape);
