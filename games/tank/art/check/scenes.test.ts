/*
 * Takes each level's scene and checks it against what the battle expects: named parts, markers,
 * playable moves, paths, lines of sight and rocket flights. Each test puts a fresh scene into the
 * shared `world`, which the helpers read, and `afterEach` ends it. `countUnits` turns the scene
 * into units, and the `faultsOf...` functions return sentences about what is wrong instead of
 * throwing, so one failing run lists the whole trouble of a level. The sight test first moves
 * units along their paths and then switches them on group by group, since enemies that are never
 * there together must not block each other.
 */
import { MathUtils, Mesh, Object3D, Raycaster, Vector3 } from 'three';
import { afterEach, beforeAll, describe, expect, it } from 'vitest';
import { loader } from '../../../../engine/load/loader.ts';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScripts, isActive, setActive } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { takeScene } from '../../../../engine/world/prefabs.ts';
import { castRayAll } from '../../../../engine/world/rays.ts';
import { endWorld, showWorld, type World } from '../../../../engine/world/World.ts';
import { TORN_OFF } from '../../battle/enemies/boss/BossEnd.ts';
import { type EnemyTag, FAMILIES } from '../../battle/roster/families.ts';
import { wavesFor } from '../../battle/roster/Wave.ts';
import { MissileFlight } from '../../battle/shells/MissileFlight.ts';
import { allLevels } from '../../battle/testing/realLevel.ts';
import { levelFile } from '../../scene/files.ts';
import { SceneUtil } from '../../scene/SceneUtil.ts';
import { unitName } from '../scene/marker.ts';
import '../../world/index.ts';

// The battle finds everything by name, and a name that is missing fails silently. Here each level says so.

const TAGS = Object.keys(FAMILIES) as EnemyTag[];

// Relative addresses resolve against this base, so it has to be in the document before `allLevels`
// is called below. The levels are awaited at the top because `describe.each` needs the finished
// list while the tests are being collected.
document.head.append(Object.assign(document.createElement('base'), { href: '/games/tank/' }));
const LEVELS = await allLevels();

/** What the battle asks of each kind, besides the marker. */
const PARTS: Record<EnemyTag, string[]> = {
  tank: ['base', 'Tank_tower', 'Cannon', 'FirePoint', 'Black', 'textPosNode', 'E1_0', 'E1_1'],
  tank6: ['base', 'Tank_tower', 'Cannon', 'FirePoint', 'Black', 'textPosNode', 'E1_0', 'E1_1'],
  tank16: ['base', 'Tank_tower', 'Cannon', 'ZD', 'Missile_001', 'Missile_002', 'Missile_003', 'Black'],
  aknpc: ['Enemy_AKNpc', 'FirePoint', 'textPosNode'],
  rpgnpc: ['Enemy_RPGNpc', 'FirePoint', 'textPosNode'],
  airnpc: ['ShootPoint 3', 'ShootPoint 2', 'textPosNode'],
  wurenji: ['base', 'ShootPoint (1) 1', 'ShootPoint 1', 'Black', 'textPosNode'],
  Combat: ['hongzhaji', 'base', 'ShootPoint (2)', 'ShootPoint (1)', 'ShootPoint', 'Black', 'textPosNode'],
  car: ['base', 'Enemy_Npc', 'Enemy_AKNpc', 'FirePoint', 'textPosNode', 'E1_0', 'E1_1'],
  npcAir: [
    ...['Copter', 'GunContainer', 'v', 'you', 'Pulemet', 'ShootPoint', 'npcv', 'zou', 'Enemy_Npc'],
    ...['Enemy_RPGNpc', 'nFire', 'Black', 'textPosNode', 'vertolet 1 2'],
  ],
  boos: [...['Head', 'rightEye', 'leftEye', 'Black', 'textPosNode', 'key'], ...TORN_OFF],
};
/** Where its moves are played, and which. */
const MOVES: Partial<Record<EnemyTag, [node: string, moves: string[]][]>> = {
  aknpc: [['Enemy_AKNpc', ['Npc_baitou', 'Npc_yidong', 'Fire', 'Npc_death']]],
  rpgnpc: [['Enemy_RPGNpc', ['Npc_baitou', 'Npc_yidong', 'Fire', 'Npc_death']]],
  car: [
    ['Enemy_Npc', ['Sit', 'Npc_death']],
    ['Enemy_AKNpc', ['Fire', 'Npc_death']],
  ],
  npcAir: [['Enemy_RPGNpc', ['Fire']]],
  boos: [['dinosaur', ['Idle', 'Walk', 'Die']]],
};
/** These never move without a path. */
const FLYERS: EnemyTag[] = ['airnpc', 'wurenji', 'Combat', 'npcAir'];
/**
 * Kinds that must have a path. For `aknpc` and `rpgnpc` a missing path is no fault, but a path
 * they do have is still checked.
 */
