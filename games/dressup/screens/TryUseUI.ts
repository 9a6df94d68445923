import { type Claim, markVideo, offerClaim, wireClaim } from '../../../common/screens/claim.ts';
import { closeBox } from '../../../common/screens/closeBox.ts';
import { ScreenScript, screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { addScript } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { FastDelayDisplay } from '../../../sdk/index.ts';
import { CHOICES } from '../dressing/choices.ts';
import { EventManager } from '../events/EventManager.ts';
import { GameManager } from '../save/GameManager.ts';
import { LOOK_ON_TRIAL } from '../save/pay.ts';
import { reportStart } from '../save/reportStart.ts';
import { LevelData } from '../tables/LevelData.ts';

const parts = {
  icon0: Slot,
  offer: Node2D,
  closeBtn: Button,
  btn_free: Button,
  btn_use: Button,
  btn_nothank: Button,
  checkBox: Button,
};

/** Before each run: another look, whichever it is, for a video. Whoever declines makes the one that is set up. */
export class TryUseUI extends screenWith(parts) {
  /** The offered level, from 1 on; or a garment of the player's own colours, else 0. */
  gate = 0;
  special = 0;

  override onAwake(): void {
    super.onAwake();
    globalThis.tavoSdk?.showSpot();
    for (const way of [this.closeBtn, this.btn_nothank]) this.onTap(way, this.decline);
    for (const way of [this.btn_free, this.btn_use])
      this.onTap(way, () => this.watchVideo(this.accept, { next: LOOK_ON_TRIAL }));
    this.draw();
    markVideo(this.btn_free, 'video_ad', LOOK_ON_TRIAL);
    addScript(this.closeBtn, FastDelayDisplay);
    const claim: Claim = {
      checkBox: this.checkBox,
      claim: this.btn_use,
      decline: this.btn_nothank,
      ticksPlain: true,
    };
    wireClaim(claim, ScreenScript.click);
    if (LOOK_ON_TRIAL.isPaid) this.beFree();
    else offerClaim(claim);
    LOOK_ON_TRIAL.on('paid', this, this.beFree);
  }

  /** A video that came too late has paid for a look: nothing here speaks of one. */
  private beFree(): void {
    for (const part of [this.offer, this.checkBox, this.btn_use]) part.visible = false;
    this.btn_nothank.visible = true;
  }

  /** Draws one of all looks, whether the player knows it or not. */
  private draw(): void {
    const levels = LevelData.length;
    const drawn = Math.floor(Math.random() * (levels + CHOICES.special.count)) + 1;
    this.gate = Math.min(drawn, levels);
    this.special = Math.max(drawn - levels, 0);
    this.icon0.url = this.special ? `level/D-${this.special}.png` : `level/1-${this.gate}.png`;
  }

  private decline(): void {
    reportStart();
    closeBox(this.owner);
  }

  private accept(): void {
    const { gate, special } = this;
    GameManager.getIns().isTrail = true;
    if (special) {
      globalThis.tavoSdk?.onGameStart('try_special', special);
      EventManager.getIns().emit('EVENT_SKIP_SPECIAL', special);
    } else {
      globalThis.tavoSdk?.onGameStart('try_level', gate);
      EventManager.getIns().emit('EVENT_SKIP_LEVEL', gate);
    }
    closeBox(this.owner);
  }

  /** A run that has begun already doesn't begin again. */
  override onDisable(): void {
    EventManager.getIns().emit('EVENT_START');
  }
}

registerScript('scene/TryUseUI', TryUseUI);
