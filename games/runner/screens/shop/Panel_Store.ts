import type { Button } from '../../../../engine/flat/Button.ts';
import type { Holder } from '../../../../engine/flat/Holder.ts';
import type { Label } from '../../../../engine/flat/Label.ts';
import type { List } from '../../../../engine/flat/List.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import type { Slot } from '../../../../engine/flat/Slot.ts';
import { childNamed } from '../../../../engine/script/find.ts';
import { setActive } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { screenTimers } from '../../../../engine/time/Timers.ts';
import { LevelController } from '../../course/LevelController.ts';
import { SdkMsg } from '../../host/SdkMsg.ts';
import { REWARD_SLOT, SHOP_SLOT, UICameraController } from '../../preview/UICameraController.ts';
import { GameController } from '../../race/GameController.ts';
import { DAILY, LevelState } from '../../race/LevelState.ts';
import { DAILY_FROM_LEVEL } from '../../race/pay.ts';
import { modelName } from '../../runner/files.ts';
import { Global } from '../../save/Global.ts';
import { GameData } from '../../tables/GameData.ts';
import { UnlockShopType, UnlockType } from '../../tables/kinds.ts';
import type { ShopData } from '../../tables/rows.ts';
import { cupOfToday, prizesOfToday } from '../menu/DailyPrizes.ts';
import { PUiPanel_Name } from '../names.ts';
import { clickSound, Panel_ParentClass } from '../Panel_ParentClass.ts';
import { UiManager } from '../UiManager.ts';
import { countOf, isKeptBack, ownedIn, type Section, sectionsOf } from './sections.ts';
import { countVideo, equip, equipped, isUseUnlock, TabIsUnlock, videoNumber } from './wardrobe.ts';

/** Pages of an item's second controller. */
export enum ShopItemState {
  Locked = 0,
  Owned = 1,
  Equipped = 2,
  SelectedLocked = 4,
}

/** Page of `buyType` with nothing to buy. */
const NOTHING = 2;

/** The shop: skins, trails and sprays, worn at once by a runner who dances before them. */
export class Panel_Store extends Panel_ParentClass {
  // Pledged, also for who has no shop at hand.
  static readonly TabIsUnlock1 = TabIsUnlock;
  static readonly isUseUnloc1k = isUseUnlock;
  readonly TabIsUnlock = TabIsUnlock;
  readonly isUseUnlock = isUseUnlock;

  unlockType = UnlockType.StoreIndex;
  /** The item that was tapped last. */
  selcetIndex = 0;

  private readonly items = new Map<number, Panel>();
  /** What says over each section how many of its items the player has. */
  private readonly counts = new Map<Section, Label>();
  /** The shop was opened before the course stood, which then says itself when it does. */
  private cameEarly = false;

  constructor() {
    super('Store');
    this.button('btn_return', this.MyClose);
    this.part('btn_men').onTap(this, () => this.Tab(UnlockType.StoreIndex));
    this.part('btn_tuowei').onTap(this, () => this.Tab(UnlockType.DanceIndex));
    this.part('btn_tuan').onTap(this, () => this.Tab(UnlockType.StoreType));
    this.part('btn_buy_jinbi').onTap(this, () => this.buy(0));
    this.button('btn_buy_shipin', this.buy_shipin);
    this.button('btn_buy_bisai', this.btn_go);
    const box = this.part('btn_cebianQQ');
    box.visible = SdkMsg.Instance.platform === 'qq';
    if (box.visible) box.onTap(SdkMsg.Instance, SdkMsg.Instance.qqCreateAppBox);
    this.list.onPick = (item) => this.onListClickItem(item);
    stage.events.on('saved', this, this.showSaved);
  }

  override InitUi(): void {
    super.InitUi();
    setActive(Global.UiSubScene, true);
    setActive(Global.mainScene, false);
    this.cameEarly = GameController.levelState === LevelState.Waiting;
    GameController.levelState = LevelState.Shopint;
    this.showGold();
    this.Tab(UnlockType.StoreIndex);
    this.preview(modelName(Global.SkinIndex + 1), Global.SkinIndex);
  }

  Tab(kind: UnlockType): void {
    clickSound();
    UICameraController.instance.CameraPlayerAni(kind === UnlockType.StoreType ? 'showback' : 'dance');
    this.unlockType = kind;
    this._view.controller('tag').page = kind;
    this.InitList(kind);
    this._view.controller('buyType').page = NOTHING;
  }

