/*
 * Collects a name and an identity number, checks them locally, and then has the server check them.
 * A tap leads through clickVerified to authenticationCheck, with the button disabled while the
 * answer is awaited. A pass runs the static callback and takes the panel away; a failure enables
 * the button for another try. Ads are hidden as the panel wakes.
 */
import { Button } from '../../../engine/flat/Button.ts';
import { Field } from '../../../engine/flat/Field.ts';
import { Label } from '../../../engine/flat/Label.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';
import { hideMoreGameBox } from '../../ads/hostAds/slots.ts';
import { hideBanner, hideSpot } from '../adRequests.ts';
import { getOpenIdUuid } from '../identity.ts';
import { hideMoreGameSide } from '../moreGames.ts';
import { showToast } from '../services/host.ts';
import { fillStage } from './fillStage.ts';
import { checkIdCard } from './idCard.ts';
import { leave } from './leave.ts';
import { askCheck } from './realNameServer.ts';

/** Asks for the player's name and identity number. It can't be closed: the law wants them. */
export class Verified extends Script<Node2D> {
  /** The open panel, and what comes after a passed check. */
  static ins: Verified | null = null;
  /**
   * Does nothing by default, so a pass needs no check for whether someone is waiting.
   */
  static callback: () => void = () => {};

  private name!: Field;
  private id!: Field;
  private button!: Button;
  /** How the button's label looks while it can be pressed. */
  private looks!: Pick<Label, 'color' | 'outline'>;

  override onAwake(): void {
    Verified.ins = this;
    const panel = this.owner;
    fillStage(panel);
    this.name = panel.part('panel/nameEditBox', Field);
    this.id = panel.part('panel/idEditBox', Field);
    this.button = panel.part('panel/btn', Button);
    this.button.onTap(this, this.clickVerified);
    // Read before the first wait(true) changes them, so that wait(false) can put them back.
    const { color, outline } = this.button.part('text', Label);
    this.looks = { color, outline };
    hideBanner();
    hideSpot();
    hideMoreGameBox();
    void hideMoreGameSide();
  }

  override onDestroy(): void {
    Verified.ins = null;
    // Keeps a later panel from running the callback meant for this one.
    Verified.callback = () => {};
  }

  clickVerified(): void {
    const [name, id] = [this.name.text, this.id.text];
    if (name === '') showToast('名字不能为空');
    else if (!this.checkIdCard(id)) showToast('请填写有效的身份证号码');
    else {
      this.wait(true);
      void this.authenticationCheck(name, id);
    }
  }

  async authenticationCheck(realName: string, idNum: string): Promise<void> {
    const { passed, message } = await askCheck({ idNum, realName, uuid: getOpenIdUuid() });
    // The panel may have been destroyed during the request; the result is then dropped, without
    // callback or message.
    if (this.destroyed) return;
    if (passed) {
      // Comes before destroy, because onDestroy replaces the callback with an empty one.
      Verified.callback();
      this.destroy();
      leave(this.owner);
    } else this.wait(false);
    showToast(message);
  }

  checkIdCard(idCard: string): boolean {
    // Calls the imported function of the same name, not this method.
    return checkIdCard(idCard);
  }

  private wait(checking: boolean): void {
    this.button.enabled = !checking;
    const label = this.button.part('text', Label);
    label.text = checking ? '认证中...' : '认证';
    label.dress(checking ? { color: '#414B66', outline: null } : this.looks);
  }
}
