/*
 * Ties each enemy tag to the script class that drives its units, and finds that script again on a
 * node. `levelGameInit` takes the class from the table to add it; `enemyOn` goes the other way,
 * from the marker's tag through the table to the script. The record's type demands a class for
 * each new family.
 */
import type { Object3D } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import { EnemyBomber } from '../enemies/EnemyBomber.ts';
import { EnemyBoss } from '../enemies/EnemyBoss.ts';
import { EnemyCarSquad } from '../enemies/EnemyCarSquad.ts';
import { EnemyDrone } from '../enemies/EnemyDrone.ts';
import { EnemyFlyingSoldier } from '../enemies/EnemyFlyingSoldier.ts';
import { EnemyHelicopter } from '../enemies/EnemyHelicopter.ts';
import { EnemyInfantry } from '../enemies/EnemyInfantry.ts';
import { EnemyTank } from '../enemies/EnemyTank.ts';
import type { Enemy } from '../enemies/shared/Enemy.ts';
import type { EnemyTag } from './families.ts';
import { tagOf } from './trace.ts';

/** How each family of enemies behaves. */
export const BEHAVIOUR: Readonly<Record<EnemyTag, new () => Enemy>> = {
  tank: EnemyTank,
  tank6: EnemyTank,
  tank16: EnemyTank,
  aknpc: EnemyInfantry,
  npcAir: EnemyHelicopter,
  car: EnemyCarSquad,
  airnpc: EnemyFlyingSoldier,
  Combat: EnemyBomber,
  rpgnpc: EnemyInfantry,
  wurenji: EnemyDrone,
  boos: EnemyBoss,
};

/** The enemy on a node, if its tag and its behaviour belong together. */
export function enemyOn(node: Object3D): Enemy | undefined {
  const tag = tagOf(node);
  // The table has no entry for the player, so that tag is ruled out before the lookup, as is a
  // node without a marker.
  return tag && tag !== 'player' ? getScript(node, BEHAVIOUR[tag]) : undefined;
}
