import { Matrix4, type Object3D, Quaternion, Vector3 } from 'three';

// Places and turns in the world. Tanks, guns, soldiers and shells face along their own +z.

const UP = new Vector3(0, 1, 0);
const matrix = new Matrix4();
const outer = new Quaternion();
const here = new Vector3();

/** Where a node is in the world. */
export function placeOf(node: Object3D, into = new Vector3()): Vector3 {
  return node.getWorldPosition(into);
}

/** Puts a node at a place of the world, whatever its parent. */
export function putAt(node: Object3D, place: Vector3): void {
  node.position.copy(place);
  if (!node.parent) return;
  node.parent.updateWorldMatrix(true, false);
  node.parent.worldToLocal(node.position);
}

/** The direction in which a node faces. */
export function frontOf(node: Object3D, into = new Vector3()): Vector3 {
  node.updateWorldMatrix(true, false);
  return into.setFromMatrixColumn(node.matrixWorld, 2).normalize();
}

/** Turns a node so that it faces a point. */
export function face(node: Object3D, point: Vector3): void {
  placeOf(node, here);
  if (here.distanceToSquared(point) < 1e-9) return;
  // A camera would look away from it: its back is the model's front.
  node.quaternion.setFromRotationMatrix(matrix.lookAt(point, here, UP));
  if (node.parent) node.quaternion.premultiply(node.parent.getWorldQuaternion(outer).invert());
}

/** The direction from one place to another. */
export function towards(from: Vector3, to: Vector3, into = new Vector3()): Vector3 {
  return into.subVectors(to, from).normalize();
}

/**
 * Turns a node a share of the way towards a point, upright as it stands. Answers how far off it was, in
 * radians.
 */
export function turnTowards(node: Object3D, point: Vector3, share: number): number {
  const from = placeOf(node);
  const wanted = towards(from, point).setY(0).normalize();
  const current = frontOf(node).setY(0).normalize();
  const angle = current.angleTo(wanted);
  // Straight behind, the way round is the same on both sides, and it would choose none.
  if (angle > Math.PI - 0.01) wanted.applyAxisAngle(UP, 0.1);
  face(node, current.lerp(wanted, share).add(from));
  return angle;
}
