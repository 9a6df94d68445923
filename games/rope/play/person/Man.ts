import { type Object3D, Vector3 } from 'three';
import type { Body } from '../../../../engine/bodies/Body.ts';
import { endLife } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { castRayAll } from '../../../../engine/world/rays.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { AudioProxy } from '../../sound/AudioProxy.ts';
import { EngineUtils } from '../../tool/EngineUtils.ts';
import { CameraManager } from '../camera/CameraManager.ts';
import { timeToLearn } from '../level/learner.ts';
import { LEARNER, WALKER } from '../rules.ts';
import { ClipName } from './ClipName.ts';
import { face } from './face.ts';
import { NPC } from './NPC.ts';
import { COMES } from './states.ts';

/** The ground is looked for from this far above his feet. */
const KNEE = 0.2;
const DEEP = 100;
/** His shadow may reach so far into the picture before him, as a share of its width. */
const ASIDE = 0.08;

/** A villain who walks straight to the player, and strikes. */
export class Man extends NPC {
  private readonly _origin = new Vector3();
  /** Seconds that the whole way takes. */
  private _time = 1;
  private _timer = 0;
  private _isReach = false;
  private model: Object3D | undefined;
  /** Seconds until he walks on. */
  private gapes = 0;
  /** The player hasn't learnt yet how to get rid of him. */
  private isPatient = false;

  override onAwake(): void {
    this.stateList = COMES;
    super.onAwake();
    this.beginWay();
    this.canMove = true;
    MesManager.on(ESceneEvent.GameRestart, this, this.OnGameResume);
  }

  override onUpdate(): void {
    this.saveDrawing();
    if (this.isOut || this.isPause || this._isReach) return;
    super.onUpdate();
    if (!this.isFree) return;
    if (this.canMove) this.Move();
    if (this.owner.getWorldPosition(here).distanceTo(PLAYER) < WALKER.strikes) this.strike();
  }

  override OnExplode(position: Vector3, distance = 3): void {
    if (this.owner.getWorldPosition(here).distanceTo(position) >= distance) return;
    this.canMove = false;
    if (this.rigidBody) this.rigidBody.kinematic = false;
    super.OnExplode(position, distance);
  }

  /** Whoever walks goes his way: nothing pushes him aside. Once a blast has stopped him, he falls like others. */
  override TryOpenRigidBody(): void {
    if (!this.canMove && this.rigidBody) this.rigidBody.kinematic = false;
  }

  override Dispose(): void {
    this.stopStriking();
    super.Dispose();
  }

  /** Whoever is flung, be it with others, strikes nobody any more. */
  override ApplyImpulse(force: Vector3, isDrag = true): void {
    this.stopStriking();
    super.ApplyImpulse(force, isDrag);
  }

  /** The same goes for whom a blast has thrown away. */
  protected override blow(body: Body, force: Vector3): void {
    this.stopStriking();
    super.blow(body, force);
  }

  protected override OnClickStart(): void {
    super.OnClickStart();
    const patience = timeToLearn(this, this.setOff);
    this.isPatient = patience > 0;
    if (this.isPatient) this.gapes = patience;
    else if (!this.isHit) this.PlayClip(ClipName.run);
  }

  protected override Knock(flight: Vector3): void {
    super.Knock(flight);
    // Behind the fail screen nobody goes over: a revive has to find him at the player.
    if (this.flight) this.stopStriking();
  }

  override joinIn(): void {
    super.joinIn();
    this.beginWay();
  }

  /** Free of a rope, he walks on from where it has drawn him. */
  override Free(): void {
    super.Free();
    if (!this.canMove || !this.isFree || this.isPause) return;
    this.beginWay();
    if (this.gapes <= 0) this.PlayClip(ClipName.run);
  }

  /** Straight to the player from where he stands. */
  private beginWay(): void {
    this.owner.getWorldPosition(this._origin);
    this._time = this._origin.length() / WALKER.speed;
    this._timer = 0;
  }

  /** Who is far beside the picture isn't drawn, nor is his shadow. */
  private saveDrawing(): void {
    this.model ??= this.Find('GameObject');
    if (!this.model) return;
    const { x } = toStagePoint(GlobalD3Environment.Camera, this.owner.getWorldPosition(here));
    this.model.visible = x > -ASIDE * stage.width && x < (1 + ASIDE) * stage.width;
  }

  private stopStriking(): void {
    this._isReach = false;
    timers.clear(this, this.punch);
    timers.clear(this, this.fail);
  }

  private setOff(): void {
    if (!this.isPatient) return;
    this.isPatient = false;
    this.gapes = Math.min(this.gapes, EngineUtils.deltaTimeSec);
  }

  private Move(): void {
    if (this.gapes > 0) {
      this.gapes -= EngineUtils.deltaTimeSec;
      if (this.gapes <= 0) this.PlayClip(ClipName.run);
      return;
    }
    this._timer += EngineUtils.deltaTimeSec;
    const share = this._timer / this._time;
    if (share > 1) return;
    const { y } = this.owner.getWorldPosition(above);
    here.lerpVectors(this._origin, PLAYER, share).setY(y);
    here.y = this.groundUnder(here);
    this.owner.position.copy(this.owner.parent?.worldToLocal(here) ?? here);
    face(this.owner, PLAYER);
  }

  /** Height of what he stands on; his own where there is nothing. */
  private groundUnder(at: Vector3): number {
    above.copy(at).setY(at.y + KNEE);
    const ground = castRayAll(above, DOWN, DEEP).find(({ node }) => node !== this.owner);
    return ground?.point.y ?? at.y;
  }

  private strike(): void {
    this._isReach = true;
    this.isHit = true;
    if (this.rigidBody) this.rigidBody.kinematic = true;
    this.PlayClip(ClipName.attack);
    timers.loop(WALKER.punchMs, this, this.punch);
    timers.once(WALKER.failsMs, this, this.fail);
  }

  private punch(): void {
    if (this.isPause) return;
    CameraManager.instance.feelPunch();
    AudioProxy.instance.playSound('Thud');
  }

  private fail(): void {
    MesManager.event(ESceneEvent.GameFail);
  }

  /** Revived, the player is rid of whoever had reached him, and has a moment before the next one is there. */
  private OnGameResume(): void {
    if (this.isDispose) return;
    if (!this._isReach) {
      this.gapes = this.isPatient ? LEARNER.seconds : WALKER.gapes;
      this.PlayClip(ClipName.idle);
      return;
    }
    this.isDead = true;
    this.isDispose = true;
    MesManager.event(ESceneEvent.NPC_Destroy, [this, this._isEnemy]);
    endLife(this.owner);
  }
}

const PLAYER = new Vector3();
const DOWN = new Vector3(0, -1, 0);
const here = new Vector3();
const above = new Vector3();
