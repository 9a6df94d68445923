import type { Object3D } from 'three';
import type { ColliderExtras, Triple } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import type { Part } from '../parts/Part.ts';

interface Loose {
  name?: string;
  /** Where the drawing of the part begins, seen from the node that holds it. */
  at?: Triple;
  /** The point of the drawing that it turns about; its middle, unless it hangs on a joint. */
  pivot?: Triple;
  /** Boxes of its shape, as drawn; without them, one round all of it. */
  boxes?: [middle: Triple, size: Triple][];
  children?: Object3D[];
}

/**
 * A piece that a blast throws away. Until then it is held where it is, and lets shots and blasts in without
 * pushing its neighbours.
 */
export function loosePiece(part: Part, loose: Loose = {}): Object3D {
  const { name = part.name, at = [0, 0, 0], pivot = part.middle, children = [] } = loose;
  const { boxes = [[part.middle, part.size]] } = loose;
  const collider = boxes.map(
    ([middle, size]): ColliderExtras => ({ shape: 'box', size, at: minus(middle, pivot), trigger: true }),
  );
  return withExtras(node(name, plus(at, pivot), ...children, part.show(minus(part.middle, pivot))), {
    collider,
    body: { kinematic: true },
  });
}

export const minus = ([x, y, z]: Triple, from: Triple): Triple => [x - from[0], y - from[1], z - from[2]];
export const plus = ([x, y, z]: Triple, more: Triple): Triple => [x + more[0], y + more[1], z + more[2]];

/**
 * What is still in one piece is drawn as one mesh. `besides` names children that move by themselves. What
 * is called "bits" below it flies about when the first piece comes off.
 */
export function whole<Node extends Object3D>(node: Node, besides: string[] = []): Node {
  const scripts = [{ is: 'Whole', with: { besides: [...besides, 'bits'] } }];
  return withExtras(node, { ...node.userData, scripts });
}