const WALKERS: EnemyTag[] = ['tank', 'tank6', 'tank16', 'car', 'boos', ...FLYERS];
/** A car's gunner fires between the fourth node of its path and the ninth. */
const CAR_NODES = 9;

/** Enemies stand so far from the player, in units: the scope comes nearer by 15, and shells fly 80. */
const [NEAREST, FARTHEST] = [17, 74];
/** The finger turns the view so far to each side, in degrees; some is left for what moves. */
const TURNS = 27;
/** The scope's zoom. */
const ZOOM = 15;
/** What shots of the player pass by. */
const PASSED = /^(Cube|lu|state|luEnd|guang|lutingliu|dengdai|playerHitPos|attackRange)$/;

/**
 * Set at the start of each test and read by nearly all helpers, so none of them may be called
 * before `takeScene` has filled it.
 */
let world: World;
afterEach(() => endWorld(world));

// A load that yields nothing true stops the run here with a hint, instead of letting the tests
// fail one by one on scenes that aren't there.
beforeAll(async () => {
  if (!(await loader.load(LEVELS.map(levelFile), { optional: true })))
    throw new Error('Run `npm run art` first');
});

const find = (node: Object3D, name: string) => SceneUtil.getNodeByName(node, name);
const placeOf = (node: Object3D) => node.getWorldPosition(new Vector3());

interface Unit {
  tag: EnemyTag;
  node: Object3D;
}

/** Units as the battle counts them: from 0 on, up to the first gap. */
const countUnits = (): Unit[] =>
  TAGS.flatMap((tag) => {
    // The length of `found` is also the next number to look for: after unit 0 is pushed it is 1.
    // With units 0, 1 and 3 the search for 2 finds nothing and ends the loop, so 3 stays out, and
    // `faultsOfNumbers` reports it.
    const found: Unit[] = [];
    for (let node = find(world, unitName(tag, 0)); node; node = find(world, unitName(tag, found.length)))
      found.push({ tag, node });
    return found;
  });

describe.each(LEVELS)('level %i', (level) => {
  it('has every name, marker and path that the battle asks for', () => {
    world = takeScene(levelFile(level));
    showWorld(world);
    const units = countUnits();
    // Without a single unit the checks for each unit below would have nothing to complain about
    // and would pass.
    expect(units.length).toBeGreaterThan(0);
    const faults = [
      ...faultsOfScene(),
      ...faultsOfNumbers(units),
      ...units.flatMap(faultsOfUnit),
      ...units.flatMap(faultsOfPath),
      ...faultsOfHouses(),
    ];
    // The set drops repeats, since some checks speak once for each point of a path with the same
    // words.
    expect([...new Set(faults)]).toEqual([]);
  });

  it('lets the player see and hit every enemy from where he stands', () => {
    world = takeScene(levelFile(level));
    letAllArrive();
    showWorld(world);
    // A raycast on a mesh uses its world matrix as it stands, so the places set by `letAllArrive`
    // have to be worked into the matrices before any ray is cast.
    world.updateMatrixWorld(true);
    const units = countUnits();
    const faults = togetherAmong(units).flatMap((there) => {
      // Units outside the group are switched off as well as those inside on, so nothing is left
      // over from the group before. The sight checks of a group must run before the next group is
      // switched.
      for (const unit of units) setActive(unit.node, there.includes(unit));
      return there.flatMap(faultsOfSight);
    });
    expect(faults).toEqual([]);
  });

  it('leaves rockets a free way over its houses', () => {
    world = takeScene(levelFile(level));
    showWorld(world);
    world.updateMatrixWorld(true);
    // `faultsOfRockets` takes the path and `Missile_002` of these tanks for granted and throws if
    // one is missing; the first test names such gaps in words.
    const tanks = countUnits().filter(({ tag }) => tag === 'tank16');
    expect([...new Set(tanks.flatMap(faultsOfRockets))]).toEqual([]);
  });
});

