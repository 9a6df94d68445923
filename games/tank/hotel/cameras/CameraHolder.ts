import { MathUtils, type Vector3 } from 'three';
import { placeOf, putAt } from '../../battle/space.ts';
import type { HotelDirector } from '../HotelDirector.ts';

/** Who moves the camera. Guides take it by a lock of their own, and leave paying as it is. */
export const PLAYER_CAMERA = 0;
export const LEVEL_UP_CAMERA = 1;
export const EVENT_CAMERA = 2;
export const VIP_CAMERA = 4;

const YAW = 0;
const FIELD = 60;
/** Share of the way that it goes in a frame, and how near (degrees) is near enough. */
const EASE = 0.05;
const CLOSE = 1;

/** The rig that carries the camera: who holds it, how it turns and how wide it sees. */
export class CameraHolder {
  levelCameraType = PLAYER_CAMERA;
  guideLockCamera = false;
  /** Wanted turn and field of view, in degrees. */
  levelCameraYValue = YAW;
  levelCameraFieldValue = FIELD;

  constructor(private readonly hotel: HotelDirector) {}

  /** The player walks, and the camera goes with him. */
  get isPlayers(): boolean {
    return this.levelCameraType === PLAYER_CAMERA && !this.guideLockCamera;
  }
  get place(): Vector3 {
    return placeOf(this.hotel.scene.cameraRoot);
  }
  moveTo(place: Vector3): void {
    putAt(this.hotel.scene.cameraRoot, place);
  }

  /** Follows the player, or turns back to rest while somebody else leads. */
  update(): void {
    const { cameraRoot, mainCamera } = this.hotel.scene;
    if (this.isPlayers) this.moveTo(placeOf(this.hotel.playerControl));
    const yaw = MathUtils.radToDeg(cameraRoot.rotation.y);
    cameraRoot.rotation.y = MathUtils.degToRad(ease(yaw, this.isPlayers ? this.levelCameraYValue : YAW));
    const field = ease(mainCamera.fov, this.isPlayers ? this.levelCameraFieldValue : FIELD);
    if (field === mainCamera.fov) return;
    mainCamera.fov = field;
    mainCamera.updateProjectionMatrix();
  }
}

const ease = (value: number, goal: number): number =>
  Math.abs(goal - value) > CLOSE ? value + (goal - value) * EASE : value;
