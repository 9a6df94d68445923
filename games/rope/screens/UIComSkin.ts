import type { Button } from '../../../engine/flat/Button.ts';
import type { List } from '../../../engine/flat/List.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import type { PartPath } from '../../../engine/flat/names.ts';
import type { Panel } from '../../../engine/flat/Panel.ts';
import type { Slot } from '../../../engine/flat/Slot.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { ComResUrl } from '../load/ComResUrl.ts';
import { WeaponType } from '../play/hook/WeaponType.ts';
import { isOwned } from '../play/shop/notOwned.ts';
import type { MainData } from '../save/MainData.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { AudioProxy } from '../sound/AudioProxy.ts';
import { ClockDataProxy } from '../tables/ClockDataProxy.ts';
import { GroveDataProxy } from '../tables/GroveDataProxy.ts';
import { HookConfigProxy } from '../tables/HookConfigProxy.ts';
import { type SkinRow, skinName } from '../tables/rows.ts';
import { SkinType } from '../tables/SkinType.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';
import { pointingHand } from './guide/pointingHand.ts';
import { own, unlockAndWear, wear } from './wear.ts';

interface Shelf {
  list: PartPath;
  tab: PartPath;
  kind: SkinType;
  rows(): readonly SkinRow[];
  worn(data: MainData): string;
}

/** What the drawer holds, in the order of its tabs. */
const SHELVES: readonly Shelf[] = [
  {
    list: 'List_Glove',
    tab: 'tab_glove',
    kind: SkinType.Grove,
    rows: () => GroveDataProxy.instance.dataList,
    worn: ({ GroveName }) => GroveName,
  },
  {
    list: 'List_Hook',
    tab: 'tab_hook',
    kind: SkinType.Hook,
    rows: () => HookConfigProxy.instance.dataList,
    // The player chooses what comes after a magnet.
    worn: ({ HookModel, LastHook }) => (HookModel === WeaponType.Magnet ? LastHook : HookModel),
  },
  {
    list: 'List_Clock',
    tab: 'tab_watch',
    kind: SkinType.Clock,
    rows: () => ClockDataProxy.instance.dataList,
    worn: ({ ClockName }) => ClockName,
  },
];

const OWNED = 1;

/** Gloves, hooks and watches to wear; what isn't owned yet comes for a video. */
@InstanceT.DecorateInstance
export class UIComSkin extends BaseSingleUICon {
  static readonly instance: UIComSkin;
  protected readonly _UI = 'Skin';
  /** Points at what was just bought, until something is chosen. */
  private hand?: Node2D;

  override Init(): void {
    MesManager.on(EUIEvent.ShowUISkin, this, this.Show);
    for (const change of [ESceneEvent.ChangeGlove, ESceneEvent.ChangeHook, ESceneEvent.ChangeClock])
      MesManager.on(change, this, this.refresh);
  }

  protected override _onShow(): void {
    for (const [page, shelf] of SHELVES.entries()) {
      const list = this.part<List>(shelf.list);
      list.render = (index, item) => this.RenderItem(shelf, shelf.rows()[index]!, item);
      list.count = shelf.rows().length;
      this.button(shelf.tab, () => {
        this.view.controller('Tab').page = page;
      });
    }
    void this.showUnseen();
    this.view.transition('Ani_show').play();
    this.button('Btn_Close', this.Close);
    MesManager.event(ESceneEvent.HandUp);
  }

  Close(): void {
    this.leave('Ani_hide');
    MesManager.event(EUIEvent.ShowUIStart);
    MesManager.event(ESceneEvent.HandDown);
  }

  private RenderItem(shelf: Shelf, row: SkinRow, item: Panel): void {
    const { data } = MainDataProxy.instance;
    const name = skinName(row);
    item.controller('state').page = isOwned(name) ? OWNED : 0;
    item.controller('worn').page = shelf.worn(data) === name ? 1 : 0;
    (item.child('item') as Slot).url = ComResUrl.IconURL(row.ui);
    (item as Button).onTap(this, () => {
      this.click();
      this.choose(shelf, name);
    });
  }

  /** Opens the drawer where something lies that was just bought, and points at it. */
  private async showUnseen(): Promise<void> {
    const main = MainDataProxy.instance;
    const name = main.unseen;
    main.unseen = '';
    for (const [page, { list, rows }] of SHELVES.entries()) {
      const at = rows().findIndex((row) => skinName(row) === name);
      if (at < 0) continue;
      this.view.controller('Tab').page = page;
      const item = this.part<List>(list).items[at];
      this.hand = await pointingHand();
      if (!item || item.destroyed) return;
      this.hand.position.set(item.width / 2, item.height / 2);
      item.addChild(this.hand);
    }
  }

  private choose(shelf: Shelf, name: string): void {
    if (!this.isHeeded) return;
    this.hand?.removeFromParent();
    if (isOwned(name)) {
      wear(name, shelf.kind);
      return;
    }
    const unlock = () => {
      AudioProxy.instance.playSound('Unlock');
      unlockAndWear(name, shelf.kind);
      this.refresh();
    };
    this.watchVideo(() => !isOwned(name) && unlock(), { late: () => this.keep(name, shelf.kind) });
  }

  /** A late video has brought something: it lies in the drawer, also for whoever looks into it just now. */
  keep(name: string, kind: SkinType): boolean {
    const isNew = own(name, kind);
    this.refresh();
    return isNew;
  }

  /** The hand wears something else. */
  private refresh(): void {
    if (this.ifShow) for (const { list } of SHELVES) this.part<List>(list).refresh();
  }
}
