import { logInfo } from '../core/log.ts';
import { state } from '../core/state.ts';
import { SdkUser } from '../core/user/SdkUser.ts';

/** Whether this player gets widgets that offer videos. Each widget has a switch of its own beside this. */
export function maySeeWidgets(): boolean {
  if (!SdkUser.isPromoteUser() && !state.adControlsShow) {
    logInfo('非广告用户, adControlsShow: ', state.adControlsShow);
    return false;
  }
  return !state.isShenhe() && state.isStrengthen();
}
