import type { Object3D } from 'three';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import type { EnemyCarSquad } from './EnemyCarSquad.ts';

/** Tells a car which nodes of its path it drives through. */
export class CarPathTrigger extends Script3D {
  declare car: EnemyCarSquad;

  override onTriggerEnter(met: Object3D): void {
    this.car.luJIngPanDuan(met);
  }
}
