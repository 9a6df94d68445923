import { markVideo } from '../../../common/screens/claim.ts';
import { closeBox } from '../../../common/screens/closeBox.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { SpotMoment } from '../../../sdk/index.ts';
import { EventManager } from '../events/EventManager.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { itemPicture } from '../tables/paths.ts';
import { SPECIAL_CUSTOMER } from '../tables/pay.ts';

/** When the way to decline appears. */
const DECLINE_MS = 1000;

/** What the stage tells when the offer has closed, however that was. */
export const TRYUSE_CLOSE = 'TRYUSE_CLOSE';

/** Offers a special customer for a video: everything is free for her. */
export class FTryUseDialog extends screenWith({
  icon: Picture,
  videoBtn: Button,
  passBtn: Button,
  Btn_OPClose: Button,
}) {
  /** A number that goes with the event of a reward. */
  gate = 0;

  override onAwake(): void {
    super.onAwake();
    globalThis.tavoSdk?.showSpot(SpotMoment.pause);
    markVideo(this.videoBtn, 'video_ad', SPECIAL_CUSTOMER);
    this.onTap(this.videoBtn, () => this.watchVideo(this.accept, { next: SPECIAL_CUSTOMER }));
    for (const button of [this.passBtn, this.Btn_OPClose]) this.onTap(button, this.decline);
    this.passBtn.visible = false;
    screenTimers.once(DECLINE_MS, this, () => {
      this.passBtn.visible = true;
    });
  }

  override onEnable(): void {
    this.gate = Math.floor(Math.random() * 40);
    this.icon.skin = itemPicture(1, GameGlobals.nTryuseScene);
  }

  override onDisable(): void {
    stage.emit(TRYUSE_CLOSE);
  }

  private accept(): void {
    EventManager.Ins.emit('cut', this.gate);
    GameGlobals.bTryUse = true;
    GameGlobals.bTry = true;
    this.owner.destroy();
  }

  private decline(): void {
    GameGlobals.bTryUse = false;
    closeBox(this.owner);
  }
}

registerScript('script/core/TryUseDialog', FTryUseDialog);
