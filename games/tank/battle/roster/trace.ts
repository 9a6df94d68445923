import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { partNamed } from '../find.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import type { UnitTypeTag } from './families.ts';

/** What kind of unit a node is. */
export function tagOf(unit: Object3D): UnitTypeTag | undefined {
  return childNamed(unit, 'chack')?.children[0]?.name as UnitTypeTag | undefined;
}

/** The living enemy that a collider belongs to. The marker beside the collider has the enemy's name in two parts. */
export function unitBehind(level: LevelDirector, { parent }: Object3D): Object3D | undefined {
  const marker = parent && childNamed(parent, 'chack');
  const name = marker && nameIn(marker, 'npcName', 'str');
  return name === undefined ? undefined : level.npcs.filter((unit) => unit.name === name).at(-1);
}

/** A unit's name, kept as the names of the first children of two nodes. */
export function nameIn(marker: Object3D, first: string, second: string): string | undefined {
  const parts = [first, second].map((name) => partNamed(marker, name)?.children[0]?.name);
  return parts.includes(undefined) ? undefined : parts.join('');
}
