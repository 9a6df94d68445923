import { type Color, type Material, Mesh, MeshLambertMaterial, type Object3D } from 'three';
import { ownMaterial, ownsMaterials } from '../../../../engine/world/graphics.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { EngineUtils } from '../../tool/EngineUtils.ts';

/** How much brighter a flash makes each colour: dark ones stay dark. Seconds from flash to flash. */
const BRIGHTER = 0.8;
const FLASH = 0.4;
/** A warning mark keeps its own colours. */
export const MARK = 'polySurface2_0';

/** Lets a node flash while it hangs on a hook. Switched off, it looks as before. */
export class Blink extends Script3D {
  /** Each material's colour, and what it is without a flash. */
  private readonly colors: { now: Color; own: Color }[] = [];
  private time = 0;

  override onAwake(): void {
    this.gather(this.owner);
  }

  override onEnable(): void {
    this.time = 0;
  }

  override onUpdate(): void {
    this.time = (this.time + EngineUtils.deltaTimeSec) % FLASH;
    this.glow(Math.sin((this.time / FLASH) * Math.PI) ** 2);
  }

  override onDisable(): void {
    this.glow(0);
  }

  private glow(share: number): void {
    for (const { now, own } of this.colors) now.copy(own).multiplyScalar(1 + BRIGHTER * share);
  }

  /** Materials are shared by all models; what flashes alone needs its own. */
  private gather(node: Object3D): void {
    if (node.name === MARK) return;
    if (node instanceof Mesh) {
      if (!ownsMaterials(node)) ownMaterial(node);
      const materials: Material[] = [node.material].flat();
      for (const material of materials) {
        if (material instanceof MeshLambertMaterial)
          this.colors.push({ now: material.color, own: material.color.clone() });
      }
    }
    for (const child of node.children) this.gather(child);
  }
}
