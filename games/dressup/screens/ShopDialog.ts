import { markVideo } from '../../../common/screens/claim.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Panel } from '../../../engine/flat/Panel.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { Scroller } from '../../../engine/flat/Scroller.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { CHOICES, MOST } from '../dressing/choices.ts';
import { EventManager, payMoreGold } from '../events/EventManager.ts';
import { between, dress } from '../publisher/between.ts';
import { GameManager } from '../save/GameManager.ts';
import { FREE_GOLD, garmentPrice, ITEM_PRICE } from '../save/pay.ts';
import { acquire, owns, type Ware } from '../save/wares.ts';
import { BELOW_CAMERA, onTall } from './display.ts';
import { Helper } from './Helper.ts';
import { TipManager } from './TipManager.ts';
import { UIManager } from './UIManager.ts';

/** What each tab sells, and the pictures of it. */
const TABS: [ware: Ware, picture: string][] = [
  ['special', 'level/D-'],
  ['jewelry', 'level/c'],
  ['color', 'level/z'],
  ['pattern', 'level/h'],
];
const [OWNED, OPEN] = ['#48ba3f', '#666666'];
/** What stands on something that the player owns, and on the button that buys: a garment can be made at once. */
const GARMENT_WORDS = { item: '已解锁', button: '立即制作' };
const OTHER_WORDS = { item: '使用中', button: '使用中' };

const parts = {
  bglayer: Node2D,
  tabs: Panel,
  list: Scroller,
  txtBuy: Label,
  buyCoin: Node2D,
  btnBuy: Button,
  btnVideo: Button,
  btnClose: Button,
};

/** Garments to colour as one likes, and all that decorates them: whatever is bought here costs no video any more. */
export class ShopDialog extends screenWith(parts) {
  /** The tab that is open; whoever opens the shop says which. */
  tab = 0;
  declare private items: Button[];
  private selected = 0;

  override onAwake(): void {
    super.onAwake();
    this.items = Array.from({ length: MOST }, (_, at) => this.part(`item${at}`, Button));
    for (const [at, item] of this.items.entries()) this.onTap(item, () => this.select(at));
    for (const at of TABS.keys())
      this.onTap(this.part(`tab${at}`, Button), () => at !== this.tab && this.onTabClick(at));
    this.onTap(this.btnBuy, this.buy);
    const video = { late: payMoreGold, tip: '观看完整视频才能获得钻石' };
    this.onTap(this.btnVideo, () => this.watchVideo(this.getGold, video));
    this.onTap(this.btnClose, this.leave);
    markVideo(this.btnVideo, 'video_ad');
    // Everything but the gold.
    onTall(this.bglayer, (isTall) => {
      this.bglayer.stretch = { left: 0, right: 0, top: isTall ? BELOW_CAMERA : 0, bottom: 0 };
    });
    globalThis.tavoSdk?.showSpot();
    void dress('shop', this);
    // A video that was asked for elsewhere may bring something while it is open.
    EventManager.getIns().on('kept', this, this.refresh);
  }

  override onEnable(): void {
    this.onTabClick(this.tab);
  }

  private leave(): void {
    this.owner.destroy();
    void between('shop');
  }

  private onTabClick(tab: number): void {
    this.tab = tab;
    this.tabs.controller('tab').page = tab;
    const { count } = CHOICES[this.ware];
    this.items.forEach((item, at) => {
      item.visible = at < count;
    });
    this.list.scroll = 0;
    this.select(0);
  }

  private get ware(): Ware {
    return TABS[this.tab]![0];
  }
  private get words() {
    return this.ware === 'special' ? GARMENT_WORDS : OTHER_WORDS;
  }
  private get price(): number {
    return this.ware === 'special' ? garmentPrice(this.selected + 1) : ITEM_PRICE;
  }

  private select(at: number): void {
    this.selected = at;
    this.refresh();
  }

  private refresh(): void {
    this.items.forEach((item, at) => {
      if (item.visible) this.showItem(item, at);
    });
    const isOwned = owns(this.ware, this.selected + 1);
    this.buyCoin.visible = !isOwned;
    this.txtBuy.text = isOwned ? this.words.button : `${this.price} 解锁`;
  }

  private showItem(item: Button, at: number): void {
    const isOwned = owns(this.ware, at + 1);
    item.part('imgBg', Picture).skin = at === this.selected ? 'main/shop_16.png' : 'main/shop_15.png';
    const imgIcon = item.part('imgIcon', Slot);
    const picture = `${TABS[this.tab]![1]}${at + 1}.png`;
    // What another tab showed there must not be seen until the new one has come.
    if (imgIcon.url !== picture) imgIcon.url = '';
    imgIcon.url = picture;
    const txtDesc = item.part('txtDesc', Label);
    txtDesc.text = isOwned ? this.words.item : '未解锁';
    txtDesc.outline = { color: isOwned ? OWNED : OPEN, width: 4 };
    const txtLevel = item.part('txtLevel', Label);
    txtLevel.visible = this.ware === 'special';
    txtLevel.text = `(定制关卡${at + 1})`;
  }

  /** Buys what is selected. A garment that the player owns is made at once. */
  private buy(): void {
    const [id, { ware, price }] = [this.selected + 1, this];
    const game = GameManager.getIns();
    if (owns(ware, id)) {
      if (ware !== 'special') return;
      EventManager.getIns().emit('EVENT_SKIP_SPECIAL', id);
      this.owner.destroy();
      return;
    }
    if (game.gameInfo.gold < price) {
      TipManager.Ins.showMsgTip('钻石不足~', this.owner);
      return;
    }
    game.gameInfo.gold -= price;
    acquire(ware, id);
    EventManager.getIns().emit('EVENT_UPDATE_GOLD');
    if (ware === 'special') void UIManager.open(UIManager.UNLOCK, { unlockId: id, unlockType: 0 });
    else TipManager.Ins.showMsgTip('解锁成功~~', this.owner);
  }

  private getGold(): void {
    const { width, height } = this.btnVideo;
    Helper.getIns().updateGold(FREE_GOLD, { x: width / 2, y: height / 2 }, this.btnVideo);
  }
}

registerScript('scene/ShopDialog', ShopDialog);
