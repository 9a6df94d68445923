import { InstanceT } from '../tool/InstanceT.ts';
import { BaseUIConManager } from './base/BaseUIConManager.ts';
import { UICom_Shop } from './UICom_Shop.ts';
import { UIComBox } from './UIComBox.ts';
import { UIComComplete } from './UIComComplete.ts';
import { UIComEvent } from './UIComEvent.ts';
import { UIComFail } from './UIComFail.ts';
import { UIComGame } from './UIComGame.ts';
import { UIComGetProp } from './UIComGetProp.ts';
import { UIComMain } from './UIComMain.ts';
import { UIComReward } from './UIComReward.ts';
import { UIComSetting } from './UIComSetting.ts';
import { UIComSkin } from './UIComSkin.ts';
import { UIComStart } from './UIComStart.ts';
import { UIComUnlock } from './UIComUnlock.ts';
import { UIGameLoding } from './UIGameLoding.ts';
import { UITipsCom } from './UITipsCom.ts';

/** All screens of the game. From here on they listen to the bus, each for what opens it. */
export const SCREENS = [
  ...[UIComSkin, UIComStart, UIComSetting, UIComGetProp, UIComMain, UIComComplete, UIComFail, UIComUnlock],
  ...[UIComGame, UIComReward, UIGameLoding, UIComBox, UICom_Shop, UITipsCom, UIComEvent],
];

@InstanceT.DecorateInstance
export class UIConManager extends BaseUIConManager {
  static readonly instance: UIConManager;

  protected override _init(): void {
    for (const Screen of SCREENS) Screen.instance.Init();
  }
}
