import { clock } from '../../engine/time/Clock.ts';
import { timers } from '../../engine/time/Timers.ts';
import { LONGEST_VIDEO_MS, SpotMoment, VideoAdState } from '../core/constants.ts';
import { callBridge } from '../core/hall/device.ts';
import { SdkNativeUtils } from '../core/host/SdkNativeUtils.ts';
import { logInfo } from '../core/log.ts';
import { installCommonUse, installShortcut } from '../core/services/shortcut.ts';
import { isSpotInterval } from '../core/spots/rule.ts';
import { state } from '../core/state.ts';
import { SdkUser } from '../core/user/SdkUser.ts';
import { SdkRecommend } from './moreGames/SdkRecommend.ts';
import type { SdkNativeAD } from './native/SdkNativeAD.ts';
import { hushVideoNote, sayVideoComes } from './videoNote.ts';

/** A video that doesn't begin within this time gives the screen back to the player. */
const VIDEO_BEGINS_MS = 8000;
/** A phone that gives the game back tells the video's end within this time, or not at all. */
const END_IS_TOLD_MS = 2000;
/** After a level, the player is asked for a desktop icon this much later than the interstitial comes. */
const SHORTCUT_AFTER_MS = 1000;

/** Kinds of interstitials, as the online record names them after the host's short name. */
export enum SpotKind {
  /** The host's own. */
  system = '',
  template = 'tnat',
  native = 'nat',
  /** A reward video for which the player gets nothing. */
  video = 'v',
  /** Other games of the house. */
  moreGames = '9',
}

/** Leads interstitials, banners and reward videos to the host that shows them. */
export class SdkAD {
  /** What stands for a host in kinds of interstitials that only this host shows, such as "oppotnat". */
  static readonly ptName: Record<string, string | undefined> = {
    oppo: 'oppo',
    vivo: 'vivo',
    kuaishou: 'ks',
    huawei: 'hw',
    xiaomi: 'mi',
    alipay: 'al',
    tt: 'tt',
    wx: 'wx',
  };
  /** How many kinds have been drawn from either list. */
  static _spotCount = 0;
  static _autoSpotCount = 0;
  /** Gives the screen back when the host doesn't answer. */
  static _videoAdTimeOut: ReturnType<typeof setTimeout> | undefined;

  /** Interstitials that the SDK draws itself from what a host delivers. */
  declare static Native: Pick<typeof SdkNativeAD, 'getSpot'>;

  static init(): void {
    SdkAD.Native = {
      getSpot: async () => (await import('./native/SdkNativeAD.ts')).SdkNativeAD.getSpot(),
    };
  }

  // Interstitials

  static showSpot(moment: SpotMoment): void {
    if (SdkNativeUtils.isNative) SdkNativeUtils.showSpot(moment);
    else if (state.isWebsub) SdkAD.showWebSubSpot(moment);
    else if (moment === SpotMoment.other) SdkAD.showSpotByOther();
    else if (moment === SpotMoment.begin) SdkAD.showSpotByBegin();
    else if (moment === SpotMoment.pause) SdkAD.showSpotByPause();
    else if (moment === SpotMoment.result) SdkAD.showSpotByFinish();
  }

  /** Inside the app, the phone decides what comes and how often. */
  static showWebSubSpot(moment: SpotMoment): void {
    if (!(moment in SpotMoment)) return;
    const isResult = moment === SpotMoment.result;
    logInfo(isResult ? 'h5-结束插屏' : 'h5-暂停插屏');
    if (!state.h5BridgeLoaded) return;
    callBridge(isResult ? 'showResultSpot' : 'showPauseSpot', []);
  }

  static showSpotByOther(): void {
    if (state.isShenhe() || !state.isStrengthen()) return;
    if (state.otherspot === 0) logInfo('showSpotByOther 插屏關閉');
    else {
      logInfo('插屏 其他');
      SdkAD.addSpotCarouselNum();
    }
  }

  static showSpotByBegin(): void {
    SdkAD.addSpotCarouselNum();
  }

  static showSpotByPause(): void {
    if (isSpotInterval(SpotMoment.pause)) logInfo('暂停插屏间隔中');
    else {
      logInfo('插屏 暂停 ');
      SdkAD.addSpotCarouselNum();
    }
  }

  static showSpotByFinish(): void {
    if (isSpotInterval(SpotMoment.result)) {
      logInfo('结算插屏间隔中');
      return;
    }
    logInfo('插屏 结算 ');
    SdkAD.addSpotCarouselNum();
    setTimeout(() => {
      void installShortcut();
      void installCommonUse();
    }, SHORTCUT_AFTER_MS);
  }

  /** Shows the kind whose turn it is after the configured wait; in strengthened mode perhaps several. */
  static addSpotCarouselNum(): void {
    const { delTime, addTempSpotNum, typeDelTime } = state.opSpotNew;
    const show = () => {
      const several = Number(addTempSpotNum) > 0 && state.isStrengthen();
      const codes = Array.from({ length: several ? Number(addTempSpotNum) : 1 }, SdkAD.getSpotType);
      codes.forEach((code, at) => {
        after(at * seconds(typeDelTime), () => {
          logInfo('spt', code);
          void SdkAD.showSpotCarousel(code);
        });
      });
    };
    setTimeout(show, seconds(delTime) * 1000);
  }

