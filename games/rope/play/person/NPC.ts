import { Object3D, Quaternion, Vector3 } from 'three';
import type { Body } from '../../../../engine/bodies/Body.ts';
import { addScript, getScript } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { VibrabeProxy } from '../../sound/VibrabeProxy.ts';
import { EngineUtils } from '../../tool/EngineUtils.ts';
import { VANISHES, vanish } from '../effect/vanish.ts';
import { roster } from '../level/roster.ts';
import { GameObject } from '../prop/GameObject.ts';
import { VILLAIN, WALKER, WAVE } from '../rules.ts';
import { ClipName } from './ClipName.ts';
import { endangersFriend } from './endangersFriend.ts';
import { Lying } from './Lying.ts';
import { cry, dangle, squash, thump, touchDown } from './reactions.ts';
import { STANDS, type State } from './states.ts';

/** Names of those who must come to no harm. */
const FRIENDS = ['Woman', 'Cop'];
/** An animation this slow stands still. */
const STILL = 0.001;
/** What is left of somebody who lies there: diameter, height, and its middle above the node. */
const LYING = { shape: 'capsule', size: [0.72, 1.5, 0.72], at: [0, 0.9, 0] } as const;
/** And of somebody on whom a weight has come down. */
const FLAT = { shape: 'box', size: [0.8, 0.36, 0.6], at: [0, 0.18, 0] } as const;
/** Milliseconds in which the others are drawn to the rope that binds them, and how far apart they hang there (units). */
const BINDS_MS = 130;
const BESIDE = 0.42;
/** After a blast, somebody is looked at so often until he has come down. */
const LOOKS_AGAIN_MS = 100;

/** Somebody in a level. Whoever falls over is out; villains near a hook are bound to it together. */
export class NPC extends GameObject {
  /** He has fallen over. A moment later he is gone (`isDispose`). */
  isDead = false;
  /** Play hasn't begun, or stands still. */
  isPause = true;
  /** He walks about. */
  canMove = false;
  protected _isEnemy = true;
  protected stateList: readonly State[] = STANDS;
  protected currState: State | undefined;
  protected _stateTimer = 0;
  /** He has been through the one binding of his level. */
  private _isEventHit = false;
  /** He has handed on the one throw of his life. */
  private _isEventImpulse = false;
  private isFlat = false;
  private player: Animator | undefined;

  get animator(): Animator | undefined {
    const model = this.Find('GameObject');
    this.player ??= model && getScript(model, Animator);
    return this.player;
  }

  get isFriend(): boolean {
    return !this._isEnemy;
  }

  /** He has fallen over or is gone: whatever still happens to him, he does nothing any more. */
  override get isOut(): boolean {
    return this.isDead || this.isDispose;
  }

  /** Play is on, he is in it, and nothing keeps him from it. */
  protected get mayAct(): boolean {
    return !this.isPause && !this.isOut && this.isFree;
  }

  override onAwake(): void {
    super.onAwake();
    const model = this.Find('GameObject');
    if (model) addScript(model, Lying);
    this._isEnemy = !FRIENDS.includes(this.owner.name);
    MesManager.event(ESceneEvent.NPC_Spawn, [this, this._isEnemy]);
    MesManager.on(ESceneEvent.GameFail, this, this.OnPause);
    MesManager.on(ESceneEvent.GameCom, this, this.OnPause);
    MesManager.on(ESceneEvent.GameRestart, this, this.Resume);
    MesManager.on(ESceneEvent.StartGame, this, this.OnClickStart);
    MesManager.on(ESceneEvent.NPC_Hit, this, this.OnHitNPC);
    MesManager.on(ESceneEvent.NPC_ApplyImpulse, this, this.OnImpulseNPC);
    this.InitState();
  }

  override onUpdate(): void {
    if (this.isOut || this.isPause) return;
    if (this.isLost) this.Dispose();
    else if (this.upright < VILLAIN.topples) {
      this.isDead = true;
      timers.once(VILLAIN.goneMs, this, this.Dispose);
    }
    this.Tick();
  }

  /** Cosine of his tilt. */
  private get upright(): number {
    return up.set(0, 1, 0).applyQuaternion(this.owner.getWorldQuaternion(turned)).y;
  }

  /** A hook has caught him. One who is caught already lets it slip off. */
  override OnHit(hook: Object3D | null): boolean {
    if (this.isHit) return true;
    this.isHit = true;
    this.isBlown = false;
    // Whoever hangs there can't be pushed about.
    if (this.rigidBody) this.rigidBody.kinematic = true;
    this.PlayClip(ClipName.underAttack);
    dangle(this.Find('GameObject'), true);
    this.OnHitNPC(hook);
    return super.OnHit(hook);
  }

