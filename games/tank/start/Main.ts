import { ScreenScript } from '../../../common/screens/ScreenScript.ts';
import { openGame } from '../../../common/start/openGame.ts';
import { bodiesFile } from '../../../engine/bodies/loadBodies.ts';
import { addScript } from '../../../engine/script/life.ts';
import { LevelDirector } from '../battle/LevelDirector.ts';
import { MODELS, SceneHub } from '../scene/SceneHub.ts';
import { UiHub } from '../screens/UiHub.ts';
import { SoundPlayer } from '../sound/SoundPlayer.ts';
import { GameConfig } from './GameConfig.ts';
import './screens.ts';

/** What is seen where no sky is. */
const BACKGROUND = '#8fd0f2';
/** The loading screen, and what it waits for. */
const FIRST = ['UIPanel/First.json', 'UIRes/loading.jpg', 'UIRes/first.png', bodiesFile, MODELS];

/** From the page's first moment to the loading screen, which leads on into the first level. */
export class Main {
  async start(): Promise<void> {
    const { width, height } = GameConfig;
    await openGame({ game: 'tank', width, height, background: BACKGROUND, first: FIRST });
    ScreenScript.click = () => SoundPlayer.playSound('Btn');
    SceneHub.beginBattle = (level) => addScript(level, LevelDirector, { scene: SceneHub, screens: UiHub });
    void UiHub.ShowUIPanel('First');
  }
}
