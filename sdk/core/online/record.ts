import type { CheckBoxSettings, ChestSettings, GridChestSettings, VideoLevels } from './OnlineSettings.ts';

/** When interstitials come; all times in seconds. */
export interface SpotTiming {
  /** In strengthened mode each request shows so many, `typeDelTime` apart. */
  addTempSpotNum?: number;
  typeDelTime?: number;
  /** Between two that come by themselves; 0 for none. */
  autoShowTime?: number;
  autoSpotNum?: number;
  autoSpotDelay?: number;
  autoCloseTime?: number;
  /** Between a request and its display. */
  delTime?: number;
  /** Place and size of one host's template interstitials. */
  tempADTop?: number;
  tempADScale?: number;
  isGamePage?: number;
  /** For users from campaigns: waits after the start, and videos played at once. */
  bannerDelay?: number;
  spotDelay?: number;
  launchVideo?: number;
}

/** The interstitials of one type of user. */
export interface SpotConfig {
  /** 0 switches off those of the moment `other`. */
  otherspot?: number | string;
  /** Kinds that take turns, with commas between them. */
  spots?: string;
  opSpotNew?: SpotTiming;
}

/** What users from campaigns get at night instead. */
export interface NightSpots {
  /** First and last hour, with a comma between them. */
  time?: string;
  spots?: string;
  autoSpots?: string;
  autoSpotNum?: number;
  autoShowTime?: number;
}

export interface PromoteSpotConfig extends SpotConfig {
  opSpotNight?: NightSpots;
  spotPostVideo?: number;
  [field: string]: unknown;
}

export interface RemainSpotConfig {
  normalUser?: SpotConfig;
  promoteUser?: SpotConfig;
  /** Completed videos after which a user counts as one who stays. */
  checkRemain?: { video?: number };
}

/** How the widgets behave that offer videos on a game's screens. */
export interface AdControls {
  adReceiveCheckBox?: CheckBoxSettings;
  adChestDialog?: ChestSettings;
  adGridChest?: GridChestSettings;
  /** The hours come as text, with a comma between them. */
  adProbabilisticBtn?: { probability?: number; count?: number; time?: string };
  /** Whether players who came by themselves see the widgets, too. */
  show?: boolean | number;
}

/** The settings for one game on one host. Every key may be missing, and most are plain numbers. */
export interface GameConfig extends SpotConfig {
  PromoteUserParam?: PromoteSpotConfig;
  remainUserParam?: RemainSpotConfig;
  adControls?: AdControls;
  autoVideoLevelConfig?: VideoLevels;
  spot_close_but_alpha?: number;
  spot_close_but_size?: number;
  spot_close_but_range?: number;
  spot_click_close?: boolean;
  banner_show_height?: number;
  banner_close_but_alpha?: number;
  banner_close_but_size?: number;
  banner_close_but_range?: number;
  banner_close_but_show?: boolean;
  [key: string]: unknown;
}

/** The online record: what can be set from afar. */
export interface OnlineRecord {
  gameConfig?: GameConfig;
  /** Servers may send it; nothing reads it. */
  adConfig?: unknown;
  /** Other games of the house. */
  recommendGameData?: unknown;
  crossSwitch?: unknown;
  /** 0 keeps the record that was stored before. */
  gameDataVersion?: number;
  userTag?: string;
}

/** Whether something that came as JSON is a record: no list, no plain value, not null. */
export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** The record in a JSON text; nothing when it holds none. */
export function parseRecord<Kind extends object>(text: string | undefined): Kind | undefined {
  try {
    const value: unknown = JSON.parse(text || 'null');
    return isRecord(value) ? (value as Kind) : undefined;
  } catch {
    return undefined;
  }
}
