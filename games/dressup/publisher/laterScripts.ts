import { registerLater } from '../../../engine/script/later.ts';

// The publisher's screens open on other hosts only: each brings its script when it does.
registerLater({
  'qx/FullScreeAdView': async () => (await import('./screens/FullScreeAdView.ts')).FullScreeAdView,
  'qx/HomeFloatAdView': async () => (await import('./screens/HomeFloatAdView.ts')).HomeFloatAdView,
  'scene/MoreGameDialog': async () => (await import('./screens/MoreGameDialog.ts')).MoreGameDialog,
  'script/view/UIAdwardBox': async () => (await import('./screens/UIAdwardBox.ts')).UIAdwardBox,
  'script/view/UIAdwardEnergy': async () => (await import('./screens/UIAdwardEnergy.ts')).UIAdwardEnergy,
  'scripts/views/common/NativeAdDialog': async () =>
    (await import('./screens/NativeAdDialog.ts')).NativeAdDialog,
  'commonUI/prefab/ElectItem': async () => (await import('./lists/ElectItem.ts')).ElectItem,
  'scripts/MoreGameScript': async () => (await import('./lists/MoreGame1.ts')).MoreGame1,
});
