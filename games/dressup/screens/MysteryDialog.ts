import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { GameManager } from '../save/GameManager.ts';
import { MYSTERY_GARMENTS, MYSTERY_LEVELS } from '../save/pay.ts';
import { owns } from '../save/wares.ts';
import { arr, ratios } from '../tables/mystery.ts';
import { TipManager } from './TipManager.ts';
import { UIManager } from './UIManager.ts';

/** The place of the bright garment. */
const DRESS_Y = 40;
const FILL_MS = 1000;
const STAY_MS = 1500;

/** Each level that is won brings a garment out of the dark; the fifth gives it. */
export class MysteryDialog extends screenWith({ imgMask: Node2D, bright: Node2D, txtRatio: Label }) {
  /** Fifths that were there before this level. */
  private mystery = 0;

  override onAwake(): void {
    super.onAwake();
    const done = GameManager.getIns().gameInfo.completeness.filter(Boolean).length;
    this.mystery = done % MYSTERY_LEVELS;
    this.place(arr[this.mystery]!);
    this.txtRatio.text = `解锁率：${ratios[this.mystery]}%`;
    globalThis.tavoSdk?.showSpot();
    const mask = { y: arr[this.mystery]! };
    screenTweens.to(mask, { y: arr[this.mystery + 1]! }, FILL_MS, {
      ease: 'quintOut',
      step: () => this.live && this.show(mask.y),
      done: () => this.live && this.finish(),
    });
    screenTimers.once(STAY_MS, this, this.goOn);
  }

  private place(y: number): void {
    this.imgMask.y = y;
    this.bright.y = DRESS_Y - y;
  }

  private show(y: number): void {
    this.place(y);
    this.txtRatio.text = `解锁率：${Math.ceil((arr[0]! - y) / 4)}%`;
  }

  private finish(): void {
    this.place(arr[this.mystery + 1]!);
    this.txtRatio.text = `解锁率：${ratios[this.mystery + 1]}%`;
    if (this.mystery + 1 < MYSTERY_LEVELS) return;
    TipManager.Ins.showMsgTip('解锁成功~~', this.owner);
    const first = Array.from({ length: MYSTERY_GARMENTS }, (_, at) => at + 1).find(
      (id) => !owns('special', id),
    );
    // Kept together with the level, when that is paid: who leaves before has to win both again.
    if (first) GameManager.getIns().gameInfo.special.push(first);
  }

  private async goOn(): Promise<void> {
    await UIManager.open(UIManager.PHOTO);
    this.owner.destroy();
  }
}

registerScript('scene/MysteryDialog', MysteryDialog);
