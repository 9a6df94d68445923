import { loader } from '../../../engine/load/loader.ts';
import { takeScene } from '../../../engine/world/prefabs.ts';
import type { World } from '../../../engine/world/World.ts';
import { LEVEL_TABLE } from '../tables/LevelRecord.ts';
import { Prefab3DPaths, Scene3DPaths } from '../tables/paths.ts';

/** Brings what the menu can't do without. */
export class ResourcePreloader {
  private static ins: ResourcePreloader | undefined;

  static get Ins(): ResourcePreloader {
    ResourcePreloader.ins ??= new ResourcePreloader();
    return ResourcePreloader.ins;
  }

  /** Salon and table, once they are there. */
  declare gameScene: World;

  getResource(): string[] {
    return [Scene3DPaths.game, Prefab3DPaths.zhuangshi, LEVEL_TABLE];
  }

  getRes(path: string): unknown {
    return loader.get(path);
  }
  loadRes(path: string, caller: object, done: (resource: unknown) => void): void {
    void loader.fetch(path).then((resource) => done.call(caller, resource));
  }

  /** Without these there is no game: the player is asked until they are there. */
  init(done: () => void, progress?: (share: number) => void): void {
    void loader.need(this.getResource(), progress).then(() => {
      this.gameScene = takeScene(Scene3DPaths.game);
      done();
    });
  }
}
