import type { Object3D, Vector3 } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import type { Script3D } from '../../../../engine/world/Script3D.ts';
import { EnemyBomber } from '../enemies/EnemyBomber.ts';
import { EnemyBoss } from '../enemies/EnemyBoss.ts';
import { EnemyCarSquad } from '../enemies/EnemyCarSquad.ts';
import { EnemyDrone } from '../enemies/EnemyDrone.ts';
import { EnemyFlyingSoldier } from '../enemies/EnemyFlyingSoldier.ts';
import { EnemyHelicopter } from '../enemies/EnemyHelicopter.ts';
import { EnemyInfantry } from '../enemies/EnemyInfantry.ts';
import { EnemyTank } from '../enemies/EnemyTank.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { tagOf, type UnitTypeTag } from './trace.ts';

/** What every enemy can do, whatever its family. */
export interface Enemy extends Script3D {
  level: LevelDirector;
  hp: number;
  initData(record: { id: number }): void;
  hit(power: number, from: Vector3): void;
  getTextPosNode(): Object3D | undefined;
  /** Stands still and holds its fire. */
  stop(): void;
  /** Goes on after that. */
  jixu?(): void;
}

type EnemyKind = new () => Enemy;

/** The lists of the level in which each family's nodes are kept. */
export type FamilyList =
  | 'tankNodesData'
  | 'npcNodesData'
  | 'AirNodesData'
  | 'CarNpcNodesData'
  | 'AirNpcNodesData'
  | 'CombatNodesData'
  | 'rpgNpcNodesData'
  | 'wuRenJiNodesData'
  | 'boosNodesData';

interface Family {
  /** Its nodes are called so, with numbers from 0 on. */
  prefix: string;
  kind: EnemyKind;
  list: FamilyList;
  /** Tells the kinds of tanks apart. */
  id?: number;
}

/** All families of enemies, in the order in which they come into the roster. */
export const FAMILIES: readonly Family[] = [
  { prefix: 'Tank_', kind: EnemyTank, list: 'tankNodesData', id: 1 },
  { prefix: 'Tank6_', kind: EnemyTank, list: 'tankNodesData', id: 2 },
  { prefix: 'Tank16_', kind: EnemyTank, list: 'tankNodesData', id: 3 },
  { prefix: 'Enemy_AKNpc1_', kind: EnemyInfantry, list: 'npcNodesData' },
  { prefix: 'Helicopter_', kind: EnemyHelicopter, list: 'AirNodesData' },
  { prefix: 'qichebing_', kind: EnemyCarSquad, list: 'CarNpcNodesData' },
  { prefix: 'feixingbing_', kind: EnemyFlyingSoldier, list: 'AirNpcNodesData' },
  { prefix: 'Combat_', kind: EnemyBomber, list: 'CombatNodesData' },
  { prefix: 'Enemy_RPGNpc_', kind: EnemyInfantry, list: 'rpgNpcNodesData' },
  { prefix: 'wurenji_', kind: EnemyDrone, list: 'wuRenJiNodesData' },
  { prefix: 'Boss_', kind: EnemyBoss, list: 'boosNodesData' },
];

/** The behaviour that belongs to each tag. */
const KINDS: Readonly<Partial<Record<UnitTypeTag, EnemyKind>>> = {
  tank: EnemyTank,
  tank6: EnemyTank,
  tank16: EnemyTank,
  aknpc: EnemyInfantry,
  rpgnpc: EnemyInfantry,
  airnpc: EnemyFlyingSoldier,
  wurenji: EnemyDrone,
  Combat: EnemyBomber,
  car: EnemyCarSquad,
  npcAir: EnemyHelicopter,
  boos: EnemyBoss,
};

/** The enemy on a node, if its tag and its behaviour belong together. */
export function enemyOn(node: Object3D): Enemy | undefined {
  const tag = tagOf(node);
  const kind = tag && KINDS[tag];
  return kind && getScript(node, kind);
}
