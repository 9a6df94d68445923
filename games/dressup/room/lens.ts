import { MathUtils, type PerspectiveCamera } from 'three';

/** How much is seen from top to bottom, in degrees, on the phone that the game is designed for. */
const FOV = 57;
const DESIGN_HEIGHT = 1280;

/**
 * Lets a camera see as much more above and below as the picture is higher. The sides stay as they are, and a
 * finger moves a tool as far as itself on every phone.
 */
export function fitLens(camera: PerspectiveCamera, height: number): void {
  const half = Math.tan(MathUtils.degToRad(FOV / 2)) * (height / DESIGN_HEIGHT);
  camera.fov = MathUtils.radToDeg(Math.atan(half)) * 2;
  camera.updateProjectionMatrix();
}
