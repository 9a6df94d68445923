/** A close key of a native ad: alpha of 255, size of its picture, size of its touch area. */
interface CloseKey {
  closeAlpha: number;
  closeSize: number;
  closeRange: number;
}

/** Settings of the ad views that the SDK draws for some hosts. */
export class SdkNativeConfig {
  /** Pledged. */
  static oppo_nativeArea = 1;
  /** Pledged. */
  static oppo_waitT = 300;
  /** Pictures of the close and click keys come from the picture server. */
  static SDKNativeAdLoadServerRes: unknown = false;
  static spot = { closeAlpha: 100, closeSize: 35, closeRange: 50, clickClose: true };
  static banner = { showHeight: 115, closeAlpha: 120, closeSize: 35, closeRange: 40, CloseShow: true };
  /** Seconds before a new view is seen, and before an old one goes. */
  static delayShowTime = 0;
  static delayDestroyTime = 0.1;
  static canShowNativeAd: unknown = true;
  /** Keys react to a tap (0) or already to the touch. */
  static triggerMode = 0;

  static setSpotConfig(settings: Partial<CloseKey & { clickClose: boolean }> = {}): void {
    take(SdkNativeConfig.spot, settings);
  }

  static setBannerConfig(
    settings: Partial<CloseKey & { showHeight: number; CloseShow: boolean }> = {},
  ): void {
    take(SdkNativeConfig.banner, settings);
  }

  static getSpot() {
    return SdkNativeConfig.spot;
  }

  /** Pledged. */
  static getBanner() {
    return SdkNativeConfig.banner;
  }
}

function take(target: object, settings: object): void {
  const given = Object.entries(settings).filter(([, value]) => value !== undefined);
  Object.assign(target, Object.fromEntries(given));
}
