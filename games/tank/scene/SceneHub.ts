import type { Object3D, PerspectiveCamera } from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { chance } from '../../../engine/random.ts';
import { childNamed } from '../../../engine/script/find.ts';
import { setActive } from '../../../engine/script/life.ts';
import { takeScene } from '../../../engine/world/prefabs.ts';
import { endWorld, showWorld, type World } from '../../../engine/world/World.ts';
import { UserStore } from '../save/UserStore.ts';
import type { Director } from './Director.ts';
import { levelFile } from './files.ts';

/** The loaded level with its camera and muzzles, and the library of models. */
export class SceneHub {
  static models: Object3D;
  static currentScene: World | null = null;
  static levelManager: Director | null = null;

  /** The rig that carries the camera. */
  static cameraRoot: Object3D;
  /** The part of it that the player's finger turns. */
  static mainCameraTranslate: Object3D;
  /** Where the player's shells and rockets leave. */
  static fireNode: Object3D;
  static daoDanfireRootNode: Object3D;
  /** Far ahead: what a shot goes for that meets nothing. */
  static fireForwardNode: Object3D;
  /** Where the camera belongs. */
  static cameraSlot: Object3D;
  static mainCamera: PerspectiveCamera;

  /** Begins the battle in a level that has been loaded. Whoever starts the game says how. */
  static beginBattle: (level: World) => Director;

  private static loads = 0;

  /**
   * Puts the player's current level in the place of the one before. `progress` hears how much of it is there.
   * Answers whether it stands: when another one was asked for meanwhile, only that one does.
   */
  static async onSceneLoaded(progress?: (share: number) => void): Promise<boolean> {
    const load = ++SceneHub.loads;
    if (SceneHub.currentScene) endWorld(SceneHub.currentScene);
    SceneHub.currentScene = null;
    SceneHub.levelManager = null;
    const level = UserStore.getUserData('activeLevel');
    // Whoever has seen all levels meets them again in any order.
    UserStore.levelSceneId = level > UserStore.levelMax ? SceneHub.RandomInt(1, UserStore.levelMax) : level;
    const file = levelFile(UserStore.levelSceneId);
    await loader.need(file, progress);
    if (load !== SceneHub.loads) return false;
    SceneHub.bind(takeScene(file));
    console.log('关卡就绪', UserStore.levelSceneId);
    return true;
  }

  /** While the player plays, the next level comes. */
  static fetchNextLevel(): void {
    const level = UserStore.getUserData('activeLevel');
    if (level < UserStore.levelMax) void loader.prefetch([levelFile(level + 1)]);
  }

  /** Finds the level's camera rig, shows the level, and lets its battle begin. */
  private static bind(scene: World): void {
    SceneHub.currentScene = scene;
    SceneHub.cameraRoot = part(scene, 'Camera');
    const rig = part(SceneHub.cameraRoot, 'Camera');
    SceneHub.mainCameraTranslate = rig;
    SceneHub.fireNode = part(rig, 'firePos');
    SceneHub.fireForwardNode = part(rig, 'ForwardNode');
    SceneHub.daoDanfireRootNode = part(rig, 'daodanfirePos');
    SceneHub.cameraSlot = part(rig, 'Main Camera');
    SceneHub.mainCamera = part(SceneHub.cameraSlot, 'Main Camera') as PerspectiveCamera;
    setActive(SceneHub.fireForwardNode, false);
    showWorld(scene);
    SceneHub.levelManager = SceneHub.beginBattle(scene);
  }

  /** A whole number; `min` and `max` come half as often as those between them. */
  static RandomInt(min: number, max: number): number {
    return Math.round(SceneHub.RandomFloat(min, max));
  }

  static RandomFloat(min: number, max: number): number {
    return min + chance.next() * (max - min);
  }

  /** Midnight before now, in the player's own time. */
  static getDayZeroTime(): number {
    return new Date().setHours(0, 0, 0, 0);
  }
}

function part(node: Object3D, name: string): Object3D {
  const found = childNamed(node, name);
  if (!found) throw new Error(`"${node.name}" of the level has no "${name}"`);
  return found;
}
