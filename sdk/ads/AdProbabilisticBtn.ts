/*
 * Decides by chance whether a tagged button plays a reward video. A caller registers a button
 * under its tag and then asks; settings, a limit shared by all tags and a random draw must all
 * agree. Only a yes changes anything: it raises the stored count and marks the button until reset.
 */
import type { Node2D } from '../../engine/flat/Node2D.ts';
import { logInfo } from '../core/log.ts';
import { state } from '../core/state.ts';
import { SdkCache } from '../core/store/SdkCache.ts';
import { checkInTimePeriod } from '../core/tools/dates.ts';
import { SdkUser } from '../core/user/SdkUser.ts';

const COUNT = 'adProbabilisticBtn';

/** Buttons that now and then play a reward video, each at most once until it is reset. */
export class AdProbabilisticBtn {
  private static readonly buttons = new Map<string, { node: Node2D; played: boolean }>();

  static create(tag: string, node: Node2D): void {
    // A second call for a known tag keeps the first node and its played mark.
    if (!AdProbabilisticBtn.buttons.has(tag)) AdProbabilisticBtn.buttons.set(tag, { node, played: false });
  }

  static reset(tag: string): void {
    const button = AdProbabilisticBtn.buttons.get(tag);
    if (button) button.played = false;
  }

  static remove(tag: string): void {
    AdProbabilisticBtn.buttons.delete(tag);
  }

  /** Whether the button is to play a video now. A yes counts as played. */
  static canShowVideo(tag: string): boolean {
    const button = AdProbabilisticBtn.buttons.get(tag);
    if (!button) {
      logInfo('AdProbabilisticBtn tag不存在:', tag);
      return false;
    }
    if (!SdkUser.isPromoteUser() && !state.adControlsShow) {
      logInfo('非广告用户, adControlsShow: ', state.adControlsShow);
      return false;
    }
    const { probability = 0, count = 5, time } = state.adProbabilisticBtn;
    if (state.isShenhe() || !state.isStrengthen() || probability === 0 || !checkInTimePeriod(time))
      return false;
    const played = SdkCache.getItem(COUNT, 0);
    // With `probability` 4, only draws below 0.25 pass, one in four; from 1 downwards every draw
    // passes.
    if (button.played || played >= count || Math.random() * probability >= 1) return false;
    SdkCache.setItem(COUNT, played + 1);
    button.played = true;
    return true;
  }
}
