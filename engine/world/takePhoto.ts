import type { PerspectiveCamera } from 'three';
import { stageRenderer, threeRenderer } from '../stage/drawing.ts';
import { ScreenTarget } from './ScreenTarget.ts';
import type { World } from './World.ts';

/**
 * Takes a picture of a world as it stands (a screenshot), so many units of the stage wide and high. It is
 * kept until its owner disposes of it.
 */
export function takePhoto(
  world: World,
  camera: PerspectiveCamera,
  width: number,
  height: number,
): ScreenTarget {
  const photo = new ScreenTarget();
  const renderer = threeRenderer();
  renderer.resetState();
  world.place();
  photo.draw(renderer, world, camera, width, height);
  stageRenderer().resetState();
  return photo;
}
