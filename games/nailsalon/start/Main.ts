import { ScreenScript } from '../../../common/screens/ScreenScript.ts';
import { openGame } from '../../../common/start/openGame.ts';
import { type Salon, setSalon } from '../screens/Salon.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { CUSTOMERS, HAND } from '../tables/paths.ts';
import { GameConfig } from './GameConfig.ts';
import { preLoadBinFile, preLoadJsonFile } from './packs.ts';
import { ResourcePreloader } from './ResourcePreloader.ts';

/** What is seen where no salon is. */
const BACKGROUND = '#ffd9e4';

/** From the page's first moment to the loading screen, which leads on to the menu. */
export class Main {
  constructor(private readonly salon: Salon) {}

  async start(): Promise<void> {
    GameConfig.init();
    const first = [...ResourcePreloader.Ins.getResource(), HAND, CUSTOMERS];
    await openGame({ ...GameConfig, game: 'nailsalon', background: BACKGROUND, first });
    setSalon(this.salon);
    AudioManager.inst.heed();
    ScreenScript.click = () => AudioManager.inst.playSound('button');
    await preLoadJsonFile();
    await preLoadBinFile();
    this.salon.initScene();
  }
}
