import type { Node2D } from '../../../engine/flat/Node2D.ts';
import type { Picture } from '../../../engine/flat/Picture.ts';
import { Script } from '../../../engine/script/Script.ts';
import { state } from '../../core/state.ts';
import { SdkEvent } from '../../core/tools/SdkEvent.ts';
import { isSliderBarLaunch } from '../../core/widgets.ts';
import { RECEIVED } from './config.ts';
import { isRewardFree } from './receipt.ts';
import { showSliderBarPage } from './show.ts';

/** The key that opens the side-bar page. A mark on it says that a reward is waiting. */
export class SliderBarBtn extends Script<Node2D> {
  /** Nodes of the prefab. */
  icon!: Picture;
  tipNode!: Node2D;

  override onStart(): void {
    this.icon.skin = `sdkRes/sdk/Shortcut/sliderIcon${state.sliderBarHasReward ? 1 : 2}.png`;
    this.owner.onTap(this, () => void showSliderBarPage());
    SdkEvent.on(SdkEvent.Type.onGameShow, this.setTipsNode, this);
    SdkEvent.on(RECEIVED, this.setTipsNode, this);
    this.setTipsNode();
  }

  override onDestroy(): void {
    SdkEvent.off(SdkEvent.Type.onGameShow, this.setTipsNode, this);
    SdkEvent.off(RECEIVED, this.setTipsNode, this);
  }

  /** Who has come by the side bar finds the reward at once. */
  private setTipsNode(): void {
    const waiting = isSliderBarLaunch() && isRewardFree() && state.sliderBarHasReward;
    this.tipNode.visible = waiting;
    if (waiting) void showSliderBarPage();
  }
}
