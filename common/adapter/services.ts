/** What single hosts offer beside ads. Here nobody does: asking for one of these does nothing. */
const SERVICES = [
  'share',
  'playVibrative',
  'startRecord',
  'stopRecording',
  'shareRecordVideo',
  'setKeepScreenOn',
  'reportMonitor',
  'reportMonitorEx',
  'reportAnalytics',
  'reportAdClick',
  'reportAdShow',
  'installShortcut',
  'startLevel',
  'endLevel',
  'enterGameScene',
  'exitGameScene',
  'initAds',
  'createVideoAds',
  'preloadVedioAds',
  'createInstalAds',
  'preloadInstalAds',
  'showBanner',
  'showBannerqx',
  'hideBanner',
  'hideBannerqx',
  'hide_banner',
  'hide_bannerqx',
  'bannerMoveBy',
  'bannerMoveTo',
  'showGridAd',
  'hideGridAd',
  'hide_gridAd',
  'gridMoveBy',
  'gridMoveTo',
  'showAppBoxAd',
  'hideBlockAd',
  'destroyBlockAd',
  'showNativeAds',
  'createNative_OPPO',
  'showVivoCustomAd',
  'hideVivoCustomAd',
  'showCustomAd',
  'hideCustomAd',
  'hide_CustomAd',
  'beginMistake',
  'endMistake',
  'showGamePortal',
  'hideBoxPortal',
  'destroyBoxPortal',
  'showBoxBanner',
  'hideBoxBanner',
  'destroyBoxBanner',
] as const;

type Services = Record<(typeof SERVICES)[number], (...given: unknown[]) => void>;

/** A class with all of them. */
export const HostServices = class {
  constructor() {
    for (const name of SERVICES) Object.assign(this, { [name]: () => {} });
  }
} as new () => Services;
