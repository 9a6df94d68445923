/*
 * Stores the interstitial settings of each type of user and copies one type's entry into the
 * shared `state`. The `add` functions fill the map from the online record; `applySpotConfig` then
 * chooses an entry, and `setSpotConfig` writes it. For users from campaigns, delays and night
 * values are laid over that at the end. A value that is missing leaves what was in force before,
 * so the order of calls decides what holds.
 */
import { SdkUserType } from '../constants.ts';
import { logInfo } from '../log.ts';
import type { PromoteSpotConfig, RemainSpotConfig, SpotConfig, SpotTiming } from '../online/record.ts';
import { state } from '../state.ts';
import { checkInTimePeriod } from '../tools/dates.ts';
import { getUserType, isPromoteUser } from '../user/type.ts';
import { type StoredSpotConfig, setNightTime, spotSettings } from './settings.ts';

/**
 * Stores a shallow copy, so `type` doesn't land in the record, but nested objects such as
 * `opSpotNew` stay shared with it. A missing config keeps the earlier entry.
 */
export function addSpotConfig(type: SdkUserType, config: SpotConfig | undefined): void {
  if (config) spotSettings._spotConfig.set(type, { ...config, type });
}

/** Keeps what the online record says of users from campaigns. */
export function addPromoteSpotConfig(config: PromoteSpotConfig | undefined): void {
  if (!config) return;
  addSpotConfig(SdkUserType.promote, config);
  spotSettings.opSpotNight = config.opSpotNight;
  setNightTime(config.opSpotNight?.time);
  if (config.spotPostVideo !== undefined) spotSettings.spotPostVideo = config.spotPostVideo;
}

/** Keeps what the online record says of users who stay. */
export function addRemainSpotConfig(config: RemainSpotConfig | undefined): void {
  if (!config) return;
  addSpotConfig(SdkUserType.remain, config.normalUser);
  addSpotConfig(SdkUserType.promoteRemain, config.promoteUser);
  spotSettings.remainCheckParam = config.checkRemain;
}

export function getSpotConfig(type: SdkUserType): StoredSpotConfig | undefined {
  return spotSettings._spotConfig.get(type);
}

/** Puts the interstitials of a type of user into force; without any, those of its group. */
export function applySpotConfig(type: SdkUserType = getUserType()): void {
  let config = getSpotConfig(type);
  // A stored entry has at least the key `type`, so fewer than two keys means that it carries no
  // settings: `{ type }` falls back, `{ type, spots }` doesn't.
  if (!config || Object.keys(config).length < 2) {
    // Inside the hall, the phone decides over interstitials.
    if (!state.isWebsub) console.error('插屏配置缺失: ', JSON.stringify(config));
    config = getSpotConfig(isPromoteUser() ? SdkUserType.promote : SdkUserType.normal);
  }
  if (config) setSpotConfig(config);
}

/**
 * Copies only what the entry names. The night is looked at only if there is an `opSpotNew`, for
 * which an empty object is enough.
 */
export function setSpotConfig({ type, otherspot, spots, opSpotNew }: StoredSpotConfig): void {
  if (otherspot !== undefined) state.otherspot = Number(otherspot);
  if (spots) state.spots = String(spots).split(',');
  if (opSpotNew) {
    // The record itself: what the night changes holds until a new one comes.
    state.opSpotNew = opSpotNew;
    if (isPromoteUser()) applyCampaign(state.opSpotNew);
  }
  // Built from `state` and not from the entry, so it shows the outcome with night values and with
  // settings kept from before.
  const applied = {
    type,
    otherspot: state.otherspot,
    spots: state.spots.join(','),
    opSpotNew: state.opSpotNew,
  };
  spotSettings._applingSpotConfig = applied;
  logInfo('===插屏配置器=spots:', state.spots);
  logInfo('===自动插屏配置=opSpotNew:', JSON.stringify(state.opSpotNew));
}

function applyCampaign({ bannerDelay, launchVideo, spotDelay }: SpotTiming): void {
  if (bannerDelay !== undefined) spotSettings.bannerDelay = Number(bannerDelay);
  if (launchVideo !== undefined) spotSettings.launchVideo = Number(launchVideo);
  if (spotDelay !== undefined) spotSettings.spotDelay = Number(spotDelay);
  // Comes after `setSpotConfig` has written the day's `spots`, which would otherwise overwrite
  // those of the night.
  setNightSpotConfig();
}

/** At night, users from campaigns get other interstitials. */
export function setNightSpotConfig(): void {
  if (!checkInTimePeriod(spotSettings.opSpotNightTime)) return;
  console.log('夜间模式');
  const { spots, autoSpots, autoSpotNum, autoShowTime } = spotSettings.opSpotNight ?? {};
  if (spots !== undefined) state.spots = String(spots).split(',');
  if (autoSpots !== undefined) state.autoSpots = String(autoSpots).split(',');
  if (autoSpotNum !== undefined) state.opSpotNew.autoSpotNum = autoSpotNum;
  if (autoShowTime !== undefined) state.opSpotNew.autoShowTime = autoShowTime;
}

/** Pledged. */
export function getApplingSpotConfig(): string {
  return JSON.stringify(spotSettings._applingSpotConfig, null, 4);
}
