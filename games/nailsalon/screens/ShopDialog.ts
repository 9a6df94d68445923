import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { Scroller } from '../../../engine/flat/Scroller.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { storage } from '../../../engine/storage.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { SpotMoment } from '../../../sdk/index.ts';
import { EventManager } from '../events/EventManager.ts';
import { giveTool, keepTool } from '../save/gifts.ts';
import { UserRecord } from '../save/UserRecord.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { GameTables, ToolState } from '../tables/GameTables.ts';
import { SceneFrom, ScenePaths } from '../tables/paths.ts';
import { CLASS_PRICE } from '../tables/pay.ts';
import { theSalon } from './Salon.ts';
import { SceneHelper } from './SceneHelper.ts';
import { showAnew } from './showAnew.ts';

const TABS = [1, 2, 3];
const TURN_MS = 50;

const parts = { selectBtn: Button, videoBtn: Button, closeBtn: Button, list: Scroller };

/** Drills, swatch cards and files, each of them on the turntable. */
export class ShopDialog extends screenWith(parts) {
  private currSelect = 1;
  private itemSelect = 0;
  declare private tabs: Node2D[];
  declare private cells: Node2D[];

  override onAwake(): void {
    super.onAwake();
    globalThis.tavoSdk?.showSpot(SpotMoment.pause);
    this.tabs = TABS.map((kind) => this.part(`tabBtn${kind}`, Node2D));
    this.cells = this.list.content.children.filter((cell) => cell instanceof Node2D);
    for (const [at, tab] of this.tabs.entries()) this.onTap(tab, () => this.freshTab(at + 1));
    for (const [tool, cell] of this.cells.entries()) this.onTap(cell, () => this.listClick(tool));
    this.onTap(this.selectBtn, this.btnClick);
    this.onTap(this.videoBtn, this.onVideo);
    this.onTap(this.closeBtn, () => this.owner.destroy());
  }

  override onEnable(): void {
    const salon = theSalon();
    salon.changeCam(true);
    screenTimers.loop(TURN_MS, this, () => salon.shopRotY());
    this.freshTab(GameGlobals.nShopTab || 1);
    EventManager.Ins.on('changeGold', this, this.updateBtnSt);
    EventManager.Ins.on('lateTool', this, this.lookAgain);
  }

  override onDisable(): void {
    screenTimers.clearAll(this);
    EventManager.Ins.off('changeGold', this, this.updateBtnSt);
    EventManager.Ins.off('lateTool', this, this.lookAgain);
    GameGlobals.bBtnClicked = false;
    theSalon().changeCam(false);
    void SceneHelper.Ins.sceneOpen(ScenePaths.GameStartView, true, { fromscene: SceneFrom.shop_scene });
  }

  private get price(): number {
    return CLASS_PRICE * GameTables.ToolType[this.currSelect]![this.itemSelect]!;
  }

  private isLocked(tool: number): boolean {
    return GameGlobals.shopTools[this.currSelect]![tool] === ToolState.locked;
  }

  /** Opens one kind of tools, with the one in use on the turntable. */
  private freshTab(kind: number): void {
    this.currSelect = kind;
    for (const [at, tab] of this.tabs.entries()) {
      const look = at + 1 === kind ? 1 : 2;
      tab.part('back', Picture).skin = `game/shoptab${look}.png`;
      tab.part('icon', Picture).skin = `shop/level_tabitem_0${at + 1}_${look}.png`;
    }
    for (const [tool, cell] of this.cells.entries()) {
      cell.visible = tool < GameTables.ToolType[kind]!.length;
      if (cell.visible) showAnew(cell.part('icon', Picture), `res/image/shop/${kind}_${tool + 1}.png`);
    }
    this.list.scroll = 0;
    this.listClick(GameGlobals.shopSelect[kind]!);
  }

  /** Shows a tool; one that the player owns is in use at once. */
  private listClick(tool: number): void {
    this.itemSelect = tool;
    GameGlobals.nCurUsing = tool;
    if (GameGlobals.shopTools[this.currSelect]![tool] === ToolState.owned) this.updateData();
    this.updateBtnSt();
  }

  private lookAgain(): void {
    this.listClick(this.itemSelect);
  }

  private updateBtnSt(): void {
    const { currSelect, itemSelect } = this;
    const isLocked = this.isLocked(itemSelect);
    this.selectBtn.visible = isLocked;
    this.videoBtn.visible = isLocked;
    this.selectBtn.enabled = UserRecord.inst.gold >= this.price;
    this.selectBtn.part('txt', Label).text = this.price;
    for (const [tool, cell] of this.cells.entries()) {
      cell.part('unlock', Node2D).visible = this.isLocked(tool);
      cell.part('selectImg', Node2D).visible = tool === itemSelect;
    }
    theSalon().changeShopTool(currSelect, itemSelect);
  }

  private btnClick(): void {
    if (!this.isLocked(this.itemSelect) || UserRecord.inst.setGold(-this.price) < 0) return;
    this.take();
    EventManager.Ins.emit('changeGold');
  }

  /** A video pays for the tool that it was asked for, whatever is selected by then. */
  private onVideo(): void {
    const { currSelect: kind, itemSelect: tool } = this;
    const take = () => {
      if (this.currSelect !== kind) this.freshTab(kind);
      this.itemSelect = tool;
      GameGlobals.nCurUsing = tool;
      return this.isLocked(tool) && this.take();
    };
    const late = () => {
      const isNew = keepTool(kind, tool);
      // The player may have come back to where it still has its lock.
      if (isNew) EventManager.Ins.emit('lateTool');
      return isNew;
    };
    if (this.isLocked(tool)) this.watchVideo(take, { late });
    // A video that was asked for before has brought it meanwhile.
    else this.listClick(tool);
  }

  private take(): void {
    AudioManager.inst.playSound('unlock');
    this.updateData();
    this.updateBtnSt();
  }

  /** Puts the selected tool in use. */
  private updateData(): void {
    const { currSelect: kind } = this;
    const { nCurUsing: tool, shopSelect } = GameGlobals;
    giveTool(kind, tool);
    shopSelect[kind] = tool;
    GameGlobals.setJson('ShopSelect', shopSelect);
    storage.set('nCurSelect', String(tool));
    // The drill lies on the table already.
    if (kind === GameTables.State_Cut) theSalon().loadGameState();
  }
}

registerScript('script/core/ShopDialog', ShopDialog);
