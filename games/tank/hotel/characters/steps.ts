import { type Object3D, Vector3 } from 'three';
import { castRayAll } from '../../../../engine/world/rays.ts';
import { placeOf } from '../../battle/space.ts';

/** How near (units, along x and along z) anybody comes to a wall. */
const ROOM = 0.5;

/** A step over the floor, and along which axes a wall stood in its way. */
export interface Step {
  x: number;
  z: number;
  blockedX: boolean;
  blockedZ: boolean;
}

/** How far a step may go before walls. `isWall` is asked for the names of colliders on the way. */
export function stepBeforeWalls(
  face: Object3D,
  wanted: { x: number; z: number },
  isWall: (name: string) => boolean,
): Step {
  const from = placeOf(face);
  const x = reach(from, 'x', wanted.x, isWall);
  const z = reach(from, 'z', wanted.z, isWall);
  return { x: x.step, z: z.step, blockedX: x.blocked, blockedZ: z.blocked };
}

function reach(
  from: Vector3,
  axis: 'x' | 'z',
  step: number,
  isWall: (name: string) => boolean,
): { step: number; blocked: boolean } {
  if (step === 0) return { step, blocked: false };
  const length = Math.abs(step) + ROOM;
  const way = new Vector3();
  way[axis] = Math.sign(step);
  const wall = castRayAll(from, way, length, { triggers: false }).find(({ node }) => isWall(node.name));
  if (!wall) return { step, blocked: false };
  const free = Math.min(length, Math.abs(wall.point[axis] - from[axis])) - ROOM;
  return { step: free > 0 ? free * Math.sign(step) : 0, blocked: true };
}

/** Whether nothing but open floor lies before somebody on so many units. */
export function isFree(
  face: Object3D,
  way: Vector3,
  far: number,
  isWall: (name: string) => boolean,
): boolean {
  return !castRayAll(placeOf(face), way, far, { triggers: false }).some(({ node }) => isWall(node.name));
}
