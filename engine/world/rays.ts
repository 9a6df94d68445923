import { type Object3D, Ray, Vector3 } from 'three';
import { settleSolids, solids } from './solid/solids.ts';

/** Where a ray meets a collider. */
export interface Hit {
  node: Object3D;
  point: Vector3;
  /** Stands upright on the surface. */
  normal: Vector3;
  distance: number;
}

/** The nearest collider that a ray meets, triggers too. One that holds the ray's start is no hit. */
export function castRay(from: Vector3, towards: Vector3, far: number): Hit | undefined {
  return castRayAll(from, towards, far)[0];
}

/** All colliders that a ray meets, near to far; triggers too. */
export function castRayAll(from: Vector3, towards: Vector3, far: number): Hit[] {
  if (towards.lengthSq() === 0) return [];
  settleSolids();
  // What has no end can't be reckoned with.
  const reach = Math.min(far, Number.MAX_VALUE);
  const ray = new Ray(from, towards.clone().normalize());
  const hits: Hit[] = [];
  for (const { node, shape } of solids.keys()) {
    if (!ray.intersectsBox(shape.bounds)) continue;
    const entry = shape.enter(ray, reach);
    if (entry) hits.push({ node, point: ray.at(entry.distance, new Vector3()), ...entry });
  }
  return hits.sort((one, other) => one.distance - other.distance);
}
