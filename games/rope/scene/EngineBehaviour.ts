import type { Object3D } from 'three';
import { childNamed } from '../../../engine/script/find.ts';
import { copyNode } from '../../../engine/world/copy.ts';
import { Script3D } from '../../../engine/world/Script3D.ts';

/** Base of all scripts in the game's world. */
export class EngineBehaviour extends Script3D {
  /** The node that this script is on. Pledged. */
  get sprite3D(): Object3D {
    return this.owner;
  }

  /** Where it is: nodes carry that themselves. */
  get transform(): Object3D {
    return this.owner;
  }

  /** A copy of a node, under a parent. Pledged. */
  Instantiate(node: Object3D, parent: Object3D): Object3D {
    const copy = copyNode(node);
    parent.add(copy);
    return copy;
  }

  /** The direct child of that name. */
  Find(name?: string): Object3D | undefined {
    return name ? childNamed(this.owner, name) : undefined;
  }

  /** The child of that name, or else the first one deeper down, one child's tree after the other. */
  DeepFind(name: string, start = this.owner): Object3D | undefined {
    const child = childNamed(start, name);
    if (child) return child;
    for (const each of start.children) {
      const found = this.DeepFind(name, each);
      if (found) return found;
    }
    return undefined;
  }
}
