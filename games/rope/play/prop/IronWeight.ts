import { type Object3D, Vector3 } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { CameraManager } from '../camera/CameraManager.ts';
import { NPC } from '../person/NPC.ts';
import { SETS_OFF, WEIGHT_FALLS, WEIGHT_PUSH, WEIGHT_TRIPS } from '../rules.ts';
import { GameObject } from './GameObject.ts';

/** A weight that hangs over somebody until a hook sets it free. */
export class IronWeight extends GameObject {
  /** Whom it has pushed already. */
  private readonly _collisionList = new Set<Object3D>();

  /** No hook has set it free yet. */
  get hangs(): boolean {
    return this.rigidBody?.kinematic === true;
  }

  override OnHit(): boolean {
    const { rigidBody } = this;
    if (rigidBody && this.hangs) {
      rigidBody.kinematic = false;
      rigidBody.velocity.setY(-WEIGHT_FALLS);
      rigidBody.wake();
    }
    this.SetBlinkState(false);
    return true;
  }

  override onCollisionEnter(other: Object3D): void {
    super.onCollisionEnter(other);
    if (this._collisionList.size === 0) CameraManager.instance?.feelPunch();
    const thing = getScript(other, GameObject);
    if (thing && !this._collisionList.has(other)) {
      this._collisionList.add(other);
      // It tears him off his rope, which comes back: whoever hangs on another one waits for his swipe.
      thing.hook = null;
      MesManager.event(ESceneEvent.TryRetractHook, thing);
      if (thing instanceof NPC && !this.falls) this.trip(thing);
      else this.strike(thing);
    }
    const at = this.owner.getWorldPosition(new Vector3());
    MesManager.event(ESceneEvent.TryExplode, [at, SETS_OFF.weight]);
  }

  private strike(thing: GameObject): void {
    if (thing instanceof NPC) {
      thing.Squash();
      // Nobody stops a weight.
      this.rigidBody?.velocity.set(0, -WEIGHT_FALLS, 0);
    }
    thing.ApplyImpulse(new Vector3(WEIGHT_PUSH.x, WEIGHT_PUSH.y, WEIGHT_PUSH.z));
  }

  /** Somebody has run into the weight that lies there: he bounces off. */
  private trip(person: NPC): void {
    const away = person.owner.getWorldPosition(new Vector3()).sub(this.owner.getWorldPosition(new Vector3()));
    person.ApplyImpulse(away.setY(0).setLength(WEIGHT_TRIPS.away).setY(WEIGHT_TRIPS.up), false);
  }
}
