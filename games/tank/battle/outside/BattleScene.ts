import type { Object3D, PerspectiveCamera } from 'three';

/** What the battle needs of the level that was loaded. `SceneHub` is this for the game. */
export interface BattleScene {
  /** Shells, effects and the rig of the last shot, to be copied by name. */
  readonly models: Object3D;
  /** The rig that carries the camera: the last shot takes it along, and its clip "Lajin" is the recoil. */
  readonly cameraRoot: Object3D;
  /** Turned by the player's finger; its clip "DouDong" shakes the picture. */
  readonly mainCameraTranslate: Object3D;
  /** Where the camera belongs; the zoom moves it along its own z. */
  readonly cameraSlot: Object3D;
  readonly mainCamera: PerspectiveCamera;
  /** Where shells leave. */
  readonly fireNode: Object3D;
  /** What a shot goes for when nothing is under the crosshair. */
  readonly fireForwardNode: Object3D;
  /** Three muzzles for rockets, each with a node that gives its direction. */
  readonly daoDanfireRootNode: Object3D;
}
