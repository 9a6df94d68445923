/*
 * Runs a small scene file through Scene, SceneNode and NodeT, with fetching and prefabs replaced
 * by stubs. The setup loads the config, creates the world and then reads the scene that the tests
 * share. Each test asks that scene for a group of its own, and a group that gets built is deleted
 * again, as the list of standing nodes belongs to the shared scene.
 */
import { Object3D } from 'three';
import { beforeAll, expect, test, vi } from 'vitest';
import { loader } from '../../../engine/load/loader.ts';
import { isDestroyed } from '../../../engine/script/life.ts';
import { EssentialResUrls } from '../load/EssentialResUrls.ts';
import { findFolders } from '../load/findFolders.ts';
import { ResLoad } from '../load/ResLoad.ts';
import { GlobalD3Environment } from './GlobalD3Environment.ts';
import type { NodeConfig } from './NodeConfig.ts';
import { Scene } from './Scene.ts';

/**
 * Box differs in name from its prefab, Other changes its copy and the copy's first child, and
 * Nothing has neither prefab nor children, so nothing is built for it.
 */
const nodes: NodeConfig[] = [
  { name: 'camera', transform: { position: '0, 3.5,-5.4', euler: '0,180,0' } },
  {
    name: 'Level_1',
    transform: { position: '1,0,0' },
    child: [
      { name: 'Box', prefabName: 'Wooden_Box', transform: { position: '1,2,3' } },
      {
        name: 'Other',
        prefabName: 'Wooden_Box',
        prefabDiffer: {
          _transform: { position: '0,1,0', scale: '9,9,9' },
          transform: { position: '2,0,0' },
          child: [{ index: 0, transform: { scale: '2,2,2' } }],
        },
      },
      { name: 'Nothing' },
    ],
  },
];

let scene: Scene;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  findFolders();
  vi.spyOn(window, 'fetch').mockImplementation(async (address) =>
    String(address).endsWith('.json') ? Response.json({ data: nodes }) : new Response('box'),
  );
  await loader.load(EssentialResUrls.SceneConfigURL('Scene'));
  // Boxes with one child each stand for the prefabs' models.
  vi.spyOn(ResLoad, 'GetRes').mockImplementation(((url: string, noClone?: boolean) => {
    // Calls that ask for no clone get the loaded data itself; the others get a fresh box, so that
    // changes to one copy don't reach the next.
    if (noClone) return loader.get(url);
    const box = new Object3D();
    box.add(new Object3D());
    return box;
  }) as typeof ResLoad.GetRes);
  // Reports progress once, as finished, which is why the first test expects the shares [1].
  vi.spyOn(ResLoad, 'Need').mockImplementation(async (_, progress) => progress?.(1));
  // Must come before the scene is made: a Scene takes hold of camera and light in its constructor.
  GlobalD3Environment.init();
  scene = new Scene('Scene');
});

test('a level is built from its prefabs, each under the name that the file gives it', async () => {
  const level = scene.getSceneNode('Level_1')!;
  const shares: number[] = [];
  await level.asyncBuild((share) => shares.push(share));
  const [box, other] = level.prefabs.Wooden_Box!;
  expect(shares).toEqual([1]);
  expect([box!.name, box!.position.toArray()]).toEqual(['Box', [1, 2, 3]]);
  // Position is 2,0,0 plus 0,1,0. The 9,9,9 has no effect, because an addend counts only where
  // `transform` names the same field.
  expect([other!.position.toArray(), other!.scale.toArray()]).toEqual([
    [2, 1, 0],
    [1, 1, 1],
  ]);
  expect(other!.children[0]!.scale.x).toBe(2);
  expect(scene.onSceneNodes).toEqual([level]);

  level.delete();
  expect([isDestroyed(box!), level.node, scene.onSceneNodes]).toEqual([true, undefined, []]);
  // A deleted group can be built again, and its prefab lists start afresh: two boxes, not four.
  await level.asyncBuild();
  expect(level.prefabs.Wooden_Box).toHaveLength(2);
  level.delete();
});

test('a level that is given up while it loads never appears', async () => {
  const level = scene.getSceneNode('Level_1')!;
  const build = level.asyncBuild();
  // The build has run up to its first await, so the group counts as loading and this call marks it
  // as unwanted.
  level.delete();
  await build;
  expect([level.ifDelete, level.node]).toEqual([true, undefined]);
});

test('nodes that the file lacks are named in the console; the others come', () => {
  expect(scene.getSceneNode(['Level_1', 'Level_99'])!.nodeConfigs).toHaveLength(1);
  expect(scene.getSceneNode('Level_99')).toBeUndefined();
  scene.setEnvironment();
  expect(GlobalD3Environment.Camera.position.toArray()).toEqual([0, 3.5, -5.4]);
});