  /** Shows an interstitial of a kind, as the online record names them. */
  static async showSpotCarousel(code: string): Promise<void> {
    const kind = code.replace(SdkAD.ptName[state.sdk.ptName] ?? '', '');
    const shown = await SdkAD.showKind(kind).catch(() => false);
    if (shown) state.lastSpotTime = Date.now();
  }

  private static async showKind(kind: string): Promise<boolean> {
    if (kind === SpotKind.system) return SdkAD.showSysSpot();
    if (kind === SpotKind.template) return SdkAD.showTemplateSpot();
    if (kind === SpotKind.native) return SdkAD.showNativeSpot();
    if (kind === SpotKind.video) {
      // It would take the reward of the video that the player has asked for.
      if (SdkAD.isVideoComing) return false;
      return new Promise((resolve) => SdkAD.showVideo(() => resolve(true)));
    }
    return kind === SpotKind.moreGames && SdkRecommend.showMoreGameSpot();
  }

  static getSpotType(): string {
    return SdkAD.getCycleParam(state.spots, SdkAD._spotCount++);
  }

  static getAutoSpotType(): string {
    return SdkAD.getCycleParam(state.autoSpots, SdkAD._autoSpotCount++);
  }

  /** The entry whose turn it is. An empty list gives the host's own interstitial. */
  static getCycleParam(list: string[] | undefined, count: number): string {
    return list?.[count % list.length] ?? '';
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

  static hideSpot(): void {
    state.sdk.hideSpot();
  }

  static showBanner(): void {
    state.sdk.showBanner();
  }

  static hideBanner(): void {
    state.sdk.hideBanner();
  }

  // Interstitials that come by themselves

  /** Begins to count to the next one, if the online record asks for any. */
  static startAutoSpotTimer(): void {
    const wait = Number(state.opSpotNew.autoShowTime);
    if (wait > 0) timers.once(wait * 1000, SdkAD, SdkAD.autoShowSpot);
  }

  static clearAutoSpotTimer(): void {
    timers.clear(SdkAD, SdkAD.autoShowSpot);
  }

  static autoShowSpot(): void {
    if (!state.isStrengthen()) return;
    const { autoShowTime } = state.opSpotNew;
    console.log('=========autoShowSpot opSpotNew', JSON.stringify(state.opSpotNew));
    if (Number(autoShowTime) === -1) return;
    console.log('=========autoShowSpot hideSpotAD');
    SdkAD.hideSpot();
    const code = SdkAD.getAutoSpotType();
    logInfo('=========autoShowSpot autoShowTime:', autoShowTime, code);
    void SdkAD.showSpotCarousel(code);
    // A video begins to count when it ends.
    if (code !== SpotKind.video) SdkAD.startAutoSpotTimer();
  }

  // Reward videos

  /** Plays a reward video. Until it ends, the game takes no touches, and its time stands still. */
  static showVideo(callback: (state: VideoAdState) => void = () => {}, isAuto = false): void {
    if (!isAuto) SdkAD.clearAutoSpotTimer();
    SdkAD.block();
    SdkAD.unblockAfter(VIDEO_BEGINS_MS);
    if (!isAuto) sayVideoComes();
    void state.sdk.showVideo((result) => {
      SdkAD.unblock();
      if (result === VideoAdState.complete) SdkUser.addVideoCount();
      if (!isAuto) SdkAD.startAutoSpotTimer();
      callback(result);
    });
  }

  /** A video is on its way or playing. Some phones bring theirs long after the game has gone on. */
  static get isVideoComing(): boolean {
    return Boolean(state._block?.visible) || state.sdk.awaitsVideo;
  }

  /** The host has begun to play: the game stays blocked until the video ends. */
  static waitForVideo(): void {
    hushVideoNote();
    SdkAD.unblockAfter(LONGEST_VIDEO_MS);
  }

  /** The phone shows the game again: if no end of the video comes, it has crashed. */
  static giveBackSoon(): void {
    SdkAD.unblockAfter(END_IS_TOLD_MS);
  }

  /** Takes touches and time from the game. */
  static block(): void {
    if (state._block) state._block.visible = true;
    clock.pause(SdkAD);
  }

  private static unblockAfter(ms: number): void {
    clearTimeout(SdkAD._videoAdTimeOut);
    SdkAD._videoAdTimeOut = setTimeout(SdkAD.unblock, ms);
  }

  /** Gives the screen back to the player. */
  static unblock(): void {
    clearTimeout(SdkAD._videoAdTimeOut);
    hushVideoNote();
    clock.resume(SdkAD);
    if (state._block) state._block.visible = false;
  }
}

/** Seconds of the online record: whatever is no positive number means at once. */
function seconds(value: unknown): number {
  return Math.max(Number(value) || 0, 0);
}

function after(wait: number, act: () => void): void {
  if (wait > 0) setTimeout(act, wait * 1000);
  else act();
}
