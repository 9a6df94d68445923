import { type BufferGeometry, type Material, Mesh, type Object3D, SkinnedMesh } from 'three';
import { forgetOwner, onNodeEnd } from '../script/life.ts';

// What meshes hold on the graphics card leaves it when the last mesh that shows it ends.

const users = new WeakMap<BufferGeometry, number>();
/** Meshes whose materials belong to them alone. */
const owners = new WeakSet<Object3D>();

/** Says that one more mesh shows a geometry that others show, too. */
export function shareGeometry(geometry: BufferGeometry): void {
  users.set(geometry, (users.get(geometry) ?? 0) + 1);
}

/**
 * Gives a node and all below it materials of their own, so that a game may change them for this one
 * alone. Copies of it have their own, too.
 */
export function ownMaterials(node: Object3D): void {
  node.traverse((each) => {
    if (each instanceof Mesh && !owners.has(each)) ownMaterial(each);
  });
}

export const ownsMaterials = (mesh: Mesh): boolean => owners.has(mesh);

export function ownMaterial(mesh: Mesh): void {
  owners.add(mesh);
  const { material } = mesh as { material: Material | Material[] };
  mesh.material = Array.isArray(material) ? material.map((each) => each.clone()) : material.clone();
}

onNodeEnd((node) => {
  if (node instanceof Mesh) {
    const others = (users.get(node.geometry) ?? 0) - 1;
    users.set(node.geometry, Math.max(others, 0));
    // Should somebody show it again after all, it is sent to the card again.
    if (others <= 0) node.geometry.dispose();
    if (owners.has(node)) {
      for (const material of [node.material].flat() as Material[]) {
        forgetOwner(material);
        material.dispose();
      }
    }
    if (node instanceof SkinnedMesh) node.skeleton.dispose();
  }
  // Lights free their shadows, crowds of meshes their places.
  if ('dispose' in node && typeof node.dispose === 'function') node.dispose();
});
