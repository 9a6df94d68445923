import type { PointData } from 'pixi.js';
import type { PanelName } from './names.ts';
import { openPanel } from './openPanel.ts';
import type { PanelGameRun } from './PanelGameRun.ts';
import { bloodTipsUI } from './tips/bloodTipsUI.ts';
import { showGold, showHitValue, showInfo, showWound } from './tips/floatingTips.ts';

/** Screens that move with the battle's frames. */
interface Moving {
  uiUpdate(): void;
}

/** Opens screens, knows those that are open, and lets numbers fly over them. */
export class UiHub {
  /** The loading screen. */
  static firstUI: { onProgress(share: number): void; closeFun(): void } | null = null;
  /** The display over the battle. */
  static gameUI: PanelGameRun | null = null;
  /** The offer of a tank on trial. */
  static pushUI: Moving | null = null;
  static shopUI: Moving | null = null;
  static winUI: object | null = null;
  static FailUI: object | null = null;

  static ShowUIPanel(name: PanelName, closeOthers = true): void {
    void openPanel(`UIPanel/${name}.json`, closeOthers);
  }

  static readonly showHitValueUI = showHitValue;
  static readonly showWoundUI = showWound;
  static readonly showGameTips = showInfo;

  static showGoldTips({ screenPos }: { screenPos: PointData }): void {
    showGold(screenPos);
  }

  /** An enemy's health bar, hidden at first. Whoever asked for it places it and sets its strips. */
  static createHitBloodUI(): bloodTipsUI {
    const bar = new bloodTipsUI();
    bar.visible = false;
    UiHub.gameUI?.xuTiaoRoot.addChild(bar);
    return bar;
  }
}