function faultsOfScene(): string[] {
  const faults: string[] = [];
  const need = (path: string) => {
    // Walks down from the world one name at a time. Once a step finds nothing the remaining names
    // are skipped, and the whole path is reported as missing.
    const node = path
      .split('/')
      .reduce<Object3D | undefined>((at, name) => at && childNamed(at, name), world);
    if (!node) faults.push(`no ${path}`);
    return node;
  };
  const rig = 'Camera/Camera/';
  for (const name of ['firePos', 'ForwardNode', 'fiinalPos', 'Main Camera/Main Camera']) need(rig + name);
  // Each of these nodes needs a first child, which gives the direction. A missing node is reported
  // twice, once by `need` and once here.
  for (const nth of [1, 2, 3])
    if (!need(`${rig}daodanfirePos/firePos${nth}`)?.children[0])
      faults.push(`firePos${nth} has no direction`);
  for (const [node, move] of [
    ['Camera', 'Lajin'],
    ['Camera/Camera', 'DouDong'],
  ] as const)
    faults.push(...faultsOfMoves(need(node), [move]));
  const player = need('Player');
  for (const nth of [1, 2, 3, 4, 5, 6]) {
    const skin = need(`Player/Players/Player${nth}`);
    if (skin && !find(skin, 'V_Base_Turret')) faults.push(`Player${nth} has no turret`);
  }
  for (const name of [
    'chack/player',
    'paoTaiLookPos',
    'MissRoot/MissFront',
    'MissRoot/MissTail',
    'MissRoot/MissTop',
  ])
    need(`Player/${name}`);
  const hit = player && find(player, 'playerHitPos');
  // If Player itself is missing, both sides are undefined and nothing more is said, as `need` has
  // already reported it.
  if (hit?.parent?.parent !== player) faults.push('playerHitPos is not two below Player');
  for (const name of ['attackPos', 'PlayerPos', 'Directional Light', 'Ground_Green', 'Hero_Building'])
    need(name);
  const fires = find(world, 'attackPos');
  // Forward is towards greater z, so `attackPos` must lie strictly beyond the player. Equal z
  // counts as behind.
  if (fires && player && placeOf(fires).z <= placeOf(player).z) faults.push('attackPos is behind the player');
  return faults;
}

/**
 * A move counts as playable if the animator's state bears its name right after `play`. The first
 * Animator on the node is the one asked, and it is left in the last move tried. A node that is
 * missing gives a fault too, so callers may pass on whatever their search returned.
 */
const faultsOfMoves = (node: Object3D | null | undefined, moves: string[]): string[] => {
  const [animator] = node ? getScripts(node, Animator) : [];
  if (!animator) return [`${node?.name} plays no moves`];
  return moves.flatMap((move) => {
    animator.play(move);
    return animator.state === move ? [] : [`${node!.name} can't play ${move}`];
  });
};

/** A unit behind a gap in the numbers, or a second one of the same name, would never be found. */
function faultsOfNumbers(units: Unit[]): string[] {
  // Compared by node and not by name, so a second node with the same name as a counted unit still
  // shows up as not counted.
  const counted = new Set(units.map(({ node }) => node));
  const faults: string[] = [];
  world.traverse((node) => {
    // A name counts as a unit's if it starts with the prefix of some kind and ends in an
    // underscore and digits. The `chack` child is asked for as well, because other nodes may have
    // such names.
    const isUnit = TAGS.some((tag) => node.name.startsWith(FAMILIES[tag].prefix) && /_\d+$/.test(node.name));
    if (isUnit && childNamed(node, 'chack') && !counted.has(node)) faults.push(`${node.name} is not counted`);
  });
  // The other way round: the search by name met a node without a marker, so the battle would take
  // the wrong thing for the unit.
  for (const { node } of units) if (!childNamed(node, 'chack')) faults.push(`${node.name} is something else`);
  return faults;
}

