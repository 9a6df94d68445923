import { markVideo } from '../../../../common/screens/claim.ts';
import { closeBox } from '../../../../common/screens/closeBox.ts';
import { screenWith } from '../../../../common/screens/ScreenScript.ts';
import { Button } from '../../../../engine/flat/Button.ts';
import { Label } from '../../../../engine/flat/Label.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { registerScript } from '../../../../engine/script/registry.ts';
import type { HotelOffer } from '../outside/HotelScreens.ts';

const parts = { rays: Node2D, addBut: Button, fangqiBut: Button, btn_nothank: Button };
/** Degrees that the rays turn in a tick: 12 a second. */
const RAYS = 12 / 60;

/** Offers a ride, gold or a guest of honour for a video. However it closes, the hotel gets an answer. */
export class OfferBox extends screenWith(parts) {
  declare offer: HotelOffer;
  private isAnswered = false;

  override onEnable(): void {
    const amount = this.owner.find('amount');
    if (amount instanceof Label) amount.text = `+${this.offer.gameBuffGoldNum}`;
    markVideo(this.addBut, 'video_ad', 'next' in this.offer ? this.offer.next : undefined);
    this.onTap(this.addBut, () => this.watchVideo(this.take, this.offer));
    for (const button of [this.fangqiBut, this.btn_nothank]) this.onTap(button, () => closeBox(this.owner));
  }

  override onUpdate(): void {
    this.rays.angle += RAYS;
  }

  override onDestroy(): void {
    this.answer(false);
  }

  /** What a video has paid is the player's at once, not only when the box has closed. */
  private take(): void {
    this.answer(true);
    closeBox(this.owner);
  }

  private answer(taken: boolean): void {
    if (!this.isAnswered) this.offer.answer(taken);
    this.isAnswered = true;
  }
}

registerScript('hotel/OfferBox', OfferBox);
