import { type Object3D, Quaternion, Vector3 } from 'three';
import { Body } from '../../../../engine/bodies/Body.ts';
import { addScript, getScript, getScripts, isDestroyed } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { moveSmoothly } from '../../../../engine/world/smooth.ts';
import { lookAt } from '../../../../engine/world/turns.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { _AllPrefabsNames } from '../../load/_AllPrefabsNames.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { EngineBehaviour } from '../../scene/EngineBehaviour.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { AudioProxy } from '../../sound/AudioProxy.ts';
import { withPrefab } from '../effect/withPrefab.ts';
import { Player } from '../hand/Player.ts';
import { freeBound } from '../level/roster.ts';
import type { GameObject } from '../prop/GameObject.ts';
import { Rope } from '../rope/Rope.ts';
import { HOOK } from '../rules.ts';
import { type Aim, pick } from './pick.ts';
import { RopeEvent } from './RopeEvent.ts';
import { WeaponType } from './WeaponType.ts';

/** One hook with its rope: it flies to what was tapped, bites, and comes back. */
export class Weapon extends EngineBehaviour {
  canShoot = true;
  RopeState = RopeEvent.Idle;
  /** It hangs at the hand. */
  IsBackRope = true;
  /** What the last cast has hit, until the next one or a swipe. */
  EnemyTarget: GameObject | null = null;
  /** Where ropes leave the hand. */
  declare ropeRoot: Object3D;
  /** The slot with its models; it flies as a whole. */
  declare hook: Object3D;
  declare private m_Hook_Parent: Object3D;
  private readonly BacklLocalPos = new Vector3();
  private readonly BackRotate = new Quaternion();
  declare private _rope: Rope;
  /** From the target to the hook in it; and the same place as the target itself sees it, however it turns. */
  private readonly bite = new Vector3();
  private readonly biteWithin = new Vector3();
  private isTrailing = false;
  /** Others were drawn to it, whatever hook is worn since: the next one to come home changes them all. */
  private isMagnet = false;
  /** A swipe that came too early. */
  private early: Vector3 | null = null;
  private readonly flight = { share: 0 };

  override onAwake(): void {
    MesManager.on(ESceneEvent.CanShoot, this, this.SetWeapon, true);
    MesManager.on(ESceneEvent.GameRestart, this, this.SetWeapon, true);
    MesManager.on(ESceneEvent.NoShoot, this, this.SetWeapon, false);
    MesManager.on(ESceneEvent.TryRetractHook, this, this.TryRetractHook);
    this._rope = addScript(this.owner, Rope);
  }

  InitWeapon(index: number): void {
    console.log('加载武器脚本：', index);
    this.ropeRoot = this.DeepFind('Obi Rope_1')!;
    const hook = this.DeepFind(`Hook_${index}`);
    if (hook) this.take(hook);
    else void withPrefab(_AllPrefabsNames.Wooden_Box, (crate) => this.takeCrate(crate));
  }

  SetWeapon(canShoot: boolean): void {
    this.canShoot = canShoot;
  }

  /** A tap: the hook flies to what is there. */
  MouseDownClick(point: { x: number; y: number }): void {
    if (this.RopeState !== RopeEvent.Idle || !this.canShoot || !this.hook) {
      console.log('不可以射击');
      return;
    }
    AudioProxy.instance.playSound('PlayerShortRope', 1);
    const aim = pick(point);
    this.EnemyTarget = aim.target;
    aim.target?.Log();
    Player.instance.isHitObj = aim.target !== null;
    this.TweenClick(aim);
  }

  /** A swipe: what it holds is flung away. The hook stays in it for a moment, and the rope trails behind. */
  MouseDragClick(force: Vector3): void {
    const { EnemyTarget } = this;
    if (!EnemyTarget || this.RopeState !== RopeEvent.Hit_Target) return;
    this.stopHolding();
    this.isTrailing = true;
    this.biteWithin.copy(EnemyTarget.owner.worldToLocal(this.hook.position.clone()));
    timers.once(HOOK.trailsMs, this, this.letGo);
    if (this.isMagnet) MesManager.event(ESceneEvent.MagnetBackEffect, force);
    EnemyTarget.ApplyImpulse(force);
  }

  /** A swipe while the hook flies at something: it is pulled as soon as the hook has bitten. */
  pullWhenThere(force: Vector3): void {
    if (this.EnemyTarget && tweens.isMoving(this.flight)) this.early = force.clone();
  }

  override onUpdate(): void {
    const isHolding = this.RopeState === RopeEvent.Hit_Target;
    if (!isHolding && !this.isTrailing) return;
    const { EnemyTarget } = this;
    if (EnemyTarget && !isDestroyed(EnemyTarget.owner) && !EnemyTarget.isDispose) {
      const { owner } = EnemyTarget;
      if (isHolding) this.hook.position.copy(owner.getWorldPosition(here).add(this.bite));
      else this.hook.position.copy(owner.localToWorld(here.copy(this.biteWithin)));
    } else if (isHolding) this.release();
  }

