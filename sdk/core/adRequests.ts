import { SdkAD } from '../ads/SdkAD.ts';
import { launchTime, SpotMoment, VideoAdState } from './constants.ts';
import { callBridge } from './hall/device.ts';
import { logInfo } from './log.ts';
import { page } from './page.ts';
import { spotSettings } from './spots/settings.ts';
import { state } from './state.ts';
import { SdkUtils } from './tools/SdkUtils.ts';
import { toastVideoEnd } from './videoToast.ts';

/** One host wants its players left alone for longer. */
const KUAISHOU_BANNER_DELAY_S = 30;

function secondsLeft(delay: number): number {
  return delay - (Date.now() - state._launchTime) / 1000;
}

/** Asks for a banner. The first one waits until the player has been here for a while. */
export function showBanner(): void {
  const wait = secondsLeft(spotSettings.bannerDelay + (state.isKuaishou ? KUAISHOU_BANNER_DELAY_S : 0));
  if (state.bannerDelayCallback) logInfo('banner 延迟中');
  else if (state.firstBanner && wait > 0) {
    state.bannerDelayCallback = showFirstBanner;
    SdkUtils.scheduleOnce(showFirstBanner, wait);
  } else {
    state.firstBanner = false;
    requestBanner();
  }
}

function requestBanner(): void {
  if (state.isWebsub) {
    console.log('h5-展示banner');
    if (state.h5BridgeLoaded) callBridge('showBanner', []);
  } else if (state.isPure) console.log('纯净模式---banner');
  else if (spotSettings.ad_offer === 0) logInfo('后台关闭banner广告, ad_offer=', spotSettings.ad_offer);
  else SdkAD.showBanner();
}

function showFirstBanner(): void {
  state.bannerDelayCallback = undefined;
  state.firstBanner = false;
  requestBanner();
}

export function hideBanner(): void {
  if (state.isWebsub) {
    console.log('h5-隐藏banner');
    callBridge('hideBanner', []);
  } else SdkAD.hideBanner();
}

/** Asks for an interstitial. Requests that come too soon after the start are dropped. */
export function showSpot(moment = SpotMoment.other): void {
  const wait = secondsLeft(spotSettings.spotDelay);
  if (state.firstSpot && wait > 0) {
    logInfo('spot 延迟中', wait);
    return;
  }
  state.firstSpot = false;
  if (state.isPure) console.log('纯净模式---插屏', moment);
  else SdkAD.showSpot(moment);
}

export function hideSpot(): void {
  SdkAD.hideSpot();
}

export function showSysSpot(): Promise<boolean> {
  return SdkAD.showSysSpot();
}

export function showTemplateSpot(): Promise<boolean> {
  return SdkAD.showTemplateSpot();
}

export function showNativeSpot(): Promise<boolean> {
  return SdkAD.showNativeSpot();
}

/** A banner (0) or an interstitial (1). */
export function showCustomFast(scene: SpotMoment, type: number): void {
  if (type === 0) showBanner();
  if (type === 1) showSpot(scene);
}

/** Pledged. */
export function onErrorBanner(isShow: unknown, _error?: unknown): void {
  logInfo('系统banner报错', isShow);
}

/** Plays a reward video and tells how it ended. */
export function showVideo(callback?: (result: VideoAdState) => void): void {
  if (state.isPure) {
    console.log('纯净模式---视频广告');
    callback?.(VideoAdState.complete);
  } else SdkAD.showVideo(callback, false);
}

/**
 * Plays a reward video for which the player gets something, and says how it went. A reward that answers
 * `false` has come too late for its offer: who is paid nothing is told nothing.
 */
export function showVideoAd(reward?: () => unknown): void {
  showVideo((result) => {
    if (result !== VideoAdState.complete || reward?.() !== false) toastVideoEnd(result);
  });
}

export function showVideoAdComplete(reward?: () => void): void {
  showVideo((result) => {
    if (result === VideoAdState.complete) reward?.();
  });
}

/** Stops all touches until a reward video has ended. */
export function showBlockNode(): void {
  if (state._block) state._block.visible = true;
}

export function wxReportScene(id: number): void {
  const host = page.wx as { reportScene?(report: object): void } | undefined;
  if (!host?.reportScene || state.wxReportSceneFlag.includes(id)) return;
  state.wxReportSceneFlag.push(id);
  host.reportScene({
    sceneId: id,
    costTime: Date.now() - launchTime,
    success: () => console.log(`场景id=${id}, 上报成功`),
    fail: () => console.log(`场景id=${id}, 上报失败`),
  });
}

export const reportScene = {
  load: (id = 1001) => wxReportScene(id),
  home: (id = 1002) => wxReportScene(id),
  start: () => wxReportScene(7),
};
