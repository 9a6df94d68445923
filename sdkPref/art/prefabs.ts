import type { Layout } from '../../engine/flat/description.ts';
import * as keys from './keys.ts';
import { nativeBanner, nativeBox, nativeCustomBox, nativeIcon } from './native/nativeNodes.ts';
import { nativeBoxBtnLogo, nativeSpot } from './native/nativeSpot.ts';
import { ageAppropriate } from './privacy/ageAppropriate.ts';
import { fastISBN } from './privacy/fastISBN.ts';
import { privacyPanel } from './privacy/privacyPanel.ts';
import { verifiedPre } from './privacy/verifiedPre.ts';
import { xieyiView } from './privacy/xieyiView.ts';
import { moreGameBox, moreGameIcon } from './recom/moreGames.ts';
import { adReceiveCheckBox, fastCheckBox } from './sdk/checkBoxes.ts';
import { adGridChest } from './sdk/chests.ts';
import { sdkDebug } from './sdk/log.ts';
import { shareVideo } from './sdk/shareVideo.ts';
import { sliderBarPage } from './sdk/sliderBarPage.ts';
import { sdkDebugDev, sdkDebugMenu } from './sdk/tester.ts';
import { endRectangles, endWheel } from './sdk/wheel.ts';

/** The SDK's prefabs by the paths under which it loads them. */
export const prefabs: Record<string, Layout> = {
  'fastModule/btn_fast_shortcut.json': keys.btn_fast_shortcut,
  'fastModule/btn_fast_sliderBar.json': keys.btn_fast_sliderBar,
  'fastModule/fastCheckBox.json': fastCheckBox,
  'fastModule/fastWebSubReturnBtn.json': keys.fastWebSubReturnBtn,
  'native/NativeBanner.json': nativeBanner,
  'native/NativeBox.json': nativeBox,
  'native/NativeBoxBtnLogo.json': nativeBoxBtnLogo,
  'native/NativeCustomBox.json': nativeCustomBox,
  'native/NativeIcon.json': nativeIcon,
  'native/NativeSpot.json': nativeSpot,
  'privacy/ageBtn.json': keys.ageBtn,
  'privacy/fastISBN.json': fastISBN,
  'privacy/morvik_ageAppropriate.json': ageAppropriate,
  'privacy/privacyPanel.json': privacyPanel,
  'privacy/verifiedPre.json': verifiedPre,
  'privacy/xieyiView.json': xieyiView,
  'privacy/xyBtn.json': keys.xyBtn,
  'recom/MoreGameBox.json': moreGameBox,
  'recom/MoreGameIcon.json': moreGameIcon,
  // The same board serves as an interstitial.
  'recom/MoreGameMore.json': moreGameBox,
  'sdk/AdGridChest.json': adGridChest,
  'sdk/AdReceiveCheckBox.json': adReceiveCheckBox,
  'sdk/clearDataBtn.json': keys.clearDataBtn,
  'sdk/endRectangles.json': endRectangles,
  'sdk/endWheel.json': endWheel,
  'sdk/LuPingBtn.json': keys.luPingBtn,
  'sdk/SdkDebug.json': sdkDebug,
  'sdk/SdkDebugDev.json': sdkDebugDev,
  'sdk/SdkDebugMenu.json': sdkDebugMenu,
  'sdk/ShareVideo.json': shareVideo,
  'sdk/Shortcut.json': keys.shortcut,
  'sdk/sliderBar/sliderBarBtn.json': keys.sliderBarBtn,
  'sdk/sliderBar/sliderBarPage.json': sliderBarPage,
};
