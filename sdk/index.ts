import './core/scripts.ts';

/** The SDK as games see it. What stands here is for them; everything else is the SDK's own business. */
export { standBeside } from './ads/checkBox/display.ts';
export { FastDelayDisplay } from './ads/checkBox/FastDelayDisplay.ts';
export { FastLinkAdReceiveCheckBox } from './ads/checkBox/FastLinkAdReceiveCheckBox.ts';
export { fast_videoAd_icon } from './ads/checkBox/fast_videoAd_icon.ts';
export { endRectangles } from './ads/wheel/endRectangles.ts';
export { type DuobeiOptions, endWheel } from './ads/wheel/endWheel.ts';
export { DocumentKind, PlatformFlags, SpotMoment, VideoAdState } from './core/constants.ts';
export { PlatformT } from './core/hall/PlatformT.ts';
export { qgTools } from './core/hall/qgTools.ts';
export { SdkNativeUtils } from './core/host/SdkNativeUtils.ts';
export { SdkManager } from './core/SdkManager.ts';
export type { AudioInfo, SliderBarConfig, StartOptions, TavoSdk } from './core/TavoSdk.ts';
