import type { PointData } from 'pixi.js';
import { addScript } from '../../../engine/script/life.ts';
import { OPTIONAL, type PanelName, panelFile } from './names.ts';
import { openPanel } from './openPanel.ts';
import type { PanelBaoXiang } from './PanelBaoXiang.ts';
import type { PanelFail } from './PanelFail.ts';
import type { PanelFirst } from './PanelFirst.ts';
import type { PanelGameRun } from './PanelGameRun.ts';
import type { PanelPush } from './PanelPush.ts';
import type { PanelShop } from './PanelShop.ts';
import type { PanelWin } from './PanelWin.ts';
import { bloodTipsUI } from './tips/bloodTipsUI.ts';
import { showGold, showHitValue, showInfo, showWound } from './tips/floatingTips.ts';
import { InLens } from './tips/InLens.ts';

/** Opens screens, knows those that are open, and lets numbers fly over them. */
export class UiHub {
  /** The loading screen. */
  static firstUI: PanelFirst | null = null;
  /** The display over the battle. */
  static gameUI: PanelGameRun | null = null;
  /** The offer of a tank on trial. */
  static pushUI: PanelPush | null = null;
  static shopUI: PanelShop | null = null;
  /** The room of chests. */
  static boxUI: PanelBaoXiang | null = null;
  static winUI: PanelWin | null = null;
  static FailUI: PanelFail | null = null;

  /** Answers whether the screen has come. */
  static async ShowUIPanel(name: PanelName, closeOthers = true): Promise<boolean> {
    // The player sees how a battle ends before he is asked anything.
    if (name === 'Box' || name === 'Fail') await UiHub.gameUI?.ending;
    return openPanel(panelFile(name), { closeOthers, isNeeded: !OPTIONAL.has(name) });
  }

  static showHitValueUI(at: PointData, value: number): void {
    showHitValue(UiHub.gameUI, at, value);
  }

  static readonly showWoundUI = showWound;
  /** Pledged. */
  static readonly showGameTips = showInfo;

  /** Pledged. */
  static showGoldTips({ screenPos }: { screenPos: PointData }): void {
    showGold(screenPos);
  }

  /** An enemy's health bar, hidden at first. Whoever asked for it places it and sets its strips. */
  static createHitBloodUI(): bloodTipsUI {
    const bar = new bloodTipsUI();
    bar.visible = false;
    const scope = () => UiHub.gameUI;
    addScript(bar.bg, InLens, { scope });
    addScript(bar.boosBg, InLens, { scope, isLarge: true });
    UiHub.gameUI?.xuTiaoRoot.addChild(bar);
    return bar;
  }
}
