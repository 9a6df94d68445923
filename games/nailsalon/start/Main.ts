import { ScreenScript } from '../../../common/screens/ScreenScript.ts';
import { openGame } from '../../../common/start/openGame.ts';
import { type Salon, setSalon } from '../screens/Salon.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { SoundNames } from '../sound/SoundNames.ts';
import { BINARY_PACK, TEXT_PACK } from '../tables/paths.ts';
import { GameConfig } from './GameConfig.ts';
import { preLoadBinFile, preLoadJsonFile } from './packs.ts';
import { ResourcePreloader } from './ResourcePreloader.ts';
import './screens.ts';

/** What is seen where no salon is. */
const BACKGROUND = '#ffd9e4';
/** The loading screen, which comes in the packs, and what it waits for. */
const FIRST = [
  ...[TEXT_PACK, BINARY_PACK, 'res/image/loading.jpg', 'kit/loading.png'],
  ...ResourcePreloader.Ins.getResource(),
];

/** From the page's first moment to the loading screen, which leads on to the menu. */
export class Main {
  constructor(private readonly salon: Salon) {}

  async start(): Promise<void> {
    const { width, height } = GameConfig;
    await openGame({ game: 'nailsalon', width, height, background: BACKGROUND, first: FIRST });
    setSalon(this.salon);
    AudioManager.inst.heed();
    ScreenScript.click = () => AudioManager.inst.playSound(SoundNames.button);
    await preLoadJsonFile();
    await preLoadBinFile();
    this.salon.initScene();
  }
}
