import { openGame } from '../../../common/start/openGame.ts';
import { bodiesFile } from '../../../engine/bodies/loadBodies.ts';
import { firstModels } from '../load/fetchAhead.ts';
import { followSwitches } from '../sound/followSwitches.ts';
import { ConsoleEx } from '../tool/ConsoleEx.ts';
import { GameConfig } from './GameConfig.ts';
import { GameInitLoad, neededFiles } from './GameInitLoad.ts';
import { GameRoot } from './GameRoot.ts';
import { gameInitLoadCom } from './gameInitLoadCom.ts';
import { TMain } from './TMain.ts';
import { WhiteScreenT } from './WhiteScreenT.ts';

/** What is seen where no sky is. */
const BACKGROUND = '#80a2d9';

/** From the page's first moment to the first level. */
export class Main {
  async start(): Promise<void> {
    const firstLoad = new GameInitLoad(() => this.enterGame());
    const first = [...firstModels(), ...neededFiles(), bodiesFile];
    await openGame({ ...GameConfig, game: 'rope', background: BACKGROUND, first });
    await WhiteScreenT.open();
    new TMain();
    await firstLoad.loadAsync();
    WhiteScreenT.close();
  }

  /** Behind the loading screen: the first level is built and drawn while the physics engine still comes. */
  private enterGame(): void {
    gameInitLoadCom();
    console.log(...ConsoleEx.packLog('进入游戏'));
    followSwitches();
    GameRoot.instance.Start();
  }
}
