import { loadBodies } from '../../../engine/bodies/loadBodies.ts';
import { loader } from '../../../engine/load/loader.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { _AllPrefabsNames } from '../load/_AllPrefabsNames.ts';
import { EssentialResUrls } from '../load/EssentialResUrls.ts';
import { findFolders } from '../load/findFolders.ts';
import { GameManager } from '../play/level/GameManager.ts';
import { LevelManager } from '../play/level/LevelManager.ts';
import { DataManager } from '../save/DataManager.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { GlobalD3Environment } from '../scene/GlobalD3Environment.ts';
import { SceneManager } from '../scene/SceneManager.ts';
import { BuildConfigTs } from '../tables/BuildConfigTs.ts';
import { ConfigT } from '../tables/ConfigT.ts';

// The game without a single screen: its real levels, for whoever plays or measures them by hand.

/** Opens the world with the player's hand in it. */
export async function openPlay(): Promise<void> {
  findFolders();
  const tables = BuildConfigTs.getAllConfig();
  const files = tables.map(({ fileName }) => EssentialResUrls.ConfigJsonURL(fileName));
  await Promise.all([loader.load([...files, EssentialResUrls.SceneConfigURL('Scene')]), loadBodies()]);
  ConfigT.BuildConfigs(tables);
  GlobalD3Environment.init();
  SceneManager.instance.init();
  DataManager.instance.init();
  await LevelManager.LoadPlayer();
  GameManager.instance.Init();
}

/** Looks at the game as most players do, on a tall phone. */
export function takeTallPhone(): void {
  stage.resize(750, 1624);
  stage.events.emit('resize');
}

/** Brings every model. Then nothing comes late, and a level goes the same way on each machine. */
export async function bringModels(): Promise<void> {
  const names = Object.values(_AllPrefabsNames);
  await loader.load(names.flatMap((name) => EssentialResUrls.PrefabURL(name) ?? []));
}

/** Builds a level, counted from 0, and begins it with that many hooks. */
export async function beginLevel(level: number, hooks = 1): Promise<void> {
  const { data } = MainDataProxy.instance;
  Object.assign(data, { level, HookNumber: hooks, keyNum: 0 });
  const standing = new Promise((done) => MesManager.once(ESceneEvent.LevelLoadComplete, data, () => done(0)));
  const surrounded = new Promise((done) => MesManager.once(ESceneEvent.EnvLoadComplete, data, () => done(0)));
  MesManager.event(ESceneEvent.GameStart);
  const wait = setInterval(() => clock.step(10), 5);
  await Promise.all([standing, surrounded]);
  clearInterval(wait);
  MesManager.event(EUIEvent.ChangeHook, data.HookModel);
  MesManager.event(EUIEvent.UIClickStart);
}