  override ApplyImpulse(force: Vector3, isDrag = true): void {
    tweens.stop(this.owner.position);
    super.ApplyImpulse(force, isDrag);
    if (this.destroyed) return;
    dangle(this.Find('GameObject'), false);
    cry(this.owner);
    this.PlayClip(ClipName.flung);
    this.OnImpulseNPC(force, isDrag);
  }

  /** Thrown up by a blast, he cries as loud as on a rope. */
  protected override blow(body: Body, force: Vector3): void {
    super.blow(body, force);
    if (this.isDispose) return;
    dangle(this.Find('GameObject'), false);
    cry(this.owner);
    this.PlayClip(ClipName.flung);
  }

  /** Whoever a blast has set down on his feet goes on, free of any rope; who leans or left the picture is out. */
  protected override land(): void {
    const { isBlown, rigidBody } = this;
    const isUnsettled = isBlown && !this.isOut;
    const isGone = isUnsettled && this.isOutOfSight;
    if (isUnsettled && !isGone && rigidBody && rigidBody.velocity.length() > VILLAIN.settles) {
      timers.once(LOOKS_AGAIN_MS, this, this.land);
      return;
    }
    super.land();
    if (!isUnsettled) return;
    if (isGone || this.upright < VILLAIN.stands) this.Dispose();
    else this.Free();
  }

  /** Beside the picture or high above it; or a villain before the player's feet, below it. */
  protected get isOutOfSight(): boolean {
    const { x, y, z } = this.owner.getWorldPosition(new Vector3());
    const isBeyond = Math.abs(x) > VILLAIN.strays || y > WAVE.high;
    return isBeyond || (this._isEnemy && Math.hypot(x, z) < WALKER.strikes);
  }

  /** He is out. What is left of him vanishes a little later. */
  override Dispose(): void {
    if (this.isDispose) return;
    this.SetBlinkState(false);
    this.isDispose = true;
    this.ActiveCapsuleCollider();
    // Whoever still hangs on a hook falls.
    if (this.rigidBody) this.rigidBody.kinematic = false;
    MesManager.event(ESceneEvent.NPC_Destroy, [this, this._isEnemy]);
    // A pancake has been looked at by now.
    timers.once(this.isFlat ? 0 : VILLAIN.goneMs - VANISHES, this, this.leave);
  }

  /** People lie there for a moment longer. */
  protected override fade(): void {}

  /** A pancake slides, and doesn't tumble. */
  protected override push(body: Body, force: Vector3, grip: Vector3): void {
    super.push(body, force, this.isFlat ? grip.set(0, 0, 0) : grip);
  }

  /** Whoever is hit by something that flies goes over, and takes others with him. */
  override onCollisionEnter(other: Object3D): void {
    super.onCollisionEnter(other);
    const thing = getScript(other, GameObject);
    if (!thing && this.rigidBody) thump(this.owner, -this.rigidBody.arrival.y);
    if (!thing?.flight || (this.isFriend && !isHurled(thing))) return;
    if (thing.flight.length() >= VILLAIN.knocks) this.Knock(thing.flight);
  }

  /** On his way down he paddles with arms and legs. */
  override drop(): void {
    super.drop();
    this.PlayClip(ClipName.underAttack);
  }

  protected override touchDown(): void {
    touchDown(this.owner, this.Find('GameObject'));
    if (this.currState) this.PlayClip(this.currState.state);
  }

  override joinIn(): void {
    super.joinIn();
    this.OnClickStart();
  }

  /** A hook let go without a throw: he is free again. */
  Free(): void {
    if (this.isDispose || this.flight) return;
    tweens.stop(this.owner.position);
    dangle(this.Find('GameObject'), false);
    this.isHit = false;
    this.SetBlinkState(false);
    this.TryOpenRigidBody();
    if (this.currState) this.SwitchState(this.currState);
  }

  /** Something heavy comes down on him: he is as flat as a pancake from then on. */
  Squash(): void {
    this.isFlat = true;
    this.takeShape(FLAT);
    squash(this.Find('GameObject'));
  }

