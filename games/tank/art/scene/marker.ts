import type { Group } from 'three';
import { node } from '../../../../tools/art/nodes.ts';
import { type EnemyTag, FAMILIES, type UnitTypeTag } from '../../battle/roster/families.ts';

/**
 * The marker "chack" (check). Every node with colliders below it has one: from there a hit finds its way
 * back to the unit, whose name it holds in two pieces.
 */
export const marker = (tag: UnitTypeTag, number = 0): Group =>
  node(
    'chack',
    [0, 0, 0],
    node(tag),
    ...(tag === 'player' ? [] : nameIn('npcName', FAMILIES[tag].prefix, number)),
  );

/** A name in two pieces: their first children, joined, are the name. */
export const nameIn = (first: string, prefix: string, number: number): Group[] => [
  node(first, [0, 0, 0], node(prefix)),
  node('str', [0, 0, 0], node(String(number))),
];

/** The name by which the battle finds a unit; numbers go from 0 on without gaps. */
export const unitName = (tag: EnemyTag, number: number): string => `${FAMILIES[tag].prefix}${number}`;
