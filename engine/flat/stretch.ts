import type { Node2D } from './Node2D.ts';

/** Distances to the parent's edges, or from middle to middle, in design units. */
export interface Stretch {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  centerX?: number;
  centerY?: number;
}

export interface Box {
  width: number;
  height: number;
}

/** Puts a node where its `stretch` wants it in a parent of that size. */
export function place(node: Node2D, parent: Box): void {
  const { left, right, top, bottom, centerX, centerY } = node.stretch ?? {};
  if (left !== undefined && right !== undefined) node.width = parent.width - left - right;
  if (top !== undefined && bottom !== undefined) node.height = parent.height - top - bottom;
  if (left !== undefined) node.x = left;
  else if (right !== undefined) node.x = parent.width - right - node.width;
  else if (centerX !== undefined) node.x = (parent.width - node.width) / 2 + centerX;
  if (top !== undefined) node.y = top;
  else if (bottom !== undefined) node.y = parent.height - bottom - node.height;
  else if (centerY !== undefined) node.y = (parent.height - node.height) / 2 + centerY;
}
