/*
 * Puts the host's ad on a card, reports that it was shown, and reports a tap that leads to it.
 * Waking ties the buttons, dresses the card for its host and then fills it in. Every button ends
 * in destroying the owner, and the destruction calls back whoever waits for the card. The callback
 * and iswin must be set before waking, since the card's look depends on them.
 */
import { gSdk } from '../../../../common/adapter/Platform.ts';
import { screenWith } from '../../../../common/screens/ScreenScript.ts';
import { Button } from '../../../../engine/flat/Button.ts';
import { Label } from '../../../../engine/flat/Label.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Panel } from '../../../../engine/flat/Panel.ts';
import { Slot } from '../../../../engine/flat/Slot.ts';
import { DataModule } from '../config/DataModule.ts';
import { pictureOf } from '../config/nativeAd.ts';
import { recordOf } from '../config/values.ts';

const parts = {
  icon: Slot,
  titleTxt: Label,
  realTitleTxt: Label,
  titleImg: Node2D,
  goBtn: Button,
  skipBtn: Button,
  continueBtn: Node2D,
  closeBtn: Node2D,
  smallClose: Node2D,
};

/** Over all other screens. */
const Z_ORDER = 128;

/** An ad that the host has given as texts and pictures, on a card of the game's own. */
export class NativeAdDialog extends screenWith(parts) {
  /** Called once, when the card has closed. */
  closeCallbackHandler: (() => void) | undefined;
  /** How the level has ended. */
  iswin = true;
  /**
   * Kept so that a click is reported with the very record whose showing was reported. It stays
   * undefined when the host had no ad, and a tap then merely closes the card.
   */
  private ad: Record<string, unknown> | undefined;

  override onAwake(): void {
    super.onAwake();
    this.owner.zIndex = Z_ORDER;
    this.onTap(this.icon, this.nativeAdClick);
    for (const button of [this.closeBtn, this.smallClose, this.skipBtn, this.continueBtn])
      this.onTap(button, this.closeClick);
    this.onTap(this.goBtn, this.goClick);
    if (gSdk.isOP) this.dressForOppo();
    if (gSdk.isVV) this.dressForVivo();
    this.showAd();
  }

  override onDestroy(): void {
    // Hangs on destruction and not on the buttons, so a card that is taken away by others also
    // lets the waiting game go on. The handler is cleared before the call, so it can't run twice.
    const closed = this.closeCallbackHandler;
    this.closeCallbackHandler = undefined;
    closed?.();
  }

  nativeAdClick(): void {
    if (this.ad) {
      console.log('adId', this.ad.adId);
      gSdk.sdk.reportAdClick(this.ad);
    }
    this.closeClick();
  }
  closeClick(): void {
    this.owner.destroy();
  }
  goClick(): void {
    // The switch is read again at the tap. With it off on the OP host, the button says that it
    // skips the ad, and closes the card without reporting a click.
    if (this.goesToAd) this.nativeAdClick();
    else this.closeClick();
  }

  /** Whether the wide button leads to what is advertised, or past it. */
  private get goesToAd(): boolean {
    const data = DataModule.Ins;
    return (
      (gSdk.isOP && data.qx_native_click_switch_oppo()) || (gSdk.isVV && data.qx_native_click_switch_vivo())
    );
  }

  private showAd(): void {
    const given: unknown = gSdk.sdk.getNativeData();
    if (given) {
      const ad = recordOf(given);
      this.ad = ad;
      this.icon.url = pictureOf(ad);
      // A text that the host left out becomes empty, where String alone would write "undefined".
      this.titleTxt.text = String(ad.desc ?? '');
      this.realTitleTxt.text = String(ad.title ?? '');
      gSdk.sdk.reportAdShow(ad);
    }
    // Shown only when somebody waits for the card, as after a level; a card opened without a
    // handler goes without it.
    this.titleImg.visible = this.closeCallbackHandler !== undefined;
    // Exactly one of the two parts is left visible: with iswin false, won is hidden and lost is
    // shown.
    for (const [name, isWon] of [
      ['won', true],
      ['lost', false],
    ] as const)
      this.part(name, Node2D).visible = isWon === this.iswin;
  }

  private dressForOppo(): void {
    this.goBtn.title = this.goesToAd ? '查看广告' : '跳过广告';
    gSdk.sdk.hide_banner();
  }

  private dressForVivo(): void {
    if (this.owner instanceof Panel) this.owner.controller('host').page = 1;
    this.goBtn.title = '查看广告';
    // With the switch off the wide button is hidden, and skipBtn remains as the way past the ad.
    this.goBtn.visible = this.goesToAd;
    // The way on is always the same key in the same place.
    this.skipBtn.visible = true;
  }
}
