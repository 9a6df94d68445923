/*
 * Takes ad requests without having an ad to show: each is stored in the data of its kind, then
 * passed on by kind to the base class's methods.
 */
import type { AdCall, AdsData } from '../../../common/adapter/AdsData.ts';
import { AdScreen, AdsType } from '../../../common/adapter/kinds.ts';
import { SdkBase } from '../../../common/adapter/SdkBase.ts';

/** The nail salon's screens ask the SDK itself for ads: this adapter has none, and says so at once. */
export class SalonAdapter extends SdkBase {
  override init(): void {}

  override showAds(kind: AdsType, show?: AdCall, close?: AdCall, params?: unknown): void {
    const ad = this.getAdsData(kind)!;
    ad.setAds(show, close, params);
    // Raised before the kinds part ways: a video ends within its own call and leaves the flag
    // down, which a later line would raise again.
    ad.isShow = true;
    if (kind === AdsType.VIDEO) this.showVideo(ad);
    else if (kind === AdsType.INTERSTITIAL) this.showInstal(ad);
    else if (kind === AdsType.GAME_PORTAL) this.showGamePortal(ad);
  }

  override createAdsData(kind: AdsType): AdsData {
    return Object.assign(super.createAdsData(kind), { adsIndex: AdScreen.SCREEN_NONE });
  }

  override getLaunchOptionsSync(): Record<string, unknown> {
    return {};
  }

  override getappId(): string {
    return `wx${'0'.repeat(16)}`;
  }
}
