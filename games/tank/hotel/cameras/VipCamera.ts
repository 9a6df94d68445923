import type { Object3D } from 'three';
import { placeOf } from '../../battle/space.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { PLAYER_CAMERA, VIP_CAMERA } from './CameraHolder.ts';

/** Share by which its way to somebody who walks grows in each frame. */
const STEP = 0.01;
/** Ticks that it stays with the guest once he is there. */
const LINGER = 60;
/** The picture that explains him. */
const PICTURE = 8;

/** Shows the guest of honour when he comes for the first time. */
export class VipCamera {
  private way: Generator<void, void> | null = null;
  private isThere = false;

  constructor(private readonly hotel: HotelDirector) {}

  /** Flies to him, unless somebody else has the camera. */
  setVipCamera(guest: Object3D): void {
    const { camera, hud } = this.hotel;
    if (!camera.isPlayers) return;
    camera.levelCameraType = VIP_CAMERA;
    this.isThere = false;
    this.way = this.follow(guest);
    hud?.showGuideUI(true, { guideId: PICTURE });
  }

  /** He has arrived. The camera may still be on its way to him. */
  setVipCameraOver(): void {
    this.isThere = true;
    this.hotel.hud?.showGuideUI(false);
  }

  vipCameraUpdate(): void {
    if (this.hotel.camera.levelCameraType === VIP_CAMERA) this.way?.next();
  }

  private *follow(guest: Object3D): Generator<void, void> {
    const { camera, playerControl } = this.hotel;
    yield* this.approach(guest);
    for (let rested = 0; rested <= LINGER; ) {
      camera.moveTo(placeOf(guest));
      if (this.isThere) rested += UserStore.frameOffsetValue;
      yield;
    }
    yield* this.approach(playerControl);
    camera.levelCameraType = PLAYER_CAMERA;
  }

  private *approach(node: Object3D): Generator<void, void> {
    const { camera } = this.hotel;
    for (let share = STEP; share < 1; share += STEP) {
      camera.moveTo(camera.place.lerp(placeOf(node), share));
      yield;
    }
  }
}
