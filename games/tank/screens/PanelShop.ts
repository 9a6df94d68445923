import { countTo, throwConfetti } from '../../../common/screens/celebrate.ts';
import { bounce } from '../../../common/screens/motion.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { LevelActionState } from '../battle/level/LevelActionState.ts';
import { buyTank, equippedTank, equipTank } from '../save/tanks.ts';
import { UserStore } from '../save/UserStore.ts';
import { SceneHub } from '../scene/SceneHub.ts';
import { SoundPlayer } from '../sound/SoundPlayer.ts';
import { showOff } from './preview/debut.ts';
import { TankPicture } from './preview/TankPicture.ts';
import { UiHub } from './UiHub.ts';

const ShopUI = {
  stand: Node2D,
  roleRender: Node2D,
  shopList: Node2D,
  fanhuiBut: Button,
  goldPill: Node2D,
  gold: Label,
};

/** Six tanks: to buy, or to put on. */
export class PanelShop extends screenWith(ShopUI) {
  declare private large: TankPicture;

  override onEnable(): void {
    UiHub.shopUI = this;
    if (UserStore.boosUI) UserStore.boosUI.visible = false;
    this.large = new TankPicture(this.roleRender);
    this.onTap(this.fanhuiBut, this.fanhui);
    UserStore.getUserData('shopDatas').forEach(({ selfId }, at) => {
      const card = this.card(at);
      new TankPicture(card.part('showTank', Node2D)).show(selfId);
      this.onTap(card.part('shiyongBut', Button), () => this.shiyong(at));
      this.onTap(card.part('goumaiBut', Button), () => this.goumai(at));
    });
    this.gold.text = UserStore.getUserData('gold');
    this.resetListData();
    globalThis.tavoSdk?.showSpot();
  }

  override onDestroy(): void {
    if (UiHub.shopUI === this) UiHub.shopUI = null;
  }

  uiUpdate(): void {
    this.large.turn();
  }

  /** Buys a tank (pinyin gou mai); where the gold is short, there is a way to get some. */
  goumai(number: number): void {
    if (buyTank(number)) {
      this.resetListData();
      this.celebrate();
    } else void UiHub.ShowUIPanel('PanelAddGold', false);
  }

  /** Puts a tank on (pinyin shi yong: use). */
  shiyong(number: number): void {
    equipTank(number);
    UserStore.saveData();
    this.resetListData();
  }

  /** Shows each tank as the player has it, and sends the chosen one to the start. */
  private resetListData(): void {
    UserStore.getUserData('shopDatas').forEach(({ goldValue, isTrue }, at) => {
      const isOn = Boolean(isTrue);
      const isOwned = goldValue === 0;
      const shown = {
        'cell-equipped': isOn,
        'cell-owned': isOwned && !isOn,
        'cell-locked': !isOwned,
        yiShiYongBut: isOn,
        shiyongBut: isOwned && !isOn,
        goumaiBut: !isOwned,
      };
      const card = this.card(at);
      for (const [name, on] of Object.entries(shown)) card.part(name, Node2D).visible = on;
      card.part('goumaiBut/goldLable', Label).text = goldValue;
    });
    this.large.show(equippedTank().selfId);
    SceneHub.levelManager?.resetSkin();
  }

  /** The new tank drops onto the stand and fires, and its price runs out of the purse. */
  private celebrate(): void {
    countTo(this.gold, UserStore.getUserData('gold'));
    UiHub.gameUI?.refreshGoldUI();
    if (!this.large.model) return;
    showOff(this.large.model, this.roleRender, () => {
      SoundPlayer.playSound('playerHit');
      bounce(this.stand, 1.06, 200);
      throwConfetti(this.roleRender);
    });
  }

  /** Back to the start (pinyin fan hui: return). */
  private fanhui(): void {
    if (UserStore.boosUI) UserStore.boosUI.visible = true;
    SceneHub.levelManager?.setActiionState(LevelActionState.WaitingForStart);
    this.owner.destroy();
  }

  private card(number: number): Node2D {
    return this.shopList.part(`cell${number + 1}`, Node2D);
  }
}

registerScript('script/PanelShop', PanelShop);
