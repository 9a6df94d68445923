import { Object3D } from 'three';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { findFolders } from '../../load/findFolders.ts';
import { ResLoad } from '../../load/ResLoad.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import type { Scene } from '../../scene/Scene.ts';
import { SceneManager } from '../../scene/SceneManager.ts';
import { SceneNode } from '../../scene/SceneNode.ts';
import { LevelDataProxy } from '../../tables/LevelDataProxy.ts';
import { LevelManager } from './LevelManager.ts';

const rows = LevelDataProxy.instance.dataList;

beforeAll(() => GlobalD3Environment.init());
beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(console, 'log').mockReturnValue();
  // Empties the list in place, because LevelManager reads this same array.
  rows.length = 0;
});

test('a level whose villains did not come is asked for until they are there, since nobody could be beaten in it', async () => {
  findFolders();
  rows.push({ level: 1, env: '' });
  // One entry for each attempt: two without villains, then one with.
  const came = [[], [], [new Object3D()]];
  const built: Object3D[][] = [];
  /** The player can only try again, and not go on without them. */
  const mustTry: boolean[] = [];
  // Files count as there only once the latest attempt has brought a man, which is what makes
  // LoadLevel ask again.
  vi.spyOn(ResLoad, 'IsThere').mockImplementation(() => built.at(-1)!.length > 0);
  const add = vi.spyOn(LevelManager, 'AddComponent').mockReturnValue();
  vi.spyOn(LevelManager, 'LoadEnv').mockResolvedValue();
  const getSceneNode = () => {
    // The number of finished builds picks the attempt: 0, 1, then 2.
    const man = came[built.length]!;
    const scene = { setEnvironment() {} };
    // An attempt without villains must lack the key altogether: an empty array is truthy and would
    // pass for villains who stand there.
    const node = { scene, prefabsName: ['man'], prefabs: man.length > 0 ? { man } : {}, delete() {} };
    const asyncBuild = async (_: unknown, isVital: boolean) => {
      built.push(man);
      mustTry.push(isVital);
    };
    return { ...node, asyncBuild } as unknown as SceneNode;
  };
  vi.spyOn(SceneManager.instance, 'getScene').mockReturnValue({ getSceneNode } as unknown as Scene);
  const complete = vi.fn();
  await LevelManager.LoadLevel(0, complete);
  // The first attempt may be skipped by the player, both repeats may not, and the caller hears of
  // completion once.
  expect([mustTry, complete.mock.calls.length]).toEqual([[false, true, true], 1]);
  expect(add.mock.calls).toContainEqual([came[2], expect.anything()]);
});

test('each place is built once, and only that of the last level asked for is shown', async () => {
  rows.push({ level: 1, env: 'Street' }, { level: 2, env: 'Forest' });
  const places: SceneNode[] = [];
  const scene = { addOnNode() {}, loadProgress() {} } as unknown as Scene;
  // Surroundings already in the map aren't asked for here, so the list holds one entry for each
  // place that was made.
  scene.getSceneNode = (name) => {
    places.push(new SceneNode([{ name: String(name) }], scene));
    return places.at(-1);
  };
  vi.spyOn(SceneManager.instance, 'getScene').mockReturnValue(scene);
  const ready = vi.fn();
  MesManager.on(ESceneEvent.EnvLoadComplete, ready, ready);
  const shown = () => places.map(({ node }) => node?.visible);

  // All three calls begin before any place is built. The third finds Street under way and returns;
  // Street is wanted last and shown, while Forest ends hidden and sends no message.
  await Promise.all([0, 1, 0].map((row) => LevelManager.LoadEnv(row)));
  expect([shown(), ready.mock.calls.length]).toEqual([[true, false], 1]);
  // What stands already is there within the call.
  void LevelManager.LoadEnv(1);
  expect([shown(), ready.mock.calls.length]).toEqual([[false, true], 2]);
});

test('a level is complete for the loading screen only with the ground below it, whichever comes first', async () => {
  rows.push({ level: 1, env: 'Late' });
  // Holds, by node name, the function that lets its loading finish, so the test decides which
  // comes first.
  const coming: Record<string, () => void> = {};
  const scene = {
    addOnNode() {},
    deleteOnNode() {},
    loadProgress() {},
    setEnvironment() {},
  } as unknown as Scene;
  scene.getNodeConfig = () => undefined;
  scene.getSceneNode = (name) => new SceneNode([{ name: String(name) }], scene);
  vi.spyOn(SceneManager.instance, 'getScene').mockReturnValue(scene);
  // A plain function, not an arrow, since it needs the node as its own this.
  vi.spyOn(SceneNode.prototype, 'asyncLoad').mockImplementation(async function (this: SceneNode, tell) {
    await new Promise<void>((come) => {
      coming[this.nodeConfigs[0]!.name!] = come;
    });
    tell?.(1);
  });
  const told: number[] = [];
  MesManager.on(EUIEvent.OnLevelLoad, told, (share) => void told.push(share));

  // Not awaited yet: it can't end before Level_1 is let go below.
  const level = LevelManager.LoadLevel(0);
  coming.Level_1!();
  await level;
  // The level's own share is 1 by now, but while the ground is missing no more than NEARLY, 0.95,
  // is told.
  expect(told.filter((share) => share === 1)).toEqual([]);
  coming.Late!();
  // LoadLevel doesn't wait for the surroundings, so their last message has to be waited for here.
  await vi.waitFor(() => expect(told.at(-1)).toBe(1));
  // The place stands now, and nobody waits for it a second time.
  told.length = 0;
  const again = LevelManager.LoadLevel(0);
  coming.Level_1!();
  await again;
  // The 0 comes from taking down the old level and the 1 from the new build. LoadEnv adds nothing,
  // as the share is still 0 when it runs.
  expect(told).toEqual([0, 1]);
  MesManager.offAllCaller(told);
});

test('a place whose file is lost on the way is asked for until its ground is there: nobody can play without', async () => {
  findFolders();
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/rope/' }));
  rows.push({ level: 1, env: 'Lost' });
  const child = [{ name: 'ground', prefabName: 'ForestScenePlan' }];
  const scene = { addOnNode() {}, loadProgress() {} } as unknown as Scene;
  scene.getSceneNode = (name) => new SceneNode([{ name: String(name), child }], scene);
  vi.spyOn(SceneManager.instance, 'getScene').mockReturnValue(scene);
  // Only these two are faked, so that waits between attempts can be skipped while everything else
  // runs as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const net = vi.spyOn(window, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));

  const shown = LevelManager.LoadEnv(0);
  const ways = () => document.querySelectorAll<HTMLButtonElement>('dialog button:not([hidden])');
  // Moves the clock on by half a second at a time until the dialog offers a button.
  await vi.waitFor(() => vi.advanceTimersByTimeAsync(500).then(() => expect(ways()).not.toHaveLength(0)));
  vi.useRealTimers();
  // The net has to work again before the click, or the next attempt would fail as well.
  net.mockRestore();
  // Whoever is in a hurry goes on without, if he may.
  [...ways()].at(-1)!.click();
  await shown;
  // The ground is there although the last button was pressed: surroundings are loaded as vital, so
  // nothing is left out.
  expect(Object.keys(LevelManager.env!.prefabs)).toEqual(['ForestScenePlan']);
});
