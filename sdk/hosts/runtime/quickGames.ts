import type { LaunchOptions } from '../../core/host/PlatformBase.ts';
import type { AdStyle, AdUnit } from '../ads/AdUnit.ts';
import type { Call } from './ask.ts';
import type { HostRuntime, MakeAd } from './HostRuntime.ts';

/** What the quick-game hosts have in common. All of them stand as `qg` on the page. */
export interface QuickGame extends HostRuntime {
  exitApplication?: Call;
  installShortcut?: Call<{ message?: string }>;
  hasShortcutInstalled?: Call<object, boolean>;
}

/** Two of these hosts have ads in forms of their own, and boxes with ads for other games. */
export interface Oppo extends QuickGame {
  getEnterOptionsSync?: () => LaunchOptions;
  reportMonitor?: (scene: string, value: number) => void;
  createCustomAd?: MakeAd<{ adUnitId: string; style: AdStyle }>;
  createGameBannerAd?: MakeAd;
  createGamePortalAd?: MakeAd;
  createGameDrawerAd?: MakeAd<{ adUnitId: string; style: AdStyle }>;
}

export interface Vivo extends QuickGame {
  getEnterOptionsSync?: () => LaunchOptions & { referrerInfo?: { extraData?: unknown } };
  createCustomAd?: MakeAd<{ adUnitId: string; style: AdStyle }>;
  createBoxBannerAd?: MakeAd<{ posId: string }>;
  createBoxPortalAd?: MakeAd<{ posId: string }>;
}

/** An ad that the game draws itself. */
export interface NativeAd {
  adId: string;
  title: string;
  /** Who advertises. */
  source: string;
  clickBtnTxt: string;
  imgUrlList: string[];
  logoUrl: string;
  icon: string;
}

/** Brings native ads with its load event, and wants to hear what becomes of them. */
export type NativeAdUnit = AdUnit & {
  reportAdShow(ad: { adId: string }): void;
  reportAdClick(ad: { adId: string }): void;
};

export interface ModalAnswer {
  confirm?: boolean;
  cancel?: boolean;
}

export interface Huawei extends QuickGame {
  getLaunchOptionsSync?: () => LaunchOptions;
  onShow?: (shown: () => void) => void;
  gameLoginWithReal?: Call<{ forceLogin: 1; appid: string }, { ts?: string }>;
  createNativeAd?: MakeAd<{ adUnitId: string }, NativeAdUnit>;
  showModal?: Call<Record<string, unknown>, ModalAnswer>;
}
