import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { Script } from '../../../engine/script/Script.ts';
import { showVideoAdComplete } from '../../core/adRequests.ts';
import { fillStage } from '../../core/panels/fillStage.ts';
import { leave } from '../../core/panels/leave.ts';
import { showToast } from '../../core/services/host.ts';
import { state } from '../../core/state.ts';
import type { SliderBarConfig } from '../../core/TavoSdk.ts';
import { SdkEvent } from '../../core/tools/SdkEvent.ts';
import { canJumpSliderBar, isSliderBarLaunch, jumpSliderBar } from '../../core/widgets.ts';
import { EVENT_RECEIVE, sideBar } from './config.ts';
import * as receipt from './receipt.ts';

const PICTURES = 'sdkRes/sdk/Shortcut/';
/** How much lower the board is without its part about the reward. */
const REWARD_HEIGHT = 220;
const USUAL_TIMES = 2;

/**
 * Shows in three steps how to find the game in the host's side bar. Who has come from there gets a reward,
 * once a day, and for a video several times as much.
 */
export class SliderBar extends Script<Node2D> {
  static readonly EVENT_RECEIVE = EVENT_RECEIVE;
  static readonly checkSliderBarReward = receipt.checkSliderBarReward;
  static readonly getReceiveData = receipt.getReceiveData;
  static readonly initSaveData = receipt.initSaveData;
  static readonly setSaveDate = receipt.setSaveDate;
  readonly setSaveData = receipt.setSaveData;

  /** What the page knows of the game. */
  static get sliderBarConfig(): SliderBarConfig | undefined {
    return sideBar.sliderBarConfig;
  }
  static set sliderBarConfig(config: SliderBarConfig | undefined) {
    sideBar.sliderBarConfig = config;
  }

  /** Nodes of the prefab. */
  closeBtn!: Node2D;
  okBtn!: Node2D;
  getBtn!: Node2D;
  videoBtn!: Node2D;
  jumpBtn!: Node2D;
  /** The part that shows the reward. */
  rewardNode!: Node2D;

  private callback: SliderBarConfig['callback'] | undefined;
  private hasReward = false;
  /** How many times the reward a video gives; 1 if it gives no more. */
  private times = 1;

  override onAwake(): void {
    const page = this.owner;
    fillStage(page);
    const config = SliderBar.sliderBarConfig;
    if (!config) {
      console.error('没有侧边栏数据');
      page.destroy();
      return;
    }
    this.initInfo(config);
    this.addEvent();
    this.setBtn();
    if (!SliderBar.checkSliderBarReward()) showToast('今天已经领取过了');
  }

  override onDestroy(): void {
    SdkEvent.off(SdkEvent.Type.onGameShow, this.setBtn, this);
  }

  private initInfo(config: SliderBarConfig): void {
    this.callback = config.callback;
    this.hasReward = state.sliderBarHasReward;
    this.explain(config);
    if (this.hasReward) this.showReward(config);
    else this.hideReward();
  }

  private explain({ gameName, gameIcon }: SliderBarConfig): void {
    const info = this.owner.part('box/info', Node2D);
    // A plain web page has no side bar of its own to show.
    const host = state.sdk.ptName === 'web' ? 'tt' : state.sdk.ptName;
    info.part('1/list_1', Picture).skin = `${PICTURES}${host}/list_1.png`;
    info.part('2/list_2', Picture).skin = `${PICTURES}${host}/list_2.png`;
    info.part('2/icon', Slot).url = gameIcon;
    info.part('2/name', Label).text = gameName;
    info.part('2/2/name', Label).text = `点击${gameName}`;
    info.part('tips/label', Label).text = this.hasReward
      ? '下次按以下步骤进入可领取'
      : '下次按以下步骤快速进入';
    this.owner.part('box/title', Node2D).visible = this.hasReward;
    this.owner.part('box/titleGuide', Node2D).visible = !this.hasReward;
  }

  private showReward(config: SliderBarConfig): void {
    const reward = this.owner.part('box/info/3', Node2D);
    if (config.rewardIcon) reward.part('icon', Slot).url = config.rewardIcon;
    if (config.rewardNum) reward.part('num', Label).text = `x${config.rewardNum}`;
    this.times = config.videoMultiple ||= USUAL_TIMES;
    if (this.times >= USUAL_TIMES)
      this.owner.part('box/btn/video/num', Picture).skin = `${PICTURES}num/${this.times}.png`;
  }

  private hideReward(): void {
    this.rewardNode.visible = false;
    this.owner.part('box', Node2D).height -= REWARD_HEIGHT;
  }

  private addEvent(): void {
    this.closeBtn.onTap(this, this.onCloseBtn);
    this.okBtn.onTap(this, this.onOkBtn);
    this.jumpBtn.onTap(this, this.onJump);
    this.getBtn.onTap(this, this.onGetBtn);
    this.videoBtn.onTap(this, this.onVideoBtn);
    SdkEvent.on(SdkEvent.Type.onGameShow, this.setBtn, this);
  }

  onCloseBtn(): void {
    leave(this.owner);
  }

  onOkBtn(): void {
    leave(this.owner);
  }

  onJump(): void {
    jumpSliderBar();
  }

  onGetBtn(): void {
    this.pay(1);
  }

  onVideoBtn(): void {
    if (!SliderBar.checkSliderBarReward()) return;
    showVideoAdComplete(() => {
      // Whoever has taken the plain reward before a slow video ends lacks the rest.
      if (!this.pay(this.times)) this.callback?.(this.times - 1);
    });
  }

  /** Pays once a day, however often it is asked for. Tells whether it has paid. */
  private pay(times: number): boolean {
    if (!SliderBar.checkSliderBarReward()) return false;
    this.callback?.(times);
    this.setSaveData();
    SdkEvent.emit(EVENT_RECEIVE);
    leave(this.owner);
    return true;
  }

  /** Offers what the player can do now: take the reward, go to the side bar, or just go on. */
  setBtn(): void {
    const free = SliderBar.checkSliderBarReward();
    const canTake = isSliderBarLaunch() && free && this.hasReward;
    const canJump = !isSliderBarLaunch() && free && canJumpSliderBar();
    this.getBtn.visible = canTake;
    this.videoBtn.visible = canTake && this.times >= USUAL_TIMES;
    this.jumpBtn.visible = canJump;
    this.okBtn.visible = !canTake && !canJump;
  }
}
