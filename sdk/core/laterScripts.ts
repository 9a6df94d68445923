import { registerLater } from '../../engine/script/later.ts';

// Scripts that games can do without at first. Each comes with the first prefab that names it.
registerLater({
  'SDK/res/native/NativeSpot': async () => (await import('../ads/native/NativeSpot.ts')).NativeSpot,
  'SDK/res/privacy/privacyPanel': async () => (await import('./panels/ConsentPanel.ts')).privacyPanel,
  'SDK/res/privacy/verified': async () => (await import('./panels/RealNamePanel.ts')).Verified,
  'SDK/res/recom/MoreGames': async () => (await import('../ads/moreGames/MoreGames.ts')).MoreGames,
  'SDK/res/recom/MoreGameTile': async () => (await import('../ads/moreGames/MoreGameTile.ts')).MoreGameTile,
  'SDK/res/sdk/adGridChest/AdGridChest': async () =>
    (await import('../ads/chests/AdGridChest.ts')).AdGridChest,
  'SDK/res/sdk/AdReceiveCheckBox': async () =>
    (await import('../ads/checkBox/AdReceiveCheckBox.ts')).AdReceiveCheckBox,
  'SDK/res/sdk/ClearDataBtn': async () => (await import('../ads/keys/ClearDataBtn.ts')).ClearDataBtn,
  'SDK/res/sdk/LuPingBtn': async () => (await import('../ads/keys/LuPingBtn.ts')).LuPingBtn,
  'SDK/res/sdk/SdkDebug': async () => (await import('../ads/tester/SdkDebug.ts')).SdkDebug,
  'SDK/res/sdk/SdkDebugMenu': async () => (await import('../ads/tester/SdkDebugMenu.ts')).SdkDebugMenu,
  'SDK/res/sdk/ShareVideo': async () => (await import('../ads/keys/ShareVideo.ts')).ShareVideo,
  'SDK/res/sdk/Shortcut': async () => (await import('../ads/keys/Shortcut.ts')).Shortcut,
  'SDK/res/sdk/sliderBar/SliderBar': async () => (await import('../ads/sideBar/SliderBar.ts')).SliderBar,
  'SDK/res/sdk/sliderBar/SliderBarBtn': async () =>
    (await import('../ads/sideBar/SliderBarBtn.ts')).SliderBarBtn,
});
