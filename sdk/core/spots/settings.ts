import type { SdkUserType } from '../constants.ts';
import type { NightSpots, RemainSpotConfig, SpotConfig } from '../online/record.ts';
import { SdkNativeConfig } from './SdkNativeConfig.ts';

/** Lets the `index`-th request of a moment pass, and after it every `rate`-th. */
export interface SpotRate {
  name: 'pause' | 'result';
  rate: number;
  index: number;
}

export type StoredSpotConfig = SpotConfig & { type: SdkUserType };

/** How often interstitials come, and what else a campaign may ask for. Times are in seconds. */
export const spotSettings = {
  Native: SdkNativeConfig,
  /** The interstitials of each type of user. */
  _spotConfig: new Map<SdkUserType, StoredSpotConfig>(),
  /** What was put into force last, for testers. */
  _applingSpotConfig: undefined as object | undefined,
  adInterval: {
    interval: 1,
    rates: [
      { name: 'pause', rate: 1, index: 1 },
      { name: 'result', rate: 1, index: 1 },
    ],
  } as { interval?: number; rates?: SpotRate[] } | undefined,
  /** Holds over the interval of `adInterval` unless it is 0. */
  spotInterval: 1,
  /** From the SDK's start to the first banner, and to the first interstitial. */
  bannerDelay: 0,
  spotDelay: 0,
  /** Reward videos that users from campaigns see at the start. */
  launchVideo: 0,
  /** First and last hour of the night, and what users from campaigns get then. */
  opSpotNightTime: [23, 7],
  opSpotNight: undefined as NightSpots | undefined,
  /** 0 switches banners off. */
  ad_offer: 1,
  /** On one host, a reward video follows each interstitial unless this is 0. */
  spotPostVideo: 0,
  /** When a user counts as one who stays. */
  remainCheckParam: undefined as RemainSpotConfig['checkRemain'],
  /** What the launch query carried for the game. */
  _queryGameCustom: undefined as unknown,
};

/** Two whole hours with a comma between them; anything else leaves the night as it is. */
export function setNightTime(hours: string | undefined): void {
  const parts = hours === undefined ? [] : String(hours).split(',').map(Number);
  if (parts.length === 2) spotSettings.opSpotNightTime = parts;
}
