import type { Object3D } from 'three';
import { Script } from '../script/Script.ts';
import type { ColliderExtras, Triple } from './extras.ts';

/** A shape of a node that walkers stand on and run against, or that reports who is in it. */
export class Collider extends Script<Object3D> {
  shape: ColliderExtras['shape'] = 'box';
  /** Box: full width, height, depth. Ball: diameter first. Capsule: diameter, whole height. */
  size: Triple = [1, 1, 1];
  /** Middle of the shape, in the node's own space. */
  at: Triple = [0, 0, 0];
  /** Lets everybody through and reports who enters and leaves. May be switched at any time. */
  trigger = false;
}
