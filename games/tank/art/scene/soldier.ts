import type { Object3D } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node } from '../../../../tools/art/nodes.ts';
import { makeCrew } from './crew.ts';
import { marker, unitName } from './marker.ts';

/** Soldiers on foot: with a pop-gun, or with a rocket on the shoulder. */
export type FootSoldier = 'rifle' | 'rocket';
export const TAGS = { rifle: 'aknpc', rocket: 'rpgnpc' } as const;
const MODELS = { rifle: 'Enemy_AKNpc', rocket: 'Enemy_RPGNpc' };

/** The pane that he shoots out before he fires, or what has the door that he comes through. */
export type Hideout = { house: number; pane: string } | { door: string };

const marksOf = (hideout: Hideout): Record<string, string> =>
  'door' in hideout ? hideout : { jianzhu: `Builbing${hideout.house}`, win: hideout.pane };

/** A soldier. His model comes first: it is what flies away. */
export function makeFootSoldier(
  kind: FootSoldier,
  number: number,
  at: Triple,
  facing: number,
  hideout?: Hideout,
): Object3D {
  const tag = TAGS[kind];
  const soldier = node(
    unitName(tag, number),
    at,
    makeCrew(kind, { name: MODELS[kind], first: 'Npc_baitou', states: { Fire: { loop: false } } }),
    marker(tag, number),
    node('textPosNode', [0, 2.2, 0]),
    ...Object.entries(hideout ? marksOf(hideout) : {}).map(([mark, name]) =>
      node(mark, [0, 0, 0], node(name)),
    ),
  );
  soldier.rotation.y = (facing * Math.PI) / 180;
  return soldier;
}
