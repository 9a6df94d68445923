import { type Container, Point, type PointData } from 'pixi.js';
import { Node2D } from '../flat/Node2D.ts';

/**
 * The uppermost node at a point that takes touches; `point` is in the space of the node's parent. It
 * reads the nodes as they stand, not as they were last drawn.
 */
export function hitNode(node: Container, point: PointData): Container | undefined {
  if (!node.visible || !node.renderable || touchOf(node) === 'none') return undefined;
  node.updateLocalTransform();
  const { localTransform } = node;
  // What is squeezed to nothing can't be hit.
  if (localTransform.a * localTransform.d === localTransform.b * localTransform.c) return undefined;
  const inside = localTransform.applyInverse(point, new Point());
  if (node instanceof Node2D && node.clip && !covers(node, inside)) return undefined;
  if (node.sortableChildren) node.sortChildren();
  for (let at = node.children.length - 1; at >= 0; at--) {
    const hit = hitNode(node.children[at]!, inside);
    if (hit) return hit;
  }
  return touchOf(node) === 'solid' && covers(node, inside) ? node : undefined;
}

/** PixiJS's own objects take touches when their `eventMode` says so. */
function touchOf(node: Container): 'solid' | 'through' | 'none' {
  if (node instanceof Node2D) return node.touch;
  if (node.eventMode === 'none') return 'none';
  return node.isInteractive() ? 'solid' : 'through';
}

function covers(node: Container, { x, y }: PointData): boolean {
  if (node.hitArea) return node.hitArea.contains(x, y);
  if (node instanceof Node2D) return x >= 0 && y >= 0 && x < node.width && y < node.height;
  return (
    'containsPoint' in node && (node as { containsPoint(at: PointData): boolean }).containsPoint({ x, y })
  );
}
