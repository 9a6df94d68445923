import { Mesh, type Object3D, OrthographicCamera, Scene, WebGLRenderTarget } from 'three';
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { loader } from '../../../engine/load/loader.ts';
import { childNamed, findNode } from '../../../engine/script/find.ts';
import { threeRenderer } from '../../../engine/stage/drawing.ts';
import { clock } from '../../../engine/time/Clock.ts';
import type { Model } from '../../../engine/world/gltf.ts';
import { LevelController } from '../course/LevelController.ts';
import { shoreFile } from '../course/shores.ts';
import { CLASSIC, DAILY } from '../race/LevelState.ts';
import { race } from '../race/Race.ts';
import { Global } from '../save/Global.ts';
import { openGame, pass } from '../testing/game.ts';
import { letFloat } from './FloatingMaterial.ts';
import '../../../engine/testing/longPlay.ts';

const NUMBERS = Object.keys(import.meta.glob('../art/world/shores/*/shore.ts')).map((_, at) => at);
/** Behind the last shore, the first comes again. */
const AGAIN = NUMBERS.length * 10;

beforeAll(openGame);
// Time passes only as the tests say: a busy machine takes long between two lines.
beforeEach(() => void vi.spyOn(clock, 'advance').mockImplementation(() => {}));
afterEach(() => vi.restoreAllMocks());

/** Builds the course of a level. What it and the next one need has time to come. */
async function build(level: number): Promise<void> {
  Global.level = level;
  const stands = new Promise<void>((done) => race.once('built', null, done));
  LevelController.instance.newloadLevel(level, CLASSIC);
  await stands;
  // Whoever waits for files behind all others knows that these are there.
  await loader.prefetch([]);
}

/** Comes to a race as players do: from the one before. */
async function come(level: number): Promise<void> {
  await build(Math.max(level - 1, 0));
  // What rises has come up by then.
  pass(2);
  await build(level);
}

const parts = () =>
  childNamed<Object3D>(Global.mainScene, 'scenery')!.children.filter(({ name }) =>
    /^(bay|harbour)$/.test(name),
  ) as Mesh[];
const heights = () => [...new Set(parts().map(({ position }) => Math.round(position.y)))];

/** The number of the shore that stands round the course. */
function standing(): number {
  const isFrom = (shore: number) => {
    const model = loader.get<Model>(shoreFile(shore));
    return model && findNode<Mesh>(model.scene as Mesh, 'bay')?.geometry === parts()[0]!.geometry;
  };
  return NUMBERS.find(isFrom) ?? 0;
}

it.each([
  [1, 0],
  [10, 0],
  [11, 1],
  [20, 1],
  [21, 2],
  [35, 3],
  [41, 4],
  [51, 5],
  [AGAIN, NUMBERS.at(-1)!],
  [AGAIN + 1, 0],
  [AGAIN + 12, 1],
])('race %i is run along shore %i', async (nth, shore) => {
  await come(nth - 1);
  expect(standing()).toBe(shore);
});

it('lets a new shore rise with its first course, and only then', async () => {
  await come(9);
  expect(heights()).toEqual([0]);
  await build(10);
  expect(heights()).toEqual([-15]);
  pass(1.6);
  expect(heights()).toEqual([0]);
  // Lost, and run again; then won.
  for (const level of [10, 11]) {
    await build(level);
    expect([standing(), ...heights()]).toEqual([1, 0]);
  }
});

it('holds daily challenges in the first bay, and comes back', async () => {
  await come(14);
  LevelController.instance.newloadLevel(Global.specialLevel, DAILY);
  expect([standing(), ...heights()]).toEqual([0, 0]);
  await loader.prefetch([]);
  await build(14);
  expect([standing(), ...heights()]).toEqual([1, 0]);
});

it('keeps the shore that there is while the next one doesn’t come', async () => {
  await come(5);
  const { load } = loader;
  vi.spyOn(loader, 'load').mockImplementation(async (paths, options) =>
    [paths].flat().includes(shoreFile(1)) ? false : load(paths, options),
  );
  for (const level of [9, 10]) {
    await build(level);
    expect([standing(), ...heights()]).toEqual([0, 0]);
  }
  vi.restoreAllMocks();
  await come(11);
  expect(standing()).toBe(1);
});

it('gives up what a shore held once nobody sees it any more', async () => {
  await come(12);
  const held = new Set(parts().map(({ geometry }) => geometry));
  for (const geometry of held) geometry.addEventListener('dispose', () => held.delete(geometry));
  await come(AGAIN);
  expect([held.size, loader.get(shoreFile(1))]).toEqual([0, undefined]);
});

it.each(NUMBERS)('nothing on shore %i comes before the course, however it moves', async (shore) => {
  await come(shore * 10);
  // From above, down to the water: the course and what is left and right of it, as far as a bay reaches.
  const camera = new OrthographicCamera(-5, 5, 65, -65, 0, 60);
  camera.position.set(0, 60, 60);
  camera.rotation.set(-Math.PI / 2, 0, 0);
  const { geometry, material } = parts()[0]!;
  const bay = new Mesh(geometry, material);
  const [wide, high] = [40, 520];
  const target = new WebGLRenderTarget(wide, high);
  const renderer = threeRenderer();
  const seen = (seconds: number): number => {
    letFloat(seconds);
    renderer.resetState();
    renderer.setRenderTarget(target);
    renderer.setClearColor(0, 0);
    renderer.clear();
    renderer.render(new Scene().add(bay), camera);
    const pixels = new Uint8Array(wide * high * 4);
    renderer.readRenderTargetPixels(target, 0, 0, wide, high, pixels);
    return pixels.filter((value, at) => at % 4 === 3 && value > 0).length;
  };
  const times = Array.from({ length: 40 }, (_, nth) => nth * 0.37);
  expect(times.filter((seconds) => seen(seconds) > 0)).toEqual([]);
  // The same look, a little wider, does see toys.
  Object.assign(camera, { left: -18, right: 18 }).updateProjectionMatrix();
  expect(seen(0)).toBeGreaterThan(0);
  renderer.setRenderTarget(null);
  target.dispose();
});
