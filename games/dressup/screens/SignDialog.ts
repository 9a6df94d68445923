import { type Claim, markVideo, offerClaim, wireClaim } from '../../../common/screens/claim.ts';
import { closeBox } from '../../../common/screens/closeBox.ts';
import { ScreenScript, screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { FastDelayDisplay } from '../../../sdk/index.ts';
import { dress } from '../publisher/between.ts';
import { adwards, SIGN_VIDEO_RATE } from '../save/pay.ts';
import { keepDays, readDays, type SignData } from '../save/signIn.ts';
import { Helper } from './Helper.ts';
import { UIManager } from './UIManager.ts';

/** How long the taken reward is shown. */
const LEAVE_MS = 2000;

const parts = {
  getBtn: Button,
  btn_lingqu: Button,
  getMoreBtn: Button,
  checkBox: Button,
  closeBtn: Button,
  done: Node2D,
};

/** Gold for each day on which the player comes, growing through seven of them. */
export class SignDialog extends screenWith(parts) {
  /** The player's days, once somebody has asked for them, and whether today is one of them. */
  static signData: SignData | null = null;
  static isSigned = false;
  private static mianPoped = false;

  /** Answers whether today is signed. The days are looked up once a visit: a new one begins with the next. */
  static onSignDay(): boolean {
    if (!SignDialog.signData) {
      const { isSigned, ...signData } = readDays();
      Object.assign(SignDialog, { isSigned, signData });
    }
    return SignDialog.isSigned;
  }

  static saveSign(): void {
    if (SignDialog.signData) keepDays(SignDialog.signData);
  }

  /** Notes that the home view has asked for the sign-in by itself. */
  static setMainSceneProped(): void {
    SignDialog.onSignDay();
    SignDialog.signData!.prop = 1;
    SignDialog.saveSign();
    SignDialog.mianPoped = true;
  }
  static get mainProped(): boolean {
    return SignDialog.mianPoped;
  }

  override onAwake(): void {
    super.onAwake();
    SignDialog.onSignDay();
    for (let day = 1; day <= adwards.length; day++) this.showDay(day);
    for (const way of [this.getMoreBtn, this.btn_lingqu]) this.onTap(way, this.watchForMore);
    this.onTap(this.getBtn, () => this.signAdward(1));
    this.onTap(this.closeBtn, () => closeBox(this.owner));
    markVideo(this.getMoreBtn, 'video_ad');
    addScript(this.closeBtn, FastDelayDisplay);
    globalThis.tavoSdk?.showSpot();
    void dress('sign', this);
    if (SignDialog.isSigned) {
      this.updateSigned();
      return;
    }
    const claim: Claim = {
      checkBox: this.checkBox,
      claim: this.btn_lingqu,
      decline: this.getBtn,
      ticksPlain: true,
    };
    wireClaim(claim, ScreenScript.click);
    offerClaim(claim);
  }

  /** A day that was signed, the one to sign now, or one to come. */
  private showDay(day: number): void {
    const { isSigned } = SignDialog;
    const { signDay } = SignDialog.signData!;
    const cell = this.part(`item${day}`, Node2D);
    const isTaken = day <= signDay;
    const looks = {
      'cell-equipped': isTaken,
      'cell-selected': !isSigned && day === signDay + 1,
      tick: isTaken,
      prize: !isTaken,
      gold: !isTaken,
    };
    for (const [name, on] of Object.entries(looks)) cell.part(name, Node2D).visible = on;
    cell.part('day', Label).text = isTaken ? '已签到' : `第${day}天`;
  }

  /** Counts today, which can be done once. */
  private static sign(): boolean {
    if (SignDialog.isSigned) return false;
    const signData = SignDialog.signData!;
    signData.signDay++;
    signData.signTime = Date.now();
    SignDialog.isSigned = true;
    SignDialog.saveSign();
    return true;
  }

  private watchForMore(): void {
    const gold = adwards[SignDialog.signData!.signDay]!;
    const late = () => {
      const isFirst = SignDialog.sign();
      // The player may have come back to where today's gold still lies.
      if (isFirst) UIManager.close(UIManager.SIGN);
      // Whoever has taken the plain reward by then lacks the rest.
      Helper.getIns().payGold(gold * (SIGN_VIDEO_RATE - (isFirst ? 0 : 1)));
    };
    this.watchVideo(() => this.signAdward(SIGN_VIDEO_RATE), { late, tip: '观看完整视频才能获得钻石' });
  }

  /** Pays for today, once. Answers whether it has. */
  private signAdward(times: number): boolean {
    if (!SignDialog.sign()) return false;
    const day = SignDialog.signData!.signDay;
    const cell = this.part(`item${day}`, Node2D);
    Helper.getIns().updateGold(adwards[day - 1]! * times, { x: cell.width / 2, y: 48 }, cell);
    this.showDay(day);
    this.updateSigned();
    screenTimers.once(LEAVE_MS, this, this.leave);
    return true;
  }

  /** It closes by itself, as if the player had done it. */
  private leave(): void {
    if (!this.isThere) return;
    ScreenScript.click();
    closeBox(this.owner);
  }

  private updateSigned(): void {
    for (const way of [this.checkBox, this.btn_lingqu, this.getMoreBtn, this.getBtn]) way.active = false;
    this.done.visible = true;
  }
}

registerScript('scene/SignDialog', SignDialog);
