import { type Material, Mesh, MeshLambertMaterial, type Object3D } from 'three';
import { ownMaterial, ownsMaterials } from '../../../../engine/world/graphics.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { EngineUtils } from '../../tool/EngineUtils.ts';

/** How much light a flash adds (more looks like fog), and seconds from flash to flash. */
const WHITE = 0.13;
const FLASH = 0.2;
/** A warning mark keeps its own colours. */
export const MARK = 'polySurface2_0';

/** Lets a node flash while it hangs on a hook. Switched off, it looks as before. */
export class Blink extends Script3D {
  private readonly materials: MeshLambertMaterial[] = [];
  private time = 0;

  override onAwake(): void {
    this.gather(this.owner);
  }

  override onEnable(): void {
    this.time = 0;
  }

  override onUpdate(): void {
    this.time = (this.time + EngineUtils.deltaTimeSec) % FLASH;
    const share = this.time / FLASH;
    this.glow(WHITE * (share < 0.5 ? 2 * share * share : 1 - 2 * (1 - share) ** 2));
  }

  override onDisable(): void {
    this.glow(0);
  }

  private glow(share: number): void {
    for (const { emissive } of this.materials) emissive.setScalar(share);
  }

  /** Materials are shared by all models; what flashes alone needs its own. */
  private gather(node: Object3D): void {
    if (node.name === MARK) return;
    if (node instanceof Mesh) {
      if (!ownsMaterials(node)) ownMaterial(node);
      const materials: Material[] = [node.material].flat();
      for (const material of materials) {
        if (material instanceof MeshLambertMaterial) this.materials.push(material);
      }
    }
    for (const child of node.children) this.gather(child);
  }
}
