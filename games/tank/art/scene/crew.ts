import type { Object3D } from 'three';
import type { AnimatorExtras, Triple } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import { makeRescue } from '../effects/rescue.ts';
import { soldierFile } from '../parts/files.ts';
import { PEOPLE } from '../people/model.ts';
import { SOLDIERS, type SoldierKind } from '../people/soldiers.ts';

interface Crew {
  /** The name by which the battle finds him. */
  name: string;
  at?: Triple;
  /** Degrees that he is turned to his left. */
  turned?: number;
  /** The move that he begins with. */
  first: string;
  states?: AnimatorExtras['states'];
  /** Name of the node where his shots leave. */
  muzzle?: string;
  size?: number;
}

const TALL = 1.8;

/** A soldier's model, which is thrown away when he is hit. */
export function makeCrew(kind: SoldierKind, crew: Crew): Object3D {
  const { name, at, turned = 0, first, states = {}, muzzle = 'FirePoint', size = 1 } = crew;
  const place = SOLDIERS[kind].muzzle.map((part) => part * PEOPLE) as Triple;
  const file = soldierFile(kind);
  const model = withExtras(node(name, at, node(muzzle, place), ...makeRescue()), {
    animator: { clips: file, first, states },
    shows: { file, node: kind },
    collider: { shape: 'box', size: [0.95, TALL, 0.95], at: [0, TALL / 2, 0], trigger: true },
    body: { kinematic: true },
    scripts: [{ is: 'Tumble' }],
  });
  model.rotation.y = (turned * Math.PI) / 180;
  model.scale.setScalar(size);
  return model;
}
