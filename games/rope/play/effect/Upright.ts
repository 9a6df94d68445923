import { Quaternion } from 'three';
import { Script3D } from '../../../../engine/world/Script3D.ts';

/** Keeps an effect upright and turned to the player, however whoever carries it tumbles. */
export class Upright extends Script3D {
  override onEnable(): void {
    this.onUpdate();
  }

  override onUpdate(): void {
    const { quaternion, parent } = this.owner;
    if (parent) quaternion.copy(parent.getWorldQuaternion(outer).invert());
  }
}

const outer = new Quaternion();
