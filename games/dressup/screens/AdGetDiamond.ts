/*
 * Offers gold for a watched video, in a box of its own. Two buttons ask for the same video, and
 * two others close the box without pay. One of each pair is also handed to the shared claim code,
 * together with the check box. When the video is watched, getGold closes the box and pays.
 */
import { type Claim, markVideo, offerClaim, wireClaim } from '../../../common/screens/claim.ts';
import { closeBox } from '../../../common/screens/closeBox.ts';
import { ScreenScript, screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { addScript } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { FastDelayDisplay } from '../../../sdk/index.ts';
import { payMoreGold } from '../events/EventManager.ts';

const parts = {
  btn_close: Button,
  btn_lingqu: Button,
  btn_adGet: Button,
  btn_nothank: Button,
  checkBox: Button,
};

/** Gold is short: a video gives some. */
export class AdGetDiamond extends screenWith(parts) {
  override onAwake(): void {
    super.onAwake();
    // The late callback pays and nothing more: closing the box belongs to getGold alone, so a late
    // reward leaves whatever is open untouched.
    for (const way of [this.btn_adGet, this.btn_lingqu])
      this.onTap(way, () => this.watchVideo(this.getGold, { late: payMoreGold }));
    for (const way of [this.btn_close, this.btn_nothank]) this.onTap(way, () => closeBox(this.owner));
    markVideo(this.btn_adGet, 'video_ad');
    addScript(this.btn_close, FastDelayDisplay);
    const claim: Claim = {
      checkBox: this.checkBox,
      claim: this.btn_lingqu,
      decline: this.btn_nothank,
      ticksPlain: true,
    };
    wireClaim(claim, ScreenScript.click);
    offerClaim(claim);
    globalThis.tavoSdk?.showSpot();
  }

  private getGold(): void {
    closeBox(this.owner);
    payMoreGold();
  }
}

registerScript('scene/AdGetDiamond', AdGetDiamond);
