/*
 * Turns the coordinates of the plan into a tree of named nodes, with boxes for what is seen and
 * colliders for what blocks or is stepped on. Small builders make blocks, spots, walls and signs;
 * larger ones join these into rooms, toilets, wings and the lobby, and plainHotel hangs them all
 * into a new World and gives it its camera. Groups stay at the origin, so that a place from the
 * plan can be used at nearly any depth; only what hangs below a spot is measured from that spot.
 * plainModels builds a tree of its own, apart from the world. Both share one cube and one material
 * for each colour.
 */
import {
  BoxGeometry,
  Color,
  HemisphereLight,
  Mesh,
  MeshLambertMaterial,
  type Object3D,
  PerspectiveCamera,
} from 'three';
import { addScript } from '../../../../engine/script/life.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import type { Triple } from '../../../../engine/world/extras.ts';
import { World } from '../../../../engine/world/World.ts';
import { node, off, solid } from '../../battle/testing/parts.ts';
import { DESK, OFFERS, PARK, PLAYER, STORE, TRASH, VIP } from '../art/plan/lobby.ts';
import type { Room } from '../art/plan/rooms.ts';
import type { Area, Line, Spot } from '../art/plan/Spot.ts';
import type { Toilet } from '../art/plan/toilets.ts';
import { BOARD_THICK, BOARDS, CLOSED, FENCE, THICK, WALLS } from '../art/plan/walls.ts';
import { type Post, WING_SIGNS, WINGS, type Wing } from '../art/plan/wings.ts';

// The hotel in boxes, straight from its plan: it has all the nodes that the game looks for, and nothing else.

const cube = new BoxGeometry();
/**
 * Keyed by the colour as it is written. Blocks of one colour share the material, so a change to it
 * shows on all of them.
 */
const inks = new Map<string, MeshLambertMaterial>();
const ink = (color: string) => {
  if (!inks.has(color)) inks.set(color, new MeshLambertMaterial({ color: new Color(color) }));
  return inks.get(color)!;
};
/**
 * Stretches the shared unit cube by its scale. `at` is the middle of the box: one that is 0.5 high
 * needs y = 0.25 to stand on the floor.
 */
function block(name: string, color: string, size: Triple, at: Triple = [0, 0, 0]): Mesh {
  const made = new Mesh(cube, ink(color));
  made.name = name;
  made.scale.set(...size);
  made.position.set(...at);
  return made;
}

/** A group that stands in the middle of the hotel, so that all places are those of the plan. */
const group = (name: string, ...children: Object3D[]) => node(name, [0, 0, 0], ...children);
/**
 * Children count from this spot, not from the middle of the hotel. A place from the plan put below
 * it would be moved twice.
 */
const spot = (name: string, [x, z]: Spot, ...children: Object3D[]) => node(name, [x, 0, z], ...children);
/**
 * Names count from 1 in the order of the plan: prefix "p" gives p1, p2 and so on.
 */
const spots = (name: string, prefix: string, all: Spot[]) =>
  group(name, ...all.map((at, number) => spot(`${prefix}${number + 1}`, at)));

/**
 * Meant for lines along x or z; a slanting one would become a box over its whole extent. Each end
 * reaches half a thickness further, which closes the corners: [0, 0, 4, 0] with thickness 0.2
 * gives a box 4.2 by 0.2 around (2, 0).
 */
function wall(name: string, [x0, z0, x1, z1]: Line, thick: number, color = '#fff1d6'): Object3D {
  const size: Triple = [Math.abs(x1 - x0) + thick, 1.4, Math.abs(z1 - z0) + thick];
  const made = node(name, [(x0 + x1) / 2, 0.7, (z0 + z1) / 2]);
  addScript(made, Collider, { size });
  made.add(block('look', color, size));
  return made;
}
/**
 * A wall that belongs to several ids is built once for each of them, so it is there as soon as one
 * of its owners is shown.
 */
const wallsOf = (id: string): Object3D[] => [
  ...WALLS.filter(({ of }) => of.includes(id)).map(({ line }) => wall('SM_Wall_1X', line, THICK)),
  ...BOARDS.filter(({ of }) => of.includes(id)).map(({ line }) => wall('SM_Wall_1X', line, BOARD_THICK)),
];
/**
 * The area gives its middle first, then its width and depth. The box reaches from the floor to a
 * height of 1.
 */
const trigger = (name: string, [x, z, wide, deep]: Area): Object3D =>
  solid(name, [wide, 1, deep], [x, 0.5, z], true);

