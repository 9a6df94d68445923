import { Vector3 } from 'three';
import { UserStore } from '../../save/UserStore.ts';
import type { CameraHolder } from './CameraHolder.ts';

/** Share of a flight for each tick of 12.5 ms: it takes one and a quarter seconds. */
export const FLIGHT_STEP = 0.01;

/** A straight flight of the camera to a place. */
export class CameraFlight {
  private readonly from: Vector3;
  private readonly to: Vector3;
  private share = 0;

  constructor(
    private readonly camera: CameraHolder,
    to: Vector3,
  ) {
    this.from = camera.place;
    this.to = to.clone();
  }

  /** Flies on for a frame. Answers true once it is there. */
  update(): boolean {
    this.share = Math.min(this.share + FLIGHT_STEP * UserStore.frameOffsetValue, 1);
    this.camera.moveTo(new Vector3().lerpVectors(this.from, this.to, this.share));
    return this.share === 1;
  }
}
