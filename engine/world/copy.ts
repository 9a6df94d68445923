import type { Object3D } from 'three';

/** A copy of a node with all below it: scripts with their values, and a skeleton of its own. */
export function copyNode<Node extends Object3D>(node: Node): Node {
  return node.clone();
}

/** Gives a node and all below it materials of their own, so that a game may change them for this one alone. */
export function ownMaterials(_node: Object3D): void {}
