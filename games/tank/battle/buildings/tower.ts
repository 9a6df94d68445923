import type { Object3D } from 'three';
import { setActive } from '../../../../engine/script/life.ts';
import { blowAway, getNpcChip } from '../damage/wreck.ts';
import { endLater } from '../effects.ts';
import { partNamed } from '../find.ts';
import { nameIn } from '../roster/trace.ts';
import type { Blow } from '../shells/blast.ts';
import { crush } from './storeys.ts';

/** Milliseconds that the fallen tower lies about. */
const LIES = 4000;

/** A blast that reaches the watch tower topples it, with whoever stands on it. */
export function shaota(node: Object3D, blow: Blow): void {
  const [tower] = blow.level.shaota;
  if (!tower || node.name !== 'shaoTa') return;
  blow.level.shaota = [];
  const model = partNamed(tower, 'Tower');
  if (model) setActive(model, false);
  blowAway(getNpcChip(tower) ?? [], { solidAfter: 300, goneAfter: LIES });
  endLater(tower, LIES);
  crush(nameIn(tower, 'npcname', 'str'), blow);
}
