import { type Object3D, Vector3 } from 'three';
import { placeOf } from '../../battle/space.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { CameraFlight } from './CameraFlight.ts';
import { LEVEL_UP_CAMERA, PLAYER_CAMERA } from './CameraHolder.ts';

/** Shows a room while the player chooses its new look. */
export class LevelUpCamera {
  private readonly origin = new Vector3();
  private flight: CameraFlight | null = null;
  private isBack = false;

  constructor(private readonly hotel: HotelDirector) {}

  levelUpCamera(node: Object3D): void {
    const { camera } = this.hotel;
    this.origin.copy(camera.place);
    camera.levelCameraType = LEVEL_UP_CAMERA;
    this.isBack = false;
    this.flight = new CameraFlight(camera, placeOf(node));
  }

  /** Sends it back to where it came from, also when it is still on its way. */
  levelUpCameraBack(): void {
    const { camera } = this.hotel;
    if (camera.levelCameraType !== LEVEL_UP_CAMERA) return;
    this.isBack = true;
    this.flight = new CameraFlight(camera, this.origin);
  }

  levelUpCameraUpdate(): void {
    const { camera } = this.hotel;
    if (camera.levelCameraType !== LEVEL_UP_CAMERA || !this.flight?.update() || !this.isBack) return;
    camera.levelCameraType = PLAYER_CAMERA;
    this.flight = null;
  }
}
