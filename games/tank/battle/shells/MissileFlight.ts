import { type Object3D, Vector3 } from 'three';
import { SHELL } from '../rules.ts';
import { face, placeOf } from '../space.ts';

/** The way of a missile: up in an arc, and down on its target. */
export class MissileFlight {
  private readonly from: Vector3;
  private readonly distance: number;
  private flown = 0;

  constructor(
    private readonly missile: Object3D,
    private readonly target: Vector3,
  ) {
    this.from = placeOf(missile);
    this.distance = Math.max(this.from.distanceTo(target), 0.001);
  }

  /** Flies on. Answers whether it has arrived. */
  move(step: number): boolean {
    this.flown = Math.min(this.flown + step * SHELL.missile.pace, this.distance);
    this.placeAt(this.flown + step, ahead);
    face(this.missile, ahead);
    this.placeAt(this.flown, this.missile.position);
    return this.flown >= this.distance;
  }

  private placeAt(flown: number, into: Vector3): void {
    const share = Math.min(flown / this.distance, 1);
    into.lerpVectors(this.from, this.target, share);
    into.y += Math.sin(Math.PI * share) * SHELL.missile.high;
  }
}

const ahead = new Vector3();
