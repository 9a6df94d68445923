import type { Group } from 'three';
import { node } from '../../../../tools/art/nodes.ts';

/** How the battle tells kinds of units apart. */
export type UnitTag =
  | 'player'
  | 'tank'
  | 'tank6'
  | 'tank16'
  | 'aknpc'
  | 'rpgnpc'
  | 'airnpc'
  | 'wurenji'
  | 'Combat'
  | 'car'
  | 'npcAir'
  | 'boos';

/** The beginning of a unit's name; a number follows, from 0 on without gaps. */
export const PREFIX: Record<Exclude<UnitTag, 'player'>, string> = {
  tank: 'Tank_',
  tank6: 'Tank6_',
  tank16: 'Tank16_',
  aknpc: 'Enemy_AKNpc1_',
  rpgnpc: 'Enemy_RPGNpc_',
  airnpc: 'feixingbing_',
  wurenji: 'wurenji_',
  Combat: 'Combat_',
  car: 'qichebing_',
  npcAir: 'Helicopter_',
  boos: 'Boss_',
};

/**
 * The marker "chack" (check). Every node with colliders below it has one: from there a hit finds its way
 * back to the unit, whose name it holds in two pieces.
 */
export const marker = (tag: UnitTag, number = 0): Group =>
  node('chack', [0, 0, 0], node(tag), ...(tag === 'player' ? [] : nameIn('npcName', PREFIX[tag], number)));

/** A name in two pieces: their first children, joined, are the name. */
export const nameIn = (first: string, prefix: string, number: number): Group[] => [
  node(first, [0, 0, 0], node(prefix)),
  node('str', [0, 0, 0], node(String(number))),
];
