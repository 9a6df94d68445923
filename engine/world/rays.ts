import { type Box3, type Object3D, Ray, Vector3 } from 'three';
import { placeSolids, settleSolids, solids } from './solid/solids.ts';

/** Where a ray meets a collider. */
export interface Hit {
  node: Object3D;
  point: Vector3;
  /** Stands upright on the surface. */
  normal: Vector3;
  distance: number;
}

export interface RayOptions {
  /** `false` lets it pass through triggers. */
  triggers?: boolean;
  /** Names of nodes that it passes through. */
  except?: readonly string[];
  /**
   * Colliders are looked up once a tick. Say so when nodes have been moved since, and the ray has to meet
   * them where they are now.
   */
  moved?: boolean;
}

/**
 * A ray cast: the nearest collider on a straight way, triggers too. One that holds the ray's start is no
 * hit.
 */
export function castRay(from: Vector3, towards: Vector3, far: number, options?: RayOptions): Hit | undefined {
  let nearest: Hit | undefined;
  cast(from, towards, far, options, (hit) => {
    nearest = hit;
    return hit.distance;
  });
  return nearest;
}

/** A ray cast that lists all colliders on its way, near to far; triggers too. */
export function castRayAll(from: Vector3, towards: Vector3, far: number, options?: RayOptions): Hit[] {
  const hits: Hit[] = [];
  cast(from, towards, far, options, (hit, reach) => {
    hits.push(hit);
    return reach;
  });
  return hits.sort((one, other) => one.distance - other.distance);
}

/** Tells of each collider on the way, in no order. `tell` answers how far the ray is still to reach. */
function cast(
  from: Vector3,
  towards: Vector3,
  far: number,
  { triggers = true, except = [], moved = false }: RayOptions = {},
  tell: (hit: Hit, reach: number) => number,
): void {
  if (towards.lengthSq() === 0) return;
  if (moved) settleSolids();
  else placeSolids();
  const ray = new Ray(from, towards.clone().normalize());
  // What has no end can't be reckoned with.
  let reach = Math.min(far, Number.MAX_VALUE);
  for (const { node, shape, trigger } of solids.keys()) {
    if ((trigger && !triggers) || !mayMeet(ray, reach, shape.bounds)) continue;
    if (except.includes(node.name)) continue;
    const entry = shape.enter(ray, reach);
    if (entry) reach = tell({ node, point: ray.at(entry.distance, new Vector3()), ...entry }, reach);
  }
}

/**
 * Whether a ray comes through a box on its way. It is asked for every collider: written out for each axis,
 * it costs a tenth of a loop.
 */
function mayMeet({ origin, direction }: Ray, reach: number, { min, max }: Box3): boolean {
  // Nothing is left of what is squeezed flat.
  if (min.x > max.x) return false;
  const [x, y, z] = [1 / (direction.x || ALONG), 1 / (direction.y || ALONG), 1 / (direction.z || ALONG)];
  const left = (min.x - origin.x) * x;
  const right = (max.x - origin.x) * x;
  const below = (min.y - origin.y) * y;
  const above = (max.y - origin.y) * y;
  const back = (min.z - origin.z) * z;
  const front = (max.z - origin.z) * z;
  const enters = Math.max(Math.min(left, right), Math.min(below, above), Math.min(back, front));
  const leaves = Math.min(Math.max(left, right), Math.max(below, above), Math.max(back, front));
  return leaves >= 0 && enters <= leaves && enters <= reach;
}

/** Stands for no way along an axis: a ray on a box's very face must not be divided by nothing. */
const ALONG = 1e-30;
