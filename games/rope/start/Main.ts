import { openGame } from '../../../common/start/openGame.ts';
import { bodiesFile } from '../../../engine/bodies/loadBodies.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { ESceneEvent } from '../bus/events.ts';
import type { MesEvent } from '../bus/MesEvent.ts';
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
 * Waits for the first level, or for the treasure room, and for the place around it. Until then the world isn't drawn:
 * behind the loading screen nobody sees it, and slow phones would be busy with it for seconds. Its first picture is the
 * slowest, so it is drawn there, too.
 */
async function untilStanding(): Promise<void> {
  const { Scene3D, Camera } = GlobalD3Environment;
  Scene3D.camera = null;
  const { LevelLoadComplete, CanShoot, EnvLoadComplete } = ESceneEvent;
  await Promise.all([firstOf(LevelLoadComplete, CanShoot), firstOf(EnvLoadComplete)]);
  Scene3D.camera = Camera;
  clock.draw();
}

function firstOf(...events: MesEvent<unknown[]>[]): Promise<void> {
  return new Promise((done) => {
    const come = () => {
      MesManager.offAllCaller(come);
      done();
    };
    for (const event of events) MesManager.once(event, come, come);
  });
}
