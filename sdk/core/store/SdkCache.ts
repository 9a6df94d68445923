import { storage } from '../../../engine/storage.ts';
import { isRecord } from '../online/record.ts';
import { kindOf, readWhole, writeWhole } from './wholeValue.ts';

type Values = Record<string, unknown>;

/** Changes are gathered for this long, so that a burst of them is one write. */
const GATHER_MS = 20;

/**
 * The SDK's memory across visits. Its values are fields of one object that lives in one storage
 * entry; without a key, the tag names an entry of its own that is read and written at once.
 */
export class SdkCache {
  static readonly NEW_PLAYER = 'sdk_new_player';
  static readonly OPENID_UUID = 'sdk_openid_uuid';
  static readonly ONLINE_TIME = 'sdk_online_time';
  static readonly ONLINE_SP = 'sdk_online_sp';
  static readonly ONLINE_DATA = 'sdk_online_data';
  static readonly ONLINE_VERSION = 'sdk_online_version';
  static readonly DOT_HAVE_TRACK = 'sdk_dot_have_track';
  static readonly MG_SIDE_CACHE = 'sdk_mg_side_cache';
  /** The id of a promoted game follows. */
  static readonly MG_ICON_CLICK = 'sdk_mg_icon_click';
  static readonly SDK_MUSIC_STATE = 'sdk_music_state';
  static readonly SDK_SOUND_STATE = 'sdk_sound_state';
  static readonly SDK_VIBRATE_STATE = 'sdk_vibrate_state';

  static readonly prefix = '$sdk$_';
  static readonly defTag = 'def';
  static readonly cache = new Map<string, Values>();
  /** Tags with changes that are not written yet. */
  static readonly writes = new Set<string>();
  static waiting: ReturnType<typeof setTimeout> | undefined;

  /** The stored value, if it is of the fallback's kind; otherwise the fallback, which is stored. */
  static getItem<Value>(key: string | undefined, fallback: Value, tag: string = SdkCache.defTag): Value {
    if (key === undefined) return readWhole(tag, fallback) as Value;
    const values = SdkCache.getCache(tag);
    const value = values[key];
    if (value !== undefined && kindOf(value) === kindOf(fallback)) return value as Value;
    if (fallback !== undefined) values[key] = fallback;
    SdkCache.signSave(tag);
    return fallback;
  }

  static setItem(key: string | undefined, value: unknown, tag: string = SdkCache.defTag): void {
    if (key === undefined) {
      writeWhole(tag, value);
      return;
    }
    const values = SdkCache.getCache(tag);
    if (values[key] === value && typeof value !== 'object') return;
    values[key] = value;
    SdkCache.signSave(tag);
  }

  /** Forgets a tag that this page has used, or all of them. */
  static clear(tag?: string): void {
    for (const one of tag === undefined ? [...SdkCache.cache.keys()] : [tag]) {
      if (SdkCache.cache.delete(one)) SdkCache.signSave(one);
    }
  }

  static getCache(tag: string): Values {
    let values = SdkCache.cache.get(tag);
    if (!values) {
      values = parseValues(storage.get(SdkCache.prefix + tag));
      SdkCache.cache.set(tag, values);
    }
    return values;
  }

  static signSave(tag: string): void {
    SdkCache.writes.add(tag);
    SdkCache.save();
  }

  static save(): void {
    SdkCache.waiting ??= setTimeout(SdkCache.setCache, GATHER_MS);
  }

  /** Writes what has changed. */
  static setCache(): void {
    clearTimeout(SdkCache.waiting);
    SdkCache.waiting = undefined;
    for (const tag of SdkCache.writes) {
      const values = SdkCache.cache.get(tag);
      if (values) storage.set(SdkCache.prefix + tag, JSON.stringify(values));
      else storage.remove(SdkCache.prefix + tag);
    }
    SdkCache.writes.clear();
  }
}

/** Drops what is in memory, written or not: the storage behind it is being emptied. */
export function forgetAll(): void {
  clearTimeout(SdkCache.waiting);
  SdkCache.waiting = undefined;
  SdkCache.cache.clear();
  SdkCache.writes.clear();
}

function parseValues(text: string | null): Values {
  try {
    // A list would take values and lose them when it is written.
    const values: unknown = JSON.parse(text || '{}');
    return isRecord(values) ? values : {};
  } catch {
    return {};
  }
}

// A phone gives a page that is left no time for timers: what is still unwritten is written now.
for (const leaving of ['pagehide', 'visibilitychange']) {
  addEventListener(leaving, () => {
    if (SdkCache.writes.size > 0) SdkCache.setCache();
  });
}
