import { registerLater } from '../../../engine/script/later.ts';

/** Views, and the screens that they bring: a layout may hold a whole screen as a part of it. */
const VIEWS = {
  AdGetDiamondUI: 'AdGetDiamond',
  GiftUI: 'Gift',
  LoadingUI: 'Loading',
  MainUI: 'Main',
  MoreGameUI: 'MoreGame',
  MysteryUI: 'Mystery',
  PhotoUI: 'Photo',
  ResultUI: 'Result',
  SettingUI: 'Setting',
  ShopUI: 'Shop',
  SignUI: 'Sign',
  TryUseUI: 'TryUse',
  UnlockUI: 'Unlock',
  'commonUI.NativeAdDialogUI': 'commonUI/NativeAdDialog',
  'commonUI.TryUseDialogUI': 'commonUI/TryUseDialog',
  'commonUI.UnlockNewDialogUI': 'commonUI/UnlockNewDialog',
  'scene.ad.FloatAdUI': 'scene/ad/FloatAd',
  'scene.ad.FullAdUI': 'scene/ad/FullAd',
  'scene.ad.FullAd_1UI': 'scene/ad/FullAd_1',
  'view.UIAdwardBoxUI': 'view/UIAdwardBox',
  'view.UIAdwardEnergyUI': 'view/UIAdwardEnergy',
};

/** Makes the views known, as "ui.ShopUI" and so on. None is fetched before a layout names it. */
export function registerViews(): void {
  for (const [name, file] of Object.entries(VIEWS))
    registerLater({
      [`ui.${name}`]: async () =>
        (await import('../../../common/screens/sceneView.ts')).sceneView(`${file}.scene`),
    });
}
