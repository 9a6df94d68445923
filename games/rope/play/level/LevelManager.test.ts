import { Object3D } from 'three';
import { expect, test, vi } from 'vitest';
import { findFolders } from '../../load/findFolders.ts';
import { ResLoad } from '../../load/ResLoad.ts';
import type { Scene } from '../../scene/Scene.ts';
import { SceneManager } from '../../scene/SceneManager.ts';
import type { SceneNode } from '../../scene/SceneNode.ts';
import { LevelDataProxy } from '../../tables/LevelDataProxy.ts';
import { LevelManager } from './LevelManager.ts';

test('a level whose villains did not come is asked for again, since nobody could be beaten in it', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  findFolders();
  LevelDataProxy.instance.dataList.push({ level: 1, env: '' });
  const came = [[], [], [new Object3D()]];
  const built: Object3D[][] = [];
  vi.spyOn(ResLoad, 'IsThere').mockImplementation(() => built.at(-1)!.length > 0);
  const add = vi.spyOn(LevelManager, 'AddComponent').mockReturnValue();
  vi.spyOn(LevelManager, 'LoadEnv').mockResolvedValue();
  const getSceneNode = () => {
    const man = came[built.length]!;
    const scene = { setEnvironment() {} };
    const node = { scene, prefabsName: ['man'], prefabs: man.length > 0 ? { man } : {}, delete() {} };
    return { ...node, asyncBuild: async () => void built.push(man) } as unknown as SceneNode;
  };
  vi.spyOn(SceneManager.instance, 'getScene').mockReturnValue({ getSceneNode } as unknown as Scene);
  const complete = vi.fn();
  await LevelManager.LoadLevel(0, complete);
  expect([built.length, complete.mock.calls.length]).toEqual([3, 1]);
  expect(add.mock.calls).toContainEqual([came[2], expect.anything()]);
});
