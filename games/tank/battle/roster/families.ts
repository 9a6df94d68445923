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

export interface Family {
  /** Its nodes are called so, with numbers from 0 on. */
  prefix: string;
  list: FamilyList;
  /** Across the dark spot under each of them, in units. */
  wide: number;
  /** It flies or comes by parachute: its shadow lies on the ground below. */
  leavesGround?: true;
  /** Tells the kinds of tanks apart. */
  id?: number;
}

/**
 * All families of enemies, in the order in which they come into the roster, by the tags on their markers.
 * Some are said oddly: `wurenji` is a drone, `Combat` a bomber, `boos` the boss, `npcAir` a helicopter and
 * `airnpc` a soldier who flies. A new one also has a behaviour (`behaviour.ts`) and a model (`art/scene/`).
 */
export const FAMILIES = {
  tank: { prefix: 'Tank_', list: 'tankNodesData', wide: 4.8, leavesGround: true, id: 1 },
  tank6: { prefix: 'Tank6_', list: 'tankNodesData', wide: 4.8, leavesGround: true, id: 2 },
  tank16: { prefix: 'Tank16_', list: 'tankNodesData', wide: 4.8, leavesGround: true, id: 3 },
  aknpc: { prefix: 'Enemy_AKNpc1_', list: 'npcNodesData', wide: 1.7 },
  npcAir: { prefix: 'Helicopter_', list: 'AirNodesData', wide: 5.5, leavesGround: true },
  car: { prefix: 'qichebing_', list: 'CarNpcNodesData', wide: 3.8 },
  airnpc: { prefix: 'feixingbing_', list: 'AirNpcNodesData', wide: 2, leavesGround: true },
  Combat: { prefix: 'Combat_', list: 'CombatNodesData', wide: 11, leavesGround: true },
  rpgnpc: { prefix: 'Enemy_RPGNpc_', list: 'rpgNpcNodesData', wide: 1.7 },
  wurenji: { prefix: 'wurenji_', list: 'wuRenJiNodesData', wide: 5, leavesGround: true },
  boos: { prefix: 'Boss_', list: 'boosNodesData', wide: 9 },
} as const satisfies Record<string, Family>;

export type EnemyTag = keyof typeof FAMILIES;
/** Kind of a unit, as its marker "chack" says it. */
export type UnitTypeTag = EnemyTag | 'player';
