import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { TreasureBoxManager } from '../play/treasure/TreasureBoxManager.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { AudioProxy } from '../sound/AudioProxy.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';
import { payLate } from './payLate.ts';

/** What a chest held: take it and go on, or open another one for a video as well. */
@InstanceT.DecorateInstance
export class UIComBox extends BaseSingleUICon {
  static readonly instance: UIComBox;
  protected readonly _UI = 'Box';

  private _rewardNum = 0;
  /** Another chest may be opened. */
  private IsAddOpen = true;
  private isPaid = false;

  override Init(): void {
    MesManager.on(EUIEvent.ShowUIBox, this, this.Open);
  }

  Open(coins: number, isAnotherLeft: boolean): void {
    this._rewardNum = coins;
    this.IsAddOpen = isAnotherLeft;
    this.Show();
  }

  protected override _onShow(): void {
    this.isPaid = false;
    this.label('Txt_number').text = this._rewardNum;
    this.button('Btn_nothanks', this.OnClickNoThanks).visible = this.IsAddOpen;
    this.button('Btn_ad', this.OnClickAD).visible = this.IsAddOpen;
    this.button('Btn_continue', this.OnClickNoThanks).visible = !this.IsAddOpen;
    if (this.IsAddOpen) this.view.transition('t1').play();
    AudioProxy.instance.playSound('Coins');
    tavoSdk?.showSpot();
  }

  OnClickNoThanks(): void {
    if (!this.pay()) return;
    MesManager.event(ESceneEvent.GameStart);
    this.Close();
  }

  OnClickAD(): void {
    const goOn = () => {
      MesManager.event(ESceneEvent.ReSetTreasureBox);
      this.Close();
    };
    // Whoever has left the room by then has what lay in the next chest.
    const { next } = TreasureBoxManager.GetInstancle();
    this.watchVideo(() => this.pay() && goOn(), { late: () => payLate(next) });
  }

  Close(): void {
    this.leave();
  }

  /** A chest pays once, however quickly the buttons are pressed. */
  private pay(): boolean {
    if (this.isPaid) return false;
    this.isPaid = true;
    AudioProxy.instance.playSound('Coins');
    MainDataProxy.instance.claim(this._rewardNum);
    return true;
  }
}
