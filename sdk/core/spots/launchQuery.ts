/*
 * Lays the settings of a launch query over those already held. Most go into the entry of users
 * from campaigns and into `spotSettings`, and the entry reaches `state` only when `setSpotConfig`
 * puts it into force. So a query has to come after the online record, whose entry would replace
 * the changed one, and before the settings are applied.
 */
import { SdkUserType } from '../constants.ts';
import { isRecord } from '../online/record.ts';
import { state } from '../state.ts';
import { SdkCache } from '../store/SdkCache.ts';
import { type SpotRate, setNightTime, spotSettings } from './settings.ts';

/** Where a launch query that is marked `local` stays. */
export const localKey = 'sdkQueryData';

/** What stood in the address with which a host has opened the game: texts, each of which may be missing. */
export type LaunchQuery = Partial<
  Record<
    | 'time'
    | 'spots'
    | 'autoSpots'
    | 'autoSpotNum'
    | 'autoShowTime'
    | 'nightSpots'
    | 'nightAutoSpots'
    | 'nightAutoSpotNum'
    | 'nightAutoShowTime'
    | 'bannerDelay'
    | 'spotDelay'
    | 'otherspot'
    | 'spotInterval'
    | 'pauseRate'
    | 'pauseIndex'
    | 'resultRate'
    | 'resultIndex'
    | 'tag'
    | 'gameCustom'
    | 'local'
    | 'launchVideo'
    | 'version',
    string
  >
>;

/** Takes over a launch query: its settings go before those of the online record. */
export function setQueryData(query: LaunchQuery | undefined): void {
  if (!query) return;
  const merged = setLocalQueryData(query);
  applySpots(merged);
  applyRates(merged);
  if (merged.tag === '1' || merged.tag === '2') SdkCache.setItem('qk_userTag', merged.tag);
  if (merged.gameCustom) spotSettings._queryGameCustom = parseIfJson(merged.gameCustom);
}

/** Lays a query over the stored one. One that is marked `local` is stored itself. */
export function setLocalQueryData(query: LaunchQuery): LaunchQuery {
  // The new query wins name by name: stored `{ spots: "1", tag: "2" }` under a new `{ spots: "3"
  // }` gives spots "3" and tag "2".
  const merged = { ...getLocalQueryData(), ...query };
  // Stores the query alone, not the merged one, so names that only the older stored query had are
  // gone at the next start.
  if (query.local) SdkCache.setItem(localKey, query);
  return merged;
}

export function getLocalQueryData(): LaunchQuery {
  const stored = SdkCache.getItem<unknown>(localKey, {});
  return isRecord(stored) ? stored : {};
}

export function getQueryGameCustom(): unknown {
  return spotSettings._queryGameCustom;
}

function applySpots(query: LaunchQuery): void {
  const promoted = spotSettings._spotConfig.get(SdkUserType.promote) ?? { type: SdkUserType.promote };
  spotSettings._spotConfig.set(SdkUserType.promote, promoted);
  // Even an empty object makes `setSpotConfig` go on to the delays and the night, so night
  // settings work without a record.
  promoted.opSpotNew ??= {};
  spotSettings.opSpotNight ??= {};
  // If the record brought night settings, this is its own object, and fields that the query
  // doesn't name keep their values.
  const night = spotSettings.opSpotNight;

  setNightTime(query.time);
  if (query.spots !== undefined) promoted.spots = query.spots;
  // Goes straight into `state`, unlike `spots`, which waits in the entry. Night values applied
  // later can still replace it.
  if (query.autoSpots !== undefined) state.autoSpots = query.autoSpots.split(',');
  if (query.autoSpotNum !== undefined) promoted.opSpotNew.autoSpotNum = Number(query.autoSpotNum);
  if (query.autoShowTime !== undefined) promoted.opSpotNew.autoShowTime = Number(query.autoShowTime);
  if (query.nightSpots !== undefined) night.spots = query.nightSpots;
  if (query.nightAutoSpots !== undefined) night.autoSpots = query.nightAutoSpots;
  if (query.nightAutoSpotNum !== undefined) night.autoSpotNum = Number(query.nightAutoSpotNum);
  if (query.nightAutoShowTime !== undefined) night.autoShowTime = Number(query.nightAutoShowTime);
  if (query.bannerDelay !== undefined) spotSettings.bannerDelay = Number(query.bannerDelay);
  if (query.spotDelay !== undefined) spotSettings.spotDelay = Number(query.spotDelay);
  if (query.otherspot !== undefined) promoted.otherspot = Number(query.otherspot);
  if (query.spotInterval !== undefined) spotSettings.spotInterval = Number(query.spotInterval);
}

function applyRates({ pauseRate, pauseIndex, resultRate, resultIndex }: LaunchQuery): void {
  // The values are texts, so "0" counts as given, while an empty text counts as missing.
  if (!pauseRate && !pauseIndex && !resultRate && !resultIndex) return;
  spotSettings.adInterval ??= { interval: 1 };
  spotSettings.adInterval.rates ??= [];
  const { rates } = spotSettings.adInterval;
  for (const [name, rate, index] of [
    ['pause', pauseRate, pauseIndex],
    ['result', resultRate, resultIndex],
  ] as const) {
    const entry = rates.find((one) => one.name === name) ?? addRate(rates, name);
    if (rate) entry.rate = Number(rate);
    if (index) entry.index = Number(index);
  }
}

function addRate(rates: SpotRate[], name: SpotRate['name']): SpotRate {
  // With rate 3 and index 0, requests 3, 6 and 9 pass in `isSpotInterval`. With index 2 and rate 0
  // only the second passes, since a remainder by 0 is NaN and never equals 0.
  const entry = { name, rate: 0, index: 0 };
  rates.push(entry);
  return entry;
}

function parseIfJson(text: string): unknown {
  // Only text framed by braces or brackets is parsed, so "12" or "true" stay texts. The `s` flag
  // lets the content run over several lines.
  if (!/^\s*(\{.*\}|\[.*\])\s*$/s.test(text)) return text;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
