import { Vector3 } from 'three';
import { Script3D } from './Script3D.ts';

/**
 * Makes a node walk: an upright capsule that is stopped by colliders, climbs small steps, stays on
 * slopes and falls. Walkers pass through one another. Setting the node's position puts it there.
 */
export class Walker extends Script3D {
  radius = 0.15;
  height = 0.3;
  /** Middle of the capsule, seen from the node. */
  offset = new Vector3(0, 0.15, 0);
  /** How far it walks each tick; kept until it is replaced. A vertical part lifts it. */
  walk = new Vector3();
  /** Units per second and second. */
  gravity = 11;
  /** It never falls faster (units per second); at 0 it hovers. */
  fallSpeed = 3.5;
  /** It stands on something. */
  grounded = false;

  /** Jumps at the next tick, upwards as fast (units per second) as the vector is long. */
  jump(_speed: Vector3): void {}
}