/** A sign's root, its tile, and below that what the player stands on and the digits. */
function sign(root: string, triggerName: string, at: Spot, color: string): Object3D {
  // Each of the four slots gets all twelve glyphs as nodes named by their character, 48 in all, so
  // that a number can be shown by choosing one glyph in each slot.
  const glyphs = [...'0123456789DK'];
  const digits = group(
    'Number',
    ...[0, 1, 2, 3].map((slot) => group(`${slot}`, ...glyphs.map((each) => node(each)))),
  );
  // The spot carries the place, so the tile and the trigger are set around zero. With `trigger`,
  // which takes places of the plan, the sign's place would count twice.
  const tile = spot(
    'sign',
    at,
    block('tile', color, [1.1, 0.06, 1.1]),
    solid(triggerName, [0.9, 1, 0.9], [0, 0.5, 0], true),
    digits,
  );
  return group(root, tile);
}
const buildSign = (at: Spot) => sign('buildeRoot', 'buildTrigger', at, '#3fc46a');
const upgradeSign = (at: Spot) => sign('upgradeRoot', 'upgradeTrigger', at, '#3f9df0');
const employSign = (at: Spot) => sign('buyRoot', 'employTrigger', at, '#ff8a2a');

/**
 * Callers take only the children and hang them below a barRoot of their own that stands at the
 * right place. They spread them into arguments first, since adding a node elsewhere takes it out
 * of the list it came from.
 */
const bar = () =>
  group('barRoot', group('Londing', block('Cleaner', '#ff8a2a', [0.5, 0.1, 0.5], [0, 1.6, 0])));

/**
 * Builds the same props at the same places for whatever style is asked for; only the colour tells
 * the styles apart.
 */
function furniture(name: string, { props }: Room, color: string): Object3D {
  const things = props.map(({ name: thing, at, check, path }) =>
    group(
      thing,
      spot('checkNode', check),
      spot('barRoot', at, ...bar().children),
      spots('pathRoot', 'p', path),
      spot('aniRoot', at, block(thing, color, [0.6, 0.5, 0.6], [0, 0.25, 0])),
    ),
  );
  return group(name, group('aniRoot', group('cleanRoot', ...things)));
}

function room(plan: Room): Object3D {
  const { id, middle, gate, bed, out, build, upgrade } = plan;
  const looks = ['#5bb8f5', '#7ed36a', '#f58ab8'];
  // Level 1 has a single style, levels 2 and 3 have three, so a room holds seven full sets of
  // furniture at once: 1 + 3 + 3.
  const levels = [1, 2, 3].map((level) =>
    group(
      `level${level}`,
      ...looks.slice(0, level === 1 ? 1 : 3).map((look, at) => furniture(`style${at}`, plan, look)),
    ),
  );
  // Reaches from 0 to 0.02, while the top of the ground lies at -0.01, so the two never share a
  // plane and cannot flicker.
  const floor = block('floor', '#c98a58', [4.4, 0.02, 4.4], [middle[0], 0.01, middle[1]]);
  return group(
    id,
    group(
      'pathRoot',
      group('inRoot', spot('gateNode', gate), spot('bedNode', bed)),
      group('outRoot', spot('corridorNode', out)),
    ),
    node('LevelView', [middle[0], -5.75, middle[1] - 1.8]),
    spot('SnoreNode', bed),
    buildSign(build),
    upgradeSign(upgrade),
    group(
      'showRoot',
      group('cleanSign'),
      group('noBuild'),
      group('buildShow', floor, ...wallsOf(id), group('showRoot', ...levels)),
    ),
  );
}

/**
 * Three lists are made from the same cubicles and belong together by their index, though each
 * counts in its own way: the first cubicle is cubicle0, paperNode1 and "wc", the second cubicle1,
 * paperNode2 and "wc (1)".
 */
function toilet({ id, middle, out, entrance, line, cubicles, pile, build }: Toilet): Object3D {
  const floor = block('floor', '#9adfe0', [4.4, 0.02, 4.4], [middle[0], 0.01, middle[1]]);
  return group(
    id,
    group('showRoot', group('noBuild'), group('buildShow', floor, ...wallsOf(id))),
    buildSign(build),
    spots('lineRoot', 'p', line),
    group('pathRoot', group('outRoot', spot('corridorNode', out))),
    spot('decoRoot', entrance),
    group(
      'paperRoot',
      ...cubicles.map(({ check, stand }, at) =>
        group(
          `cubicle${at}`,
          spot('checkNode', check),
          spot('standNode', stand),
          group('aniRoot', group('Cabin2')),
        ),
      ),
    ),
    ...cubicles.map(({ paper }, at) =>
      group(`paperNode${at + 1}`, spot('checkNode', paper), group('jinzhi'), group('Stripe')),
    ),
    ...cubicles.map(({ landing }, at) => spot(at === 0 ? 'wc' : `wc (${at})`, landing)),
    money(pile, 'toiletMoney'),
  );
}

