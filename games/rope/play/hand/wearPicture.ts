import { Mesh, MeshLambertMaterial, type Object3D, type Texture } from 'three';
import { ownMaterials } from '../../../../engine/world/graphics.ts';

/** Puts a picture on a glove, and on no other that is made of the same material. */
export function wearPicture(glove: Object3D, picture: Texture): void {
  ownMaterials(glove);
  glove.traverse((mesh) => {
    if (!(mesh instanceof Mesh) || !(mesh.material instanceof MeshLambertMaterial)) return;
    mesh.material.map = picture;
    mesh.material.needsUpdate = true;
  });
}
