import { showVideo } from '../../core/adRequests.ts';
import { VideoAdState } from '../../core/constants.ts';
import { state } from '../../core/state.ts';
import { SdkCache } from '../../core/store/SdkCache.ts';
import { SdkAD } from '../SdkAD.ts';

const SHORTEST_S = 10;
const MAY_COME = 'isChanceVideo';

/** The last visit may have ended while the next video was still to wait. */
export function openChance(): void {
  SdkCache.setItem(MAY_COME, true);
}

/** Now and then, a level begins with a reward video, if the online record asks for it. */
export function showChanceVideoAd(closeCallBack?: (state: VideoAdState) => void): void {
  const none = (why: string) => {
    closeCallBack?.(VideoAdState.uncomplete);
    console.log(why);
  };
  if (state.chanceVideo < SHORTEST_S || !state.isStrengthen())
    none('====chanceVideo  时间太小或者没有开启加强。');
  else if (!SdkCache.getItem(MAY_COME, true)) none('====chanceVideo  时间没到。');
  // It would take the reward of the video that the player has asked for.
  else if (SdkAD.isVideoComing) none('====chanceVideo  还有视频没看完。');
  else {
    SdkCache.setItem(MAY_COME, false);
    setTimeout(openChance, state.chanceVideo * 1000);
    showVideo(closeCallBack);
  }
}
