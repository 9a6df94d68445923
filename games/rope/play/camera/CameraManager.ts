import { type Camera, Object3D, Quaternion, Vector3 } from 'three';
import { endLife, getScript } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { lookAt, turn, turnOf } from '../../../../engine/world/turns.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { EngineBehaviour } from '../../scene/EngineBehaviour.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { EffectManager } from '../effect/EffectManager.ts';
import { chain } from '../prop/chain.ts';
import { Jolt } from './Jolt.ts';

/** Each tap shakes the view a little: how far to the side, and milliseconds of each move. */
const TAP = { far: 0.02, moves: [20, 40, 20] } as const;
const TURNS_MS = 500;
/** Whoever hangs on a hook tugs at the view, punches and blasts throw it about: units. */
const TUG = 0.035;
const PUNCH = 0.06;
/** Somebody comes down on the road. */
const FALL = 0.03;
const BLAST = 0.16;
/** Before the player, where he sees stars when a shot hits him. */
const STARS = new Vector3(0, 1.9, 3.2);
const STARS_MS = 1000;
/** A blast is felt half as much this far away. */
const NEAR = 9;

/** The rig that carries the camera: it feels taps and blasts, and falls when the player does. */
export class CameraManager extends EngineBehaviour {
  static instance: CameraManager;
  declare m_SceneCamera: Camera;
  private readonly _origin = new Vector3();
  private readonly _rotation = new Quaternion();
  private _originAngleY = 0;
  private readonly jolt = new Jolt();

  get animator(): Animator | undefined {
    return getScript(this.owner, Animator);
  }

  override onAwake(): void {
    CameraManager.instance = this;
    this._originAngleY = turnOf(this.owner).y;
    this.playDead(false);
    this._origin.copy(this.owner.position);
    this._rotation.copy(this.owner.quaternion);
    const camera = GlobalD3Environment.Camera;
    this.m_SceneCamera = camera;
    camera.position.copy(this.owner.worldToLocal(camera.getWorldPosition(new Vector3())));
    this.owner.add(camera);
    MesManager.on(ESceneEvent.FiringWeapons, this, this.shake);
    MesManager.on(EUIEvent.ShowUIFail, this, this.fall);
    MesManager.on(ESceneEvent.GameStart, this, this.reset);
    MesManager.on(ESceneEvent.GameRestart, this, this.reset);
    MesManager.on(ESceneEvent.TryRetractHook, this, this.turnBack);
    MesManager.on(ESceneEvent.ShootHook, this, this.turnTo);
    MesManager.on(ESceneEvent.NPC_Hit, this, () => this.jolt.add(TUG));
    MesManager.on(ESceneEvent.Explode, this, this.feelBlast);
  }

  override onUpdate(): void {
    this.jolt.move(this.m_SceneCamera);
  }

  private shake(): void {
    const { position } = this.owner;
    const [out, across, back] = TAP.moves;
    tweens.to(position, { x: TAP.far }, out);
    tweens.to(position, { x: -TAP.far }, across, { delay: out });
    tweens.to(position, { x: this._origin.x }, back, { delay: out + across });
  }

  feelFall(): void {
    this.jolt.add(FALL);
  }

  /** Somebody punches the player. */
  feelPunch(): void {
    this.jolt.add(PUNCH);
  }

  /** A shot hits him: he sees stars. */
  feelShot(): void {
    this.jolt.add(PUNCH);
    const stars = new Object3D();
    GlobalD3Environment.Scene3D.add(stars);
    EffectManager.PlayEffect('bz', STARS, stars);
    timers.once(STARS_MS, stars, () => endLife(stars));
  }

  private feelBlast(at: Vector3): void {
    const far = at.distanceTo(this.m_SceneCamera.getWorldPosition(new Vector3()));
    timers.once(chain.waits, this, () => this.jolt.add((BLAST * NEAR) / (NEAR + far)));
  }

  private fall(): void {
    this.stop();
    this.playDead(true);
  }

  private reset(): void {
    this.stop();
    this.playDead(false);
    this.owner.position.copy(this._origin);
    this.owner.quaternion.copy(this._rotation);
  }

  private stop(): void {
    tweens.stop(this.owner.position);
    tweens.stop(this.yaw);
  }

  private playDead(on: boolean): void {
    const { animator } = this;
    if (!animator) return;
    animator.enabled = on;
    if (on) animator.play('Dead', 0);
  }

  private readonly yaw = { y: 0 };

  private turnBack(): void {
    this.turnYaw(this._originAngleY);
  }

  private turnTo(target?: Object3D): void {
    if (!target) return;
    const { x, z } = target.getWorldPosition(new Vector3());
    const { y } = turnOf(this.owner);
    lookAt(this.owner, new Vector3(-x, this.owner.getWorldPosition(new Vector3()).y, -z));
    const wish = turnOf(this.owner).y;
    turn(this.owner, 0, y, 0);
    this.turnYaw(wish);
  }

  private turnYaw(y: number): void {
    const { x, y: from, z } = turnOf(this.owner);
    if (Math.abs(from - y) < 1e-3) return;
    this.yaw.y = from;
    tweens.to(this.yaw, { y }, TURNS_MS, { step: () => turn(this.owner, x, this.yaw.y, z) });
  }
}
