import { SpotMoment } from '../constants.ts';
import { state } from '../state.ts';
import { SdkCache } from '../store/SdkCache.ts';
import { type SpotRate, spotSettings } from './settings.ts';

/** Counters of requests, by moment. They go on across visits. */
export const SpotCountKey = [
  'SdkConfig_Spot_Ohter',
  'SdkConfig_Spot_Begin',
  'SdkConfig_Spot_Pause',
  'SdkConfig_Spot_Result',
];

/** From this interval on, only the time since the last interstitial counts; below it, requests do. */
const TIME_RULE_FROM = 11;

export function getSpotCount(moment: SpotMoment): number {
  const key = SpotCountKey[moment];
  return key ? SdkCache.getItem(key, 0) : 0;
}

export function addSpotCount(moment: SpotMoment): void {
  const key = SpotCountKey[moment];
  if (key) SdkCache.setItem(key, getSpotCount(moment) + 1);
}

/** Seconds between two interstitials. */
export function getSpotInterval(): number {
  return spotSettings.spotInterval || spotSettings.adInterval?.interval || 1;
}

/** Whether a request at this moment is to be skipped. Asking counts as a request. */
export function isSpotInterval(moment: SpotMoment): boolean {
  if (!spotSettings.adInterval && !spotSettings.spotInterval) return false;
  const interval = getSpotInterval();
  const within = (time: number) => (Date.now() - time) / 1000 < interval;
  if (interval >= TIME_RULE_FROM) return within(state._launchTime) || within(state.lastSpotTime);
  const rate = rateOf(moment);
  if (!rate) return within(state.lastSpotTime);
  addSpotCount(moment);
  const after = getSpotCount(moment) - rate.index;
  return after < 0 || (after > 0 && after % rate.rate !== 0);
}

function rateOf(moment: SpotMoment): SpotRate | undefined {
  if (moment !== SpotMoment.pause && moment !== SpotMoment.result) return undefined;
  return spotSettings.adInterval?.rates?.find((rate) => rate.name === SpotMoment[moment]);
}
