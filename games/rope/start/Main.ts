import { openGame } from '../../../common/start/openGame.ts';
import { bodiesFile } from '../../../engine/bodies/loadBodies.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { ESceneEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { firstModels } from '../load/fetchAhead.ts';
import { GlobalD3Environment } from '../scene/GlobalD3Environment.ts';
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
    await Promise.all([untilStanding(), firstLoad.loadAsync()]);
    WhiteScreenT.close();
  }

  /** Behind the loading screen: the first level is built while the physics engine still comes. */
  private enterGame(): void {
    gameInitLoadCom();
    console.log(...ConsoleEx.packLog('进入游戏'));
    followSwitches();
    GameRoot.instance.Start();
  }
}

/**
 * Waits for the first level, or for the treasure room. Until then the world isn't drawn: behind the loading screen
 * nobody sees it, and slow phones would be busy with it for seconds. Its first picture is the slowest, so it is drawn
 * there, too.
 */
function untilStanding(): Promise<void> {
  const { Scene3D, Camera } = GlobalD3Environment;
  Scene3D.camera = null;
  return new Promise((done) => {
    const show = () => {
      MesManager.offAllCaller(show);
      Scene3D.camera = Camera;
      clock.draw();
      done();
    };
    for (const event of [ESceneEvent.LevelLoadComplete, ESceneEvent.CanShoot])
      MesManager.once(event, show, show);
  });
}
