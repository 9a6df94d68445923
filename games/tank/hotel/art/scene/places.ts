import type { Object3D } from 'three';
import type { Triple } from '../../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import type { Area, Line, Spot } from '../plan/Spot.ts';

// Short ways to put nodes on the plan. Groups stand in the middle of the hotel, so that places are those of the plan.

export const group = (name: string, ...children: Object3D[]): Object3D => node(name, [0, 0, 0], ...children);
export const spot = (name: string, [x, z]: Spot, ...children: Object3D[]): Object3D =>
  node(name, [x, 0, z], ...children);

/** Places in a row, as "p1", "p2" and so on. Whoever stops there is turned to his left by so many degrees. */
export const row = (name: string, prefix: string, spots: readonly Spot[], turned = 0): Object3D =>
  group(name, ...spots.map((at, nth) => facing(spot(`${prefix}${nth + 1}`, at), turned)));

export const hidden = <Node extends Object3D>(node: Node): Node => withExtras(node, { off: true });

export function facing<Node extends Object3D>(node: Node, degrees: number): Node {
  node.rotation.y = (degrees * Math.PI) / 180;
  return node;
}

/** Discs and letters in the air are turned to the camera, so many degrees back. */
const TO_CAMERA = 37;

export function tilted<Node extends Object3D>(node: Node): Node {
  node.rotation.x = (TO_CAMERA * Math.PI) / 180;
  return node;
}

/** From where people look for walls. */
export const FACE: Triple = [0, 0.9, 0];

/** Higher than where anybody looks for walls. */
const TALL = 2;

/** What nobody can walk through. Who heeds it, its name says. */
export function solid(name: string, [x, z, wide, deep]: Area): Object3D {
  const size: Triple = [wide, TALL, deep];
  return withExtras(node(name, [x, 0, z]), { collider: { shape: 'box', size, at: [0, TALL / 2, 0] } });
}
export const solidLine = (name: string, [x0, z0, x1, z1]: Line, thick: number): Object3D =>
  solid(name, [(x0 + x1) / 2, (z0 + z1) / 2, Math.abs(x1 - x0) + thick, Math.abs(z1 - z0) + thick]);

/** What tells the game that the player stands there. */
export const trigger = (name: string, [x, z, wide, deep]: Area): Object3D =>
  withExtras(node(name, [x, 0, z]), {
    collider: { shape: 'box', size: [wide, 1, deep], at: [0, 0.5, 0], trigger: true },
  });

/** Names of what stops people: all heed walls, and only the player heeds fences and furniture. */
export const WALL = 'SM_Wall_1X';
export const FENCE = 'Wall';
export const FURNITURE = 'ReceptionProps3';
