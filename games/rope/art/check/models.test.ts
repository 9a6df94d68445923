import { beforeAll, describe, expect, it } from 'vitest';
import { Body } from '../../../../engine/bodies/Body.ts';
import { loader } from '../../../../engine/load/loader.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { makePrefab } from '../../../../engine/world/prefabs.ts';
import { BEHAVIOURS } from '../../play/level/behaviours.ts';
import { ClipName } from '../../play/person/ClipName.ts';
import { WALKER } from '../../play/rules.ts';
import type { NodeConfig } from '../../scene/NodeConfig.ts';
import type { LevelRow } from '../../tables/rows.ts';
import { fileOf } from '../prefabs.ts';

type Table<Row> = { data: Row[] };
const SCENE = 'res/SceneJson/Scene.json';
const ROWS = 'res/ConfigJson/LevelConfig.json';

let scene: Map<string, NodeConfig>;
let rows: LevelRow[];

beforeAll(async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/rope/' }));
  await loader.load([SCENE, ROWS, ...BEHAVIOURS.map(([name]) => fileOf(name))]);
  scene = new Map(loader.get<Table<NodeConfig>>(SCENE)!.data.map((config) => [config.name, config]));
  rows = loader.get<Table<LevelRow>>(ROWS)!.data;
});

/** The prefabs of a node of the scene file, as often as they are there. */
function prefabsOf({ prefabName, child = [] }: NodeConfig): string[] {
  return prefabName ? [prefabName] : child.flatMap(prefabsOf);
}
/** Where things stand in a level; those who stroll are nobody's obstacle for long. */
function placesOf({ name, prefabName, transform, child = [] }: NodeConfig): Standing[] {
  if (name === 'stroll') return [];
  const [x = 0, , z = 0] = (transform?.position ?? '').split(',').map(Number);
  return prefabName ? [{ name: prefabName, x, z }] : child.flatMap(placesOf);
}
interface Standing {
  name: string;
  x: number;
  z: number;
}
/** Two who pass each other need so much room. Barrels are fatter, and go off when somebody brushes them. */
const WIDE = 0.7;
const BARREL = 0.9;

const inLevel = (level: number) => prefabsOf(scene.get(`Level_${rows[level]!.level}`)!);

describe('models', () => {
  // A truck drives off with its own shape.
  const hookable = BEHAVIOURS.map(([name]) => name).filter((name) => name !== 'truck');

  it.each(hookable)('%s can be hooked and flung as a whole', (name) => {
    const model = makePrefab(fileOf(name));
    expect(getScript(model, Collider), 'its shape').toBeDefined();
    expect(getScript(model, Body), 'its body').toBeDefined();
  });

  it.each([
    ['Agent', [ClipName.qIdle, ClipName.qTurn, ClipName.takeTheShot]],
    ['Terriest', [ClipName.qIdle, ClipName.qTurn, ClipName.takeTheShot]],
    ['man', [ClipName.idle, ClipName.run]],
    ['Coah', [ClipName.idle, ClipName.run]],
    ['Ninja', [ClipName.idle, ClipName.run]],
    ['Woman', [ClipName.idle, ClipName.turn, ClipName.run]],
    ['Cop', [ClipName.idle, ClipName.turn, ClipName.run]],
  ] as const)('%s knows every move that play asks for', (name, moves) => {
    const animator = getScript(makePrefab(fileOf(name)).children[0]!, Animator)!;
    const missing = [...moves, ClipName.attack, ClipName.underAttack, 'flung'].filter((move) => {
      animator.play(move);
      return animator.state !== move;
    });
    // Friends strike nobody.
    const isFriend = name === 'Woman' || name === 'Cop';
    expect(missing).toEqual(isFriend ? [ClipName.attack] : []);
  });
});

describe('levels', () => {
  const VILLAINS = ['Agent', 'Terriest', 'man', 'Coah', 'Ninja'];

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
      const things = placesOf(scene.get(`Level_${rows[level]!.level}`)!);
      const walkers = things.filter(({ name }) => ['man', 'Coah', 'Ninja'].includes(name));
      const inWay = things.filter(({ name }) => ['Woman', 'Cop', 'Explosive_Barrel'].includes(name));
      return walkers.flatMap(({ name, x, z }) =>
        inWay
          .filter((other) => other.z < z && other.z > WALKER.strikes)
          .filter(
            (other) =>
              Math.abs((x * other.z) / z - other.x) < (other.name === 'Explosive_Barrel' ? BARREL : WIDE),
          )
          .map((other) => `level ${level + 1}: ${name} and ${other.name}`),
      );
    });
    expect(clashes).toEqual([]);
  });

  it('bring a key at least every fourth time', () => {
    const keys = rows.map((_, level) => inLevel(level).includes('Airship'));
    for (let level = 3; level + 4 <= keys.length; level++)
      expect(keys.slice(level, level + 4)).toContain(true);
  });
});
