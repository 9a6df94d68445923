import { Box3, Mesh, Vector3 } from 'three';
import { beforeAll, describe, expect, it } from 'vitest';
import { oddOnes, sizeOf } from '../../../../common/testing/oddOnes.ts';
import { Body } from '../../../../engine/bodies/Body.ts';
import { loader } from '../../../../engine/load/loader.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { makePrefab } from '../../../../engine/world/prefabs.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import type { PrefabName } from '../../load/_AllPrefabsNames.ts';
import { BEHAVIOURS, VILLAINS } from '../../play/level/behaviours.ts';
import { Agent } from '../../play/person/Agent.ts';
import { ClipName } from '../../play/person/ClipName.ts';
import { Man } from '../../play/person/Man.ts';
import { Woman } from '../../play/person/Woman.ts';
import { WALKER } from '../../play/rules.ts';
import type { NodeConfig } from '../../scene/NodeConfig.ts';
import type { LevelRow } from '../../tables/rows.ts';
import { drawHook, HOOK_NAMES } from '../hooks/hooks.ts';
import { LOOKS } from '../people/looks.ts';
import { fileOf } from '../prefabs.ts';
import { WATCHES } from '../watches/watches.ts';

type Table<Row> = { data: Row[] };
const SCENE = 'res/SceneJson/Scene.json';
const ROWS = 'res/ConfigJson/LevelConfig.json';
const PEOPLE = BEHAVIOURS.filter(([name]) => name in LOOKS);

let scene: Map<string, NodeConfig>;
let rows: LevelRow[];

beforeAll(async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/rope/' }));
  await loader.load([SCENE, ROWS, ...BEHAVIOURS.map(([name]) => fileOf(name))]);
  scene = new Map(loader.get<Table<NodeConfig>>(SCENE)!.data.map((config) => [config.name, config]));
  rows = loader.get<Table<LevelRow>>(ROWS)!.data;
  const all = new Set(rows.flatMap((_, level) => inLevel(level)));
  await loader.load([...all].map((name) => fileOf(name)));
});

/** The prefabs of a node of the scene file, as often as they are there. */
function prefabsOf({ prefabName, child = [] }: NodeConfig): PrefabName[] {
  return prefabName ? [prefabName as PrefabName] : child.flatMap(prefabsOf);
}
/** Where things stand before any wave comes; those who stroll are nobody's obstacle for long. */
function placesOf({ name, prefabName, transform, child = [], comesAfter }: NodeConfig): Standing[] {
  if (name === 'stroll' || comesAfter !== undefined) return [];
  const numbers = (text = '') => text.split(',').map(Number);
  const [x = 0, y = 0, z = 0] = numbers(transform?.position);
  const scale = new Vector3(...numbers(transform?.scale ?? '1,1,1'));
  return prefabName ? [{ name: prefabName as PrefabName, x, y, z, scale }] : child.flatMap(placesOf);
}
interface Standing {
  name: PrefabName;
  x: number;
  y: number;
  z: number;
  scale: Vector3;
}
/** A level with all that it ever has, also for whoever has seen them all. */
function levelNode(level: number): NodeConfig {
  const name = `Level_${rows[level]!.level}`;
  return { name, child: [name, `${name}_again`].flatMap((each) => scene.get(each)?.child ?? []) };
}
/** What each wave of a level brings. */
const wavesOf = (level: number) =>
  (levelNode(level).child ?? [])
    .filter(({ comesAfter }) => comesAfter !== undefined)
    .map(({ child = [] }) => child.flatMap(placesOf));
/** Two who pass each other need so much room. Barrels are fatter, and go off when somebody brushes them. */
const WIDE = 0.7;
const BARREL = 0.9;
/** Whoever walks passes below what stands higher. */
const OVERHEAD = 1.8;
const WALKERS = PEOPLE.filter(([, kind]) => kind === Man).map(([name]) => name as string);

/** Where waves may land: how far beside the middle, and how near and far from the player. */
const ROAD = 2.5;
const [NEAREST, FARTHEST] = [6.5, 20];
/** Copters, and what hides them, are seen from further away. */
const FAR = { names: ['Aircraft', 'Wooden_Box'], farthest: 34 };
/** So much may two things overlap that stand side by side. */
const TOUCH = 0.06;

/** The room that a thing takes, as its model says. */
function boxOf({ name, x, y, z, scale }: Standing): Box3 {
  const { size, at } = getScript(makePrefab(fileOf(name)), Collider) ?? {
    size: [0, 0, 0],
    at: [0, 0, 0],
  };
  const middle = new Vector3(...at).multiply(scale).add(new Vector3(x, y, z));
  return new Box3().setFromCenterAndSize(middle, new Vector3(...size).multiply(scale).subScalar(TOUCH));
}
const meets = (one: Box3, other: Box3) => !one.isEmpty() && !other.isEmpty() && one.intersectsBox(other);

const inLevel = (level: number) => prefabsOf(levelNode(level));

