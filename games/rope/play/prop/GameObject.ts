import { type Object3D, Vector3 } from 'three';
import { Body } from '../../../../engine/bodies/Body.ts';
import { chance } from '../../../../engine/random.ts';
import { addScript, endLife, getScript } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { EngineBehaviour } from '../../scene/EngineBehaviour.ts';
import { AudioProxy } from '../../sound/AudioProxy.ts';
import type { ESounds } from '../../sound/names.ts';
import { Blink } from '../effect/Blink.ts';
import { puff } from '../effect/burst.ts';
import { VANISHES, vanish } from '../effect/vanish.ts';
import { BLAST, FORCE, THROW, VILLAIN } from '../rules.ts';
import { chain } from './chain.ts';
import { knock } from './knock.ts';
import { shapeThrow } from './shapeThrow.ts';
import { steer } from './steer.ts';

/** Below this nobody looks for it any more, in units. */
const LOST = -12;

/** Everything that a hook can catch: props, people, copters. It can be held, flung and blown away. */
export class GameObject extends EngineBehaviour {
  /** Bodies are free as soon as play begins. In the app's older shells only a throw or a blast frees them. */
  static wakesAtStart = true;

  /** It is on its way out. */
  isDispose = false;
  /** Something has got hold of it, mostly a hook. It stays so when it is flung. */
  isHit = false;
  /** The hook that caught it last. */
  hook: Object3D | null = null;
  /** The speed with which it was flung or blown up, in units per second; whoever it meets goes over. */
  flight: Vector3 | null = null;
  /** A blast has thrown it up, and it is still on its way: never without `flight`. */
  isBlown = false;
  /** It falls out of the sky with its wave: nothing that touches it counts. */
  isComing = false;
  /** How much more a pull does to it than to others. */
  protected readonly hold: number = 1;
  protected _isKinematic = false;
  /** How it sounds when it hits something. */
  clatter: ESounds = 'Thud';
  private body: Body | undefined;

  get rigidBody(): Body | undefined {
    this.body ??= getScript(this.owner, Body);
    return this.body;
  }

  /** Nothing has got hold of it, and it doesn't fly. */
  get isFree(): boolean {
    return !this.isHit && !this.flight;
  }

  /** A swipe has flung it, or it is gone: there is nothing more to do about it. */
  get isOut(): boolean {
    return this.isDispose || (this.isHit && this.flight !== null);
  }

  /** It comes down on what it touches, and doesn't only lie or slide there. */
  protected get falls(): boolean {
    return this.rigidBody !== undefined && -this.rigidBody.arrival.y >= VILLAIN.knocks;
  }

  /** Bodies stand frozen until play begins. */
  override onAwake(): void {
    MesManager.on(ESceneEvent.Explode, this, this.OnExplode);
    MesManager.on(ESceneEvent.GameRestart, this, this.Reset);
    const { rigidBody } = this;
    if (!rigidBody) return;
    this._isKinematic = rigidBody.kinematic;
    rigidBody.kinematic = true;
    if (GameObject.wakesAtStart) MesManager.on(ESceneEvent.StartGame, this, this.TryOpenRigidBody);
  }

  /** What has fallen off the world comes back no more. */
  protected get isLost(): boolean {
    return this.owner.position.y < LOST;
  }

  override onUpdate(): void {
    if (this.isLost) endLife(this.owner);
  }

  /** A hook has arrived. True: it lets go at once; false: it holds on until the swipe. */
  OnHit(hook: Object3D | null): boolean {
    this.isHit = true;
    this.hook = hook;
    // Whatever flew hangs now.
    timers.clear(this, this.land);
    this.land();
    AudioProxy.instance.playSound('HookBite');
    AudioProxy.instance.playSound('PlayerRopeDim', 0);
    this.SetBlinkState(true);
    return false;
  }

  /** A swipe flings it. */
  ApplyImpulse(force: Vector3, isDrag = true): void {
    this.TryFly(force, isDrag);
    AudioProxy.instance.stopSound('PlayerRopeDim');
    timers.once(THROW.lastsMs - VANISHES, this, this.fade);
    timers.once(THROW.lastsMs, this, this.Dispose);
  }

