import { MathUtils, Vector3 } from 'three';
import { getScript, setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { turn, turnOf } from '../../../../engine/world/turns.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { middleInWorld } from '../../scene/middleOf.ts';
import { AudioProxy } from '../../sound/AudioProxy.ts';
import type { ESounds } from '../../sound/names.ts';
import { EngineUtils } from '../../tool/EngineUtils.ts';
import { CameraManager } from '../camera/CameraManager.ts';
import { EffectManager } from '../effect/EffectManager.ts';
import { GameObject } from '../prop/GameObject.ts';
import { MISSILE, THROW } from '../rules.ts';
import { Swoop } from './Swoop.ts';

/** Degrees a second that a caught rocket spins, round each axis. */
const SPINS = 240;
const CAUGHT_DAMPING = 0.2;

/** A rocket on its way to the player. It arrives, unless a hook catches it. */
export class Missile extends GameObject {
  /** Units per second. */
  speed = MISSILE.speed;
  /** Seconds that its flight takes, and that it has flown. */
  time = 8;
  timer = 0;
  targetPos = new Vector3();
  startPos = new Vector3();
  protected _hasFire = false;
  protected _hasExploded = false;
  protected _isPause = false;
  /** It is seen to climb so high before it comes down: over crates that hide who has fired it. */
  protected readonly climbs: number = MISSILE.climbs;
  protected readonly ahead: number = MISSILE.ahead;
  /** How it is heard when it has reached the player. */
  protected readonly strikes: ESounds = 'Explosion';
  protected swoop: Swoop | undefined;
  protected onReachTarget: () => void = this.OnReachTargetCallBack;
  /** Who has fired it, once it was flung back at him. */
  private home: GameObject | undefined;

  override onAwake(): void {
    super.onAwake();
    MesManager.on(ESceneEvent.GameFail, this, this.OnPause);
    MesManager.on(ESceneEvent.GameCom, this, this.OnPause);
    MesManager.on(ESceneEvent.GameRestart, this, this.Resume);
    // The last villain has gone, and no hook can be cast at what he has left in the air.
    MesManager.on(ESceneEvent.NoShoot, this, this.Dispose);
    this.ActiveEffect(false);
  }

  Fire(): void {
    if (this.isHit) return;
    this._hasFire = true;
    // How far it is from the player says how long it flies.
    this.time = this.owner.getWorldPosition(this.startPos).length() / this.speed;
    this.ActiveEffect(true);
    this.passes(true);
  }

  override get isOut(): boolean {
    return super.isOut || this.home !== undefined;
  }

  override onUpdate(): void {
    const seconds = EngineUtils.deltaTimeSec;
    if (this.isHit && !this.home) {
      if (!this.rigidBody?.kinematic) return;
      const { x, y, z } = turnOf(this.owner);
      const spin = SPINS * seconds;
      turn(this.owner, x + spin, y + spin, z + spin);
      this.swoop?.keep();
      return;
    }
    if (!this._hasFire || this._hasExploded || this._isPause) return;
    this.timer += seconds;
    this.fly(Math.min(this.timer / this.time, 1));
    if (this.timer < this.time) return;
    this._hasExploded = true;
    this.onReachTarget();
  }

  /** A swipe flings it aside: it isn't as heavy as people are. Flung away from the player, it flies home. */
  override ApplyImpulse(force: Vector3): void {
    const { rigidBody } = this;
    const { parent } = this.owner;
    const home = parent && getScript(parent, GameObject);
    if (home && force.y > Math.abs(force.x)) {
      this.flyHome(home, force.clone().negate());
      return;
    }
    this.passes(false);
    if (rigidBody) {
      rigidBody.angularDamping = CAUGHT_DAMPING;
      this.push(rigidBody, force.clone(), new Vector3(1, 0, 0));
    }
    timers.once(THROW.lastsMs, this, this.burst);
  }

  /** Its way is its own: no blast turns it. */
  override OnExplode(): void {}

  protected OnReachTargetCallBack(): void {
    CameraManager.instance.feelShot();
    AudioProxy.instance.playSound(this.strikes);
    MesManager.event(ESceneEvent.GameFail);
    this.Dispose();
  }

  /** It begins another flight where it is. */
  protected turnBack(): void {
    this.timer = 0;
    this.swoop?.turnBack();
    this.owner.getWorldPosition(this.startPos);
  }

  /** Over whatever hides who has fired it: he goes down as if a hook had pulled him. On a hook he waits for his swipe. */
  private flyHome(home: GameObject, pull: Vector3): void {
    this.home = home;
    this.turnBack();
    home.owner.getWorldPosition(this.targetPos);
    this.time = THROW.lastsMs / 1000;
    this.onReachTarget = () => {
      this.burst();
      if (home.isFree) home.ApplyImpulse(pull);
    };
  }

  /** It goes off in the air, and harms nobody. */
  private burst(): void {
    // Its copter may fall; the fire stays where it is.
    const scene = this.owner.parent?.parent;
    if (scene) EffectManager.PlayEffect('Explosion', middleInWorld(this.owner), scene);
    AudioProxy.instance.playSound('Explosion', 1);
    this.Dispose();
  }

  /** On its way to the player it goes past his villains, and through what they stand on. */
  private passes(on: boolean): void {
    const collider = getScript(this.owner, Collider);
    if (collider) collider.trigger = on;
  }

  private ActiveEffect(active: boolean): void {
    const trail = this.DeepFind('daodan');
    if (trail) setActive(trail, active);
  }

  private fly(share: number): void {
    const { owner } = this;
    here.lerpVectors(this.startPos, this.targetPos, share);
    owner.position.copy(owner.parent?.worldToLocal(here) ?? here);
    // Rockets look along their +z.
    if (share < 1) owner.lookAt(this.targetPos);
    this.swoop ??= new Swoop(owner, this.targetPos, this.climbs, this.ahead, land);
    this.swoop.rise(share, this.startPos, this.targetPos);
  }

  /** Nothing hangs before the player's eyes while he sees how the level has ended. */
  private OnPause(): void {
    this._isPause = true;
    this.owner.visible = false;
  }

  /** Revived, the player has a moment to see it before it is there. */
  private Resume(): void {
    this.timer = MathUtils.clamp(this.time - MISSILE.spares, 0, this.timer);
    this._isPause = false;
    this.owner.visible = true;
  }
}

function land(): void {
  CameraManager.instance.feelPunch();
  AudioProxy.instance.playSound('Thud');
}

const here = new Vector3();
