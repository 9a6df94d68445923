import type { Button } from '../../../engine/flat/Button.ts';
import { endLife } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { AudioProxy } from '../sound/AudioProxy.ts';
import { ESounds } from '../sound/names.ts';
import type { ItemData } from '../tables/ItemData.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';

/** Height of the stage for which the prices lie on the plates of the stand. */
const DESIGN = 1334;

/** Prices under the goods of the stand. Leaving it ends the level as won. */
@InstanceT.DecorateInstance
export class UICom_Shop extends BaseSingleUICon {
  static readonly instance: UICom_Shop;
  protected readonly _UI = 'ShopScene';

  private m_ShopButtonArray: ItemData[] = [];

  override Init(): void {
    MesManager.on(EUIEvent.ShowUIShop, this, this.Open);
    stage.events.on('resize', this, this.fitPlan);
  }

  Open(goods: ItemData[]): void {
    this.m_ShopButtonArray = goods;
    this.Show();
  }

  protected override _onShow(): void {
    this.InitButton();
    this.button('BackBtn', this.Close);
    this.SettingGold();
    this.fitPlan();
  }

  InitButton(): void {
    const plan = this.part('ShopPlan');
    for (let index = 0; index < plan.childCount; index++) {
      const button = plan.childAt(index) as Button;
      const item = this.m_ShopButtonArray.find(({ m_Index }) => m_Index === index);
      button.visible = item !== undefined;
      if (!item) continue;
      button.title = item.m_Price;
      button.onTap(this, () => this.BuyItem(index, button, item));
    }
  }

  BuyItem(index: number, button: Button, item: ItemData): void {
    if (!button.visible) return;
    const main = MainDataProxy.instance;
    if (main.data.money < item.m_Price) {
      this.click();
      MesManager.event(EUIEvent.ShowTipsUI, '资金不足,无法购买！');
      return;
    }
    main.AddMoney(-item.m_Price);
    main.UnlockSkin(item.m_ItemName, item.m_Itemtype);
    endLife(item.m_ItemObj);
    button.visible = false;
    AudioProxy.instance.playSound(ESounds.Unlock);
    console.log(`购买道具__${item.m_ItemName}---${index}`);
    this.SettingGold();
  }

  SettingGold(): void {
    this.label('Cash/Txt_num').text = MainDataProxy.instance.data.money;
  }

  Close(): void {
    this.Hide();
    MesManager.event(ESceneEvent.GameCom);
  }

  /** The stand is seen larger on a taller stage, and the prices with it. */
  private fitPlan(): void {
    if (this.ifShow) this.part('ShopPlan').scale.set(stage.height / DESIGN);
  }
}