function money(at: Spot, triggerName: string): Object3D {
  // Three rows of three around the middle of the pile, filled along x first: slot 0 lies at
  // (-0.42, -0.42), slot 4 in the middle, slot 5 at (0.42, 0).
  const slots = Array.from({ length: 9 }, (_, each) =>
    node(`${each}`, [((each % 3) - 1) * 0.42, 0, (Math.floor(each / 3) - 1) * 0.42]),
  );
  const root = group('moneyRoot', spot('middle', at, group('target')), spot('pileRoot', at, ...slots));
  // Hangs on the root, which stays at the origin, because the area is given in places of the plan.
  root.add(trigger(triggerName, [...at, 1.5, 1.5]));
  return root;
}

function post({ id, stand, build, upgrade, employ }: Post): Object3D {
  return group(
    id,
    group('showRoot', group('noBuild'), group('buildShow')),
    buildSign(build),
    upgradeSign(upgrade),
    employSign(employ),
    spots('roleRoot', 'stand', stand),
  );
}

/**
 * A wing with an entry in CLOSED gets a barrier below noBuild; for others that group is empty.
 * Without a sign place of its own, the sign stands at the first point of the path, which therefore
 * must not be empty. This function and `room` go straight into `map`, so a second parameter would
 * receive the index.
 */
function wing({ id, path, rooms, toilet: toilets, post: cleaners }: Wing): Object3D {
  const closed = CLOSED[id];
  return group(
    id,
    group('hotelRoomRoot', ...rooms.map(room)),
    group('toiletRoot', toilet(toilets)),
    group('cleanerRoot', post(cleaners), ...[]),
    group('noBuild', ...(closed ? [wall('Wall', closed, THICK, '#ff8a2a')] : [])),
    buildSign(WING_SIGNS[id] ?? path[0]!),
    group('lockRoot'),
    spots('inPath1', 'pos', path),
  );
}

/**
 * The bar stands where the first in line stands, so the line needs at least one place.
 */
function counter(name: string, { waiter, line }: { waiter: Spot; line: Spot[] }): Object3D {
  return group(
    name,
    spot('waiterPos', waiter),
    spots('lineRoot', 'p', line),
    spot('barRoot', line[0]!, ...bar().children),
  );
}

/**
 * group1 goes with inPath1, group2 with inPath2: both are numbered from the same list.
 */
function desk(): Object3D {
  const [x, z, wide, deep] = DESK.desk;
  return group(
    'reception1',
    employSign(DESK.employ),
    ...DESK.groups.map((each, at) => counter(`group${at + 1}`, each)),
    ...DESK.groups.map(({ path }, at) => spots(`inPath${at + 1}`, 'pos', path)),
    spots('outPath1', 'pos', DESK.outPath),
    money(DESK.pile, 'ReceptionMoney'),
    trigger('receptionTrigger', DESK.trigger),
    block('desk', '#f0605a', [wide, 0.8, deep], [x, 0.4, z]),
  );
}

function parking(): Object3D {
  return group(
    'parking1',
    group('showRoot', group('noBuild'), group('buildShow', group('aniRoot'))),
    buildSign(PARK.build),
    employSign(PARK.employ),
    ...PARK.groups.map((each, at) => counter(`group${at + 1}`, each)),
    spot('carSwpan', PARK.street),
    spot('end', PARK.end),
    money(PARK.pile, 'ParkingMoney'),
    trigger('parkingTrigger', PARK.trigger),
  );
}

function storeroom(): Object3D {
  // Places count from the rack: roll0 is right above it, roll6 is 1.8 further along x.
  const rolls = Array.from({ length: 7 }, (_, at) => node(`roll${at}`, [at * 0.3, 0.8, 0]));
  return group(
    'storeroom1',
    group('noBuild'),
    group('buildShow'),
    employSign(STORE.employ),
    spot('checkNode', STORE.check),
    spot('RackToiletPaper', STORE.rack, ...rolls),
    spot('ring', STORE.ring),
  );
}

function rig(): Object3D {
  const camera = new PerspectiveCamera(60, 0.56, 0.1, 200);
  camera.name = 'Main Camera';
  const arm = node('Camera', [0, 12, 9], node('Main Camera', [0, 0, 0], camera));
  // The camera looks along its own -z, so this tilt of about 53 degrees points it from 12 up and 9
  // back exactly at the rig's origin, 15 units away, where the player starts.
  arm.rotation.x = -Math.atan2(12, 9);
  return node('Camera', [PLAYER[0], 0, PLAYER[1]], arm);
}

