import { SdkAD } from '../../ads/SdkAD.ts';
import { showVideo } from '../adRequests.ts';
import { PlatformFlags, type VideoAdState } from '../constants.ts';
import { nativeIsOpen, nativeIsOpenInt } from '../host/shellValues.ts';
import { isPlatform } from '../identity.ts';
import { logInfo } from '../log.ts';
import { applySpotConfig } from '../spots/configs.ts';
import { spotSettings } from '../spots/settings.ts';
import { state } from '../state.ts';
import { SdkCache } from '../store/SdkCache.ts';
import { readWhole } from '../store/wholeValue.ts';
import { SdkUtils } from '../tools/SdkUtils.ts';
import { SdkUser } from '../user/SdkUser.ts';
import { setOnlineDataGameConfig } from './gameConfig.ts';
import { oneByOne } from './oneByOne.ts';
import { isRecord, type OnlineRecord } from './record.ts';

/** Where the record stays for visits in which none arrives. */
const STORED = 'morvik_onlineData';

/** Puts an online record into force; without one, the record of an earlier visit. */
export function setOnlineData(given?: OnlineRecord): void {
  if (given) SdkCache.setItem(undefined, given, STORED);
  const record = given ?? readWhole<OnlineRecord>(STORED, {}) ?? {};
  state.onlineData = record;

  const { gameConfig, userTag } = record;
  const inAndroidShell = isPlatform(PlatformFlags.android);
  oneByOne({
    'the review switch': () => inAndroidShell && takeReviewFromShell(),
    'the settings': () => isRecord(gameConfig) && setOnlineDataGameConfig(gameConfig),
    compliance: () => inAndroidShell && takeComplianceFromShell(),
    'other games': () => state.Recom.init(record),
    "the host's own settings": () => state.sdk.setOnlineData(record),
    'the type of user': () => SdkUser.checkUserType(),
    interstitials: () => applySpotConfig(),
    'automatic interstitials': startAutoSpots,
    "the user's tag": () => userTag && SdkCache.setItem('qk_userTag', userTag),
    'the first ads': () => state.sdk.loadAd(),
    'launch videos': () => SdkUtils.scheduleOnce(playLaunchVideos),
  });
}

function takeReviewFromShell(): void {
  state._isShenhe = nativeIsOpen('isAudit');
}

function takeComplianceFromShell(): void {
  state.isProtocol = nativeIsOpenInt('isprotocol');
  const age = nativeIsOpenInt('AgeAppropriate') || nativeIsOpenInt('isAgeApp');
  // The shell's word for 'no age'.
  state.ageAppropriate = age === 100 ? 0 : age;
}

function startAutoSpots(): void {
  const { autoShowTime, autoSpotDelay } = state.opSpotNew;
  logInfo('opSpotNew.autoShowTime: ', autoShowTime);
  if (state.isPure) return;
  if (autoSpotDelay) SdkUtils.scheduleOnce(SdkAD.startAutoSpotTimer, autoSpotDelay);
  else SdkAD.startAutoSpotTimer();
}

/** Once a visit: a record may be applied every few seconds, and the player has come to play. */
function playLaunchVideos(): void {
  if (state.hadLaunchVideos || !SdkUser.isPromoteUser() || !(spotSettings.launchVideo > 0)) return;
  state.hadLaunchVideos = true;
  void showLaunchVideo();
}

/** Reward videos that users from campaigns see first, one after the other. */
export async function showLaunchVideo(): Promise<void> {
  const { launchVideo } = spotSettings;
  // Players who have asked for one by themselves keep it, and its reward.
  for (let at = 0; at < launchVideo && !SdkAD.isVideoComing; at++) {
    logInfo('广告用户开局视频', launchVideo, at);
    await new Promise<VideoAdState>((resolve) => showVideo(resolve));
  }
}