  /** Fills the list with the sections of a category. */
  InitList(kind: UnlockType): void {
    this.list.clear();
    this.items.clear();
    this.counts.clear();
    this.selcetIndex = equipped(kind);
    for (const section of sectionsOf(kind)) this.addSection(section, kind);
    this.list.take('store_com_empty').name = 'biaoxia';
    this.redraw();
  }

  onListClickItem(item: Panel): void {
    const [, number] = item.name.split('_');
    if (number === undefined) return;
    const index = Number(number);
    if (index === this.selcetIndex) return;
    clickSound();
    this.selcetIndex = index;
    const owned = Global.IsUnlock(this.unlockType, index) === 1;
    if (owned) equip(this.unlockType, index);
    this.redraw();
    this.tryOn(index);
    this.setSelectTextBtn();
  }

  /** What the player has, and whether it is enough for the selected item. */
  showGold(): void {
    this.label('money/text_number').text = Global.Gold;
    this.setSelectTextBtn();
  }

  /** Shows how the selected item can be had. */
  setSelectTextBtn(): void {
    const { row, unlockType, selcetIndex } = this;
    if (!row) return;
    const buyType = this._view.controller('buyType');
    const locked = !Global.IsUnlock(unlockType, selcetIndex);
    const offered = locked && row.lockType < NOTHING && row.unlockShopType !== UnlockShopType.Invitation;
    buyType.page = offered ? row.lockType : NOTHING;
    if (!offered) return;
    const gold = this.part<Button>('btn_buy_jinbi');
    this.label('btn_buy_jinbi/n4').text = row.UseVar;
    gold.enabled = Global.Gold >= row.UseVar;
    this.part<Button>('btn_buy_bisai').enabled = Global.level >= DAILY_FROM_LEVEL;
    this.RefreshShiPinBtn(Global.GetVideoNum(videoNumber(unlockType, selcetIndex)), row.UseVarSub);
  }

  /** Buys the selected item for gold (0), or takes it for the videos watched (1). */
  buy(route: 0 | 1): void {
    clickSound();
    const { row, unlockType: kind, selcetIndex: index } = this;
    if (!row || Global.IsUnlock(kind, index)) return;
    if (route === 0) {
      if (row.unlockShopType !== UnlockShopType.Gold || Global.Gold < row.UseVar) return;
      Global.Gold -= row.UseVar;
    } else if (Global.GetVideoNum(videoNumber(kind, index)) < row.UseVarSub) return;
    equip(kind, index);
    Global.Unlock(kind, index);
  }

  buy_shipin(): void {
    const { unlockType, selcetIndex } = this;
    const count = () => this.buy_shipinReal(unlockType, selcetIndex);
    this.watchVideo(count, { late: count });
  }

  /**
   * Counts a watched video for the item that it was watched for: the selected one, unless another is named. Only what
   * the player looks at is put on. `false`: he has it already.
   */
  buy_shipinReal(kind = this.unlockType, index = this.selcetIndex): boolean {
    if (Global.IsUnlock(kind, index)) return false;
    const isSelected = this._view.visible && kind === this.unlockType && index === this.selcetIndex;
    if (isSelected) {
      const number = videoNumber(kind, index);
      Global.AddVideoNum(number);
      if (this.row && Global.GetVideoNum(number) >= this.row.UseVarSub) this.buy(1);
    } else countVideo(kind, index);
    return true;
  }

  RefreshShiPinBtn(count: number, needed: number): void {
    this.part<Button>('btn_buy_shipin').title = `${count}/${needed}`;
  }

  /** Goes to today's daily challenge, where the prizes are. */
  btn_go(): void {
    this.leave();
    UiManager.instance().OpenUi(PUiPanel_Name.Panel_MainMenu);
    UiManager.instance().GetPanel(PUiPanel_Name.Panel_MainMenu)?.btn_richangReal();
    GameController.levelState = LevelState.Waiting;
    screenTimers.once(100, this, () => !this._view.visible && this.list.clear());
  }

  MyClose(): void {
    if (!this._view.visible) return;
    this.leave();
    this.list.clear();
    if (GameController.levelState === LevelState.Shopint)
      GameController.levelState = this.cameEarly ? LevelState.Waiting : LevelState.WaitPlay;
    const menus = UiManager.instance();
    const menu = menus.GetPanel(PUiPanel_Name.Panel_MainMenu);
    const isDaily = LevelController.instance.mlevelType === DAILY;
    if (menu && isDaily) menu.isOpen = true;
    menus.OpenUi(PUiPanel_Name.Panel_MainMenu);
    if (isDaily) menu?.m_GameMode2.play();
  }

  /** Whether the player's runner wears an item. */
  isUse(kind: UnlockType, index: number): boolean {
    return equipped(kind) === index;
  }

