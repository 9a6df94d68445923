import { logInfo } from '../../core/log.ts';
import { state } from '../../core/state.ts';
import { SdkUser } from '../../core/user/SdkUser.ts';

/** Whether reward screens offer the check box that turns a claim into a video. */
export function isCheckBoxOffered(): boolean {
  if (!SdkUser.isPromoteUser() && !state.adControlsShow) {
    logInfo('非广告用户, adControlsShow: ', state.adControlsShow);
    return false;
  }
  return !state.isShenhe() && state.isStrengthen() && Boolean(state.adReceiveCheckBox.showBox);
}
