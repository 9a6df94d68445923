import { ScreenScript } from '../../../common/screens/ScreenScript.ts';
import { openGame } from '../../../common/start/openGame.ts';
import { Workbench } from '../paint/Workbench.ts';
import { Room } from '../room/Room.ts';
import { playVideo } from '../screens/playVideo.ts';
import { UIManager } from '../screens/UIManager.ts';
import { SoundManager } from '../sound/SoundManager.ts';
import { GameConfig } from './GameConfig.ts';
import { FIRST } from './ModelManager.ts';

/** What is seen where no room is. */
const BACKGROUND = '#c9b3f0';

/** From the page's first moment to the loading screen, which leads on to the dressing. */
export class Main {
  async start(): Promise<void> {
    ScreenScript.click = () => SoundManager.getIns().playSound(SoundManager.BTN);
    ScreenScript.playVideo = playVideo;
    Room.makeBench = (place) => new Workbench(place);
    GameConfig.init();
    await openGame({ ...GameConfig, game: 'dressup', background: BACKGROUND, first: FIRST });
    await this.onConfigLoaded();
  }

  /** The stage stands, and knows the pictures. */
  private async onConfigLoaded(): Promise<void> {
    await UIManager.open(GameConfig.startScene);
  }
}
