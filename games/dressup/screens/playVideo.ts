import { AdsType } from '../../../common/adapter/kinds.ts';
import { gSdk } from '../../../common/adapter/Platform.ts';
import { heedSwitches } from '../../../common/sound/hallSwitches.ts';
import { sound } from '../../../engine/sound/sound.ts';
import { switches } from '../save/switches.ts';
import { TipManager } from './TipManager.ts';

/**
 * Shows a reward video in the way of the host, and calls `watched` when it was seen to its end. Where the host says
 * that there was none, or that it was closed early, the player is told why nothing comes, and `failed` is called.
 */
export function playVideo(watched: () => unknown, tip = '请观看完整视频！', failed?: () => void): void {
  const isMuted = gSdk.isVV;
  if (isMuted) Object.assign(sound, { soundMuted: true, musicMuted: true });
  const end = () => isMuted && heedSwitches(switches);
  const fail = (words: string) => {
    end();
    TipManager.Ins.showMsgTip(words);
    failed?.();
  };
  gSdk.sdk.showAds(
    AdsType.VIDEO,
    (isShown) => isShown || fail('视频正在处理中'),
    (isWatched) => {
      if (!isWatched) return fail(tip);
      end();
      // The SDK tells of a reward, unless it came too late.
      return watched();
    },
    {},
  );
}
