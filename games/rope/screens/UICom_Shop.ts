import { Vector3 } from 'three';
import { countTo, throwConfetti } from '../../../common/screens/celebrate.ts';
import type { Button } from '../../../engine/flat/Button.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { isOwned } from '../play/shop/notOwned.ts';
import { takeHome } from '../play/shop/takeHome.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { GlobalD3Environment } from '../scene/GlobalD3Environment.ts';
import { AudioProxy } from '../sound/AudioProxy.ts';
import type { ItemData } from '../tables/ItemData.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';
import { own } from './wear.ts';

/** Where a plate hangs, seen from the middle of what it belongs to, and half its width, in the world. */
const PLATE = { at: new Vector3(0, -0.51, -0.66), half: 0.48 };
/** Milliseconds between two looks for goods that come late. */
const LATE_MS = 200;

/** Prices under the goods of the stand. Leaving it ends the level as won. */
@InstanceT.DecorateInstance
export class UICom_Shop extends BaseSingleUICon {
  static readonly instance: UICom_Shop;
  protected readonly _UI = 'ShopScene';

  /** What lies on the stand. On a slow network some of it comes when the player is there already. */
  private m_ShopButtonArray: ItemData[] = [];
  /** So many of them have a price. */
  private priced = 0;

  override Init(): void {
    MesManager.on(EUIEvent.ShowUIShop, this, this.Open);
    stage.events.on('resize', this, this.fitPlan);
  }

  Open(goods: ItemData[]): void {
    this.m_ShopButtonArray = goods;
    console.log(goods);
    this.Show();
  }

  protected override _onShow(): void {
    this.InitButton();
    this.button('BackBtn', this.Close);
    this.SettingGold();
    this.fitPlan();
  }

  protected override _onHide(): void {
    timers.clear(this, this.priceLate);
  }

  InitButton(): void {
    const plan = this.part('ShopPlan');
    for (let index = 0; index < plan.childCount; index++) plan.childAt(index)!.visible = false;
    this.priced = 0;
    this.priceLate();
    timers.loop(LATE_MS, this, this.priceLate);
  }

  /** Hangs a price below all that has come since the last look. */
  private priceLate(): void {
    const late = this.m_ShopButtonArray.slice(this.priced);
    if (late.length === 0) return;
    this.priced += late.length;
    for (const item of late) {
      const button = this.part('ShopPlan').childAt(item.m_Index) as Button;
      button.visible = true;
      button.title = item.m_Price;
      button.onTap(this, () => this.BuyItem(item.m_Index, button, item));
    }
    this.fitPlan();
  }

  BuyItem(index: number, button: Button, item: ItemData): void {
    if (!button.visible) return;
    const main = MainDataProxy.instance;
    // A late video may have brought it while it lay here.
    const price = isOwned(item.m_ItemName) ? 0 : item.m_Price;
    if (main.data.money < price) {
      this.click();
      MesManager.event(EUIEvent.ShowTipsUI, '资金不足,无法购买！');
      return;
    }
    own(item.m_ItemName, item.m_Itemtype);
    main.AddMoney(-price);
    throwConfetti(button);
    button.visible = false;
    takeHome(item.m_ItemObj);
    AudioProxy.instance.playSound('Unlock');
    console.log(item);
    console.log(`购买道具__${item.m_ItemName}---${index}`);
    countTo(this.label('Cash/Txt_num'), main.data.money);
  }

  SettingGold(): void {
    const [number, { money }] = [this.label('Cash/Txt_num'), MainDataProxy.instance.data];
    number.text = money;
    // It may still count down what was just spent.
    countTo(number, money);
  }

  Close(): void {
    MesManager.event(ESceneEvent.GameCom);
    this.Hide();
    console.log('返回游戏');
  }

  /** Each price lies on its plate, on every stage. */
  private fitPlan(): void {
    if (!this.ifShow) return;
    const plan = this.part('ShopPlan');
    for (const { m_ItemObj, m_Index } of this.m_ShopButtonArray) {
      const button = plan.childAt(m_Index) as Button | undefined;
      if (!button || !m_ItemObj.parent) continue;
      const middle = m_ItemObj.parent.getWorldPosition(new Vector3()).add(PLATE.at);
      const [left, right] = [1, -1].map((side) => {
        const edge = middle.clone().setX(middle.x + side * PLATE.half);
        return plan.fromStage(toStagePoint(GlobalD3Environment.Camera, edge));
      });
      const size = (right!.x - left!.x) / button.width;
      button.scale.set(size);
      button.x = left!.x;
      button.y = left!.y - (button.height * size) / 2;
    }
  }
}
