import type { Object3D } from 'three';
import { Script } from '../script/Script.ts';
import type { TrailExtras } from './extras.ts';

/** A ribbon behind a moving node. */
export class Trail extends Script<Object3D> {
  /** Seconds that a point of the ribbon lasts. */
  time = 0.6;

  /** Takes the whole ribbon away. */
  clear(): void {}

  furnish(_: TrailExtras): void {}
}
