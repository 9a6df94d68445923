import { oneDayMs, SdkUserType } from '../constants.ts';
import { applySpotConfig } from '../spots/configs.ts';
import { getLocalQueryData } from '../spots/launchQuery.ts';
import { spotSettings } from '../spots/settings.ts';
import { SdkCache } from '../store/SdkCache.ts';
import * as type from './type.ts';

const VideoCountKey = 'SdkUser_VideoCount';
/** A user who has been here for longer counts as one who stays. */
const STAYS_AFTER_MS = oneDayMs / 2;

/** Looks whether the user has become one who stays. Tells whether the type has changed. */
function checkUserType(): boolean {
  // A launch query that is kept on this device keeps the type, too.
  if (getLocalQueryData().local || type.isRemainUser()) return false;
  const user = type.getSaveData();
  const videos = spotSettings.remainCheckParam?.video ?? 0;
  const stays = Date.now() - user.time > STAYS_AFTER_MS || (videos > 0 && getVideoCount() >= videos);
  if (!stays) return false;
  user.type = type.isPromoteUser() ? SdkUserType.promoteRemain : SdkUserType.remain;
  type.setSaveData();
  return true;
}

function getVideoCount(): number {
  return SdkCache.getItem(VideoCountKey, 0);
}

/** Counts a reward video that was watched to the end. */
function addVideoCount(): void {
  SdkCache.setItem(VideoCountKey, getVideoCount() + 1);
  if (checkUserType()) applySpotConfig();
}

/** Notes the first start as the time from which on the user is known. */
function init(): void {
  const user = type.getSaveData();
  // Older records may not say it. Then it is today, or the user would at once be one who stays.
  user.time ||= Date.now();
  type.setSaveData();
}

/** What kind of user plays. It decides over interstitials, launch videos and ad widgets. */
export const SdkUser = {
  ...type,
  VideoCountKey,
  init,
  checkUserType,
  getVideoCount,
  addVideoCount,
};
