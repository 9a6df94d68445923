import type { Object3D } from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { makePrefab, takeScene } from '../../../engine/world/prefabs.ts';
import type { World } from '../../../engine/world/World.ts';
import { CHOICES } from '../dressing/choices.ts';
import { lockScreen, unLockScreen } from '../screens/lock.ts';

/** Pinyin: pengqi sprays colour, shuazi rolls the pattern, yifu is a garment, huawen a pattern. */
const names = ['pengqi', 'shuazi'];
const modelPath = 'scene/EngineScene_Model/Conventional/';
const ROOM = 'scene/EngineScene_Main/Conventional/Main.ls';

const numbered = (word: string, from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, at) => `${word}${from + at}`);
const paths = (words: string[], folder: string, ending: string) =>
  words.map((word): [string, string] => [word, `${folder}${word}${ending}`]);

const MODELS: [string, string][] = [
  ['Main', ROOM],
  ...paths([...names, ...numbered('yifu', 1, CHOICES.special.count)], modelPath, '.lh'),
];
const PICTURES = [
  ...paths(
    [...numbered('colour_', 0, CHOICES.color.count), ...numbered('huawen_', 1, CHOICES.pattern.count)],
    'res/skin/',
    '.png',
  ),
  // All buttons over the room.
  ...paths(['main'], 'kit/', '.png'),
];
/** What the loading screen waits for. */
export const FIRST = [...MODELS, ...PICTURES].map(([, path]) => path);

/** Models and the pictures that garments wear, by short names. */
export class ModelManager {
  private static ins: ModelManager | undefined;

  static getIns(): ModelManager {
    ModelManager.ins ??= new ModelManager();
    return ModelManager.ins;
  }

  /** Where each of them lies. */
  readonly modelUrls = new Map<string, string>();
  private room: World | undefined;

  /** Brings everything that a run shows. The game can't do without: the player is asked until it is there. */
  async preLoad(completeMethod: () => void, progressMethod: (share: number) => void): Promise<void> {
    await this.bring(MODELS, (share) => progressMethod(share / 2));
    await this.bring(PICTURES, (share) => progressMethod((1 + share) / 2));
    completeMethod();
  }

  /** The room itself, which there is once; of anything else a new copy, which belongs to the caller. */
  getRes(name: 'Main'): World;
  getRes(name: string): Object3D;
  getRes(name: string): Object3D {
    const path = this.modelUrls.get(name) ?? '';
    if (name !== 'Main') return makePrefab(path);
    this.room ??= takeScene(path);
    return this.room;
  }

  /** Brings a model that is not there yet, and then calls. Without it nothing happens. */
  getResAsyn(name: string, callback: () => void): void {
    if (loader.get(this.modelUrls.get(name) ?? '')) {
      callback();
      return;
    }
    const path = `${modelPath}${name}.lh`;
    this.modelUrls.set(name, path);
    void loader.load(path, { optional: true }).then((isThere) => isThere && callback());
  }

  /**
   * Brings the pictures of a level that has some of its own, and then calls. Nothing can be touched meanwhile. Pledged.
   */
  async preloadLevel(level: number, callback?: () => void): Promise<void> {
    lockScreen();
    const own = ['', '_1', '_2'].map((ending) => `res/skin/colour_${level}${ending}.jpg`);
    await loader.load([...own, 'res/skin/colour_2.jpg', 'res/skin/huawen.png'], { optional: true });
    callback?.();
    unLockScreen();
  }

  private async bring(files: [string, string][], progress: (share: number) => void): Promise<void> {
    for (const [name, path] of files) this.modelUrls.set(name, path);
    const all = files.map(([, path]) => path);
    await loader.need(all, progress);
  }
}
