import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { screenTweens, tweens } from '../../../engine/time/Tweens.ts';
import { GameManager } from '../save/GameManager.ts';
import { keepLevel, type MysteryStep } from '../save/mystery.ts';
import { MYSTERY_LEVELS } from '../save/pay.ts';
import { SoundManager } from '../sound/SoundManager.ts';
import { arr, ratios } from '../tables/mystery.ts';
import { unlockPicture } from '../tables/unlockPicture.ts';
import { TipManager } from './TipManager.ts';
import { UIManager } from './UIManager.ts';

/** The place of the bright garment. */
const DRESS_Y = 40;
/** The player sees for so long what came of it. */
const FILL = { ms: 1000, staysMs: 500 };
/** Where the good news begins to rise, above the title's upper edge. */
const TIP_ABOVE = 30;
/** A garment that is given pops in, and wants to be looked at. */
const GIVE = { from: 0.6, ms: 420, staysMs: 1800 };

const parts = {
  title: Node2D,
  imgMask: Node2D,
  bright: Node2D,
  txtRatio: Label,
  riddle: Node2D,
  garment: Slot,
};

/** Each level that is done brings a garment out of the dark; the fifth gives it. */
export class MysteryDialog extends screenWith(parts) {
  /** Where it leads to; whoever opens it may know better. */
  goesOn: () => unknown = () => UIManager.open(UIManager.PHOTO);
  declare private step: MysteryStep;

  override onAwake(): void {
    super.onAwake();
    this.step = keepLevel(GameManager.getIns().score);
    const { before, garment } = this.step;
    if (garment) this.garment.url = unlockPicture(garment);
    this.show(arr[before]!, ratios[before]);
    globalThis.tavoSdk?.showSpot();
    // On the game's clock, which stands still while an ad covers the screen.
    const mask = { y: arr[before]! };
    tweens.to(mask, { y: arr[before + 1]! }, FILL.ms, {
      ease: 'quintOut',
      step: () => this.live && this.show(mask.y),
      done: () => this.live && this.finish(),
    });
  }

  private show(y: number, ratio = Math.ceil((arr[0]! - y) / 4)): void {
    this.imgMask.y = y;
    this.bright.y = DRESS_Y - y;
    this.txtRatio.text = `解锁率：${ratio}%`;
  }

  private finish(): void {
    const { before, garment } = this.step;
    this.show(arr[before + 1]!, ratios[before + 1]);
    if (before + 1 === MYSTERY_LEVELS) this.tellOfIt();
    if (garment) this.give();
    timers.once(garment ? GIVE.staysMs : FILL.staysMs, this, this.leave);
  }

  /** Above everything else that is to be read. It stays when the screen goes. */
  private tellOfIt(): void {
    const { title } = this;
    const { x, y } = title.toStage({ x: title.width / 2, y: -TIP_ABOVE });
    TipManager.Ins.showMsgTip('解锁成功~~', stage, x, y);
  }

  /** The garment itself takes the riddle's place. */
  private give(): void {
    const { garment, riddle } = this;
    riddle.visible = false;
    garment.visible = true;
    garment.scale.set(GIVE.from);
    screenTweens.to(garment.scale, { x: 1, y: 1 }, GIVE.ms, { ease: 'backOut' });
    SoundManager.getIns().playSound(SoundManager.SHINE);
  }

  private async leave(): Promise<void> {
    await this.goesOn();
    this.owner.destroy();
  }
}

registerScript('scene/MysteryDialog', MysteryDialog);
