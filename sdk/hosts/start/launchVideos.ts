import { within } from '../../core/hall/within.ts';
import { logInfo } from '../../core/log.ts';
import { SdkUtils } from '../../core/tools/SdkUtils.ts';
import { type AdUnit, hear, type Ready, silence, succeeds } from '../ads/AdUnit.ts';
import { idsOf, makeUnit } from '../ads/units.ts';
import type { MiniGameHost } from '../MiniGameHost.ts';

/** No link can ask for more. */
const MOST_VIDEOS = 5;
/** Without a video on the screen after this time, the game goes on. */
const BEGINS_MS = 8000;
/** No video is longer. After this, the host has forgotten to tell its end. */
const LONGEST_VIDEO_MS = 120_000;

/** Whether such videos hold the screen now. */
export const launchVideos = { arePlaying: false };

/**
 * Plays the videos that a campaign's link asks for, one after the other. Nobody gets a reward for them.
 * When the host doesn't answer, the others are left out.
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
  launchVideos.arePlaying = true;
  for (let at = 0; at < count; at++) {
    logInfo('showVideoADs: ', at);
    if (!(await play(video, ready))) break;
  }
  silence(video);
  launchVideos.arePlaying = false;
}

/** Ends with the video, or with the host's word that there is none. False when the host says nothing. */
async function play(video: AdUnit, ready: Ready | undefined): Promise<boolean> {
  const { promise: ended, resolve: end } = SdkUtils.withResolvers<void>();
  hear(video, '激励视频', { close: () => end(), error: () => end() });
  const showing = succeeds(async () => {
    await ready?.(video);
    await video.show();
  });
  const begun = await within(BEGINS_MS, showing);
  if (begun) await within(LONGEST_VIDEO_MS, ended);
  return begun !== undefined;
}
