/*
 * Sends ad and vibration calls as static calls to one native class, and takes the end of a
 * rewarded video back through a function on the page. The two directions meet in one shared slot,
 * `androidPlayVDCallBack`: a request fills it, and the report empties it. So `init` has to run
 * before the first video.
 */
import { VideoAdState } from '../constants.ts';
import { PlatformBase } from '../host/PlatformBase.ts';
import { IOS_CLASS, SdkNativeUtils } from '../host/SdkNativeUtils.ts';
import { logInfo } from '../log.ts';
import { page } from '../page.ts';

function callShell(method: string): void {
  SdkNativeUtils.callStaticMethod(IOS_CLASS, method);
}

/** The way to the native engine shell on iOS. */
export class IOSPlatform extends PlatformBase {
  constructor() {
    super();
    this.ptName = 'ios';
    this.ptType = 3;
  }

  override init(): void {
    page.morvik_oc_Calljs = (type: unknown, yes: unknown) => {
      logInfo(`=====morvik_oc_Calljs===================${type}  ${yes}`);
      // Texts and numbers both work: "1" gives 1, while "0", "true" or undefined end as 0 and
      // count as not watched.
      const watched = Number.parseInt(String(yes), 10) || 0;
      const ended = SdkNativeUtils.androidPlayVDCallBack;
      // Emptied before the call, so a repeated report finds nothing, and a callback may start the
      // next video.
      SdkNativeUtils.androidPlayVDCallBack = undefined;
      ended?.(watched ? VideoAdState.complete : VideoAdState.uncomplete);
    };
    page.morvik_oc_CallByLost = () => {};
    page.morvik_ios_sound_on = () => logInfo('morvik----morvik_ios_sound_on');
    page.morvik_ios_sound_off = () => logInfo('morvik----morvik_ios_sound_off');
  }

  override showRewardedVideoAd(): void {
    logInfo('视频广告调用');
    // Has to stand before the native call, which could answer at once. A second request replaces a
    // waiting callback.
    SdkNativeUtils.androidPlayVDCallBack = (result) => this.videoResolver(result);
    callShell('showRewarded');
  }

  override showBanner(): void {
    logInfo('show banner');
    callShell('showBanner');
  }

  override hideBanner(): void {
    logInfo('hide banner');
    callShell('hideBanner');
  }

  /** iOS apps don't quit themselves. */
  override quitGame(): void {}

  override vibrateShort(): void {
    callShell('vibrateShort');
  }

  override vibrateLong(): void {
    callShell('vibrateLong');
  }
}
