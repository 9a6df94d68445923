import { makeScreen } from '../../../common/screens/makeScreen.ts';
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

  /** Opens a screen over the others; `given` are fields that its script has when it wakes. Answers whether it has come. */
  static open = async (scene: string, given: object = {}): Promise<boolean> => {
    const panel = await makeScreen(scene, given);
    if (panel) stage.addChild(panel);
    return panel !== undefined;
  };
}