function faultsOfUnit({ tag, node: unit }: Unit): string[] {
  const faults = PARTS[tag].filter((name) => !find(unit, name)).map((name) => `${unit.name} has no ${name}`);
  const own = `${tag} ${unit.name}`;
  // The marker must spell out exactly the kind, a space and the unit's name, as `readMark` puts
  // them together.
  if (readMark(unit) !== own) faults.push(`${unit.name} is marked as ${readMark(unit)}`);
  let shapes = 0;
  unit.traverse((node) => {
    if (getScripts(node, Collider).length === 0) return;
    shapes++;
    // A hit is traced from the parent of the node that holds the collider, not from the unit. Each
    // node with a collider therefore needs a parent with its own `chack` child, and that must name
    // this unit; without one the mark is null and is reported.
    const mark = node.parent && readMark(node.parent);
    if (mark !== own) faults.push(`a hit on ${node.name} of ${unit.name} leads to ${mark}`);
  });
  if (shapes === 0) faults.push(`${unit.name} can't be hit`);
  for (const [name, moves] of MOVES[tag] ?? []) faults.push(...faultsOfMoves(find(unit, name), moves));
  // This kind is animated on the unit's own node, so it can't be listed in `MOVES`, which names
  // nodes inside a unit.
  if (tag === 'airnpc') faults.push(...faultsOfMoves(unit, ['Fly', 'Fire']));
  return faults;
}

/** Kind and name that a node's own marker holds. */
function readMark(node: Object3D): string | null {
  const mark = childNamed(node, 'chack');
  if (!mark) return null;
  const part = (name: string) => find(mark, name)?.children[0]?.name ?? '';
  // The values are kept as names of nodes: the marker's first child is the kind, and the first
  // children under `npcName` and `str` are joined without a gap to make the unit's name. A part
  // that is missing becomes empty text, so the result no longer matches and the caller reports it.
  return `${mark.children[0]?.name} ${part('npcName')}${part('str')}`;
}

function faultsOfPath({ tag, node: unit }: Unit): string[] {
  // The path is a sibling of its unit, named after it with `LuJing` at the end.
  const path = childNamed(unit.parent!, `${unit.name}LuJing`);
  if (!path) return WALKERS.includes(tag) ? [`${unit.name} has no path`] : [];
  const faults: string[] = [];
  const names = path.children.map(({ name }) => name);
  if (names.length < (tag === 'car' ? CAR_NODES : 1)) faults.push(`${path.name} is too short`);
  // One comparison covers two cases. If `dengdai` is at 3 and `luEnd` is missing, its index is -1
  // and so less than 3; if `luEnd` comes first, its index is less too.
  if (names.includes('dengdai') && names.indexOf('luEnd') < names.indexOf('dengdai'))
    faults.push(`${unit.name} waits, and then never fires`);
  if ([...FLYERS, 'boos'].includes(tag) && !names.includes('lutingliu'))
    faults.push(`${unit.name} never stops to fire`);
  for (const point of path.children) {
    if (tag === 'car' && getScripts(point, Collider).length === 0) faults.push(`${path.name} has no gates`);
    // Measured along the ground from the world's origin, with height left out. Exactly 17 and
    // exactly 74 still pass.
    const far = placeOf(point).setY(0).length();
    if (far < NEAREST || far > FARTHEST) faults.push(`${unit.name} comes as near as ${far.toFixed(1)}`);
  }
  return faults;
}

/** Walls name their panes and their people. */
function faultsOfHouses(): string[] {
  const faults: string[] = [];
  // Houses are numbered from 0 without gaps, and the first missing number ends the check.
  for (let number = 0; find(world, `Builbing${number}`); number++) {
    const house = find(world, `Builbing${number}`)!;
    // A missing container gives an empty list, which is reported below as a house without walls.
    // `Base` is no wall and is left out.
    const walls = childNamed(house, 'House_Container')?.children.filter(({ name }) => name !== 'Base') ?? [];
    const panes = childNamed(house, 'House_Windows')?.children.map(({ name }) => name) ?? [];
    if (walls.length === 0) faults.push(`${house.name} has no walls, or is only a mark`);
    for (const wall of walls) {
      if (!/^Body[1-7]$/.test(wall.name)) faults.push(`${house.name} has a wall called ${wall.name}`);
      // A wall lists its panes by name under `win`, and the panes themselves hang in
      // `House_Windows`, so both names must agree. In the same way a name under `npc` stands for a
      // node called `Enemy_` and that name.
      for (const pane of childNamed(wall, 'win')?.children ?? [])
        if (!panes.includes(pane.name)) faults.push(`${house.name} has no ${pane.name}`);
      for (const { name } of childNamed(wall, 'npc')?.children ?? [])
        if (!find(world, `Enemy_${name}`)) faults.push(`nobody is called Enemy_${name}`);
    }
  }
  return faults;
}

