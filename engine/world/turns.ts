import { Euler, MathUtils, Matrix4, type Object3D, Quaternion, Vector3 } from 'three';

const { degToRad, radToDeg } = MathUtils;

/** Turns a node: yaw (y) first, then pitch (x), then roll (z), in degrees. */
export function turn(node: Object3D, x: number, y: number, z: number): void {
  node.rotation.set(degToRad(x), degToRad(y), degToRad(z), 'YXZ');
}

/** How a node is turned, in degrees. */
export function turnOf(node: Object3D): Vector3 {
  const { x, y, z } = euler.setFromQuaternion(node.quaternion, 'YXZ');
  return new Vector3(radToDeg(x), radToDeg(y), radToDeg(z));
}

/** Turns a node's −z towards a point of the world, as cameras look. A model then shows its back to it. */
export function lookAt(node: Object3D, point: Vector3): void {
  node.updateWorldMatrix(true, false);
  const from = here.setFromMatrixPosition(node.matrixWorld);
  if (from.distanceToSquared(point) < 1e-12) return;
  node.quaternion.setFromRotationMatrix(matrix.lookAt(from, point, UP));
  if (node.parent) node.quaternion.premultiply(node.parent.getWorldQuaternion(outer).invert());
}

const UP = new Vector3(0, 1, 0);
const here = new Vector3();
const matrix = new Matrix4();
const outer = new Quaternion();
const euler = new Euler();
