import { Color, Mesh, MeshLambertMaterial, type Object3D, Quaternion, Vector3 } from 'three';
import type { Body } from '../../../../engine/bodies/Body.ts';
import { chance } from '../../../../engine/random.ts';
import { addScript, getScript, isDestroyed, setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { ownMaterials } from '../../../../engine/world/graphics.ts';
import { turn, turnOf } from '../../../../engine/world/turns.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { AudioProxy } from '../../sound/AudioProxy.ts';
import { EngineUtils } from '../../tool/EngineUtils.ts';
import { MathUtils } from '../../tool/MathUtils.ts';
import { MARK } from '../effect/Blink.ts';
import { EffectManager } from '../effect/EffectManager.ts';
import { VANISHES, vanish } from '../effect/vanish.ts';
import { withPrefab } from '../effect/withPrefab.ts';
import { timeToLearn } from '../level/learner.ts';
import { chain } from '../prop/chain.ts';
import { GameObject } from '../prop/GameObject.ts';
import { BLAST, COPTER, SETS_OFF, THROW } from '../rules.ts';
import { flyIn } from './flyIn.ts';
import { Missile } from './Missile.ts';
import { Warning } from './Warning.ts';

const MOUNTS = ['Bullet_Left', 'Bullet_Right'];
/** While it hangs on a hook: degrees a second that it spins, and degrees that it pitches to and fro. */
const SPINS = 240;
const PITCHES = 30;
/** One that hovers lower than this hides behind something, in units. */
const LURKS = 2;
/** What a crash does to its colours. */
const SOOT = new Color(0.2, 0.17, 0.24);

/** A villain in a small helicopter. It fires rockets until it is flung down. */
export class Copter extends GameObject {
  isDead = false;
  private _isGameStart = false;
  /** Seconds between two warnings, and since the last one began. */
  private _interval = 0;
  private _warnT = 0;
  private _isShootingHook = false;
  /** Seconds for which it only hovers, while the player learns to pull it down. */
  private patience = 0;
  /** Flung: whatever it touches next destroys it. */
  private _isApplyForce = false;
  private readonly _missiles: Object3D[] = [];
  private m_fireNum = 0;
  private _localAngleX = 0;
  private _rTimer = 0;
  declare private warning: Warning;

  override onAwake(): void {
    MesManager.on(ESceneEvent.NPC_Hit, this, this.OnShootHook);
    MesManager.on(ESceneEvent.NPC_ApplyImpulse, this, this.OnRetractHook);
    this._interval = MathUtils.Random(...COPTER.between);
    this._warnT = MathUtils.Random(...COPTER.firstWait);
    super.onAwake();
    for (const name of MOUNTS) {
      const mount = this.DeepFind(name);
      if (mount) this._missiles.push(mount);
    }
    MesManager.on(ESceneEvent.StartGame, this, this.OnGameStart);
    for (const event of [ESceneEvent.GameFail, ESceneEvent.GameCom])
      MesManager.on(event, this, this.OnGameOver);
    MesManager.on(ESceneEvent.GameRestart, this, this.OnGameRestart);
    MesManager.event(ESceneEvent.NPC_Spawn, [this, true]);
    this.warning = new Warning(this.DeepFind(MARK), COPTER.warns);
  }

  override onStart(): void {
    this._localAngleX = turnOf(this.owner).x;
  }

  override onUpdate(): void {
    if (!this._isGameStart || this.isDispose) return;
    if (this.isLost) {
      this.isDead = true;
      this.Dispose();
    }
    if (this.isDead) return;
    if (this.isHit && this.rigidBody?.kinematic) this.struggle();
    if (this._isShootingHook) return;
    if (!this.isHit) this.wait();
    if (this.warning.fill()) this.FireMissile();
  }

  /** Flung, it dies of whatever it touches next, or far out. */
  override ApplyImpulse(force: Vector3): void {
    this.TryFly(force);
    this.isDead = true;
    this._isApplyForce = true;
    this.beTrigger(false);
    // What its own rocket or a dart brings down hung on no hook: whoever does waits for his swipe.
    if (!this.isHit) return;
    AudioProxy.instance.stopSound('PlayerRopeDim');
    MesManager.event(ESceneEvent.NPC_ApplyImpulse, [force, true]);
  }

  override TryFly(force: Vector3): void {
    const { rigidBody } = this;
    if (rigidBody && !this.destroyed) {
      const { sideways, down, towardsPlayer } = COPTER.throws;
      const push = force.clone().multiplyScalar(sideways).setZ(towardsPlayer);
      if (push.y < 0) push.y *= down;
      rigidBody.angularDamping = THROW.spinDamping;
      rigidBody.linearDamping = THROW.damping;
      const [x, y, z] = [0, 0, 0].map(() => chance.next() - 0.5) as [number, number, number];
      this.push(rigidBody, push, new Vector3(x, y, z));
      console.log('钩子击飞：', this.owner.name);
    }
    this.SetBlinkState(false);
  }

  override OnHit(hook: Object3D | null): boolean {
    if (this.isHit || this._isApplyForce) return true;
    if (hook) MesManager.event(ESceneEvent.NPC_Hit, hook);
    // It spins on the hook without hitting anybody.
    this.beTrigger(true);
    timers.clearAll(this);
    this.warning.stop();
    return super.OnHit(hook);
  }

  override Dispose(): void {
    if (this.isDispose) return;
    this.SetBlinkState(false);
    this.isDispose = true;
    this.warning.stop();
    MesManager.event(ESceneEvent.NPC_Destroy, [this, true]);
    this.ChangeColor();
    const at = this.owner.getWorldPosition(new Vector3());
    if (this.owner.parent) EffectManager.PlayEffect('Explosion', at, this.owner.parent);
    AudioProxy.instance.playSound('Explosion', 1);
    chain.link(() => {
      MesManager.event(ESceneEvent.Explode, [at, BLAST.distance]);
      MesManager.event(ESceneEvent.TryExplode, [at, SETS_OFF.copter]);
    });
    timers.once(THROW.lastsMs - VANISHES, this, this.leave);
  }

  override onCollisionEnter(other: Object3D): void {
    super.onCollisionEnter(other);
    if (this._isApplyForce && !MOUNTS.includes(other.name)) this.Dispose();
  }

  /** A blast brings it down: it flies no more, and bursts where it falls. */
  protected override blow(body: Body, force: Vector3): void {
    super.blow(body, force);
    this._isApplyForce = true;
    this.warning.stop();
    this.beTrigger(false);
  }

  /** It hovers behind something. */
  private get lurks(): boolean {
    return this.owner.position.y < LURKS;
  }

  /** Nobody would notice one that hides behind crates at once. */
  override drop(): void {
    super.drop();
    const hull = this.DeepFind('hull');
    if (hull && this.lurks) flyIn(this.owner, hull);
  }

  /** It hovers. */
  protected override touchDown(): void {}

  override joinIn(): void {
    super.joinIn();
    this.OnGameStart();
    // It has taken aim on its way, and warns as soon as it is there.
    if (this.lurks) this._warnT = this._interval - COPTER.fliesIn;
  }

  private OnGameStart(): void {
    this._isGameStart = true;
    this.patience = timeToLearn(this, this.setOff);
  }

  private setOff(): void {
    this.patience = 0;
  }

  private OnGameOver(): void {
    this._isGameStart = false;
  }

  /** The player was revived: it acts again, and hangs on no hook. */
  private OnGameRestart(): void {
    this._isGameStart = true;
    this._warnT = 0;
    this.Free();
  }

  /** A hook let go without a throw. */
  Free(): void {
    if (this._isApplyForce || this.isDispose) return;
    this.isHit = false;
    this.SetBlinkState(false);
    this.beTrigger(false);
  }

  protected override get isLost(): boolean {
    const { low, high, far } = COPTER.bounds;
    const { x, y, z } = this.owner.getWorldPosition(here);
    return y < low || y > high || Math.abs(x) > far || Math.abs(z) > far;
  }

  private struggle(): void {
    const seconds = EngineUtils.deltaTimeSec;
    this._rTimer += seconds;
    const { y, z } = turnOf(this.owner);
    turn(this.owner, this._localAngleX + PITCHES * Math.sin(this._rTimer), y + SPINS * seconds, z);
  }

  private wait(): void {
    this.patience -= EngineUtils.deltaTimeSec;
    if (this.patience > 0) return;
    this._warnT += EngineUtils.deltaTimeSec;
    if (this._warnT <= this._interval) return;
    this._warnT = 0;
    this.warning.start();
  }

  /** Rockets leave from both sides in turn. */
  private FireMissile(): void {
    const mount = this._missiles[this.m_fireNum];
    this.m_fireNum = (this.m_fireNum + 1) % MOUNTS.length;
    if (!mount) return;
    void withPrefab('Missile', (rocket) => {
      if (isDestroyed(mount)) return;
      // It goes with its copter: whoever brings that down is rid of both.
      rocket.position.copy(mount.getWorldPosition(here));
      rocket.quaternion.copy(mount.getWorldQuaternion(turned));
      this.owner.attach(rocket);
      addScript(rocket, Missile).Fire();
      setActive(mount, false);
      timers.once(COPTER.rearmsMs, mount, () => setActive(mount, true));
      AudioProxy.instance.playSound('Fireworks_Misc', 1);
    });
  }

  private ChangeColor(): void {
    ownMaterials(this.owner);
    this.owner.traverse((node) => {
      if (node instanceof Mesh && node.material instanceof MeshLambertMaterial)
        node.material.color.copy(SOOT);
    });
  }

  private beTrigger(on: boolean): void {
    const collider = getScript(this.owner, Collider);
    if (collider) collider.trigger = on;
  }

  private OnShootHook(hook: Object3D | null): void {
    if (!hook) return;
    this._isShootingHook = true;
    this._warnT = 0;
    this.warning.stop();
  }

  private OnRetractHook(): void {
    this._isShootingHook = false;
  }

  private leave(): void {
    vanish(this.owner);
  }
}

const here = new Vector3();
const turned = new Quaternion();
