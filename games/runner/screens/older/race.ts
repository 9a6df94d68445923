import type { Button } from '../../../../engine/flat/Button.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { GameController } from '../../race/GameController.ts';
import { PUiPanel_Name } from '../names.ts';
import { Panel_ParentClass } from '../Panel_ParentClass.ts';
import { UiManager } from '../UiManager.ts';

// Screens of an earlier way through the race. Nothing opens them now.

const COUNTDOWN_MS = 4000;
const BAR = 486;
const MOVE_MS = 800;

/** Counts down, then lets the race begin. */
export class Panel_Countdown extends Panel_ParentClass {
  constructor() {
    super('Countdown');
  }

  override InitUi(): void {
    super.InitUi();
    this._view.transition('Countdown').play();
    timers.once(COUNTDOWN_MS, this, () => {
      UiManager.instance().CloseUi(PUiPanel_Name.Panel_Countdown);
      UiManager.instance().OpenUi(PUiPanel_Name.Panel_Gameplay);
    });
  }
}

/** Shows the way through the race. */
export class Panel_Gameplay extends Panel_ParentClass {
  constructor() {
    super('Gameplay');
    this.part('Level_Bar').visible = false;
  }

  override InitUi(): void {
    super.InitUi();
    this.part('Level_Bar/n4').x = 0;
    GameController.instance.startPlayerGame();
  }

  CloseTips(): void {
    this.part('Gameplay_tips').visible = false;
  }

  /** Pledged. */
  updataPlayerBar(lineIdx: number, lineIdxMax: number): void {
    const marker = this.part('Level_Bar/n4');
    tweens.stop(marker);
    tweens.to(marker, { x: (lineIdx / lineIdxMax) * BAR }, MOVE_MS);
  }
}

/** Shows the first three, and leads to the next course. */
export class Panel_Settlement extends Panel_ParentClass {
  constructor() {
    super('Settlement');
    for (const name of ['n10', 'n16', 'n5'] as const) this.part<Button>(name).onTap(this, this.My_complete);
    ['1', '2', '3'].forEach((place, page) => {
      const stand = this.part<Panel>(`n2/${place}`);
      stand.controller(0).page = page;
      if (page < 2) stand.child('n7')!.visible = false;
    });
  }

  override InitUi(): void {
    this._view.visible = true;
  }

  My_complete(): void {
    UiManager.instance().CloseUi(PUiPanel_Name.Panel_Settlement);
    GameController.instance.LevelEnd();
  }
}
