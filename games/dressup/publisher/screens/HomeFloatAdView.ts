import { gSdk } from '../../../../common/adapter/Platform.ts';
import { screenWith } from '../../../../common/screens/ScreenScript.ts';
import { List } from '../../../../engine/flat/List.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { addScript } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { screenTimers } from '../../../../engine/time/Timers.ts';
import { screenTweens } from '../../../../engine/time/Tweens.ts';
import { UIManager } from '../../screens/UIManager.ts';
import { ADConfig } from '../config/ADConfig.ts';
import { AdList } from '../lists/AdList.ts';
import { SceneManager } from '../lists/SceneManager.ts';

const MOST_GAMES = 9;
/** Where the way back stands: below the board, or first at the lower edge, where the banner comes. */
const BELOW = 40;
const OVER_EDGE = 100;

/** Nine other games on a board over the home view. */
export class HomeFloatAdView extends screenWith({ adList: List, closeBtn: Node2D, middleUI: Node2D }) {
  override onAwake(): void {
    super.onAwake();
    this.onTap(this.closeBtn, this.closeView);
  }

  override onEnable(): void {
    const { closeBtn, middleUI } = this;
    closeBtn.y = middleUI.y + middleUI.height + BELOW;
    if (!ADConfig.qx_switch || !ADConfig.qx_banner_vertical_enable) return;
    gSdk.sdk.hideBannerqx(ADConfig.qx_banner_show_number);
    screenTimers.once(ADConfig.qx_banner_banner_time, this, this.showBanner);
    const back = { y: closeBtn.y };
    closeBtn.y = middleUI.parent!.toLocal({ x: 0, y: stage.height - OVER_EDGE }).y;
    screenTweens.to<Node2D>(closeBtn, back, ADConfig.qx_banner_move_time, {
      delay: ADConfig.qx_banner_text_time,
    });
  }

  override onStart(): void {
    addScript(this.adList, AdList).requestAdData({ adType: 'endPage', maxNum: MOST_GAMES });
  }

  closeView(): void {
    SceneManager.inst.closeScene(UIManager.FLOATAD);
  }

  private showBanner(): void {
    gSdk.sdk.showBanner();
  }
}
