import { ConsoleEx } from '../tool/ConsoleEx.ts';
import { EKeyResName } from './EKeyResName.ts';

const { RootRes, ConfigJson, Font, PUI, SceneJson, Other, icon, img, music, sound, skin } = EKeyResName;

/** Where each kind of file lies. Whole folders can be moved, as some hosts want it. */
export class KeyResManager {
  private static readonly m_KeyResList = new Map<string, string>([
    [RootRes, 'res/'],
    ...[ConfigJson, PUI, SceneJson, Font, Other].map((key) => [key, `res/${key}/`] as const),
    ...[icon, img, music, sound, skin].map((key) => [key, `res/Other/${key}/`] as const),
  ]);

  static getResURL(key: string): string | undefined {
    return KeyResManager.m_KeyResList.get(key);
  }

  static addResUrl(key: string, path: string): void {
    KeyResManager.m_KeyResList.set(key, path);
  }

  /** Pledged. */
  static ifKeyRes(key: string): boolean {
    return KeyResManager.m_KeyResList.has(key);
  }

  /** Moves the folder of that kind to another place, with all that lies in it. */
  static editKeyResList(key: string, text: string): void {
    const list = KeyResManager.m_KeyResList;
    const old = list.get(key);
    if (old === undefined) {
      console.warn(...ConsoleEx.packWarn(`修改资源路径失败，没有${key}这个关键路径！`));
      return;
    }
    for (const [each, path] of list)
      list.set(
        each,
        path.replace(old, () => text),
      );
    console.log(...ConsoleEx.packLog('修改关键点资源路径', old, '替换成', text));
  }
}
