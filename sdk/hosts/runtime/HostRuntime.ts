import type { SystemInfo } from '../../core/host/PlatformBase.ts';
import type { AdStyle, AdUnit } from '../ads/AdUnit.ts';
import type { Call } from './ask.ts';

/** What a host says of the phone and of itself. */
export interface HostInfo extends SystemInfo {
  /** The part of the screen that belongs to the game. */
  windowWidth?: number;
  windowHeight?: number;
  /** The phone's system: "ios", "android". */
  platform?: string;
  /** The host app's version. */
  version?: string;
}

type None = object;

/** Makes an ad, or nothing when the host has none to give. */
export type MakeAd<Options extends object = { adUnitId: string }, Unit extends AdUnit = AdUnit> = (
  options: Options,
) => Unit | undefined;

/** What the mini-game hosts have in common. Each of them lacks something, and older ones lack more. */
export interface HostRuntime {
  createBannerAd?: MakeAd<{ adUnitId: string; adIntervals: number; style: AdStyle }>;
  createInterstitialAd?: MakeAd;
  createRewardedVideoAd?: MakeAd;
  getSystemInfoSync?: () => HostInfo;
  /** One host calls the field `type`. */
  getNetworkType?: Call<None, { networkType?: string; type?: string }>;
  /** One host calls the text `message`. */
  showToast?: Call<{ title?: string; message?: string; icon?: 'none' }>;
  /** One host calls the text `text`. */
  setClipboardData?: Call<{ data?: string; text?: string }>;
  vibrateShort?: Call<{ type?: 'medium' }>;
  vibrateLong?: Call;
}
