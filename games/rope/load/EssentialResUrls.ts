import { ConsoleEx } from '../tool/ConsoleEx.ts';
import { EKeyResName } from './EKeyResName.ts';
import { KeyResManager } from './KeyResManager.ts';

const folder = (key: string) => KeyResManager.getResURL(key) ?? '';

/** Addresses of what the game is built from. */
export class EssentialResUrls {
  private static readonly _AllScenePrefabsNames: Record<string, string> = {};
  /** In which package a prefab was found. */
  private static readonly _prefabsSceneCache = new Map<string, string>();

  static setPrefabSceneNames(names: Record<string, string>): void {
    Object.assign(EssentialResUrls._AllScenePrefabsNames, names);
  }

  static SceneConfigURL(name: string): string {
    return `${folder(EKeyResName.SceneJson)}${name}.json`;
  }

  static ConfigJsonURL(fileName: string): string {
    return folder(EKeyResName.ConfigJson) + fileName;
  }

  /** Without its ending. */
  static PUIPackURL(name: string): string {
    return folder(EKeyResName.PUI) + name;
  }

  /** Pledged. */
  static FontURL(name: string): string {
    return folder(EKeyResName.Font) + name;
  }

  /** Nothing, with a line in the console, for a name that no package has. */
  static PrefabURL(name: string): string | undefined {
    const cache = EssentialResUrls._prefabsSceneCache;
    const lists = Object.entries(EssentialResUrls._AllScenePrefabsNames);
    const key = cache.get(name) ?? lists.find(([, names]) => names.includes(`@${name}@`))?.[0];
    if (key === undefined) {
      const why = '可能是没有导出场景预制体列表导致的。';
      console.error(...ConsoleEx.packError('没有在场景找到预制体', name, why));
      return undefined;
    }
    cache.set(name, key);
    return `${folder(key)}Conventional/${name}.lh`;
  }
}
