import { EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { AudioProxy } from '../sound/AudioProxy.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';

/** How many villains went in quick succession. It stays open from the first time on, and shows nothing between. */
@InstanceT.DecorateInstance
export class UIComEvent extends BaseSingleUICon {
  static readonly instance: UIComEvent;
  protected readonly _UI = 'Event';

  override Init(): void {
    MesManager.on(EUIEvent.ShowUIEvent, this, this.OnKillCombo);
    // Nobody counts over a lost level.
    MesManager.on(EUIEvent.ShowUIFail, this, () => this.Hide());
  }

  OnKillCombo(count: number): void {
    this.Show();
    this.label('Combo/number').text = `x${count}`;
    this.view.transition('Ani_combo').play();
    AudioProxy.instance.playSound('Combo');
  }
}
