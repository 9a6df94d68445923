import { type Object3D, Vector3 } from 'three';
import { Script3D } from '../../../../../engine/world/Script3D.ts';
import { moveSmoothly } from '../../../../../engine/world/smooth.ts';
import { UserStore } from '../../../save/UserStore.ts';
import { partNamed } from '../../find.ts';
import type { LevelDirector } from '../../LevelDirector.ts';
import { LevelActionState } from '../../level/LevelActionState.ts';
import type { Strength } from '../../rules.ts';
import type { Hum } from './Hum.ts';
import { Move, pathOf, type Traveller } from './path.ts';

/** Whether a unit takes part. */
export enum UnitState {
  /** It holds still, or is dead. */
  Out = 10,
  On = 20,
  /** Soldiers on foot, from the player's first shot on. */
  Alarmed = 30,
}

/** What all enemies have: their strength, a path through the level, and places for what floats over them. */
export abstract class Enemy extends Script3D implements Traveller {
  declare level: LevelDirector;
  activeState = UnitState.On;
  hpMax = 1;
  hp = 1;
  /** Damage of one shot. */
  power = 0;
  lujingNodes: Object3D[] = [];
  moveIndex = 0;
  /** It will stop and fire at the node that it goes to. */
  isTingLiu = false;
  selfMoveState: Move = Move.Pick;
  selfMoveSpeed = 0;
  selfMoveTargetPos = new Vector3();
  selfMoveDirect = new Vector3();
  /** Its engine or its rotor. */
  readonly hum: Hum | null = null;

  /** The level has found it. */
  abstract initData(record: { id: number }): void;
  abstract hit(power: number, from: Vector3): void;
  /** Stands still and holds its fire. */
  abstract stop(): void;
  /** Goes on after that. */
  jixu?(): void;

  /** Pledged. */
  setActiveState(state: UnitState): void {
    this.activeState = state;
  }
  /** Where the numbers of its hits appear, and where its health bar floats. */
  getTextPosNode(): Object3D | undefined {
    return partNamed(this.owner, 'textPosNode');
  }
  getBloodPosNode(): Object3D | undefined {
    return partNamed(this.owner, 'Black');
  }

  /** It takes part, and the battle goes on. */
  protected get isOn(): boolean {
    return this.activeState === UnitState.On && this.level.actionState === LevelActionState.Battle;
  }

  /** Takes on its strength, and the path that the level has for it. */
  protected enlist({ health, damage, speed }: Strength): void {
    this.hpMax = health;
    this.hp = health;
    this.power = damage * UserStore.hurtValue;
    this.selfMoveSpeed = speed;
    this.lujingNodes = pathOf(this.owner);
    moveSmoothly(this.owner);
  }
}
