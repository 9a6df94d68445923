import { closeBox } from '../../../common/screens/closeBox.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Panel } from '../../../engine/flat/Panel.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { SpotMoment } from '../../../sdk/index.ts';
import { EventManager } from '../events/EventManager.ts';
import { isGiftDue, keepDays, payGift, readDays, type SignData, toolOf, WEEK } from '../save/gifts.ts';
import { SignRecord } from '../save/SignRecord.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { ScenePaths } from '../tables/paths.ts';
import { adwards } from '../tables/pay.ts';
import { payCoins } from './payCoins.ts';
import { SceneHelper } from './SceneHelper.ts';
import { UiFactory } from './UiFactory.ts';

const SIGNED = 'common/tips-25.png';
/** When the gift can be taken without a video, and how long the taken one is shown. */
const PLAIN_MS = 1000;
const LEAVE_MS = 2000;
/** How many times the gift a video brings. */
const VIDEO_TIMES = 2;

/** A gift for each day on which the player comes, seven in a row. */
export class UISign extends screenWith({
  frame: Node2D,
  getBtn: Button,
  getMoreBtn: Button,
  closeBtn: Button,
}) {
  private static signData: SignData | undefined;
  /** Today's gift has been taken. */
  private static isSigned = false;

  /** Whether there is a gift today. Only who opens the dialog settles the day. */
  static get isGiftOpen(): boolean {
    return UISign.signData ? !UISign.isSigned : isGiftDue(readDays());
  }

  private static mianPoped = false;
  /** Whether the main menu has let this screen pop up by itself. */
  static get mainProped(): boolean {
    return UISign.mianPoped;
  }
  static setMainSceneProped(): void {
    UISign.mianPoped = true;
  }

  /** The day is looked at once: it stays the same until the game is opened anew. */
  private static onSignDay(): SignData {
    if (UISign.signData) return UISign.signData;
    const days = readDays();
    UISign.isSigned = !isGiftDue(days);
    if (!UISign.isSigned && days.signDay >= WEEK) days.signDay = 0;
    UISign.signData = days;
    return days;
  }

  override onAwake(): void {
    super.onAwake();
    globalThis.tavoSdk?.showSpot(SpotMoment.pause);
    this.onTap(this.getBtn, () => this.signAdward(1));
    this.onTap(this.getMoreBtn, this.watchForMore);
    this.onTap(this.closeBtn, () => closeBox(this.owner));
    const { signDay } = UISign.onSignDay();
    for (let day = 1; day <= WEEK; day++) this.setSignedItem(day);
    if (UISign.isSigned) {
      this.updateSigned();
      return;
    }
    this.cell(signDay + 1).part('today', Node2D).visible = true;
    this.cell(signDay + 1)
      .transition('breathe')
      .play({ times: 0 });
    const hasTool = toolOf(signDay + 1) !== undefined;
    this.getMoreBtn.visible = !hasTool;
    if (hasTool) return;
    this.getBtn.visible = false;
    screenTimers.once(PLAIN_MS, this, this.showPlain);
  }

  override onEnable(): void {
    SignRecord.inst.getData();
    SignRecord.inst.sign();
  }

  override onDisable(): void {
    GameGlobals.bBtnClicked = false;
  }

  private showPlain(): void {
    this.getBtn.visible = true;
  }

  private cell(day: number): Panel {
    return this.part(`item${day}`, Panel);
  }

  /** Shows a day's gift, and whether it has been taken. */
  private setSignedItem(day: number): void {
    const cell = this.cell(day);
    const isTaken = UISign.onSignDay().signDay >= day;
    cell.part('gou', Node2D).visible = isTaken;
    cell.part('sign_mask', Node2D).visible = isTaken;
    cell.part('gold', Label).text = adwards[day - 1]!;
  }

  /** Counts today, which can be done once: both buttons, or a late video, may want to. */
  private static sign(): boolean {
    if (UISign.isSigned) return false;
    const days = UISign.onSignDay();
    UISign.isSigned = true;
    days.signDay++;
    days.signTime = Date.now();
    keepDays(days);
    return true;
  }

  private watchForMore(): void {
    const coins = Number(adwards[UISign.onSignDay().signDay]);
    const late = () => {
      const isFirst = UISign.sign();
      // The player may have come back to where today's gift still lies.
      if (isFirst) SceneHelper.Ins.sceneClose(ScenePaths.UISign);
      // Whoever has taken the plain gift by then lacks the rest.
      payCoins(coins * (VIDEO_TIMES - (isFirst ? 0 : 1)));
    };
    this.watchVideo(() => this.signAdward(VIDEO_TIMES), { late });
  }

  /** Pays for today, once. Answers whether it has. */
  private signAdward(times: number): boolean {
    if (!UISign.sign()) return false;
    const days = UISign.onSignDay();
    payGift(days.signDay, times);
    const cell = this.cell(days.signDay);
    if (!toolOf(days.signDay))
      UiFactory.Ins.goldEffect(cell.toStage({ x: cell.width / 2, y: cell.height / 2 }));
    EventManager.Ins.emit('changeGold');
    cell.transition('breathe').stop();
    cell.scale.set(1);
    cell.part('today', Node2D).visible = false;
    this.setSignedItem(days.signDay);
    this.updateSigned();
    screenTimers.once(LEAVE_MS, this, () => closeBox(this.owner));
    return true;
  }

  /** Says that there is another gift tomorrow. */
  private updateSigned(): void {
    screenTimers.clear(this, this.showPlain);
    this.getBtn.visible = false;
    this.getMoreBtn.visible = false;
    const { frame } = this;
    const sign = new Picture(SIGNED);
    sign.name = 'sign-day-1';
    sign.middle = 'pivot';
    const place = () => {
      sign.position.set(frame.x + frame.width / 2, frame.y + frame.height + 2 * sign.height);
    };
    place();
    // Its size is known when it has come.
    sign.onFit = place;
    frame.parent!.addChild(sign);
  }
}

registerScript('script/core/UISign', UISign);
