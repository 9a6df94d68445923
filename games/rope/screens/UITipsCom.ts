import { EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';

/** A line that says why something doesn't go, and leaves by itself. */
@InstanceT.DecorateInstance
export class UITipsCom extends BaseSingleUICon {
  static readonly instance: UITipsCom;
  protected readonly _UI = 'TipsCom';
  protected override readonly _layer = 'Loading';

  override Init(): void {
    MesManager.on(EUIEvent.ShowTipsUI, this, this.Open);
  }

  /** A new tip takes the place of the one that is seen, for the whole of its time. */
  Open(text: string): void {
    this.Hide();
    this.Show();
    this.label('Tips_Txt').text = text;
    this.view.transition('Play').play({ done: () => this.Hide() });
  }
}