  TryFly(force: Vector3, isDrag = true): void {
    const { rigidBody } = this;
    if (rigidBody && !this.destroyed) {
      const push = isDrag ? shapeThrow(force) : force.clone();
      const grip = this.hook ? new Vector3(0, THROW.grip, 0) : anywhere(-0.5);
      rigidBody.angularDamping = THROW.spinDamping;
      rigidBody.linearDamping = THROW.damping;
      this.push(rigidBody, push.clone().multiplyScalar(this.hold), grip);
      if (this.hook) {
        console.log('反弹效果');
        this.hop(rigidBody, push);
      }
      console.log('钩子击飞：', this.owner.name);
    }
    this.SetBlinkState(false);
  }

  /** It is about to go. */
  protected fade(): void {
    vanish(this.owner);
  }

  Dispose(): void {
    if (this.isDispose) return;
    this.isDispose = true;
    endLife(this.owner);
  }

  /** The player aims at it; the hook hasn't left yet. */
  Log(): void {}

  /** A blast throws up whatever is near it, whatever the height. */
  OnExplode(position: Vector3, distance = 3): void {
    const { rigidBody } = this;
    if (!rigidBody) return;
    const force = this.owner.getWorldPosition(new Vector3()).sub(position).setY(0);
    const far = force.length();
    if (far >= distance) return;
    force.setLength(far * BLAST.push + BLAST.away);
    force.x *= BLAST.aside;
    const { waits } = chain;
    if (waits > 0) timers.once(waits, this, () => this.blow(rigidBody, force));
    else this.blow(rigidBody, force);
    MesManager.event(ESceneEvent.TryRetractHook, this);
  }

  /** The blast has arrived. */
  protected blow(body: Body, force: Vector3): void {
    force.setY(this.isBlown ? BLAST.liftAgain : BLAST.lift);
    this.isBlown = true;
    body.angularDamping = BLAST.spinDamping;
    this.push(body, force, anywhere(0.5).multiplyScalar(0.5));
    console.log('爆炸击飞:', this.owner.name);
  }

  SetBlinkState(open: boolean): void {
    if (this.destroyed || (open && this.isDispose)) return;
    const blink = getScript(this.owner, Blink) ?? (open ? addScript(this.owner, Blink) : undefined);
    if (blink) blink.enabled = open;
  }

  /** Its wave comes. */
  drop(): void {
    this.isComing = true;
  }

  /** It stands where its level wants it, or was caught in the air. */
  arrive(): void {
    this.isComing = false;
    if (this.isFree) this.touchDown();
  }

  protected touchDown(): void {
    AudioProxy.instance.playSound(this.clatter);
    puff(this.owner.getWorldPosition(new Vector3()), this.owner.parent ?? this.owner);
  }

  /** Its wave has landed after play began: from now on it does what others have done since then. */
  joinIn(): void {
    if (GameObject.wakesAtStart && this.isFree) this.TryOpenRigidBody();
  }

  /** Gives the body back what its file says. */
  TryOpenRigidBody(): void {
    const { rigidBody } = this;
    if (rigidBody && rigidBody.kinematic !== this._isKinematic) rigidBody.kinematic = this._isKinematic;
  }

  /** Whatever touches a barrel sets it off, once it stands. */
  override onCollisionEnter(other: Object3D | undefined): void {
    knock(this.flight ?? this.rigidBody?.velocity, this.clatter);
    const barrel = other?.name === 'Explosive_Barrel' && getScript(other, GameObject);
    if (barrel && !barrel.isComing) barrel.OnHit(null);
  }

  Reset(): void {
    this.SetBlinkState(false);
  }

  /** The rope pulls what hangs on it off its feet. */
  private hop({ velocity, mass }: Body, { x, z }: Vector3): void {
    const isSideways = z === 0;
    velocity.y += isSideways ? THROW.hopSideways : THROW.hop;
    if (isSideways) velocity.z += steer(this.owner, (x * FORCE) / 60 / mass);
  }

  protected land(): void {
    this.flight = null;
    this.isBlown = false;
  }

  /** Forces act one frame later, when the body is free. */
  protected push(body: Body, force: Vector3, grip: Vector3): void {
    const reaches = force.clone().multiplyScalar(FORCE);
    this.flight = reaches.clone().multiplyScalar(1 / 60 / body.mass);
    timers.once(THROW.lastsMs, this, this.land);
    body.kinematic = false;
    body.wake();
    timers.once(0, this, () => {
      body.applyForce(reaches);
      body.applyTorque(grip.cross(reaches));
    });
  }
}

/** Each part from `least` to one more. */
const anywhere = (least: number) =>
  new Vector3(least + chance.next(), least + chance.next(), least + chance.next());
