import { type PerspectiveCamera, Ray, type Vector3 } from 'three';
import { stage } from '../stage/stage.ts';
import { fitView } from './World.ts';

/** Where a point of the world is seen on the stage, in its units, y down. `behind` tells that it lies behind the camera. */
export function toStagePoint(
  camera: PerspectiveCamera,
  point: Vector3,
): { x: number; y: number; behind: boolean } {
  readyView(camera);
  const seen = point.clone().applyMatrix4(camera.matrixWorldInverse);
  const behind = seen.z > 0;
  seen.applyMatrix4(camera.projectionMatrix);
  return { x: ((seen.x + 1) / 2) * stage.width, y: ((1 - seen.y) / 2) * stage.height, behind };
}

/** The ray from the camera through a point of the stage. */
export function stageRay(camera: PerspectiveCamera, x: number, y: number): Ray {
  readyView(camera);
  const ray = new Ray();
  ray.origin.setFromMatrixPosition(camera.matrixWorld);
  ray.direction
    .set((x / stage.width) * 2 - 1, 1 - (y / stage.height) * 2, 0.5)
    .unproject(camera)
    .sub(ray.origin)
    .normalize();
  return ray;
}

/** Brings a camera to where and how it will draw next. It may have moved since, or be new. */
function readyView(camera: PerspectiveCamera): void {
  camera.updateWorldMatrix(true, false);
  fitView(camera, stage.width / stage.height);
}
