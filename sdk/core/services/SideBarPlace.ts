import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';
import { page } from '../page.ts';

/** Fills a place on a game's screen with the key of the side-bar reward. */
export class btn_fast_sliderBar extends Script<Node2D> {
  /** Whether the side bar has something for the player, as the screen file says. */
  hasReward = false;

  override onAwake(): void {
    void page.tavoSdk?.showSliderBarBtn(this.owner, this.hasReward);
  }
}
