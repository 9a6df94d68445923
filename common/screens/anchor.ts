import { Node2D } from '../../engine/flat/Node2D.ts';

/** Size of the age badge that the SDK shows. */
export const AGE_BADGE = { width: 72, height: 91.5 };

/** A point of a screen at which the SDK hangs a key of its own. */
export function anchor(screen: Node2D, x: number, y: number): Node2D {
  const node = new Node2D();
  node.position.set(x, y);
  screen.addChild(node);
  return node;
}
