import { InstanceT } from '../tool/InstanceT.ts';
import { Scene } from './Scene.ts';

/** The scene files of the game. */
export enum _EAllExportSceneName {
  Scene = 'Scene',
}

/** Keeps what the scene files say. */
@InstanceT.DecorateInstance
export class SceneManager {
  static readonly instance: SceneManager;
  private readonly m_sceneList = new Map<string, Scene>();

  /** Reads the scene files, which are loaded by now. */
  init(): void {
    for (const name of Object.values(_EAllExportSceneName)) this.m_sceneList.set(name, new Scene(name));
  }

  getScene(name: string): Scene | undefined {
    return this.m_sceneList.get(name);
  }
}
