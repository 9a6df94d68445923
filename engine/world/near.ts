import { type Object3D, Vector3 } from 'three';
import type { Push } from './solid/Shape.ts';
import { settleSolids, solids } from './solid/solids.ts';

/** The nodes of all colliders that a ball touches, triggers too: whom a blast reaches. */
export function nodesNear(center: Vector3, radius: number): Object3D[] {
  settleSolids();
  const nodes: Object3D[] = [];
  for (const { node, shape } of solids.keys()) {
    if (shape.bounds.distanceToPoint(center) > radius) continue;
    shape.push(center, radius, push);
    if (push.depth > 0) nodes.push(node);
  }
  return nodes;
}

const push: Push = { depth: 0, normal: new Vector3() };
