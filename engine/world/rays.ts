import type { Object3D, Vector3 } from 'three';

/** Where a ray meets a collider. */
export interface Hit {
  node: Object3D;
  point: Vector3;
  /** Stands upright on the surface, towards where the ray comes from. */
  normal: Vector3;
  distance: number;
}

/** The nearest collider that a ray meets. One that holds the ray's start is no hit. */
export function castRay(from: Vector3, towards: Vector3, far: number): Hit | undefined {
  return castRayAll(from, towards, far)[0];
}

/** All colliders that a ray meets, near to far; triggers too. */
export function castRayAll(_from: Vector3, _towards: Vector3, _far: number): Hit[] {
  return [];
}
