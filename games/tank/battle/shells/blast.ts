import type { Object3D, Vector3 } from 'three';
import { Body } from '../../../../engine/bodies/Body.ts';
import { getScript, setActive } from '../../../../engine/script/life.ts';
import { copyNode } from '../../../../engine/world/copy.ts';
import { comeOff } from '../../world/Whole.ts';
import { cengJi } from '../buildings/storeys.ts';
import { shaota } from '../buildings/tower.ts';
import { blowAway } from '../damage/wreck.ts';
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
    if (tagOf(unit) === 'boos' && getScript(node, Body)) knockOff(level, node);
    if (unit === spared || reached.includes(unit)) return;
    reached.push(unit);
    level.attackEnemy(unit, power, source, from);
  } else if (FLUNG.has(node.name)) blowAway([node], { solidAfter: 300 });
  else {
    cengJi(node, blow);
    shaota(node, blow);
  }
}

/** A piece of the boss flies off: a copy of it, since he needs his own for the next hit. */
function knockOff(level: LevelDirector, piece: Object3D): void {
  comeOff(piece);
  const copy = copyNode(piece);
  level.owner.attach(copy);
  piece.updateWorldMatrix(true, false);
  piece.matrixWorld.decompose(copy.position, copy.quaternion, copy.scale);
  setActive(piece, false);
  blowAway([copy], { solidAfter: 300 });
}
