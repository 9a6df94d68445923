import { MathUtils, Vector3 } from 'three';
import { UserStore } from '../../save/UserStore.ts';
import type { CameraHolder } from './CameraHolder.ts';

/** Share of a flight for each tick of 12.5 ms: it takes one and a quarter seconds. */
export const FLIGHT_STEP = 0.01;

/** A straight flight of the camera to a place. One that has less time for it sets off and lands softly. */
export class CameraFlight {
  private readonly from: Vector3;
  private readonly to: Vector3;
  private share = 0;

  constructor(
    private readonly camera: CameraHolder,
    to: Vector3,
    private readonly ticks?: number,
  ) {
    this.from = camera.place;
    this.to = to.clone();
  }

  /** Flies on for a frame. Answers true once it is there. */
  update(): boolean {
    const step = this.ticks ? 1 / this.ticks : FLIGHT_STEP;
    this.share = Math.min(this.share + step * UserStore.frameOffsetValue, 1);
    const way = this.ticks ? MathUtils.smoothstep(this.share, 0, 1) : this.share;
    this.camera.moveTo(new Vector3().lerpVectors(this.from, this.to, way));
    return this.share === 1;
  }
}
