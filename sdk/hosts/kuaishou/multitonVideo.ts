import { SdkUtils } from '../../core/tools/SdkUtils.ts';
import type { AdEvents } from '../ads/AdUnit.ts';
import { bring } from '../ads/showAd.ts';
import { makeUnit } from '../ads/units.ts';
import type { Kuaishou } from '../runtime/miniPrograms.ts';

export interface MultitonOptions {
  /** What the host's button for one more video says. */
  multitonRewardMsg?: string;
  multitonRewardTimes?: number;
}

/** Plays a video after which the player may watch more. Nothing is answered when the host has none. */
export async function playMultitonVideo(
  host: Kuaishou,
  adUnitId: string,
  { multitonRewardMsg, multitonRewardTimes }: MultitonOptions,
  closed: AdEvents['close'],
): Promise<boolean | undefined> {
  const { promise: watched, resolve } = SdkUtils.withResolvers<boolean>();
  const make = () =>
    host.createRewardedVideoAd?.({
      adUnitId,
      multiton: true,
      multitonRewardMsg: [multitonRewardMsg || '再看1个'],
      multitonRewardTimes: multitonRewardTimes || 1,
    });
  const video = makeUnit('激励视频组件', make, () => ({
    close: (closing) => {
      closed?.(closing);
      resolve(closing?.isEnded === true);
    },
    error: () => resolve(false),
  }));
  if (!video) return undefined;
  return (await bring(video)) && watched;
}
