import { state } from '../../core/state.ts';

/** What comes after the end of a display. */
export type Next =
  /** The same or the next ad, after the refresh time. */
  | { refresh: true }
  /** A new ad object, after so many seconds. */
  | { anew: number }
  /** A new ad object, and the banner is asked for again after so many seconds. */
  | { banner: number }
  /** The ad is loaded again for the next request. */
  | { again: true };

/** How an ad behaves, by its role and by the host that runs. */
export interface Habits {
  /** The host delivers data, and the game draws them. */
  isNative: boolean;
  isSpot: boolean;
  /** Shown only while it is queued. */
  needsQueue: boolean;
  /** Each request shows it anew, whatever the host has told of the last one. */
  alwaysReady: boolean;
  /** The host's word that the ad is hidden means that it was closed. */
  closesByHiding: boolean;
  /** Displays start no refresh: the host changes the ad itself. */
  refreshesItself: boolean;
  /** Must be hidden before it is shown again. */
  hidesToRefresh: boolean;
  /** Made ahead of time, but loaded only when it is asked for. */
  loadsLate: boolean;
  /** The host's promise is its only word that the ad is loaded. */
  loadsByPromise: boolean;
  /** Drawn wrongly until its width has changed once. */
  needsNudge: boolean;
  /** Another box of games comes when the player has closed this one. */
  opensPortal: boolean;
  after(failed: boolean): Next;
}

export function habitsOf(name: string): Habits {
  const { isOppo, isVivo, isHuawei, isTt, isWx, isQq } = state;
  const isBanner = name === 'banner';
  const isSpot = name === 'spot';
  const isNative = name === 'native';
  const isCustom = name.includes('custom');
  const beginsCustom = name.startsWith('custom');
  return {
    isNative,
    isSpot,
    needsQueue: isCustom,
    alwaysReady: Boolean(isWx) && isSpot,
    closesByHiding: Boolean(isWx) && beginsCustom,
    refreshesItself: isBanner && Boolean(isHuawei || isVivo || isOppo || isTt),
    hidesToRefresh: Boolean(isVivo) && (isBanner || beginsCustom),
    loadsLate: Boolean(isVivo) && name === 'video',
    loadsByPromise: Boolean(isQq) && name === 'box_portal',
    needsNudge: Boolean(isTt) && isBanner,
    opensPortal: Boolean(isVivo) && ['box_banner', 'box_portal'].includes(name),
    after(failed) {
      if (isNative || (isBanner && !isOppo && !isVivo)) return isHuawei ? { anew: 0.1 } : { refresh: true };
      if (isBanner && failed) return { banner: isOppo ? 15 : 10 };
      if (failed && (isCustom || isSpot || name === 'box_banner')) return { anew: 10 };
      if (!failed && (isCustom || isSpot) && (isVivo || isHuawei)) return { anew: 5 };
      return { again: true };
    },
  };
}
