import { logInfo } from '../../core/log.ts';
import { loadUrl } from '../../core/services/resources.ts';
import { state } from '../../core/state.ts';

/** An ad that a host delivers as data; its own fields stay as they are. */
export interface NativeAdData {
  adId: string;
  imgUrlList?: string | string[];
  icon?: string | string[];
  iconUrlList?: string | string[];
  /** How often it was served from the fresh ones. */
  usedCount?: number;
  [field: string]: unknown;
}

/** With fewer fresh ads than this, it is time to fetch more. */
const FEW = 4;
/** A fresh ad is served so often before it counts as used. */
const FRESH_TIMES = 2;

/** Keeps the newest ad of a host's answer, and fetches its pictures ahead. */
export function addNativeData(answer: { adList?: NativeAdData[] }): void {
  const ad = answer.adList?.pop();
  if (!ad) return;
  state._nativeArr0.push(ad);
  ad.usedCount = 0;
  const pictures = [ad.imgUrlList, ad.icon, ad.iconUrlList].flat().filter(Boolean) as string[];
  for (const address of new Set(pictures)) void loadUrl(address);
  state._hasNativeData = true;
}

/** The next ad: fresh ones first, then the used ones in turn. */
export function getNativeData(): NativeAdData | undefined {
  const { _nativeArr0: fresh, _nativeArr1: used } = state;
  const isFresh = fresh.length > 0;
  const ad = (isFresh ? fresh : used).shift();
  if (ad) {
    if (isFresh) ad.usedCount = (ad.usedCount ?? 0) + 1;
    const staysFresh = isFresh && ad.usedCount! < FRESH_TIMES;
    (staysFresh ? fresh : used).push(ad);
  }
  // This host wants each ad to be seen once.
  if (state.isHuawei) {
    fresh.length = 0;
    used.length = 0;
  }
  return ad;
}

export function needLoadNative(): boolean {
  return state._nativeArr0.length < FEW;
}

/** The player has tapped an ad: the host hears of it, and the ad is no longer fresh. */
export function reportAdClick(adId: string): void {
  const host = state._adNative?.curAd as { reportAdClick?: (ad: { adId: string }) => void } | undefined;
  if (host) {
    host.reportAdClick?.({ adId });
    logInfo('原生广告点击：', adId);
  }
  const at = state._nativeArr0.map((ad) => ad.adId).lastIndexOf(adId);
  if (at >= 0) state._nativeArr1.push(...state._nativeArr0.splice(at, 1));
}
