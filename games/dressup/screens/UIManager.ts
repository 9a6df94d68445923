import { OpenScreens } from '../../../common/screens/OpenScreens.ts';
import { Dispatcher } from '../../../engine/Dispatcher.ts';

/** The screens, by what opens them. They can tell each other of events, too; so far they use `EventManager`. */
export class UIManager extends Dispatcher {
  private static ins: UIManager | undefined;

  static getIns(): UIManager {
    UIManager.ins ??= new UIManager();
    return UIManager.ins;
  }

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
  /** Pledged. */
  static readonly NATIVE = 'NativeAdDialog.scene';
  static readonly TRYUSE = 'TryUse.scene';
  /** Pledged. */
  static readonly TRYUSE2 = 'commonUI/TryUseDialog.scene';
  static readonly FULLAD1 = 'scene/ad/FullAd_1.scene';
  static readonly FLOATAD = 'scene/ad/FloatAd.scene';
  static readonly SCREENAD = 'scene/ad/FullAd.scene';
  static readonly BOXAD = 'view/UIAdwardBox.scene';
  static readonly Energy = 'view/UIAdwardEnergy.scene';

  private static readonly screens = new OpenScreens();

  /**
   * Opens a screen over the others; `given` are fields that its script has when it wakes. Answers whether it has
   * come. One that is there already, or on its way, is not opened again. With `closeOther` it takes the place of all
   * that lie over the dressing. `isWanted` is asked when it has been fetched; on a no it doesn't come.
   */
  static open = async (
    scene: string,
    given: object = {},
    closeOther = false,
    isWanted?: () => boolean,
  ): Promise<boolean> => {
    const ends = (other: string) => closeOther && other !== UIManager.MAIN;
    return Boolean(await UIManager.screens.open(scene, { given, needed: NEEDED.has(scene), isWanted, ends }));
  };

  /** It is open, or on its way. */
  static isComing(scene: string): boolean {
    return UIManager.screens.isComing(scene);
  }

  /** Something lies over the dressing, or is about to. */
  static get isBusy(): boolean {
    return UIManager.screens.isAnyComing((scene) => scene !== UIManager.MAIN);
  }

  static close(scene: string): void {
    UIManager.screens.close(scene);
  }
}

/** A run can't go on without these. */
const NEEDED = new Set([UIManager.LOADING, UIManager.MAIN, UIManager.PHOTO, UIManager.RESULT]);
