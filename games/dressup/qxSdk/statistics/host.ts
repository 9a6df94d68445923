/*
 * Describes the part of the host that the statistics rely on, so that `Tracker`, `Memory` and
 * `installCalls` share one shape. Members typed as `Call` are asked through `ask`; the storage and
 * event members are called directly. Nearly all are optional, and callers must cope with their
 * absence.
 */
import type { Call } from '../../../../sdk/hosts/index.ts';
import type { Launch, ProgramHost } from '../hosts/runtimes.ts';
import type { RequestQueue } from './RequestQueue.ts';

/** What a player sends to friends, with what to call afterwards. */
export interface ShareRecord extends Record<string, unknown> {
  query?: string;
  /**
   * `followShare` replaces this and `fail` with functions that report first and then call the ones
   * given here.
   */
  success?: (...data: unknown[]) => void;
  fail?: (...data: unknown[]) => void;
}

export interface UserInfo extends Record<string, unknown> {
  /**
   * `Tracker` takes the picture's name for its request header from this address.
   */
  userInfo?: { avatarUrl?: string };
}

/** What the statistics use of the host, and what they add to it. */
export interface StatisticsHost extends ProgramHost {
  navigateToMiniProgram?: Call<{ appId: unknown; path: unknown; extraData: unknown }>;
  getNetworkType?: Call<object, { networkType?: string }>;
  getLocation?: Call<object, { latitude?: number; longitude?: number; speed?: number }>;
  getSetting?: Call<object, { authSetting?: Record<string, boolean> }>;
  getUserInfo?: Call<object, UserInfo>;
  getShareInfo?: Call<{ shareTicket?: string }, object>;
  request?: Call<{ url: string; method: 'POST'; data: object; header: object }, { data?: unknown }>;
  getStorageSync?: (key: string) => unknown;
  setStorageSync?: (key: string, value: unknown) => void;
  onShow?: (shown: (launch?: Launch) => void) => void;
  onHide?: (hidden: () => void) => void;
  onError?: (failed: (message: unknown) => void) => void;
  updateShareMenu?: Call<{ withShareTicket: true }>;
  onShareAppMessage?: (share: () => ShareRecord) => void;
  shareAppMessage?: (share: ShareRecord) => void;
  /**
   * Not the host's own: `Tracker.start` puts its queue here.
   */
  Queue?: RequestQueue;
}
