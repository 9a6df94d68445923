import { MathUtils, type PerspectiveCamera } from 'three';

/**
 * Lets a camera see as much more above and below as the picture is higher than the design. The sides stay as they
 * are, and a finger moves things as far as itself on every phone. `fov` is what it sees in the design's
 * picture, from top to bottom.
 */
export function fitLens(camera: PerspectiveCamera, fov: number, height: number, design: number): void {
  const half = Math.tan(MathUtils.degToRad(fov / 2)) * (height / design);
  camera.fov = MathUtils.radToDeg(Math.atan(half)) * 2;
  camera.updateProjectionMatrix();
}
