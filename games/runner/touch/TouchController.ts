import type { Object3D } from 'three';
import { Script } from '../../../engine/script/Script.ts';

/** Says whether a race is on that a finger may steer. */
export class TouchController extends Script<Object3D> {
  static instance: TouchController;

  isTouchActive = false;

  override onAwake(): void {
    TouchController.instance = this;
  }

  Activate(): void {
    this.isTouchActive = true;
  }

  Deactivate(): void {
    this.isTouchActive = false;
  }
}
