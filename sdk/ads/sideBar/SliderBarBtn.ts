import type { Node2D } from '../../../engine/flat/Node2D.ts';
import type { Picture } from '../../../engine/flat/Picture.ts';
import { Script } from '../../../engine/script/Script.ts';
import { logInfo } from '../../core/log.ts';
import { profile } from '../../core/profile.ts';
import { state } from '../../core/state.ts';
import { SdkEvent } from '../../core/tools/SdkEvent.ts';
import { isSliderBarLaunch } from '../../core/widgets.ts';
import { EVENT_RECEIVE } from './config.ts';
import { checkSliderBarReward } from './receipt.ts';
import { showSliderBarPage } from './show.ts';

/** The key that opens the side-bar page. A mark on it says that a reward is waiting. */
export class SliderBarBtn extends Script<Node2D> {
  /** Nodes of the prefab. */
  icon!: Picture;
  tipNode!: Node2D;

  override onStart(): void {
    this.setIcon();
    this.addEvent();
    this.setTipsNode();
  }

  setIcon(): void {
    this.icon.skin = `sdkRes/sdk/Shortcut/sliderIcon${state.sliderBarHasReward ? 1 : 2}.png`;
  }

  addEvent(): void {
    this.owner.onTap(this, this.press);
    SdkEvent.on(SdkEvent.Type.onGameShow, this.setTipsNode, this);
    SdkEvent.on(EVENT_RECEIVE, this.setTipsNode, this);
  }

  private press(): void {
    if (state.isTestMode && !profile.opensSideBarInTests) logInfo('测试模式-点击SliderBarBtn');
    else void showSliderBarPage();
  }

  override onDestroy(): void {
    SdkEvent.off(SdkEvent.Type.onGameShow, this.setTipsNode, this);
    SdkEvent.off(EVENT_RECEIVE, this.setTipsNode, this);
  }

  /** Who has come by the side bar finds the reward at once. */
  setTipsNode(): void {
    const waiting = isSliderBarLaunch() && checkSliderBarReward() && state.sliderBarHasReward;
    this.tipNode.visible = waiting;
    if (waiting) void showSliderBarPage();
  }
}
