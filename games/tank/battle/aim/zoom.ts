import { MathUtils, type PerspectiveCamera } from 'three';
import { stage } from '../../../../engine/stage/stage.ts';

/** How far the camera goes forward when the scope is fully up. */
export const FULL_ZOOM = 15;
/** Milliseconds between two steps of the zoom, in and out. */
export const ZOOM_STEP = 15;
/** Fields of view in degrees, from the bottom to the top of the phone that the game was drawn for. */
export const VIEW = { rest: 50, scope: 36, lastShot: 44 };
/** Height of that phone's stage. */
const DRAWN_FOR = 1280;

/**
 * Moves the camera so far out of its slot, along its view. The lens narrows the view with it, slower and
 * slower, so that the picture comes to rest softly.
 */
export function zoomTo(camera: PerspectiveCamera, way: number): void {
  camera.position.z = way;
  const left = 1 - MathUtils.clamp(way / FULL_ZOOM, 0, 1);
  setView(camera, MathUtils.lerp(VIEW.scope, VIEW.rest, left ** 2));
}

/** Everything is as large on all phones: a taller one sees more sky and more road. */
export function setView(camera: PerspectiveCamera, degrees: number): void {
  const half = Math.tan(MathUtils.degToRad(degrees / 2)) * (stage.height / DRAWN_FOR);
  camera.fov = MathUtils.radToDeg(Math.atan(half)) * 2;
  camera.updateProjectionMatrix();
}
