import { makeScreen } from '../../../common/screens/makeScreen.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { isDestroyed } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';

/** The screens, by what opens them. */
export class UIManager {
  static readonly LOADING = 'Loading.scene';
  static readonly MAIN = 'Main.scene';
  static readonly MOREGAME = 'MoreGame.scene';
  static readonly AdGetDiamond = 'AdGetDiamond.scene';
  static readonly RESULT = 'Result.scene';
  static readonly SETTING = 'Setting.scene';
  static readonly SHOP = 'Shop.scene';
  static readonly Gift = 'Gift.scene';
  static readonly PHOTO = 'Photo.scene';
  static readonly SIGN = 'Sign.scene';
  static readonly MYSTERY = 'Mystery.scene';
  static readonly UNLOCK = 'Unlock.scene';
  static readonly NATIVE = 'NativeAdDialog.scene';
  static readonly TRYUSE = 'TryUse.scene';
  static readonly TRYUSE2 = 'commonUI/TryUseDialog.scene';
  static readonly FULLAD1 = 'scene/ad/FullAd_1.scene';
  static readonly FLOATAD = 'scene/ad/FloatAd.scene';
  static readonly SCREENAD = 'scene/ad/FullAd.scene';
  static readonly BOXAD = 'view/UIAdwardBox.scene';
  static readonly Energy = 'view/UIAdwardEnergy.scene';

  /** Screens that are seen, and those on their way. */
  private static readonly shown = new Map<string, Node2D>();
  private static readonly coming = new Set<string>();

  /**
   * Opens a screen over the others; `given` are fields that its script has when it wakes. Answers whether it has
   * come. One that is there already, or on its way, is not opened again: two quick taps are one wish.
   */
  static open = async (scene: string, given: object = {}): Promise<boolean> => {
    const last = UIManager.shown.get(scene);
    if (UIManager.coming.has(scene) || (last && !isDestroyed(last))) return false;
    UIManager.coming.add(scene);
    const screen = await makeScreen(scene, given);
    UIManager.coming.delete(scene);
    if (!screen) return false;
    UIManager.shown.set(scene, screen);
    stage.addChild(screen);
    return true;
  };

  static close(scene: string): void {
    UIManager.shown.get(scene)?.destroy();
    UIManager.shown.delete(scene);
  }
}
