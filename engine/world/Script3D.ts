import type { Object3D } from 'three';
import { Script } from '../script/Script.ts';

/** A script on a node of the 3D world. It hears what its node's colliders and walkers meet. */
export class Script3D extends Script<Object3D> {
  /** Something has come into a trigger of this node, or this node into a trigger. */
  onTriggerEnter(_other: Object3D): void {}
  onTriggerExit(_other: Object3D): void {}
  /** This node and another have run into each other. */
  onCollisionEnter(_other: Object3D): void {}
}
