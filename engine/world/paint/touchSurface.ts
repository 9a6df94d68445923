import { type Mesh, Raycaster, type Vector3 } from 'three';
import { SIZE } from './PaintedPicture.ts';
import type { Spot } from './sweep.ts';

/** Where a ray meets a surface, with the smooth normal that light sees there, in the world. */
export interface Touch {
  point: Vector3;
  normal: Vector3;
  /** The pixel that the mesh wears there, if it wears a picture. */
  spot?: Spot;
}

const caster = new Raycaster();

/**
 * The first point of a mesh on a straight way. The mesh is met where it stands now, though it was turned in
 * this very tick, and it need not be visible.
 */
export function touchSurface(mesh: Mesh, from: Vector3, to: Vector3): Touch | undefined {
  mesh.updateWorldMatrix(true, false);
  const way = to.clone().sub(from);
  caster.far = way.length();
  caster.set(from, way.normalize());
  const [hit] = caster.intersectObject(mesh, false);
  if (!hit?.normal) return undefined;
  const { point, normal, uv } = hit;
  const spot = uv && { x: uv.x * SIZE, y: uv.y * SIZE };
  return { point, normal: normal.clone().transformDirection(mesh.matrixWorld), spot };
}
