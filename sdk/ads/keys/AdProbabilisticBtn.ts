import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { showVideo } from '../../core/adRequests.ts';
import { logInfo } from '../../core/log.ts';
import { state } from '../../core/state.ts';
import { SdkCache } from '../../core/store/SdkCache.ts';
import { checkInTimePeriod } from '../../core/tools/dates.ts';
import { randomInt } from '../../core/tools/random.ts';
import { maySeeWidgets } from '../offer.ts';
import { SdkAD } from '../SdkAD.ts';

/** How often such buttons have played a video on this device. */
const COUNT = 'adProbabilisticBtn';

interface RegisteredButton {
  node: Node2D;
  videoShowed: boolean;
}

/** Buttons of a game that now and then play a reward video, each at most once until it is reset. */
export class AdProbabilisticBtn {
  static readonly _content = new Map<string, RegisteredButton>();

  static create(tag: string, node: Node2D): void {
    const { _content } = AdProbabilisticBtn;
    if (!_content.has(tag)) _content.set(tag, { node, videoShowed: false });
  }

  static reset(tag: string): void {
    const button = AdProbabilisticBtn._content.get(tag);
    if (button) button.videoShowed = false;
  }

  static remove(tag: string): void {
    AdProbabilisticBtn._content.delete(tag);
  }

  /** Whether the button is to play a video now. A yes counts as played. */
  static canShowVideo(tag: string): boolean {
    const button = AdProbabilisticBtn._content.get(tag);
    if (!button) {
      logInfo('AdProbabilisticBtn tag不存在:', tag);
      return false;
    }
    const { probability = 0, count = 5, time } = state.adProbabilisticBtn;
    if (!maySeeWidgets() || probability === 0 || !checkInTimePeriod(time)) return false;
    const played = SdkCache.getItem(COUNT, 0);
    logInfo('canShowVideo 已播放次数/总次数: ', `${played}/${count}`);
    if (played >= count || button.videoShowed || randomInt(probability) !== 0) return false;
    SdkCache.setItem(COUNT, played + 1);
    button.videoShowed = true;
    return true;
  }
}

/** Plays a video if the button is to play one now. Answers, when it has ended, whether there was one. */
export async function getAdProbabilisticBtnShowVideoState(tag: string): Promise<boolean> {
  // It would take the reward of the video that the player has asked for.
  if (SdkAD.isVideoComing || !AdProbabilisticBtn.canShowVideo(tag)) return false;
  logInfo('===播放概率视频===');
  return new Promise((resolve) => showVideo(() => resolve(true)));
}
