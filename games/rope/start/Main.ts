import { openGame } from '../../../common/start/openGame.ts';
import { bodiesFile, loadBodies } from '../../../engine/bodies/loadBodies.ts';
import { firstModels } from '../load/fetchAhead.ts';
import { findFolders } from '../load/findFolders.ts';
import { bringParts } from '../load/subpackages.ts';
import { DataManager } from '../save/DataManager.ts';
import { GlobalD3Environment } from '../scene/GlobalD3Environment.ts';
import { SceneManager } from '../scene/SceneManager.ts';
import { PUIRootManager } from '../screens/base/PUIRootManager.ts';
import { UIConManager } from '../screens/UIConManager.ts';
import { followSwitches } from '../sound/followSwitches.ts';
import { ConsoleEx } from '../tool/ConsoleEx.ts';
import { GameInitLoad, neededFiles } from './GameInitLoad.ts';
import { GameRoot } from './GameRoot.ts';
import { WhiteScreenT } from './WhiteScreenT.ts';

/** What is seen where no sky is. */
const BACKGROUND = '#80a2d9';

/** From the page's first moment to the first level. */
export class Main {
  async start(): Promise<void> {
    findFolders();
    const first = [bodiesFile, ...neededFiles(), ...firstModels()];
    await openGame({ game: 'rope', width: 750, height: 1334, background: BACKGROUND, first });
    const bodies = loadBodies();
    await WhiteScreenT.open();
    await bringParts();
    GlobalD3Environment.init();
    PUIRootManager.init();
    await GameInitLoad(WhiteScreenT.setLoadPlan);
    await bodies;
    this.gameInitLoadCom();
    this.enterGame();
    WhiteScreenT.close();
  }

  /** Everything is there: scene, screens and records learn of it. */
  private gameInitLoadCom(): void {
    SceneManager.instance.init();
    // Records first: a screen that hears of a change shows what they say.
    DataManager.instance.init();
    UIConManager.instance.init();
  }

  private enterGame(): void {
    console.log(...ConsoleEx.packLog('进入游戏'));
    followSwitches();
    GameRoot.instance.Start();
  }
}
