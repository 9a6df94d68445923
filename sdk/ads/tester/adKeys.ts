import * as ads from '../../core/adRequests.ts';
import { PlatformFlags, SpotMoment } from '../../core/constants.ts';
import { isPlatform } from '../../core/identity.ts';
import { logInfo } from '../../core/log.ts';
import { showMoreGameSide } from '../../core/moreGames.ts';
import { page } from '../../core/page.ts';
import { toastVideoEnd } from '../../core/videoToast.ts';
import { rmvAllAdQueue, showCustom, showNativeBanner, showSysBanner } from '../hostAds/index.ts';
import { CustomAdType } from '../hostAds/places.ts';

const { other, pause, result } = SpotMoment;
const { banner, spot, icon } = CustomAdType;

function testVideo(): void {
  ads.showVideo((state) => {
    logInfo('激励视频状态：', state);
    toastVideoEnd(state);
  });
}

/** Each ad that the SDK can show, by the names of the menu's keys. */
export const adKeys: Record<string, () => unknown> = {
  showBanner: ads.showBanner,
  showSpot: () => ads.showSpot(other),
  showSpot1: () => ads.showSpot(pause),
  showSpot2: () => ads.showSpot(result),
  showVideoAd: testVideo,
  // Pledged: nothing is behind these two any more.
  showGridAd() {},
  showGameBanner() {},
  showGameDrawer: () => showMoreGameSide(),
  showCustomAd0: () => ads.showCustomFast(other, 0),
  showCustomAd1: () => ads.showCustomFast(other, 1),
  hideBanner: ads.hideBanner,
  hideAllAd: rmvAllAdQueue,

  // These stand in a group of their own.
  showSysBanner: () => showSysBanner(),
  showNativeBanner: () => showNativeBanner(),
  showSysSpot: ads.showSysSpot,
  showNativeSpot: ads.showNativeSpot,
  showSCustom0: () => showCustom(banner, 0),
  showSCustom1: () => showCustom(banner, 1),
  showMCustom0: () => showCustom(spot, 0),
  showMCustom1: () => showCustom(spot, 1),
  showLCustom0: () => showCustom(icon, 0),
  showLCustom1: () => showCustom(icon, 1),
  showCustomFast() {
    ads.showCustomFast(other, 0);
    ads.showCustomFast(other, 1);
  },
};

const { wx, qq, oppo, vivo } = PlatformFlags;
const runsOn = (...hosts: number[]) => hosts.some(isPlatform);

function hasBoxBanner(): boolean {
  const host = page.qg as Record<string, unknown> | undefined;
  return Boolean(host?.createGameBannerAd || host?.createBoxBannerAd);
}

/** Keys that only some hosts need. */
export const shownWhere: Record<string, () => boolean> = {
  showSpot: () => !runsOn(oppo),
  showSpot1: () => !runsOn(oppo),
  showSpot2: () => !runsOn(oppo),
  showGridAd: () => runsOn(wx, qq, oppo, vivo),
  showCustomAd0: () => runsOn(wx, qq, oppo, vivo),
  showCustomAd1: () => runsOn(wx, qq, oppo, vivo),
  showGameBanner: hasBoxBanner,
  showGameDrawer: () => runsOn(oppo, vivo),
};
