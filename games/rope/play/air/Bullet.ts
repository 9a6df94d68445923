import { Vector3 } from 'three';
import { isDestroyed } from '../../../../engine/script/life.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { AudioProxy } from '../../sound/AudioProxy.ts';
import type { ESounds } from '../../sound/names.ts';
import { MathUtils } from '../../tool/MathUtils.ts';
import type { GameObject } from '../prop/GameObject.ts';
import { BULLET } from '../rules.ts';
import { Missile } from './Missile.ts';

/** Where darts are aimed at, above the ground. */
const CHEST = 0.5;
/** How much a dart that comes back lifts whom it hits. */
const LIFT = 5;

/** A villain's dart. A hook knocks it back, at one of his own or into the sky. */
export class Bullet extends Missile {
  override speed = BULLET.speed;
  protected override readonly climbs = 0;
  protected override readonly ahead = BULLET.ahead;
  protected override readonly strikes: ESounds = 'Thud';
  override targetPos = new Vector3(0, CHEST, 0);

  override OnHit(): boolean {
    AudioProxy.instance.playSound('HookBite');
    MesManager.event(ESceneEvent.ReflectBullet, this);
    return true;
  }

  override ApplyImpulse(): void {}

  /** Sends it off to somebody, or away when nobody is left. */
  SetReflectTarget(villain?: GameObject): void {
    this.turnBack();
    if (!villain) {
      this.targetPos.set(MathUtils.Random(-30, 30), MathUtils.Random(20, 30), this.startPos.z);
      this.time = BULLET.lostSeconds;
      this.onReachTarget = this.Dispose;
      return;
    }
    villain.owner.getWorldPosition(this.targetPos).y += CHEST;
    this.time = this.startPos.distanceTo(this.targetPos) / this.speed / BULLET.reflected;
    this.onReachTarget = () => {
      const force = this.targetPos.clone().sub(this.startPos).setY(LIFT);
      if (!villain.isHit && !isDestroyed(villain.owner)) villain.ApplyImpulse(force, true);
      this.Dispose();
    };
  }
}
