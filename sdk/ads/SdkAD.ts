import { timers } from '../../engine/time/Timers.ts';
import { SpotMoment, VideoAdState } from '../core/constants.ts';
import { SdkNativeUtils } from '../core/host/SdkNativeUtils.ts';
import { logInfo } from '../core/log.ts';
import { page } from '../core/page.ts';
import { state } from '../core/state.ts';
import { SdkUser } from '../core/user/SdkUser.ts';

/** A video that doesn't begin within this time gives the screen back to the player. */
const VIDEO_BEGINS_MS = 8000;
/** No reward video is longer. After this, the phone has forgotten to tell its end. */
const LONGEST_VIDEO_MS = 120_000;

/** Leads interstitials and reward videos to the host that shows them. */
export class SdkAD {
  /** Gives the screen back when the host doesn't answer. */
  static _videoAdTimeOut: ReturnType<typeof setTimeout> | undefined;

  static init(): void {}

  static showSpot(moment: SpotMoment): void {
    if (SdkNativeUtils.isNative) SdkNativeUtils.showSpot(moment);
    else if (state.isWebsub) SdkAD.showWebSubSpot(moment);
    else void SdkAD.showSysSpot();
  }

  static showWebSubSpot(moment: SpotMoment): void {
    const result = moment === SpotMoment.result;
    logInfo(result ? 'h5-结束插屏' : 'h5-暂停插屏');
    if (!state.h5BridgeLoaded) return;
    if (result) page.showResultSpot?.();
    else page.showPauseSpot?.();
  }

  /** Plays a reward video. Until it ends, the game takes no touches. */
  static showVideo(callback: (state: VideoAdState) => void = () => {}, isAuto = false): void {
    if (!isAuto) SdkAD.clearAutoSpotTimer();
    if (state._block) state._block.visible = true;
    SdkAD.unblockAfter(VIDEO_BEGINS_MS);
    void state.sdk.showVideo((result) => {
      SdkAD.unblock();
      if (result === VideoAdState.complete) SdkUser.addVideoCount();
      if (!isAuto) SdkAD.startAutoSpotTimer();
      callback(result);
    });
  }

  /** The host has begun to play: the game stays blocked until the video ends. */
  static waitForVideo(): void {
    SdkAD.unblockAfter(LONGEST_VIDEO_MS);
  }

  private static unblockAfter(ms: number): void {
    clearTimeout(SdkAD._videoAdTimeOut);
    SdkAD._videoAdTimeOut = setTimeout(SdkAD.unblock, ms);
  }

  /** Gives the screen back to the player. */
  static unblock(): void {
    clearTimeout(SdkAD._videoAdTimeOut);
    if (state._block) state._block.visible = false;
  }

  static showBanner(): void {
    state.sdk.showBanner();
  }

  static hideBanner(): void {
    state.sdk.hideBanner();
  }

  static hideSpot(): void {
    state.sdk.hideSpot();
  }

  static showSysSpot(): Promise<boolean> {
    return state.sdk.showSysSpot();
  }

  static showTemplateSpot(): Promise<boolean> {
    return state.sdk.showTemplateSpot();
  }

  static showNativeSpot(): Promise<boolean> {
    return state.sdk.showNativeSpot();
  }

  /** Lets interstitials come by themselves, if the online record asks for it. */
  static startAutoSpotTimer(): void {
    const seconds = state.opSpotNew.autoShowTime ?? 0;
    if (seconds > 0) timers.once(seconds * 1000, SdkAD, SdkAD.autoShowSpot);
  }

  static clearAutoSpotTimer(): void {
    timers.clear(SdkAD, SdkAD.autoShowSpot);
  }

  static autoShowSpot(): void {
    if (!state.isStrengthen()) return;
    SdkAD.hideSpot();
    void SdkAD.showSysSpot();
    SdkAD.startAutoSpotTimer();
  }
}
