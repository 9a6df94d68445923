import { ScreenScript } from '../../../common/screens/ScreenScript.ts';
import { openGame } from '../../../common/start/openGame.ts';
import { Workbench } from '../paint/Workbench.ts';
import { Room } from '../room/Room.ts';
import { UIManager } from '../screens/UIManager.ts';
import { SoundManager } from '../sound/SoundManager.ts';
import { GameConfig } from './GameConfig.ts';
import { FIRST } from './ModelManager.ts';
import './screens.ts';

/** What is seen where no room is. */
const BACKGROUND = '#c9b3f0';

/** From the page's first moment to the loading screen, which leads on to the dressing. */
export class Main {
  async start(): Promise<void> {
    ScreenScript.click = () => SoundManager.getIns().playSound(SoundManager.BTN);
    Room.makeBench = (place) => new Workbench(place);
    const { width, height, startScene } = GameConfig;
    await openGame({ game: 'dressup', width, height, background: BACKGROUND, first: FIRST });
    await UIManager.open(startScene);
  }
}
