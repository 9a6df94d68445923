import type { Object3D, PerspectiveCamera } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import type { World } from '../../../../engine/world/World.ts';

/** The loaded hotel: its models and its camera. */
export interface HotelScene {
  /** The library: guests, staff, cars, coins, arrows and effects by their names. */
  models: Object3D;
  /** The rig, which goes where the player goes. */
  cameraRoot: Object3D;
  /** The part of it that carries the camera. The player walks away from it when he pushes the stick up. */
  mainCameraNodeEulerX: Object3D;
  mainCamera: PerspectiveCamera;
}

/** Finds the camera of a loaded hotel. */
export function sceneOf(world: World, models: Object3D): HotelScene {
  const part = (node: Object3D, name: string) => childNamed(node, name)!;
  const cameraRoot = part(world, 'Camera');
  const mainCameraNodeEulerX = part(cameraRoot, 'Camera');
  const mainCamera = part(part(mainCameraNodeEulerX, 'Main Camera'), 'Main Camera') as PerspectiveCamera;
  return { models, cameraRoot, mainCameraNodeEulerX, mainCamera };
}
