import { markVideo } from '../../../common/screens/claim.ts';
import type { Button } from '../../../engine/flat/Button.ts';
import type { Slot } from '../../../engine/flat/Slot.ts';
import { addScript } from '../../../engine/script/life.ts';
import { FastDelayDisplay } from '../../../sdk/index.ts';
import { EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { ComResUrl } from '../load/ComResUrl.ts';
import { isOwned } from '../play/shop/notOwned.ts';
import { AudioProxy } from '../sound/AudioProxy.ts';
import type { RandomItemData } from '../tables/RandomItemData.ts';
import { skinName } from '../tables/rows.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';
import { UIComSkin } from './UIComSkin.ts';
import { unlockAndWear, wear } from './wear.ts';

/** Between the start button and the level: something to wear, free for a video. The level begins either way. */
@InstanceT.DecorateInstance
export class UIComGetProp extends BaseSingleUICon<[item: RandomItemData]> {
  static readonly instance: UIComGetProp;
  protected readonly _UI = 'GetProp';

  override Init(): void {
    MesManager.on(EUIEvent.ShowUIGetProp, this, this.Show);
  }

  protected override _onShow(_isNew: boolean, item: RandomItemData): void {
    this.beside(this.OnClickClose);
    addScript(this.button('Btn_close', this.OnClickClose), FastDelayDisplay);
    tavoSdk?.showSpot();
    this.part<Slot>('Item').url = ComResUrl.IconURL(item.m_ItemData.ui);
    const unlock: Button = this.button('Btn_unlock', () => this.OnClickUnlock(item));
    markVideo(unlock);
  }

  OnClickUnlock({ m_ItemData, m_Itemtype }: RandomItemData): void {
    const name = skinName(m_ItemData);
    // A late video has brought it while it was offered here.
    if (isOwned(name)) {
      wear(name, m_Itemtype);
      this.OnClickClose();
      return;
    }
    const take = () => {
      AudioProxy.instance.playSound('Unlock');
      unlockAndWear(name, m_Itemtype);
      this.OnClickClose();
    };
    this.watchVideo(take, { late: () => UIComSkin.instance.keep(name, m_Itemtype) });
  }

  OnClickClose(): void {
    this.Hide();
    MesManager.event(EUIEvent.UIClickStart);
  }
}
