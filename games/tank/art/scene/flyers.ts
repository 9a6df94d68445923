/*
 * Builds the four kinds of flying enemy and the clips that keep three of them moving; the flying
 * soldier takes his from his model's file instead. Each maker assembles the body from loose pieces
 * or a crew model, adds empty nodes where shots leave, and wraps it in a unit node with a marker.
 * The animators name clips from the record at the end, and those clips find rotors, propellers and
 * bodies by node name, so names must agree between the makers and the clips.
 */
import type { AnimationClip, Object3D } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import type { EnemyTag } from '../../battle/roster/families.ts';
import { PROPELLERS } from '../craft/bomber.ts';
import { DRONE_GUNS, DRONE_ROTORS } from '../craft/drone.ts';
import { MAIN_ROTOR, TAIL_ROTOR } from '../craft/helicopter.ts';
import { makeToyBits } from '../effects/bits.ts';
import { BOMBER, DRONE, HELICOPTER } from '../parts/craft.ts';
import { soldierFile } from '../parts/files.ts';
import { makeCrew } from './crew.ts';
import { loosePiece, whole } from './loose.ts';
import { marker, unitName } from './marker.ts';
import { clip, moving, spinning, turning } from './motion.ts';

// Enemies in the air. They lean forward, so that the player sees their rotors.

const front = (tag: EnemyTag, number: number, at: Triple, ...children: Object3D[]) =>
  node(unitName(tag, number), at, marker(tag, number), ...children);
/**
 * Two empty nodes above the unit, at the heights given.
 */
const signs = (bar: number, text: number) => [node('Black', [0, bar, 0]), node('textPosNode', [0, text, 0])];

const FLYER_SIZE = 1.15;

/** A soldier with a jet pack made of drink bottles. */
export function makeFlyingSoldier(number: number, at: Triple): Object3D {
  const model = makeCrew('flyer', {
    name: 'flyer',
    first: 'Fly',
    muzzle: 'ShootPoint 3',
    size: FLYER_SIZE,
  });
  // The battle plays the clips on the unit itself.
  const { animator, ...extras } = model.userData;
  // The animator is taken off the model here and put on the unit below, so that one node alone
  // plays the clips. The model keeps its other extras, such as its collider and its body.
  model.userData = extras;
  // A child of the scaled model, so its place grows with it: 0.9 up becomes 1.035.
  model.add(node('ShootPoint 2', [0.2, 0.9, 0.95]));
  const flyer = front('airnpc', number, at, model, node('textPosNode', [0, 2.4, 0]));
  return withExtras(flyer, { animator: { ...animator, clips: soldierFile('flyer') } });
}

/**
 * The rotors' numbers follow DRONE_ROTORS, and the hovering clip builds the same names from the
 * same list. The two shot nodes take their places from DRONE_GUNS in order.
 */
export function makeDrone(number: number, at: Triple): Object3D {
  const rotors = DRONE_ROTORS.map((place, nth) =>
    loosePiece(DRONE.rotor, { name: `drone rotor ${nth}`, at: place, pivot: [0, 0, 0] }),
  );
  const names = rotors.map(({ name }) => name);
  const base = whole(
    node(
      'base',
      [0, 0, 0],
      marker('wurenji', number),
      ...DRONE.pieces.map((part) => loosePiece(part)),
      ...rotors,
      makeToyBits(),
      ...['ShootPoint (1) 1', 'ShootPoint 1'].map((name, nth) => node(name, DRONE_GUNS[nth])),
    ),
    names,
  );
  const drone = front('wurenji', number, at, base, ...signs(1.6, 1.3));
  return withExtras(drone, { animator: { first: 'drone hovers' } });
}

/**
 * Two animators work at once on nested nodes: the one on the base spins the propellers, the one on
 * the body above it sways the base. The shot nodes hang on the body beside the base, so they don't
 * sway with it.
 */
export function makeBomber(number: number, at: Triple): Object3D {
  const propellers = PROPELLERS.map(({ at: place }, nth) =>
    loosePiece(BOMBER.propellers[nth]!, { name: `propeller ${nth}`, at: place, pivot: [0, 0, 0] }),
  );
  const base = whole(
    node(
      'base',
      [0, 0, 0],
      marker('Combat', number),
      ...BOMBER.pieces.map((part) => loosePiece(part)),
      ...propellers,
      makeToyBits(),
    ),
    propellers.map(({ name }) => name),
  );
  // What whole left on the base is passed along again, so that adding the animator doesn't lose
  // it.
  withExtras(base, { ...base.userData, animator: { first: 'propellers turn' } });
  // The swaying clip moves the node called base, so its animator must sit on a node above that
  // one.
  const body = withExtras(
    node(
      'hongzhaji',
      [0, 0, 0],
      base,
      node('ShootPoint (2)', [0, -0.5, 2.5]),
      node('ShootPoint (1)', [2.9, -0.2, 0.6]),
      node('ShootPoint', [-2.9, -0.2, 0.6]),
    ),
    { animator: { first: 'bomber sways' } },
  );
  return front('Combat', number, at, body, ...signs(3, 2.4));
}