describe('models', () => {
  // A truck drives off with its own shape.
  const hookable = BEHAVIOURS.map(([name]) => name).filter((name) => name !== 'truck');

  it.each(hookable)('%s can be hooked and flung as a whole', (name) => {
    const model = makePrefab(fileOf(name));
    expect(getScript(model, Collider), 'its shape').toBeDefined();
    expect(getScript(model, Body), 'its body').toBeDefined();
  });

  const ASKED = new Map<unknown, ClipName[]>([
    [Agent, [ClipName.qIdle, ClipName.qTurn, ClipName.takeTheShot]],
    [Man, [ClipName.idle, ClipName.run]],
    [Woman, [ClipName.idle, ClipName.turn, ClipName.run]],
  ]);

  it.each(PEOPLE)('%s knows every move that play asks for', (name, kind) => {
    const animator = getScript(makePrefab(fileOf(name)).children[0]!, Animator)!;
    const missing = [...ASKED.get(kind)!, ClipName.attack, ClipName.underAttack, 'flung'].filter((move) => {
      animator.play(move);
      return animator.state !== move;
    });
    // Friends strike nobody.
    expect(missing).toEqual(kind === Woman ? [ClipName.attack] : []);
  });
});

it('has people, hooks and watches that fit to one another', () => {
  const people = PEOPLE.map(([name]) => [name, sizeOf(makePrefab(fileOf(name)))]);
  const hooks = HOOK_NAMES.map((name) => [name, sizeOf(new Mesh(drawHook(name).geometry()))]);
  const watches = Object.entries(WATCHES).map(([name, draw]) => {
    const shape = new Shape();
    draw(shape);
    return [name, sizeOf(new Mesh(shape.geometry()))];
  });
  expect([people, hooks, watches].map((kind) => oddOnes(Object.fromEntries(kind), 2))).toEqual([[], [], []]);
});

describe('levels', () => {
  const isVillain = ({ name }: Standing) => VILLAINS.includes(name);

  it('stand in places that there are, and have somebody to beat', () => {
    expect(rows.filter(({ env }) => !scene.has(env))).toEqual([]);
    const peaceful = rows.filter((_, level) => !inLevel(level).some((name) => VILLAINS.includes(name)));
    expect(peaceful).toEqual([]);
  });

  it('show what the guides of the first three point at', () => {
    expect(inLevel(1)).toContain('Explosive_Barrel');
    expect(inLevel(2)).toContain('Aircraft');
  });

  it('use everything that play knows', () => {
    const all = new Set(rows.flatMap((_, level) => inLevel(level)));
    expect(BEHAVIOURS.map(([name]) => name).filter((name) => !all.has(name))).toEqual([]);
  });

  it('let nobody who walks to the player run into friends or barrels', () => {
    const clashes = rows.flatMap((_, level) => {
      return [placesOf(levelNode(level)), ...wavesOf(level)].flatMap((wave, nth, waves) => {
        const walkers = wave.filter(({ name }) => WALKERS.includes(name));
        const inWay = waves
          .slice(0, nth + 1)
          .flat()
          .filter(({ name, y }) => ['Woman', 'Cop', 'Explosive_Barrel'].includes(name) && y < OVERHEAD);
        return walkers.flatMap(({ name, x, z }) =>
          inWay
            .filter((other) => other.z < z && other.z > WALKER.strikes)
            .filter(
              (other) =>
                Math.abs((x * other.z) / z - other.x) < (other.name === 'Explosive_Barrel' ? BARREL : WIDE),
            )
            .map((other) => `level ${level + 1}, wave ${nth}: ${name} (${x}, ${z}) and ${other.name}`),
        );
      });
    });
    expect(clashes).toEqual([]);
  });

  it('drop waves into the picture, with somebody to beat, and nobody into or onto something else', () => {
    const slips = rows.flatMap((_, level) =>
      wavesOf(level).flatMap((wave, at, waves) => {
        // Those who came before are out by then; what they came with may still stand there.
        const before = [placesOf(levelNode(level)), ...waves.slice(0, at)].flat();
        const solid = [...before.filter((thing) => !isVillain(thing)), ...wave];
        const misplaced = wave.filter(
          ({ name, x, z }) =>
            Math.abs(x) > ROAD || z < NEAREST || z > (FAR.names.includes(name) ? FAR.farthest : FARTHEST),
        );
        const stuck = wave.flatMap((thing) =>
          solid
            .filter((other) => other !== thing && meets(boxOf(thing), boxOf(other)))
            .map((other) => `${thing.name} (${thing.x}, ${thing.z}) lands in ${other.name}`),
        );
        return [
          ...(wave.some(isVillain) ? [] : ['has no villain']),
          ...misplaced.map(({ name, x, z }) => `${name} (${x}, ${z}) is out of the picture`),
          ...stuck,
        ].map((slip) => `level ${level + 1}, wave ${at + 1}: ${slip}`);
      }),
    );
    expect(slips).toEqual([]);
  });

  it('bring a key at least every fourth time', () => {
    const keys = rows.map((_, level) => inLevel(level).includes('Airship'));
    for (let level = 3; level + 4 <= keys.length; level++)
      expect(keys.slice(level, level + 4)).toContain(true);
  });
});
