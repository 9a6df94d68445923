import { Quaternion, Vector3 } from 'three';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';

/** Keeps a sign above whom it belongs to, and turned to the player, however that one tumbles. */
export class FaceCamera extends Script3D {
  private readonly place = new Vector3();

  override onAwake(): void {
    this.place.copy(this.owner.position);
  }

  override onEnable(): void {
    this.onUpdate();
  }

  override onUpdate(): void {
    const { owner, place } = this;
    if (!owner.parent) return;
    owner.parent.getWorldPosition(above);
    above.y += place.y;
    owner.position.copy(owner.parent.worldToLocal(above));
    GlobalD3Environment.Camera.getWorldQuaternion(turned).multiply(ABOUT);
    owner.quaternion.copy(owner.parent.getWorldQuaternion(outer).invert().multiply(turned));
  }
}

/** Cameras look along their −z, and signs show their face there: they stand turned about. */
const ABOUT = new Quaternion(0, 1, 0, 0);
const above = new Vector3();
const turned = new Quaternion();
const outer = new Quaternion();
