import { gSdk } from '../../../common/adapter/Platform.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { followHall } from '../../../common/sound/hallSwitches.ts';
import { bringParts } from '../../../common/start/bringParts.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { loadLayout } from '../../../engine/load/layouts.ts';
import { loader } from '../../../engine/load/loader.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { clock, TICK } from '../../../engine/time/Clock.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { AdControlRecord } from '../save/AdControlRecord.ts';
import { UserRecord } from '../save/UserRecord.ts';
import { theSalon } from '../screens/Salon.ts';
import { FIRST_SOUNDS } from '../sound/SoundNames.ts';
import { switches } from '../sound/switches.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { itemPicture, ScenePaths, STEP_FILES } from '../tables/paths.ts';
import { ResourcePreloader } from './ResourcePreloader.ts';
import { SalonAdapter } from './SalonAdapter.ts';

const BAR_WIDTH = 565;
/** It is seen at least so long, or it would only flicker. */
const LEAST_MS = 2000;
const CHECK_MS = 100;
/** Parts of the game that some hosts keep apart. They make the first half of the bar. */
const PARTS = ['res1', 'res2', 'res3', 'res4', 'res5', 'res6'];
const HALF = 0.5;

/** What players see first, until the salon stands behind it. */
export class LoadSceneView extends screenWith({ loadTxt: Label, progressBar: Node2D }) {
  /** When it woke, by the game's clock and by the page's: on a slow phone the game's lags behind. */
  private startLoadTime = { frame: 0, ms: 0 };
  private maxProgress = 0;

  override onAwake(): void {
    super.onAwake();
    this.startLoadTime = { frame: clock.frame, ms: performance.now() };
    void globalThis.tavoSdk?.showFastISBN(this.owner);
    gSdk.adapter = SalonAdapter;
    gSdk.init();
    UserRecord.inst.getData();
    void this.load();
  }

  private async load(): Promise<void> {
    await bringParts(PARTS);
    gSdk.sdk.loadSubpackage(
      PARTS,
      () => this.preload(),
      (at) => this.setProgress(((at + 1) * HALF) / PARTS.length),
    );
  }

  private preload(): void {
    ResourcePreloader.Ins.init(
      () => {
        void this.bringNext();
        screenTimers.loop(CHECK_MS, this, this.check);
      },
      (share) => this.setProgress(HALF + share * (1 - HALF)),
    );
  }

  /**
   * While this screen does its time, the menu comes, and then the tables of all steps: whoever wants to begin at
   * once doesn't wait for them.
   */
  private async bringNext(): Promise<void> {
    const bring = (screen: string) => loadLayout(screen.replace('.scene', '.json'));
    await bring(ScenePaths.GameStartView);
    // What she wishes there must not wait for the many pictures of the level.
    void loader.prefetch([itemPicture(1, GameGlobals.nCurScene)]);
    const steps = loader.prefetch(STEP_FILES);
    // Whoever has played before is offered a special customer between menu and level.
    if (GameGlobals.notfirstGameTry) void steps.then(() => bring(ScenePaths.TryUseView));
    // The menu asks for its music itself.
    void loader.prefetch(loader.listed(FIRST_SOUNDS));
  }

  private check(): void {
    const { frame, ms } = this.startLoadTime;
    if (Math.max((clock.frame - frame) * TICK, performance.now() - ms) <= LEAST_MS) return;
    screenTimers.clearAll(this);
    this.EnterGame();
  }

  private setProgress(share: number): void {
    if (share <= this.maxProgress) return;
    this.maxProgress = share;
    this.progressBar.width = BAR_WIDTH * share;
    this.loadTxt.text = `加载中...${Math.floor(100 * share)}%`;
  }

  /** The menu takes this screen's place when it has come. */
  private EnterGame(): void {
    console.log('EnterGame');
    followHall(switches);
    theSalon().onLoadedComplete(ResourcePreloader.Ins.gameScene);
    UserRecord.inst.getData();
    AdControlRecord.inst.getData();
  }
}

registerScript('script/core/LoadSceneView', LoadSceneView);
