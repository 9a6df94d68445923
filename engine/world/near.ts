import { type Object3D, Vector3 } from 'three';
import type { Push } from './solid/Shape.ts';
import { settleSolids, solids } from './solid/solids.ts';

/**
 * An overlap query: the nodes of all colliders that a ball touches, triggers too. Whom a blast reaches. A flat one reaches
 * only what is as high as its middle, half of `high` up or down.
 */
export function nodesNear(center: Vector3, radius: number, high = radius * 2): Object3D[] {
  settleSolids();
  const nodes: Object3D[] = [];
  for (const { node, shape } of solids.keys()) {
    const { bounds } = shape;
    if (bounds.distanceToPoint(center) > radius) continue;
    if (bounds.min.y > center.y + high / 2 || bounds.max.y < center.y - high / 2) continue;
    shape.push(center, radius, push);
    if (push.depth > 0) nodes.push(node);
  }
  return nodes;
}

const push: Push = { depth: 0, normal: new Vector3() };
