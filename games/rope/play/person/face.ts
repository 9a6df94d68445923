import { type Object3D, Vector3 } from 'three';

/** Turns somebody who stands upright towards a point of the world. People look along their +z. */
export function face(node: Object3D, point: Vector3): void {
  node.getWorldPosition(here);
  const [x, z] = [point.x - here.x, point.z - here.z];
  if (x !== 0 || z !== 0) node.rotation.set(0, Math.atan2(x, z), 0);
}

const here = new Vector3();
