import { LONGEST_VIDEO_MS } from '../../core/constants.ts';
import { within } from '../../core/hall/within.ts';
import { logInfo } from '../../core/log.ts';
import { SdkUtils } from '../../core/tools/SdkUtils.ts';
import { type AdUnit, hear, type Ready, silence } from '../ads/AdUnit.ts';
import { bring } from '../ads/showAd.ts';
import { idsOf, makeUnit } from '../ads/units.ts';
import type { MiniGameHost } from '../MiniGameHost.ts';

const NAME = '启动视频';
/** No link can ask for more. */
const MOST_VIDEOS = 5;

/**
 * Plays the videos that a campaign's link asks for, one after the other. Nobody gets a reward for them, and the
 * login waits until the host has told the end of the last one. A host that forgets to tell it plays no further one:
 * without the login, the player would have no videos to earn by in this visit.
 */
export async function playLaunchVideos(
  platform: MiniGameHost,
  asked: string | undefined,
  ready?: Ready,
): Promise<void> {
  const count = Math.min(Math.floor(Number(asked ?? 0)), MOST_VIDEOS);
  const [adUnitId] = idsOf(platform.ptAdConfig, 'awardid');
  if (!(count > 0) || !adUnitId) return;
  const video = makeUnit(NAME, () => platform.host.createRewardedVideoAd?.({ adUnitId }));
  if (!video) return;
  for (let at = 0; at < count; at++) {
    logInfo('showVideoADs: ', at);
    if (!(await within(LONGEST_VIDEO_MS, play(video, ready)))) break;
  }
  silence(video);
}

/** Ends with the video, or with the host's word that there is none. */
function play(video: AdUnit, ready: Ready | undefined): Promise<true> {
  const { promise: ended, resolve } = SdkUtils.withResolvers<true>();
  const end = () => resolve(true);
  hear(video, NAME, { close: end, error: end });
  void bring(video, ready).then((shown) => shown || end());
  return ended;
}
