import type { Object3D, Vector3 } from 'three';
import { showCost } from './costs.ts';

/** Helpers for nodes and directions. */
export class SceneUtil {
  /**
   * The first node of that name below the root: each child's own tree comes before the child itself. So
   * of a node and its descendant the descendant is found.
   */
  static getNodeByName(root: Object3D | null | undefined, name: string): Object3D | null {
    for (const child of root?.children ?? []) {
      const found = SceneUtil.getNodeByName(child, name);
      if (found) return found;
      if (child.name === name) return child;
    }
    return null;
  }

  /** The angle between two directions in radians; 0 where one of them has no length. */
  static getAngleVector(a: Vector3, b: Vector3): number {
    return Math.acos(a.dot(b) / (a.length() * b.length())) || 0;
  }

  /** Shows a price of the hotel with signs in the world. */
  static readonly showCostMoney = showCost;
}