/** Whoever comes from aside is to be hit from the first spot of his path on, and a rocket tank where it stays. */
function letAllArrive(): void {
  for (const { tag, node: unit } of countUnits()) {
    const path = childNamed(unit.parent!, `${unit.name}LuJing`)?.children ?? [];
    const seen = tag === 'tank16' ? path.at(-1) : path[0];
    // The local position is copied as it is, which puts the unit on the spot only while the path
    // node has no offset, turn or scale of its own. Units with an empty path, and plain tanks and
    // gunners, stay where they were placed.
    if (seen && [...FLYERS, 'car', 'boos', 'tank16'].includes(tag)) unit.position.copy(seen.position);
  }
}

/** Who is there at the same time: from the start, in each wave, and at the end. Others had time to fly on. */
function togetherAmong(units: Unit[]): Unit[][] {
  // Turns the names in each wave back into units. A unit named in two waves is checked in both
  // groups.
  const waves = wavesFor(world, Number.POSITIVE_INFINITY).map(({ units: names }) =>
    units.filter(({ node }) => names.includes(node.name)),
  );
  const others = units.filter((unit) => !waves.flat().includes(unit));
  const isLast = ({ node }: Unit) => childNamed(node, 'parachute') !== undefined;
  // Units in no wave are split by their `parachute` child: those without one are there from the
  // start, those with one come at the end. A group may be empty and then adds no faults.
  return [others.filter((unit) => !isLast(unit)), ...waves, others.filter(isLast)];
}

/** Share of a unit that must be seen past trees and sheds. */
const SEEN = 0.3;

function faultsOfSight({ node: unit, tag }: Unit): string[] {
  const rig = childNamed(childNamed(world, 'Camera')!, 'Camera')!;
  const from = placeOf(rig);
  const points = pointsOf(unit);
  // The sum starts from a new vector, because `add` changes the vector it is called on and the
  // points are still needed below.
  const middle = points.reduce((sum, point) => sum.add(point), new Vector3()).divideScalar(points.length);
  const way = middle.clone().sub(from);
  const far = middle.clone().setY(0).length();
  // Measured from +z: a way of 10 aside and 20 ahead is 26.6 degrees and passes, while 11 aside is
  // 28.8 and is out of reach.
  const aside = MathUtils.radToDeg(Math.atan2(way.x, way.z));
  // The angle above the horizon plus the tilt of the rig, as a positive turn about x looks down.
  // Something 5 degrees below the horizon, seen from a rig tilted 10 down, is 5 degrees above the
  // middle of the view.
  const up =
    MathUtils.radToDeg(Math.atan2(way.y, Math.hypot(way.x, way.z))) + MathUtils.radToDeg(rig.rotation.x);
  const faults: string[] = [];
  if (far < NEAREST || far > FARTHEST) faults.push(`${unit.name} is ${far.toFixed(1)} away`);
  if (Math.abs(aside) > TURNS || Math.abs(up) > TURNS)
    faults.push(`${unit.name} is out of reach: ${aside.toFixed(0)}° aside, ${up.toFixed(0)}° up`);
  // Whoever hides behind glass or a door shows himself at the first shot.
  if (find(unit, 'jianzhu') || find(unit, 'door')) return faults;

  // Through the scope the eye is nearer, on the way to what it looks at.
  const eye = from.clone().addScaledVector(way.normalize(), ZOOM);
  // One point that can be hit is enough here; how much of the unit can be seen is judged apart
  // from that.
  const shots = points.filter((point) => isFirst(unit, eye, point)).length;
  if (shots === 0) faults.push(`${unit.name} can't be hit: ${blocking(eye, middle)} is before it`);
  // With ten points, three in view give 0.3 and pass, two give 0.2 and fail. The boss is let off
  // below.
  const seen = points.filter((point) => !hides(eye, point)).length / points.length;
  unit.traverse((node) => {
    // Each rocket must itself be covered by a shape of its tank, or a shot aimed at it would go
    // through or meet something else first.
    if (tag === 'tank16' && node.name === 'rocket' && !isFirst(unit, eye, placeOf(node)))
      faults.push(`a rocket of ${unit.name} lets shots through`);
  });
  if (seen < SEEN && tag !== 'boos') faults.push(`${unit.name} is hidden: ${(seen * 100).toFixed(0)} % seen`);
  return faults;
}

