/*
 * Builds an enemy tank from nested loose pieces: the cannon hangs in the turret, and the turret in
 * the base beside the hull parts. Turning an outer piece therefore carries the inner ones, and
 * each piece is placed as seen from the pivot of the one that holds it.
 */
import type { Object3D } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import { makeToyBits } from '../effects/bits.ts';
import { HULL_PARTS, RACK_ROCKET, TOP_PARTS } from '../parts/foeTanks.ts';
import { type FoeTank, ROCKET_AT, ROCKETS, TOPS } from '../tanks/foes.ts';
import { DUST } from './dust.ts';
import { loosePiece, minus, plus, whole } from './loose.ts';
import { marker, unitName } from './marker.ts';

/** The turret turns about this point. */
const TURNS_AT: Triple = [0, 1.75, 0];

/** An enemy tank as the battle reads it: hull, turret and gun are drawn as a mesh each until it breaks. */
export function makeTank(kind: FoeTank, number: number, at: Triple, facing: number): Object3D {
  const { turret, gun } = TOP_PARTS[kind];
  const { joint, muzzle } = TOPS[kind];
  // Makes a new marker at each call, because a three.js node has one parent and adding it
  // elsewhere would take it away from the first.
  const mark = () => marker(kind, number);
  // The turret's node sits at TURNS_AT, so the joint is measured from there: a joint at height 2
  // gives 0.25. The gun is drawn about its own joint, hence the zero pivot.
  const cannon = loosePiece(gun, {
    name: 'Cannon',
    at: minus(joint, TURNS_AT),
    pivot: [0, 0, 0],
    children: [node('FirePoint', muzzle), ...(kind === 'tank16' ? makeRack() : [])],
    boxes: [[gun.middle, gun.size], ...(kind === 'tank16' ? [rackBox()] : [])],
  });
  const tower = loosePiece(turret, { name: 'Tank_tower', pivot: TURNS_AT, children: [mark(), cannon] });
  const tank = node(
    unitName(kind, number),
    at,
    mark(),
    whole(
      node('base', [0, 0, 0], mark(), ...HULL_PARTS.map((part) => loosePiece(part)), tower, makeToyBits()),
      ['Tank_tower'],
    ),
    node('Black', [0, 3.5, 0]),
    node('textPosNode', [0, 3, 0]),
    ...[1, -1].map((side, nth) =>
      withExtras(node(`E1_${nth}`, [side * 0.93, 0.15, -1.4]), { particles: DUST, off: true }),
    ),
  );
  tank.rotation.y = (facing * Math.PI) / 180;
  return tank;
}

/** Round the rockets, which lie on top of everything. */
function rackBox(): [middle: Triple, size: Triple] {
  const { middle, size } = RACK_ROCKET;
  // The width grows by the distance between the outer rockets: at -0.5, 0 and 0.5, rockets 0.2
  // wide need 1.2. This counts on ROCKETS rising from left to right and lying evenly about the
  // middle.
  return [plus(middle, [0, ROCKET_AT.y, ROCKET_AT.z]), plus(size, [ROCKETS.at(-1)! - ROCKETS[0]!, 0, 0])];
}

/** Three rockets, and where each leaves. */
function makeRack(): Object3D[] {
  const places = ROCKETS.map((x): Triple => [x, ROCKET_AT.y, ROCKET_AT.z]);
  return [
    node('ZD', [0, 0, 0], ...places.map((place) => node('rocket', place, RACK_ROCKET.show()))),
    ...places.map((place, nth) => node(`Missile_00${nth + 1}`, place)),
  ];
}
