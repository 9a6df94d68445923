import { markVideo } from '../../../common/screens/claim.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { List } from '../../../engine/flat/List.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { GIFT_PACKS } from '../save/giftPacks.ts';
import { giftState, takeGift } from '../save/gifts.ts';
import { BELOW_CAMERA, lowerOnTall } from './display.ts';
import { TipManager } from './TipManager.ts';

const MOVE_MS = 500;

const parts = {
  main: Node2D,
  spList: List,
  spTitle: Label,
  spzx: Slot,
  sphw: Slot,
  spys: Slot,
  spsp: Slot,
  spReceiveEnd: Node2D,
  spText: Node2D,
  spText2: Node2D,
  btnLeft: Button,
  btnRight: Button,
  btnReceive: Button,
  btnClose: Button,
};

/** Five gifts, one a day: each holds a garment, a pattern, a colour and a piece of jewellery. */
export class GiftDialog extends screenWith(parts) {
  /** The pack that is shown. */
  private currGiftIndex = 0;

  override onAwake(): void {
    super.onAwake();
    this.onTap(this.btnLeft, () => this.onMove(this.currGiftIndex - 1));
    this.onTap(this.btnRight, () => this.onMove(this.currGiftIndex + 1));
    this.onTap(this.btnReceive, () => {
      const pack = this.currGiftIndex;
      const video = { late: () => takeGift(pack), tip: '观看完整视频才能领取' };
      if (giftState(pack) === 'open') this.watchVideo(() => this.receive(pack), video);
      // A video that was asked for before has brought today's meanwhile.
      else this.showPack();
    });
    this.onTap(this.btnClose, () => this.owner.destroy());
    markVideo(this.btnReceive, 'video_ad');
    lowerOnTall(this.main, BELOW_CAMERA);
    this.spList.render = (at, item) => {
      item.part('img', Slot).url = `gift/${GIFT_PACKS[at]!.imgIndex}.png`;
    };
    this.spList.count = GIFT_PACKS.length;
  }

  /** The first pack that is still to be had; where there is none, the first. */
  override onEnable(): void {
    const next = GIFT_PACKS.findIndex((_, at) => giftState(at) !== 'taken');
    this.onMove(Math.max(next, 0), true);
  }

  private onMove(to: number, isOpening = false): void {
    const count = GIFT_PACKS.length;
    this.currGiftIndex = (to + count) % count;
    this.spList.scrollTo(this.currGiftIndex, isOpening ? false : MOVE_MS);
    screenTimers.clear(this, this.showPack);
    // On the way nothing can be taken: it would be another pack than the one that is seen.
    for (const part of [this.spReceiveEnd, this.spText, this.spText2, this.btnReceive]) part.visible = false;
    if (isOpening) this.showPack();
    else screenTimers.once(MOVE_MS, this, this.showPack);
  }

  private showPack(): void {
    const { imgIndex, title } = GIFT_PACKS[this.currGiftIndex]!;
    this.spTitle.text = title;
    for (const [slot, kind] of [
      [this.spzx, 'z'],
      [this.sphw, 'h'],
      [this.spys, 'y'],
      [this.spsp, 's'],
    ] as const)
      slot.url = `gift/${imgIndex}${kind}.png`;
    const state = giftState(this.currGiftIndex);
    for (const part of [this.spReceiveEnd, this.spText]) part.visible = state === 'taken';
    this.spText2.visible = state === 'tomorrow';
    this.btnReceive.visible = state === 'open';
  }

  /** Gives the pack that the video was asked for, and leads back to who has looked at others meanwhile. */
  private receive(pack: number): boolean {
    const isTaken = takeGift(pack);
    if (isTaken) this.onMove(pack, true);
    else TipManager.Ins.showMsgTip('今日的礼包已经领取', this.owner);
    return isTaken;
  }
}