/** A rocket tank fires from so many places on each leg of its way. */
const POSTS = 6;

/** Nothing stops a rocket: a house in its way would let it through. */
function faultsOfRockets({ node: unit }: Unit): string[] {
  const path = childNamed(unit.parent!, `${unit.name}LuJing`)!.children.map(placeOf);
  // How far the middle rocket is from the tank's own place. It is added to each post unchanged, so
  // the rack is taken to face the same way all along the path.
  const rack = placeOf(find(unit, 'Missile_002')!).sub(placeOf(unit));
  // The stops are the tank's place and then the points of its path. Each leg is cut at 0, 1/6 and
  // so on to 5/6, as its end is the start of the next. The last stop has no next one and gives the
  // same post six times, which the test's set reduces to one.
  return [placeOf(unit), ...path].flatMap((from, at, stops) =>
    Array.from({ length: POSTS }, (_, nth) => from.clone().lerp(stops[at + 1] ?? from, nth / POSTS))
      .filter((post) => isInRockets(post.clone().add(rack)))
      .map((post) => `from ${post.x.toFixed(1)}, ${post.z.toFixed(1)} ${unit.name} fires through a house`),
  );
}

/** Whether a house, or one of those far behind, stands in the way of a rocket from there to the player. */
function isInRockets(from: Vector3): boolean {
  const rocket = new Object3D();
  rocket.position.copy(from);
  const flight = new MissileFlight(rocket, placeOf(find(world, 'playerHitPos')!));
  // The rocket is moved by the game's own flight, step by step, and the stretch of each step is
  // searched. The search comes before the loop looks at `flies`, so the last step counts too.
  for (let flies = true; flies; ) {
    const before = rocket.position.clone();
    flies = !flight.move(1);
    const way = rocket.position.clone().sub(before);
    // Houses are found by their colliders, but `far` below by its meshes, so two kinds of ray are
    // needed for the same stretch.
    const walls = castRayAll(before, way, way.length()).filter(
      ({ node }) => node.parent?.name === 'House_Container',
    );
    const ray = new Raycaster(before, way.clone().normalize(), 0, way.length());
    const far = find(world, 'far');
    if (walls.length > 0 || (far && ray.intersectObject(far).length > 0)) return true;
  }
  return false;
}

/** Middles of all its shapes. */
function pointsOf(unit: Object3D): Vector3[] {
  const points: Vector3[] = [];
  unit.traverse((node) => {
    // A collider's middle is given in its node's own space, so it has to be brought into the world
    // before rays can aim at it.
    for (const { at } of getScripts(node, Collider)) points.push(node.localToWorld(new Vector3(...at)));
  });
  return points;
}

/**
 * The ray runs 3 units past the point, so a shape just behind it is still met. What shots pass by
 * is dropped, and so are direct children of `Hero_Building`. `isFirst` and `blocking` take the
 * first hit for the nearest, so the order must be kept.
 */
const hitsOn = (eye: Vector3, point: Vector3) =>
  castRayAll(eye, point.clone().sub(eye), eye.distanceTo(point) + 3).filter(
    ({ node }) => !PASSED.test(node.name) && node.parent?.name !== 'Hero_Building',
  );
const isFirst = (unit: Object3D, eye: Vector3, point: Vector3): boolean => {
  // Climbs from the node that was hit to its parents until it meets the unit or runs out at the
  // root. A ray that hits nothing gives null and so false.
  let node: Object3D | null = hitsOn(eye, point)[0]?.node ?? null;
  while (node && node !== unit) node = node.parent;
  return node === unit;
};
const blocking = (eye: Vector3, point: Vector3) => hitsOn(eye, point)[0]?.node.name ?? 'nothing';

/** Whether something of the scenery hides a point. */
function hides(eye: Vector3, point: Vector3): boolean {
  const things = find(world, 'things');
  if (!(things instanceof Mesh) || !isActive(things)) return false;
  // Scenery within 0.5 of the eye and in the last 1.2 before the point doesn't count: for a point
  // 30 away, the stretch from 0.5 to 28.8 is searched.
  const ray = new Raycaster(eye, point.clone().sub(eye).normalize(), 0.5, eye.distanceTo(point) - 1.2);
  return ray.intersectObject(things, false).length > 0;
}
