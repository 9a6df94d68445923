import { ScreenScript } from '../../../common/screens/ScreenScript.ts';
import { openGame } from '../../../common/start/openGame.ts';
import { bodiesFile } from '../../../engine/bodies/loadBodies.ts';
import { loader } from '../../../engine/load/loader.ts';
import { addScript } from '../../../engine/script/life.ts';
import { LevelDirector } from '../battle/LevelDirector.ts';
import { UserStore } from '../save/UserStore.ts';
import { levelFile, MODELS, partFile } from '../scene/files.ts';
import { SceneHub } from '../scene/SceneHub.ts';
import { panelFile } from '../screens/names.ts';
import { UiHub } from '../screens/UiHub.ts';
import { SoundPlayer } from '../sound/SoundPlayer.ts';
import { GameConfig } from './GameConfig.ts';
import './screens.ts';

/** What is seen where no sky is. */
const BACKGROUND = '#8fd0f2';
/** What the first battle waits for, beside its level. */
const FIRST = [
  ...[bodiesFile, MODELS, partFile('players'), panelFile('GameRun'), 'UIRes/battle.png'],
  ...['tanks', 'bits', 'rifle'].map(partFile),
];

/** From the page's first moment to the loading screen, which leads on into the first level. */
export class Main {
  async start(): Promise<void> {
    UserStore.getData();
    GameConfig.init();
    // It says how many levels there are.
    await loader.versions();
    const first = [...FIRST, levelFile(Math.min(UserStore.getUserData('activeLevel'), UserStore.levelMax))];
    await openGame({ ...GameConfig, game: 'tank', background: BACKGROUND, first });
    ScreenScript.click = () => SoundPlayer.playSound('Btn');
    SceneHub.beginBattle = (level) => addScript(level, LevelDirector, { scene: SceneHub, screens: UiHub });
    void UiHub.ShowUIPanel('First');
  }
}