  /** The race keeps asking; the shop has nothing that changes by itself. */
  updataUi(): void {}

  /** Marks what the player could buy for gold right now. Pledged. */
  Refresh_n15(): void {
    for (const [index, item] of this.items) {
      const row = GameData.shopDataDic[this.unlockType][index];
      if (row?.unlockShopType !== UnlockShopType.Gold || Global.IsUnlock(this.unlockType, index)) continue;
      item.child('n15')!.visible = Global.Gold >= row.UseVar;
    }
  }

  /** Shows today's cup with its three prizes in a row of a list, as layouts from elsewhere have it. Pledged. */
  InitListItem(row: Panel): void {
    const prizes = prizesOfToday();
    if (!prizes) return;
    const [spray, trail, skin] = prizes;
    (childNamed<Node2D>(row, 'loader') as Slot).url = `emblem_${cupOfToday()}`;
    (childNamed<Node2D>(row, 'loader1') as Slot).url = spray.IconUrl;
    (childNamed<Node2D>(row, 'loader2') as Slot).url = trail.IconUrl;
    const holder = childNamed<Node2D>(row, 'holderLogo') as Holder;
    const { page } = this._view.controller('tag');
    UICameraController.instance.GetOrInitCamera(REWARD_SLOT, `Player${skin.IconUrl}`, holder, page);
  }

  private leave(): void {
    UICameraController.instance.CloseCamera();
    this.CloseUi();
    setActive(Global.UiSubScene, false);
    setActive(Global.mainScene, true);
    Global.player.init(Global.SkinType, Global.SkinIndex, Global.playerNum, false);
  }

  private addSection(section: Section, kind: UnlockType): void {
    const { header, items, title } = section;
    const heading = this.list.take(header);
    heading.name = 'biaoti';
    if (title) (heading.child('n2') as Label).text = title;
    this.counts.set(section, (heading.child('n12') ?? heading.child('n4')) as Label);
    for (const [from, end] of items) this.addItem(from, end, kind);
  }

  /** Adds items and answers how many of them the player has. */
  addItem(from: number, end: number, kind: UnlockType): number {
    for (let index = from; index < end; index++) {
      const row = GameData.shopDataDic[kind][index];
      if (!row || isKeptBack(kind, index)) continue;
      const item = this.list.take('store_com_item');
      item.name = `item_${index}`;
      item.controller(0).page = 0;
      const isSkin = kind === UnlockType.StoreIndex;
      const icon = item.child('loder') as Slot;
      const picture = item.child('loader_picture') as Slot;
      icon.visible = !isSkin;
      picture.visible = isSkin;
      if (isSkin) picture.url = `picture_${row.IconUrl}`;
      else icon.url = row.IconUrl;
      this.items.set(index, item);
    }
    return ownedIn([[from, end]], kind);
  }

  /** Also a late video may have brought gold, or an item. */
  private showSaved(): void {
    if (!this._view.visible) return;
    this.showGold();
    this.redraw();
  }

  private redraw(): void {
    for (const [index, item] of this.items) item.controller(1).page = this.stateOf(index);
    const { unlockType: kind } = this;
    for (const [section, count] of this.counts)
      count.text = `${ownedIn(section.items, kind)}/${countOf(section, kind)}`;
  }

  private stateOf(index: number): ShopItemState {
    if (this.isUse(this.unlockType, index)) return ShopItemState.Equipped;
    if (Global.IsUnlock(this.unlockType, index)) return ShopItemState.Owned;
    return index === this.selcetIndex ? ShopItemState.SelectedLocked : ShopItemState.Locked;
  }

  /** Shows an item on the dancing runner, owned or not. */
  private tryOn(index: number): void {
    const previews = UICameraController.instance;
    const row = GameData.shopDataDic[this.unlockType][index];
    if (this.unlockType === UnlockType.StoreType) previews.UpdatePlayerStoreType('', index, SHOP_SLOT);
    else if (this.unlockType === UnlockType.DanceIndex)
      previews.updateDanceIndex(index, SHOP_SLOT, Global.SkinIndex);
    else if (row) this.preview(`Player${row.IconUrl}`, index);
  }

  private preview(model: string, skinIndex: number): void {
    const { page } = this._view.controller('tag');
    UICameraController.instance.GetOrInitCamera(
      SHOP_SLOT,
      model,
      this.holder('holderLarge'),
      page,
      skinIndex,
    );
  }

  private get list(): List {
    return this.part<List>('list');
  }

  private get row(): ShopData | undefined {
    return GameData.shopDataDic[this.unlockType][this.selcetIndex];
  }
}
