/*
 * Offers a fixed sum of gold for a video, and closes itself once that is paid. Both video buttons
 * lead to the same reward, and both ways of declining close the box. If the video ends too late
 * for this screen, the same sum is paid by another path, so the player gets it either way.
 */
import { type Claim, markVideo, offerClaim, wireClaim } from '../../../common/screens/claim.ts';
import { closeBox } from '../../../common/screens/closeBox.ts';
import { ScreenScript, screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { FastDelayDisplay } from '../../../sdk/index.ts';
import { payGold } from '../save/gold.ts';
import { FREE_GOLD } from '../save/pay.ts';
import { bringGold, payLate } from './coins.ts';
import { UiHub } from './UiHub.ts';

const PanelAddGoldUI = {
  addBtn: Button,
  closeBtn: Button,
  checkBox: Button,
  btn_lingqu: Button,
  btn_nothank: Button,
};

/** Gold is short: a video gives some. */
export class PanelAddGold extends screenWith(PanelAddGoldUI) {
  override onEnable(): void {
    markVideo(this.addBtn, 'video_ad');
    for (const button of [this.closeBtn, this.btn_nothank]) this.onTap(button, () => closeBox(this.owner));
    // `late` stands in for `getGold` when the screen can't take the reward itself any more.
    for (const button of [this.addBtn, this.btn_lingqu])
      this.onTap(button, () => this.watchVideo(this.getGold, { late: () => payLate(FREE_GOLD) }));
    addScript(this.closeBtn, FastDelayDisplay);
    const claim: Claim = {
      checkBox: this.checkBox,
      claim: this.btn_lingqu,
      decline: this.btn_nothank,
      marks: [this.btn_lingqu.part('video_ad', Node2D)],
    };
    wireClaim(claim, ScreenScript.click);
    offerClaim(claim);
  }

  /**
   * The gold is paid and saved before anything shows it, so the refreshed count already includes
   * it. The box goes last, because the coins start from its button.
   */
  private getGold(): void {
    payGold(FREE_GOLD);
    UiHub.gameUI?.refreshGoldUI();
    if (UiHub.shopUI) bringGold(this.addBtn, UiHub.shopUI);
    this.owner.destroy();
  }
}

registerScript('script/PanelAddGold', PanelAddGold);
