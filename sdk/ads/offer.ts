import { logInfo } from '../core/log.ts';
import { state } from '../core/state.ts';
import { SdkUser } from '../core/user/SdkUser.ts';

/** Some games offer videos only to players who came through a campaign. */
export function isMeantForPlayer(): boolean {
  if (SdkUser.isPromoteUser() || state.adControlsShow) return true;
  logInfo('非广告用户, adControlsShow: ', state.adControlsShow);
  return false;
}

/** Whether this player gets widgets that offer videos. Each widget has a switch of its own beside this. */
export function maySeeWidgets(): boolean {
  return isMeantForPlayer() && !state.isShenhe() && state.isStrengthen();
}
