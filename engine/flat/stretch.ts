import type { PointData } from 'pixi.js';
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

/** A node, or what is known of one before it is made. */
type Placed = Pick<Node2D, 'stretch' | 'x' | 'y' | 'width' | 'height' | 'shiftX' | 'shiftY'> & {
  pivot: PointData;
};

/** Puts a node where its `stretch` wants it in its parent. */
export function place(node: Placed, parent: { width: number; height: number }): void {
  const { left, right, top, bottom, centerX, centerY } = node.stretch ?? {};
  const width = left !== undefined && right !== undefined ? parent.width - left - right : undefined;
  const height = top !== undefined && bottom !== undefined ? parent.height - top - bottom : undefined;
  if (width !== undefined) node.width = Math.max(width, 0);
  if (height !== undefined) node.height = Math.max(height, 0);
  const x = along(left, right, centerX, parent.width, node.width);
  const y = along(top, bottom, centerY, parent.height, node.height);
  if (x !== undefined) node.x = x + node.pivot.x + node.shiftX;
  if (y !== undefined) node.y = y + node.pivot.y + node.shiftY;
}

function along(
  near: number | undefined,
  far: number | undefined,
  middle: number | undefined,
  room: number,
  size: number,
): number | undefined {
  if (near !== undefined) return near;
  if (far !== undefined) return room - far - size;
  return middle === undefined ? undefined : (room - size) / 2 + middle;
}
