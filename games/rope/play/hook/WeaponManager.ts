import type { Vector3 } from 'three';
import { addScript } from '../../../../engine/script/life.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { EngineBehaviour } from '../../scene/EngineBehaviour.ts';
import { RopeEvent } from './RopeEvent.ts';
import { Weapon, wearLastHook } from './Weapon.ts';

const SLOTS = [1, 2, 3];

/** The hooks at the hand: a tap casts the next one that is free, a swipe flings what all of them hold. */
export class WeaponManager extends EngineBehaviour {
  WeaponArray: Weapon[] = [];

  /** Those that the player has by now. */
  private get open(): Weapon[] {
    return this.WeaponArray.slice(0, MainDataProxy.instance.data.HookNumber);
  }

  override onAwake(): void {
    MesManager.on(ESceneEvent.FiringWeapons, this, this.MouseDownClick);
    MesManager.on(ESceneEvent.DragWeapons, this, this.MouseDragClick);
    MesManager.on(ESceneEvent.GameCom, this, this.OnGameEnd);
    MesManager.on(ESceneEvent.GameFail, this, this.OnGameEnd);
    // A magnet that was never thrown is still there after a revive. It goes with its level.
    MesManager.on(ESceneEvent.GameCom, this, wearLastHook);
    MesManager.on(ESceneEvent.GameStart, this, wearLastHook);
    MesManager.on(ESceneEvent.CheckUpdateHook, this, this.UpdateHook);
    this.Init();
  }

  MouseDownClick(point: { x: number; y: number }): void {
    this.open.find(({ RopeState }) => RopeState === RopeEvent.Idle)?.MouseDownClick(point);
  }

  /** Whoever swipes before a hook has arrived means it, too, also if another one holds somebody already. */
  MouseDragClick(force: Vector3): void {
    const holding = this.open.filter(({ RopeState }) => RopeState === RopeEvent.Hit_Target);
    for (const weapon of holding) weapon.MouseDragClick(force);
    for (const weapon of this.open) weapon.pullWhenThere(force);
  }

  /** Every hook holds something: nobody can cast before he has swiped. */
  get isFull(): boolean {
    return this.open.every(({ RopeState }) => RopeState === RopeEvent.Hit_Target);
  }

  GetRopeIsAllBack(): boolean {
    return this.open.every(({ IsBackRope }) => IsBackRope);
  }

  private Init(): void {
    this.WeaponArray = SLOTS.map((slot) => {
      const weapon = addScript(this.owner, Weapon);
      weapon.InitWeapon(slot);
      return weapon;
    });
  }

  private OnGameEnd(): void {
    for (const weapon of this.open) weapon.OnGameEnd();
  }

  private UpdateHook(): void {
    MesManager.event(ESceneEvent.UpdateHook, this.GetRopeIsAllBack());
  }
}
