/*
 * On each enabling, shows its node at once or hides it until a one-shot timer sets its final
 * alpha.
 */
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { page } from '../../core/page.ts';
import { state } from '../../core/state.ts';

/** Lets a video mark fade in as the settings ask, each time it appears. */
export class fast_videoAd_icon extends Script<Node2D> {
  override onEnable(): void {
    if (!page.tavoSdk || state.isShenhe() || !state.isStrengthen()) return;
    // A rate of 30 makes about three displays in ten wait; at 0 none does, since random() is never
    // below 0.
    const waits = Math.random() < state.videoMark_delay_rate / 100;
    if (!waits) {
      this.owner.alpha = 1;
      return;
    }
    this.owner.alpha = 0;
    timers.once(state.videoMark_delay_time, this, () => {
      this.owner.alpha = state.videoMark_alpha / 255;
    });
  }
}
