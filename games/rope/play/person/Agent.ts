import { type Object3D, Vector3 } from 'three';
import { addScript, setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { AudioProxy } from '../../sound/AudioProxy.ts';
import { Bullet } from '../air/Bullet.ts';
import { Warning } from '../air/Warning.ts';
import { MARK } from '../effect/Blink.ts';
import { withPrefab } from '../effect/withPrefab.ts';
import { SHOOTER } from '../rules.ts';
import { ClipName } from './ClipName.ts';
import { NPC } from './NPC.ts';
import { SHOOTS, type State } from './states.ts';

/** A dart leaves him so far above his feet, in units. */
const MUZZLE = 0.5;

/** A villain who takes aim, warns, and shoots. While a hook is out on one of them, none of them dares to. */
export class Agent extends NPC {
  private _isShootingHook = false;
  declare private warning: Warning;

  override onAwake(): void {
    this.stateList = SHOOTS;
    this.warning = new Warning(this.DeepFind(MARK), SHOOTER.warns);
    super.onAwake();
    MesManager.on(ESceneEvent.NPC_Hit, this, this.OnShootHook);
    MesManager.on(ESceneEvent.NPC_ApplyImpulse, this, this.OnRetractHook);
  }

  override onUpdate(): void {
    super.onUpdate();
    if (!this.mayAct || this._isShootingHook) return;
    if (this.warning.fill()) this.TryShoot();
  }

  override OnHit(hook: Object3D | null): boolean {
    this.warning.stop();
    return super.OnHit(hook);
  }

  override ApplyImpulse(force: Vector3, isDrag = true): void {
    this.warning.stop();
    super.ApplyImpulse(force, isDrag);
  }

  override Dispose(): void {
    if (!this.isDispose) this.CloseWarn();
    super.Dispose();
  }

  override OnExplode(position: Vector3, distance = 3): void {
    const at = this.owner.getWorldPosition(position.clone());
    if (Math.hypot(at.x - position.x, at.z - position.z) >= distance) return;
    this.CloseWarn();
    super.OnExplode(position, distance);
  }

  /** Pushed out of the picture, he would shoot from where nobody sees him. */
  protected override get isLost(): boolean {
    return super.isLost || (this.isFree && this.isOutOfSight);
  }

  /** He may: nobody else has shot just now. */
  Shoot(): void {
    AudioProxy.instance.playSound('EnenyShot', 1);
    this.PlayClip(ClipName.takeTheShot);
    this.fire();
    this.reload();
  }

  CantShoot(): void {
    console.log('不可以射击');
    this.reload();
  }

  protected override OnSwitchState(state: State): void {
    super.OnSwitchState(state);
    if (state.state === ClipName.qTurn) timers.once(SHOOTER.looksMs, this, this.StartWarn);
    if (state.state === ClipName.attack) this.TryShoot();
  }

  protected override Knock(flight: Vector3): void {
    this.warning.stop();
    super.Knock(flight);
  }

  private TryShoot(): void {
    MesManager.event(ESceneEvent.TryShoot, this);
  }

  /**
   * Whoever flies thinks of something else; back on his feet, he looks around first. The fright over a hook
   * outlasts a revive: until somebody is flung, his mark would stand there and not fill.
   */
  private StartWarn(): void {
    if (this.isFree && !this.isOut && !this._isShootingHook) this.warning.start();
  }

  private reload(): void {
    timers.once(SHOOTER.reloadsMs, this, this.aim);
  }

  private aim(): void {
    if (!this.isHit && !this.isDispose) this.SwitchState(this.stateNamed(ClipName.qTurn));
  }

  private fire(): void {
    const { parent } = this.owner;
    void withPrefab('Bullet', (dart) => {
      if (!parent || this.destroyed) return;
      const start = this.owner.getWorldPosition(new Vector3());
      dart.position.copy(parent.worldToLocal(start.setY(start.y + MUZZLE)));
      parent.add(dart);
      addScript(dart, Bullet).Fire();
    });
  }

  private CloseWarn(): void {
    this.warning.stop();
    this.SetWeaponActive(false);
  }

  private SetWeaponActive(active: boolean, name = 'Rifle'): void {
    const weapon = this.DeepFind(name);
    if (weapon) setActive(weapon, active);
    else console.error('没有找到武器:', name);
  }

  /** Somebody hangs on a hook: better not to draw attention. */
  private OnShootHook(hook: Object3D | null): void {
    if (!hook) return;
    timers.clear(this, this.StartWarn);
    this._isShootingHook = true;
    this.warning.stop();
  }

  private OnRetractHook(): void {
    this._isShootingHook = false;
    this.aim();
  }
}
