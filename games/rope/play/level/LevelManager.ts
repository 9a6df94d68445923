import type { Object3D } from 'three';
import { addScript, setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { EssentialResUrls } from '../../load/EssentialResUrls.ts';
import { ResLoad } from '../../load/ResLoad.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import type { EngineBehaviour } from '../../scene/EngineBehaviour.ts';
import { SceneManager } from '../../scene/SceneManager.ts';
import type { SceneNode } from '../../scene/SceneNode.ts';
import { LevelDataProxy } from '../../tables/LevelDataProxy.ts';
import { CameraManager } from '../camera/CameraManager.ts';
import { Player } from '../hand/Player.ts';
import { WeaponManager } from '../hook/WeaponManager.ts';
import { Chest } from '../treasure/Chest.ts';
import { BEHAVIOURS, VILLAINS } from './behaviours.ts';
import { Waves } from './Waves.ts';

/** Milliseconds from a built level to the moment when it may begin. */
const SETTLES_MS = 500;
/** The share that is shown while only the surroundings are missing. */
const NEARLY = 0.95;
/** The treasure room stands in the surroundings of this row. */
const TREASURE_ROW = 1;

type Built = (node: SceneNode) => void;

/** Builds hand, levels, surroundings, treasure room and shop, and gives their things their behaviour. */
export class LevelManager {
  static player: Player;
  /** What is played now: a level or the treasure room. */
  static level: SceneNode | undefined;
  /** The surroundings that are shown, or will be as soon as they are built. */
  static env: SceneNode | undefined;
  /** How far the level's own things have come, from 0 to 1. */
  private static share = 0;
  /** Surroundings are built once, by name. */
  private static readonly _envDict = new Map<string, SceneNode>();

  static async LoadPlayer(onBuilt?: Built, name = 'Hand', scene = 'Scene'): Promise<void> {
    const node = await LevelManager.find(name, scene)?.asyncBuild(undefined, true);
    if (!node) return;
    const { Player: [hand] = [], CameraRoot: [rig] = [] } = node.prefabs;
    if (hand) {
      LevelManager.player = addScript(hand, Player);
      addScript(hand, WeaponManager);
    }
    if (rig) addScript(rig, CameraManager);
    onBuilt?.(node);
  }

  static async LoadLevel(row: number, onBuilt?: Built, scene = 'Scene', isVital = false): Promise<void> {
    console.log('加载关卡:', row);
    const node = LevelManager.replace(LevelManager.nodesOf(row, scene), scene);
    if (!node) return;
    void LevelManager.LoadEnv(row);
    await node.asyncBuild(LevelManager.tellProgress, isVital);
    if (!isStanding(node)) return;
    // The player wanted to go on without them: there would be nobody to beat. Now he can only try again.
    if (lacksVillains(node)) return LevelManager.LoadLevel(row, onBuilt, scene, true);
    LevelManager.OnLoadLevelComplete(node);
    onBuilt?.(node);
  }

  static async LoadBox(name: string, onBuilt?: Built, scene = 'Scene'): Promise<void> {
    const node = LevelManager.replace(name, scene);
    if (!node) return;
    void LevelManager.LoadEnv(TREASURE_ROW);
    await node.asyncBuild(LevelManager.tellProgress);
    if (!isStanding(node)) return;
    LevelManager.OnLoadBoxComplete(node);
    onBuilt?.(node);
  }

  static async LoadShop(name: string, onBuilt?: Built, scene = 'Scene'): Promise<void> {
    const { level } = LevelManager;
    const node = await LevelManager.LoadNode(name, scene);
    if (!node) return;
    // Its level may have gone while it was built.
    if (LevelManager.level === level) onBuilt?.(node);
    else node.delete();
  }

  /** Shows the surroundings of a row: those that stand already at once. */
  static async LoadEnv(row: number): Promise<void> {
    const { env = '' } = LevelDataProxy.instance.dataList[row] ?? {};
    if (LevelManager.env?.node) setActive(LevelManager.env.node, false);
    const node = LevelManager._envDict.get(env) ?? LevelManager.find(env, 'Scene');
    LevelManager.env = node;
    // Whoever asked for them first will show them.
    if (!node || node.ifLoad) return;
    LevelManager._envDict.set(env, node);
    // Nobody can play without ground, and what is missing now would be missing for the whole visit.
    if (node.ifDelete) await node.asyncBuild(undefined, true);
    const isWanted = LevelManager.env === node;
    setActive(node.node!, isWanted);
    if (!isWanted) return;
    MesManager.event(ESceneEvent.EnvLoadComplete);
    if (LevelManager.share === 1) LevelManager.tellProgress(1);
  }

  /** Builds any node of a scene; `onProgress` hears how far its models have come, from 0 to 1. */
  static async LoadNode(
    name: string,
    sceneName: string,
    onProgress?: (share: number) => void,
  ): Promise<SceneNode | undefined> {
    return LevelManager.find(name, sceneName)?.asyncBuild(onProgress);
  }

  static AddComponent(instances: readonly Object3D[] = [], behaviour: new () => EngineBehaviour): void {
    for (const instance of instances) addScript(instance, behaviour);
  }

  private static OnLoadLevelComplete(node: SceneNode): void {
    node.scene.setEnvironment();
    for (const [prefab, behaviour] of BEHAVIOURS) LevelManager.AddComponent(node.prefabs[prefab], behaviour);
    if (node.node) addScript(node.node, Waves);
    timers.once(SETTLES_MS, LevelManager, LevelManager.tellReady);
  }

  private static OnLoadBoxComplete(node: SceneNode): void {
    node.scene.setEnvironment();
    LevelManager.AddComponent(node.prefabs.TreasureBox, Chest);
  }

  /** Nothing is complete without the ground below it: until then the player would look into the void. */
  private static tellProgress(share: number): void {
    LevelManager.share = share;
    const isGrounded = !LevelManager.env?.ifDelete;
    MesManager.event(EUIEvent.OnLevelLoad, isGrounded ? share : Math.min(share, NEARLY));
  }

  private static tellReady(): void {
    MesManager.event(ESceneEvent.LevelLoadComplete);
  }

  /** The level's own node, and one with the waves that some bring for whoever has seen them all. */
  private static nodesOf(row: number, sceneName: string): string[] {
    const levels = LevelDataProxy.instance;
    const name = `Level_${levels.dataList[row]?.level}`;
    const again = `${name}_again`;
    const isAgain = levels.isBehindLast(MainDataProxy.instance.data.level);
    return isAgain && SceneManager.instance.getScene(sceneName)?.getNodeConfig(again)
      ? [name, again]
      : [name];
  }

  /** Takes down what is played, and answers with the next, which isn't built yet. */
  private static replace(name: string | string[], sceneName: string): SceneNode | undefined {
    timers.clearAll(LevelManager);
    LevelManager.share = 0;
    LevelManager.level?.delete();
    MesManager.event(ESceneEvent.LevelDestroy);
    LevelManager.level = LevelManager.find(name, sceneName);
    // Covers the empty place at once, however long the first file takes.
    if (LevelManager.level) LevelManager.tellProgress(0);
    return LevelManager.level;
  }

  private static find(name: string | string[], sceneName: string): SceneNode | undefined {
    const scene = SceneManager.instance.getScene(sceneName);
    if (!scene) console.error('获取场景配置Json失败：', sceneName);
    const node = scene?.getSceneNode(name);
    if (scene && !node) console.error('加载节点失败:', name, sceneName);
    return node;
  }
}

/** A level that was built, and hasn't been replaced meanwhile. */
const isStanding = (node: SceneNode) => LevelManager.level === node && !node.ifDelete;

/** Its file didn't come: it can be asked for again, unlike one that nobody can read. */
function isMissing(prefab: string): boolean {
  const url = EssentialResUrls.PrefabURL(prefab);
  return url !== undefined && !ResLoad.IsThere(url);
}

/** None of its villains stands there, since files of theirs are missing. */
function lacksVillains({ prefabs, prefabsName }: SceneNode): boolean {
  const villains = prefabsName.filter((name) => VILLAINS.includes(name));
  return villains.some(isMissing) && !villains.some((name) => prefabs[name]);
}
