import { gSdk } from '../../../common/adapter/Platform.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { clock, TICK } from '../../../engine/time/Clock.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { GameManager } from '../save/GameManager.ts';
import { UIManager } from '../screens/UIManager.ts';
import { gameSound } from '../sound/SoundManager.ts';
import { ModelManager } from './ModelManager.ts';

const BAR_WIDTH = 400;
/** It is seen at least so long, or it would only flicker; and then until the dressing stands behind it. */
const LEAST_MS = 2000;
const LEAVE_MS = 500;
/** Parts of the game that some hosts keep apart. */
const PARTS = ['res', 'res2', 'res3'];
/** Over the dressing, which opens behind it. */
const Z_ORDER = 100;

/** What players see first, until everything that a run shows is there. */
export class LoadingScene extends screenWith({ progressBar: Node2D, progressTxt: Label }) {
  /** When it came, in ticks. */
  private showTime = 0;

  override onAwake(): void {
    super.onAwake();
    this.owner.zIndex = Z_ORDER;
    this.showTime = clock.frame;
    gSdk.init();
    gSdk.sdk.loadSubpackage(PARTS, () => this.onFinished());
  }

  /** The host has all parts of the game. */
  private onFinished(): void {
    this.initGame();
  }

  private initGame(): void {
    void ModelManager.getIns().preLoad(
      () => screenTimers.frameLoop(5, this, this.handOver),
      (share) => this.showProgress(share),
    );
  }

  private showProgress(share: number): void {
    this.progressBar.width = share * BAR_WIDTH;
    this.progressTxt.text = `加载中... ${Math.floor(share * 100)}%`;
  }

  private handOver(): void {
    if ((clock.frame - this.showTime) * TICK <= LEAST_MS) return;
    screenTimers.clear(this, this.handOver);
    const game = GameManager.getIns();
    game.gameInfo.logincount++;
    game.setStorage();
    gameSound.follow();
    void this.openMain();
  }

  private async openMain(): Promise<void> {
    await UIManager.open(UIManager.MAIN);
    screenTimers.once(LEAVE_MS, this, () => this.owner.destroy());
  }
}

registerScript('scene/LoadingScene', LoadingScene);
