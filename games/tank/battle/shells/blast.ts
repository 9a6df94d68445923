import type { Object3D, Vector3 } from 'three';
import { Body } from '../../../../engine/bodies/Body.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { cengJi } from '../buildings/storeys.ts';
import { shaota } from '../buildings/tower.ts';
import { blowAway, knockOff } from '../damage/wreck.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { tagOf, unitBehind } from '../roster/trace.ts';
import { FLUNG } from './names.ts';

/** A blast: whose it is, where it came from, and what it does to units. */
export interface Blow {
  level: LevelDirector;
  source: Object3D;
  from: Vector3;
  power: number;
}

/** What a blast does to a collider in its reach. `reached` are the units that it has hurt; `spared` was hit directly. */
export function blastNode(node: Object3D, blow: Blow, reached: Object3D[], spared: Object3D | null): void {
  const { level, source, from, power } = blow;
  if (level.setOffBarrel(node.parent)) return;
  const unit = unitBehind(level, node);
  if (unit) {
    if (tagOf(unit) === 'boos' && getScript(node, Body)) knockOff(level.owner, node);
    if (unit === spared || reached.includes(unit)) return;
    reached.push(unit);
    level.attackEnemy(unit, power, source, from);
  } else if (FLUNG.has(node.name)) blowAway([node], { solidAfter: 300 });
  else {
    cengJi(node, blow);
    shaota(node, blow);
  }
}