  protected Knock(flight: Vector3): void {
    const { rigidBody } = this;
    if (!rigidBody || this.isPause || this.isDispose || this.flight) return;
    MesManager.event(ESceneEvent.TryRetractHook, this);
    this.canMove = false;
    this.isHit = true;
    // No rope holds him: the next throw is not for him.
    this._isEventImpulse = true;
    this.flight = flight.clone().multiplyScalar(VILLAIN.takesOver);
    rigidBody.kinematic = false;
    rigidBody.velocity.copy(this.flight).setY(VILLAIN.hops);
    // Feet first: he goes over the way that he is pushed.
    rigidBody.spin.set(this.flight.z, 0, -this.flight.x);
    rigidBody.wake();
    this.SetBlinkState(false);
    cry(this.owner);
    this.PlayClip(ClipName.flung);
    timers.once(VILLAIN.goneMs, this, this.Dispose);
  }

  protected OnClickStart(): void {
    this.isPause = false;
  }

  protected OnPause(): void {
    this.isPause = true;
    if (this.animator) this.animator.speed = STILL;
  }

  /** The player was revived. */
  protected Resume(): void {
    this.isPause = false;
    if (this.animator) this.animator.speed = 1;
    if (this.isHit) this.Free();
  }

  protected PlayClip(clip: ClipName): void {
    this.animator?.play(clip);
  }

  protected InitState(): void {
    this.currState = this.stateList[0];
    if (this.currState) this.PlayClip(this.currState.state);
  }

  /** Goes on to the next state when this one's time is over. */
  protected Tick(): void {
    const { currState } = this;
    if (this.isHit || !currState) return;
    this._stateTimer += EngineUtils.deltaTimeSec;
    if (this._stateTimer < currState.time || !currState.nextState) return;
    this.currState = this.stateNamed(currState.nextState);
    this.SwitchState(this.currState);
  }

  protected stateNamed(name: ClipName): State | undefined {
    return this.stateList.find(({ state }) => state === name);
  }

  protected SwitchState(state: State | undefined): void {
    if (!state) {
      console.warn('不能切换空状态:', this.owner.name, this.currState);
      return;
    }
    this._stateTimer = 0;
    this.OnSwitchState(state);
  }

  protected OnSwitchState({ state }: State): void {
    this.PlayClip(state);
  }

  protected ActiveCapsuleCollider(): void {
    if (!this.isFlat) this.takeShape(LYING);
  }

  /** The first catch of a level binds every villain who stands near the hook. */
  protected OnHitNPC(hook: Object3D | null): void {
    if (!this._isEnemy || this._isEventHit || !(hook instanceof Object3D)) return;
    VibrabeProxy.instance.vibrate(false);
    MesManager.event(EUIEvent.HideGuide);
    this._isEventHit = true;
    const at = hook.getWorldPosition(new Vector3());
    const own = this.owner.getWorldPosition(new Vector3());
    if (at.y <= own.y || at.distanceTo(own) >= VILLAIN.binding) {
      console.log('距离太远不捆绑吸附');
      return;
    }
    MesManager.event(ESceneEvent.NPC_Hit, hook);
    // Whoever flies or lies there is on his way out.
    if (this.isOut || this.flight) return;
    // Nobody who taps a villain may lose a friend by that, or by a throw that spares her.
    if (this.isHit || endangersFriend(own, own.clone().setX(at.x))) return;
    // They hang side by side, or a gang would look like one.
    const nth = 1 + roster.enemies.filter(({ isHit, hook: of }) => isHit && of === hook).length;
    this.OnHit(hook);
    timers.clearAll(this);
    at.x += Math.ceil(nth / 2) * (nth % 2 === 0 ? -BESIDE : BESIDE);
    const { x } = this.owner.parent?.worldToLocal(at) ?? at;
    tweens.to(this.owner.position, { x }, BINDS_MS, { ease: 'quadOut' });
  }

  /** The first throw is handed on to everybody who is bound; not that of a brick, which comes without a rope. */
  protected OnImpulseNPC(force: Vector3, isDrag = true): void {
    if (!this._isEnemy || this._isEventImpulse || !this.isHit) return;
    this._isEventImpulse = true;
    this.ApplyImpulse(force, isDrag);
    if (this.hook) MesManager.event(ESceneEvent.NPC_ApplyImpulse, [force, isDrag]);
  }

  private takeShape({ shape, size, at }: typeof LYING | typeof FLAT): void {
    const collider = getScript(this.owner, Collider);
    if (collider) Object.assign(collider, { shape, size: [...size], at: [...at] });
  }

  private leave(): void {
    if (this.rigidBody) this.rigidBody.enabled = false;
    vanish(this.owner);
  }
}

/** Still as fast as the player flung it. Where a blast hurls things is nobody's doing: friends duck. */
const isHurled = ({ isBlown, rigidBody }: GameObject) =>
  !isBlown && rigidBody !== undefined && rigidBody.arrival.length() >= VILLAIN.knocks;

const up = new Vector3();
const turned = new Quaternion();