const person = (name: string, color: string, ...parts: Object3D[]) =>
  node(
    name,
    [0, 0, 0],
    node('FaceCheck', [0, 0.9, 0]),
    group('MeshNode', block('body', color, [0.5, 1.2, 0.4], [0, 0.6, 0])),
    ...parts,
  );

function player(): Object3D {
  const made = person('Player', '#f04040', node('collectNode', [0, 0.9, 0]), node('headNode', [0, 1.8, 0]));
  made.position.set(PLAYER[0], 0, PLAYER[1]);
  return made;
}

function offers(): Object3D {
  // Offers whose name begins with Zaiju hold all three rides at once; the others are bare spots.
  const rides = ['DuLunChe', 'MuMa', 'FeiTanModel'];
  return group(
    'Daoju',
    ...Object.entries(OFFERS).map(([name, at]) =>
      spot(name, at, ...(name.startsWith('Zaiju') ? rides.map((ride) => node(ride)) : [])),
    ),
  );
}

/** A new hotel of boxes, with nobody in it yet. */
export function plainHotel(): World {
  const world = new World();
  // The second capital in "FloorСorridor_02 (7)" is a Cyrillic letter. Typed anew in Latin it
  // looks the same but is a different name.
  world.add(
    new HemisphereLight('#ffffff', '#b0a090', 3),
    rig(),
    player(),
    block('ground', '#8fdc6a', [60, 0.1, 80], [0, -0.06, -8]),
    spot('levelCustomerNode', DESK.street),
    ...wallsOf('house'),
    ...FENCE.map((line) => wall('Wall', line, 0.1, '#5bbf4a')),
    group('Dating', ...[1, 2, 3].map((level) => off(node(`Zhuangshi${level}`)))),
    spot('TrashCan', TRASH.at),
    node('FloorСorridor_02 (7)', [0, 0, -26.8]),
    group('hotelZoneRoot', ...WINGS.map(wing)),
    group('receptionRoot', desk()),
    group('storeroomRoot', storeroom()),
    group('parkingRoot', parking()),
    group(
      'VipRoot',
      spot('rolePath', VIP.toWings),
      spot('trigger', VIP.marker),
      spot('vipPos', VIP.back),
      spots('inPath', 'pos', VIP.inPath),
      spots('outPath', 'pos', VIP.outPath),
    ),
    offers(),
  );
  // Has to come after the rig was added. With a second perspective camera in the tree, the one
  // visited last would win.
  world.traverse((each) => {
    if (each instanceof PerspectiveCamera) world.camera = each;
  });
  return world;
}

/** Everybody and everything that comes and goes, in boxes. */
export function plainModels(): Object3D {
  const coin = (name: string) =>
    node(name, [0, 0, 0], block('coin', '#ffc926', [0.3, 0.14, 0.3], [0, 0.07, 0]));
  const dropped = coin('ThrowGold');
  // Twice as wide as the coin and 1 high from the floor up, so the coin is touched before its box
  // is reached.
  addScript(dropped, Collider, { size: [0.6, 1, 0.6], at: [0, 0.5, 0], trigger: true });
  const car = (name: string, color: string) =>
    node(name, [0, 0, 0], block('body', color, [1.2, 0.9, 2], [0, 0.45, 0]));
  // The customers' names come from the order of the colours, npc_001 to npc_004; a colour added at
  // the end leaves the others their names.
  return group(
    'models',
    person('Cleaner', '#2fb0a0'),
    group('CleanerRoot', ...[1, 2, 3, 4].map((level) => node(`BaoJie${level}`))),
    group(
      'CustomerRoot',
      ...['#4fb6f5', '#7ed36a', '#ffd23f', '#ffffff'].map((color, at) => person(`npc_00${at + 1}`, color)),
    ),
    group('RoleRoot', person('Waiter', '#3050a0'), person('ParkingMan', '#304070'), person('Vip', '#b040d0')),
    person('Handyman', '#f09030', node('HandNode', [0, 1.4, 0])),
    group('CarRoot', car('Car1', '#f0605a'), car('Car2', '#ffc926')),
    group('PropRoot', coin('Dollars'), dropped),
    node('GuideSign', [0, 0, 0], block('arrow', '#3fc46a', [0.3, 0.6, 0.3], [0, 2, 0])),
    group('jiantou', block('arrow', '#ff8a2a', [0.2, 0.02, 0.3])),
    group('FX', node('E1'), node('E1_1'), node('E2')),
  );
}
