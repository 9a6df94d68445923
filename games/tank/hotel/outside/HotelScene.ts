import type { Object3D, PerspectiveCamera } from 'three';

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
