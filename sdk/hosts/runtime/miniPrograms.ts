/*
 * Describes, as types alone, what each mini-program host offers beyond the common runtime. Nearly
 * all host calls are optional, so callers must reckon with their absence. Those typed as `Call`
 * answer through `success` and `fail` and fit `ask`, which turns a missing call into a refusal;
 * those that return a value at once fit `tell`. The same name can have another shape on another
 * host, so code for one host can't simply be used for the next.
 */
import type { LaunchOptions } from '../../core/host/PlatformBase.ts';
import type { AdStyle } from '../ads/AdUnit.ts';
import type { Answers, Call } from './ask.ts';
import type { HostRuntime, MakeAd } from './HostRuntime.ts';

/**
 * Both sides are text, so a numeric score has to be turned into a string first.
 */
interface CloudEntry {
  key: string;
  value: string;
}

/** With these, the server asks the host for the player's id. */
export interface LoginCodes {
  code: string;
  /**
   * Not every login brings it, so it must be left out of a request rather than sent as undefined.
   */
  anonymousCode?: string;
}

/** What the hosts have in common that are apps with games in them. */
export interface MiniProgram extends HostRuntime {
  getLaunchOptionsSync?: () => LaunchOptions;
  exitMiniProgram?: Call<{ isFullExit?: true }>;
  /** Keeps a player's score for the rankings among friends. */
  setUserCloudStorage?: Call<{ KVDataList: CloudEntry[] }>;
  login?: Call<object, LoginCodes>;
  /**
   * The handler may be called without launch options.
   */
  onShow?: (shown: (how?: LaunchOptions) => void) => void;
}

/** What a player sends to friends. */
export interface Share {
  title?: string;
  imageUrl?: string;
}

export interface QQ extends MiniProgram {
  showShareMenu?: (options: object) => void;
  onShareAppMessage?: (share: () => Share) => void;
  /** Marks the game among the player's own. */
  addColorSign?: () => void;
  getClipboardData?: Call<object, { data?: string }>;
}

export interface Recorder {
  start(options: { duration: number }): void;
  pause(): void;
  resume(): void;
  stop(): void;
  /**
   * The path comes through this handler, not from `stop`, and may be missing.
   */
  onStop(stopped: (recording?: { videoPath?: string }) => void): void;
}

export interface Toutiao extends MiniProgram {
  checkScene?: Call<{ scene: 'sidebar' }, { isExist: boolean }>;
  navigateToScene?: Call<{ scene: 'sidebar' }>;
  addShortcut?: Call;
  /**
   * The flag sits inside an optional `status`, unlike Kuaishou's flat `installed`.
   */
  checkShortcut?: Call<object, { status?: { exist: boolean; needUpdate?: boolean } }>;
  showFavoriteGuide?: Call<{ type: 'customize' }, { isFavorited?: boolean }>;
  onFavoriteStateChange?: (changed: (change: unknown) => void) => void;
  getGameRecorderManager?: () => Recorder;
  shareAppMessage?: Call<{
    desc?: string;
    channel?: 'video';
    extra?: { videoPath: string; videoTopics?: string[] };
  }>;
  showMoreGamesModal?: Call<{ appLaunchOptions: { appId: string; query: string; extraData: object }[] }>;
}

export interface Kuaishou extends MiniProgram {
  onHide?: (hidden: () => void) => void;
  /**
   * Answers like any `Call`, whereas WeChat's call of this name takes a `Share` and reports no
   * outcome.
   */
  shareAppMessage?: Call;
  checkShortcut?: Call<object, { installed: boolean }>;
  addShortcut?: Call;
  checkCommonUse?: Call<object, { isCommonUse: boolean }>;
  addCommonUse?: Call;
  /**
   * Widens the common call with optional fields, so a plain `{ adUnitId }` still makes an ordinary
   * video.
   */
  createRewardedVideoAd?: MakeAd<{
    adUnitId: string;
    multiton?: true;
    /**
     * A list with exactly one text, not a bare string.
     */
    multitonRewardMsg?: [string];
    multitonRewardTimes?: number;
  }>;
}

/** The key to the game's club, drawn by the host. */
export interface ClubButton {
  show(): void;
  hide(): void;
}

export interface WeChat extends MiniProgram {
  showShareMenu?: (options: { withShareTicket: true; menus: string[] }) => void;
  onShareAppMessage?: (share: () => Share) => void;
  shareAppMessage?: (share: Share) => void;
  createCustomAd?: MakeAd<{ adUnitId: string; style: AdStyle }>;
  createGameClubButton?: (options: unknown) => ClubButton;
  /**
   * Options and answer functions travel in one object, so `ask` can call it like a `Call`.
   */
  request?: (options: { url: string; header: Record<string, string> } & Answers<{ data?: unknown }>) => void;
}