  /** A hand without this slot throws a crate, large enough that whoever made the hand sees it. */
  private takeCrate(crate: Object3D): void {
    getScript(crate, Body)?.destroy();
    getScript(crate, Collider)?.destroy();
    crate.scale.setScalar(10);
    this.ropeRoot.add(crate);
    this.take(crate);
  }

  private take(hook: Object3D): void {
    this.hook = hook;
    this.m_Hook_Parent = hook.parent!;
    moveSmoothly(hook);
    this.BacklLocalPos.copy(hook.position);
    this.BackRotate.copy(hook.quaternion);
  }

  private TweenClick({ point, target }: Aim): void {
    this.IsBackRope = false;
    this.RopeState = RopeEvent.Move;
    this.isTrailing = false;
    this.isMagnet = false;
    this.early = null;
    const from = this.ropeRoot.getWorldPosition(new Vector3());
    GlobalD3Environment.Scene3D.attach(this.hook);
    lookAt(this.hook, point);
    this._rope.Shoot(from, this.hook.getWorldPosition(new Vector3()), this.hook);

    const start = this.hook.position.clone();
    const stood = target?.owner.getWorldPosition(new Vector3());
    if (stood) this.bite.subVectors(point, stood);
    this.flight.share = 0;
    tweens.to(this.flight, { share: 1 }, (start.distanceTo(point) / HOOK.speed) * 1000, {
      step: (share) => {
        // What moves on meanwhile is caught where it is.
        const isThere = target && !isDestroyed(target.owner);
        const aim = isThere ? target.owner.getWorldPosition(here).add(this.bite) : point;
        this.hook.position.lerpVectors(start, aim, share);
      },
      done: () => this.OnReachTargetPos(),
    });
  }

  private OnReachTargetPos(): void {
    const { EnemyTarget } = this;
    if (!EnemyTarget || EnemyTarget.isDispose || isDestroyed(EnemyTarget.owner)) {
      this.retract();
      return;
    }
    this.RopeState = RopeEvent.Hit_Target;
    this._rope.ReachTarget();
    this.OnHitTarget(EnemyTarget);
  }

  private OnHitTarget(target: GameObject): void {
    const at = target.owner.getWorldPosition(new Vector3());
    const letsGo = target.OnHit(this.hook);
    // A blast that it set off may have called the hook back.
    if (this.RopeState !== RopeEvent.Hit_Target) return;
    if (letsGo) {
      this.RopeState = RopeEvent.Missed;
      this.windBack();
    } else if (MainDataProxy.instance.data.HookModel === WeaponType.Magnet) {
      this.isMagnet = true;
      MesManager.event(ESceneEvent.MagnetEffect, [at, target.owner, this.hook]);
    }
    const { early } = this;
    if (early && !letsGo) timers.once(HOOK.bitesMs, this, this.MouseDragClick, early);
  }

  /** A blast has thrown away what it was cast at last, whether it still holds that or not. */
  private TryRetractHook(thing: GameObject): void {
    if (this.EnemyTarget === thing) this.release();
  }

  /** What it held is gone, and nobody was flung. */
  private release(): void {
    tweens.stop(this.flight);
    this.stopHolding();
    if (this.isMagnet) MesManager.event(ESceneEvent.MagnetBackEffect);
    freeBound(this.hook);
    this.retract();
  }

  private stopHolding(): void {
    AudioProxy.instance.stopSound('PlayerRopeDim');
    AudioProxy.instance.playSound('PlayerRef', 1);
    this.RopeState = RopeEvent.Move;
  }

  private letGo(): void {
    this.EnemyTarget = null;
    this.retract();
  }

  private retract(): void {
    this.RopeState = RopeEvent.Move;
    this.windBack();
  }

  private windBack(): void {
    this.isTrailing = false;
    this._rope.TryShrink(() => this.OnShrinkComplete());
  }

  private OnShrinkComplete(): void {
    this.RopeState = RopeEvent.Idle;
    this.m_Hook_Parent.add(this.hook);
    this.hook.quaternion.copy(this.BackRotate);
    this.hook.position.copy(this.BacklLocalPos);
    this.IsBackRope = true;
    if (getScripts(this.owner, Weapon).every(({ IsBackRope }) => IsBackRope)) Player.instance.Rest();
    wearLastHook();
  }

  /** The level is over: whatever the hook does, it comes back. */
  OnGameEnd(): void {
    timers.clear(this, this.letGo);
    this.EnemyTarget = null;
    if (this.IsBackRope) return;
    tweens.stop(this.flight);
    AudioProxy.instance.stopSound('PlayerRopeDim');
    this.retract();
  }
}

/** A magnet is for one throw: the first hook that comes home gives way to the one that the player has chosen. */
export function wearLastHook(): void {
  const { LastHook } = MainDataProxy.instance.data;
  if (LastHook) MesManager.event(EUIEvent.ChangeHook, LastHook);
}

const here = new Vector3();
