import { EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { AudioProxy } from '../sound/AudioProxy.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';

/** One more hook hangs at the hand from now on. */
@InstanceT.DecorateInstance
export class UIComUnlock extends BaseSingleUICon {
  static readonly instance: UIComUnlock;
  protected readonly _UI = 'Unlock';
  protected override readonly _layer = 'Popup';
  private _hookNum = 1;

  override Init(): void {
    MesManager.on(EUIEvent.ShowUIUnlock, this, this.Open);
  }

  Open(openSlots: number): void {
    this._hookNum = openSlots;
    this.Show();
  }

  protected override _onShow(): void {
    this.view.controller('number').page = this._hookNum === 2 ? 0 : 1;
    this.button('Btn_ok', this.Hide);
    AudioProxy.instance.playSound('Unlock');
    tavoSdk?.showSpot();
  }
}
