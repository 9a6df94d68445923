import { type PerspectiveCamera, Ray, type Vector3 } from 'three';
import { stage } from '../stage/stage.ts';

/** Where a point of the world is seen on the stage, in its units, y down. `behind` tells that it lies behind the camera. */
export function toStagePoint(
  camera: PerspectiveCamera,
  point: Vector3,
): { x: number; y: number; behind: boolean } {
  camera.updateWorldMatrix(true, false);
  const seen = point.clone().applyMatrix4(camera.matrixWorldInverse.copy(camera.matrixWorld).invert());
  const behind = seen.z > 0;
  seen.applyMatrix4(camera.projectionMatrix);
  return { x: ((seen.x + 1) / 2) * stage.width, y: ((1 - seen.y) / 2) * stage.height, behind };
}

/** The ray from the camera through a point of the stage. */
export function stageRay(camera: PerspectiveCamera, x: number, y: number): Ray {
  camera.updateWorldMatrix(true, false);
  const ray = new Ray();
  ray.origin.setFromMatrixPosition(camera.matrixWorld);
  ray.direction
    .set((x / stage.width) * 2 - 1, 1 - (y / stage.height) * 2, 0.5)
    .unproject(camera)
    .sub(ray.origin)
    .normalize();
  return ray;
}