/** Where the gunners sit, and how the middle of their reach is turned: each looks out at his side. */
const SEATS = { left: [1.35, -0.98, 0.1] as Triple, right: [-1.35, -0.98, 0.1] as Triple };

/** The middle of the rocket soldier's reach: hovering, the helicopter shows the player its nose and some of his side. */
const ROCKETS_TURNED = -66;

/**
 * Hands the node back, so that it can be turned in the middle of a list of children.
 */
const turnedBy = (degrees: number, made: Object3D): Object3D => {
  made.rotation.y = (degrees * Math.PI) / 180;
  return made;
};

/**
 * Two soldiers sit at opposite sides. A turn of 90 degrees points the gunner's forward z along
 * positive x, where the left seat is, and -90 points the rocket soldier the other way, so both
 * face outwards.
 */
export function makeHelicopter(number: number, at: Triple): Object3D {
  const rotor = loosePiece(HELICOPTER.rotor, { name: 'main rotor', at: MAIN_ROTOR, pivot: [0, 0, 0] });
  const tail = loosePiece(HELICOPTER.tailRotor, { name: 'tail rotor', at: TAIL_ROTOR, pivot: [0, 0, 0] });
  const gunner = makeCrew('rifle', { name: 'Enemy_Npc', first: 'Sit', muzzle: 'ShootPoint' });
  // The gunner hangs inside the turned gun node, and that inside the container at his seat, so he
  // is carried along when either turns. His own place is left out, as the seat already gives it.
  const gun = node(
    'GunContainer',
    SEATS.left,
    marker('npcAir', number),
    node('v'),
    turnedBy(90, node('you')),
    turnedBy(90, node('Pulemet', [0, 0, 0], marker('npcAir', number), gunner)),
  );
  // When Fire is asked for, he plays SitFire once, which keeps him in his seat instead of standing
  // up to shoot.
  const rocket = makeCrew('rocket', {
    name: 'Enemy_RPGNpc',
    at: SEATS.right,
    turned: -90,
    first: 'Sit',
    states: { Fire: { clip: 'SitFire', loop: false } },
    muzzle: 'nFire',
  });
  // The names are read from the nodes, rotors and both soldiers' holders alike, so this list
  // follows a rename; the spinning clips below spell the rotor names out and do not.
  const pieces = whole(
    node(
      'vertolet 1 2',
      [0, 0, 0],
      marker('npcAir', number),
      ...HELICOPTER.pieces.map((part) => loosePiece(part)),
      rotor,
      tail,
      gun,
      node('npcv', SEATS.right),
      turnedBy(ROCKETS_TURNED, node('zou', SEATS.right)),
      rocket,
      makeToyBits(),
    ),
    [rotor, tail, gun, rocket].map(({ name }) => name),
  );
  // Sits above the pieces, so that its clip can reach both rotors by name.
  const copter = withExtras(node('Copter', [0, 0, 0], pieces), { animator: { first: 'helicopter flies' } });
  return front('npcAir', number, at, copter, ...signs(2.6, 2.2));
}

/** How they hang in the air, by the units that play it. */
export const FLYING_CLIPS: Record<'wurenji' | 'Combat' | 'npcAir', AnimationClip[]> = {
  wurenji: [clip('drone hovers', ...DRONE_ROTORS.map((_, nth) => spinning(`drone rotor ${nth}`, 1, 0.24)))],
  Combat: [
    clip('propellers turn', ...PROPELLERS.map((_, nth) => spinning(`propeller ${nth}`, 2, 0.3))),
    clip(
      'bomber sways',
      turning('base', [
        [0, [10, 0, 4]],
        [1.4, [7, 0, -1]],
        [2.6, [10, 0, -4]],
        [4, [12, 0, 1]],
        [5.2, [10, 0, 4]],
      ]),
      moving('base', [
        [0, [0, 0, 0]],
        [1.3, [0, 0.25, 0]],
        [3.9, [0, -0.25, 0]],
        [5.2, [0, 0, 0]],
      ]),
    ),
  ],
  npcAir: [clip('helicopter flies', spinning('main rotor', 1, 0.42), spinning('tail rotor', 0, 0.21))],
};
