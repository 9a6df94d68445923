import type { Object3D } from 'three';
import type { AnimatorExtras, Triple } from '../../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import type { Who } from '../people/looks.ts';
import { makePerson, SIZE } from '../people/model.ts';
import { FACE, group } from '../scene/places.ts';
import { PEOPLE_STATES } from './files.ts';
import { makeSpot } from './spot.ts';

// Everybody, with the nodes by which the game knows his kind.

/** Rolls stand on a handyman's cap: the place, seen from the joint of his neck. */
const CAP: Triple = [0, 22.6 * SIZE, -0.4 * SIZE];

type States = Record<string, { clip: string }>;
const WITH_BROOM: States = { Idle: { clip: 'BroomIdle' }, Walk: { clip: 'BroomWalk' } };

/** Somebody's body, which stands there until the game says more. */
export function makeBody(who: Who, states: States = {}, ...more: Object3D[]): Object3D {
  const animator: AnimatorExtras = { first: 'Idle', states: { ...PEOPLE_STATES, ...states } };
  return withExtras(makePerson(who, makeSpot(), ...more), { animator });
}

/** Whoever walks about. His body lies two nodes below "MeshNode", where clips are played. */
const walker = (name: string, ...bodies: Object3D[]): Object3D =>
  node(name, [0, 0, 0], node('FaceCheck', FACE), group('MeshNode', ...bodies));

const guest = (number: number, body: string, who: Who): Object3D =>
  walker(`npc_00${number}`, group(body, makeBody(who)));

const staff = (name: string, who: Who, idle: string): Object3D =>
  node(name, [0, 0, 0], makeBody(who, { Idle: { clip: idle } }));

function makeHandyman(): Object3D {
  const body = makeBody('handyman');
  // What he carries moves with his head.
  body.getObjectByName('head')!.add(node('HandNode', CAP));
  body.name = 'NPC1';
  return walker('Handyman', body);
}

function makeHonoured(): Object3D {
  const body = makeBody('king');
  body.name = 'VIPNpc';
  return node('Vip', [0, 0, 0], node('FaceNode', FACE), group('VipNpc', body));
}

export const makePeople = (): Object3D[] => [
  group(
    'CustomerRoot',
    guest(1, 'NPC01', 'swimmer'),
    guest(2, 'Npc02', 'bee'),
    guest(3, 'Npc03', 'crocodile'),
    guest(4, 'Npc06', 'astronaut'),
  ),
  walker('Cleaner'),
  group(
    'CleanerRoot',
    ...([1, 2, 3, 4] as const).map((level) =>
      group(`BaoJie${level}`, makeBody(`cleaner${level}`, WITH_BROOM)),
    ),
  ),
  group(
    'RoleRoot',
    staff('Waiter', 'waiter', 'Serve'),
    staff('ParkingMan', 'parker', 'Signal'),
    makeHonoured(),
  ),
  makeHandyman(),
];
