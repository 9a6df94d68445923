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
  /** Who is to be shown as soon as the camera is free. */
  private awaited: Object3D | null = null;
  private way: Generator<void, void> | null = null;
  private isThere = false;

  constructor(private readonly hotel: HotelDirector) {}

  /** Flies to him, once nobody else has the camera. He is on his way already. */
  setVipCamera(guest: Object3D): void {
    this.awaited = guest;
    this.isThere = false;
  }

  /** The player has met him already: nobody flies to where he was. */
  forget(): void {
    this.awaited = null;
  }

  /** He has arrived. The camera may still be on its way to him. */
  setVipCameraOver(): void {
    this.isThere = true;
    this.hotel.hud?.showGuideUI(false);
  }

  vipCameraUpdate(): void {
    const { camera, hud } = this.hotel;
    if (this.awaited && camera.isPlayers) {
      camera.levelCameraType = VIP_CAMERA;
      this.way = this.follow(this.awaited);
      this.awaited = null;
      hud?.showGuideUI(true, { guideId: PICTURE });
    }
    if (camera.levelCameraType === VIP_CAMERA) this.way?.next();
  }

  private *follow(guest: Object3D): Generator<void, void> {
    const { camera, hud, playerControl } = this.hotel;
    const wasThere = this.isThere;
    yield* this.approach(guest);
    for (let rested = 0; rested <= LINGER; ) {
      camera.moveTo(placeOf(guest));
      if (this.isThere) rested += UserStore.frameOffsetValue;
      yield;
    }
    if (wasThere) hud?.showGuideUI(false);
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
