import { UIManager } from '../../screens/UIManager.ts';
import { openUnasked } from '../openUnasked.ts';

/** Opens the publisher's screens, and never the same one twice in a row. */
export class SceneManager {
  private static one: SceneManager | undefined;

  static get inst(): SceneManager {
    SceneManager.one ??= new SceneManager();
    return SceneManager.one;
  }

  /** The one that was opened last. A screen that has been closed by others still counts. */
  private _currentURL: string | undefined;

  /** Answers whether the screen has come. */
  async openScene(scene: string, closeOther = false, given?: object): Promise<boolean> {
    if (scene === this._currentURL) return false;
    this._currentURL = scene;
    const isOpen = await openUnasked(scene, given, closeOther);
    // What hasn't come may be asked for again.
    if (!isOpen && this._currentURL === scene) this._currentURL = undefined;
    return isOpen;
  }

  closeScene(scene: string): void {
    console.log('当前关闭的页面：', scene);
    UIManager.close(scene);
    if (scene === this._currentURL) this._currentURL = undefined;
  }
}
