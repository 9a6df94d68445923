import type { Mesh, MeshLambertMaterial, Object3D, Texture } from 'three';
import { ownMaterial, ownsMaterials } from '../../../engine/world/graphics.ts';

/** Gives one mesh a picture of its own. */
export function dress(part: Object3D, texture: Texture): void {
  const mesh = part as Mesh<never, MeshLambertMaterial>;
  if (!ownsMaterials(mesh)) ownMaterial(mesh);
  mesh.material.map = texture;
  mesh.material.needsUpdate = true;
}
