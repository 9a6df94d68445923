import { showSpot, showVideo } from '../../core/adRequests.ts';
import { SpotMoment, VideoAdState } from '../../core/constants.ts';
import { logInfo } from '../../core/log.ts';
import { isSpotInterval } from '../../core/spots/rule.ts';
import { state } from '../../core/state.ts';
import { SdkAD } from '../SdkAD.ts';

/** Plays a reward video after every so many levels. Tells whether one comes. */
export function showAutoVideo(level: number): boolean {
  if (isSpotInterval(SpotMoment.result)) {
    logInfo('插屏间隔中');
    return false;
  }
  const levels = state.autoVideoLevelConfig;
  if (!levels || !state.isStrengthen()) return false;
  const since = level - levels.startLevel;
  if (since < 0 || since % levels.levelInterval !== 0) return false;
  setTimeout(() => {
    // It would take the reward of the video that the player has asked for.
    if (SdkAD.isVideoComing) return;
    // Who doesn't watch it gets an interstitial instead.
    showVideo((result) => result !== VideoAdState.complete && showSpot(SpotMoment.result));
  }, state.nativeDelayShowTime * 1000);
  state.lastSpotTime = Date.now();
  return true;
}
