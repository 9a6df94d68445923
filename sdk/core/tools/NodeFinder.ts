import type { Node2D } from '../../../engine/flat/Node2D.ts';

/** Finds nodes by paths like `box/btn`. Pledged. */
export class NodeFinder {
  static find(path: string, node: Node2D): Node2D | undefined {
    let at: Node2D | undefined = node;
    for (const name of path.split('/')) {
      at = at.child(name);
      if (!at) {
        console.log('can not find node:', name);
        return undefined;
      }
    }
    return at;
  }
}
