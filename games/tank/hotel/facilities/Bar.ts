import { type Material, Mesh, type Object3D } from 'three';
import { isActive, setActive } from '../../../../engine/script/life.ts';
import { ownMaterials } from '../../../../engine/world/graphics.ts';
import { partNamed } from '../../battle/find.ts';

/** A ring that shows how far a piece of work is. Its picture grows as its alpha lets more of it through. */
export class Bar {
  private picture: Mesh | undefined;

  /** `root` holds the ring; it is there only while somebody works. */
  constructor(private readonly root: Object3D | undefined) {
    const ring = partNamed(root, 'Cleaner');
    if (ring) ownMaterials(ring);
    ring?.traverse((node) => {
      if (node instanceof Mesh) this.picture ??= node;
    });
    this.hide();
  }

  get isShown(): boolean {
    return this.root !== undefined && isActive(this.root);
  }

  /** Shows what is left to do, from 1 down to 0. */
  show(left: number): void {
    if (this.root) setActive(this.root, true);
    const material = [this.picture?.material].flat()[0] as Material | undefined;
    if (material) material.alphaTest = left;
  }

  hide(): void {
    if (this.root) setActive(this.root, false);
  }
}
