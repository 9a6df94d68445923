import { logInfo } from '../../core/log.ts';
import { SdkUtils } from '../../core/tools/SdkUtils.ts';
import { type AdUnit, hear, type Ready, silence } from '../ads/AdUnit.ts';
import { bring } from '../ads/showAd.ts';
import { idsOf, makeUnit } from '../ads/units.ts';
import type { MiniGameHost } from '../MiniGameHost.ts';

/** No link can ask for more. */
const MOST_VIDEOS = 5;

/**
 * Plays the videos that a campaign's link asks for, one after the other. Nobody gets a reward for them, and the
 * login waits until the host has told the end of the last one.
 */
export async function playLaunchVideos(
  platform: MiniGameHost,
  asked: string | undefined,
  ready?: Ready,
): Promise<void> {
  const count = Math.min(Math.floor(Number(asked ?? 0)), MOST_VIDEOS);
  const [adUnitId] = idsOf(platform.ptAdConfig, 'awardid');
  if (!(count > 0) || !adUnitId) return;
  const video = makeUnit('激励视频', () => platform.host.createRewardedVideoAd?.({ adUnitId }));
  if (!video) return;
  for (let at = 0; at < count; at++) {
    logInfo('showVideoADs: ', at);
    await play(video, ready);
  }
  silence(video);
}

/** Ends with the video, or with the host's word that there is none. */
async function play(video: AdUnit, ready: Ready | undefined): Promise<void> {
  const { promise: ended, resolve: end } = SdkUtils.withResolvers<void>();
  hear(video, '激励视频', { close: () => end(), error: () => end() });
  void bring(video, ready).then((shown) => shown || end());
  await ended;
}
