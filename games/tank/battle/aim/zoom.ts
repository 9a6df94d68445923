import type { PerspectiveCamera } from 'three';

/** How far the camera goes forward when the scope is fully up. */
export const FULL_ZOOM = 15;
/** Milliseconds between two steps of the zoom, in and out. */
export const ZOOM_STEP = 15;
/** The lens narrows the view by this much, in step with the way forward. */
const NARROWING = 36 / 50;

const restFov = new WeakMap<PerspectiveCamera, number>();

/** Moves the camera so far out of its slot, along its view. */
export function zoomTo(camera: PerspectiveCamera, way: number): void {
  const rest = restFov.get(camera) ?? camera.fov;
  restFov.set(camera, rest);
  camera.position.z = way;
  const share = Math.min(Math.max(way / FULL_ZOOM, 0), 1);
  camera.fov = rest * (1 + (NARROWING - 1) * share);
  camera.updateProjectionMatrix();
}
