import { type Object3D, Vector3 } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { NPC } from '../person/NPC.ts';
import { BRICK_PUSH, SETS_OFF } from '../rules.ts';
import { GameObject } from './GameObject.ts';

/** A brick that knocks out the first one it touches, friends included. */
export class Brick extends GameObject {
  private _isHitNPC = false;

  override onCollisionEnter(other?: Object3D): void {
    if (this._isHitNPC) return;
    super.onCollisionEnter(other);
    if (!other) return;
    const at = this.owner.getWorldPosition(new Vector3());
    const person = getScript(other, NPC);
    if (person && !person.isHit) {
      const force = at.clone().sub(other.getWorldPosition(new Vector3())).multiplyScalar(BRICK_PUSH);
      person.isHit = true;
      person.hook = null;
      person.ApplyImpulse(force, true);
      this._isHitNPC = true;
    }
    MesManager.event(ESceneEvent.TryExplode, [at, SETS_OFF.brick]);
  }
}
