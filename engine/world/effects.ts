import type { Mesh, Object3D } from 'three';

/**
 * Ribbons and particles live in the world, not under the node that they come from: its children are
 * counted by games and copied with it.
 */
export function showEffect(mesh: Mesh, of: Object3D): void {
  let top = of;
  while (top.parent) top = top.parent;
  mesh.frustumCulled = false;
  mesh.matrixAutoUpdate = false;
  mesh.matrixWorldAutoUpdate = false;
  top.add(mesh);
}
