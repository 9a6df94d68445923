import { VideoAdState } from '../core/constants.ts';
import { state } from '../core/state.ts';
import { SdkCache } from '../core/store/SdkCache.ts';
import { SdkAD } from './SdkAD.ts';

const SHORTEST_S = 10;
const MAY_COME = 'isChanceVideo';

/** Now and then, a level begins with a reward video, if the online record asks for it. */
export function showChanceVideoAd(closeCallBack?: (state: VideoAdState) => void): void {
  if (state.chanceVideo < SHORTEST_S || !state.isStrengthen() || !SdkCache.getItem(MAY_COME, true)) {
    closeCallBack?.(VideoAdState.uncomplete);
    return;
  }
  SdkCache.setItem(MAY_COME, false);
  setTimeout(() => SdkCache.setItem(MAY_COME, true), state.chanceVideo * 1000);
  SdkAD.showVideo(closeCallBack);
}
