import { bringParts } from '../../../common/start/bringParts.ts';
import { openGame } from '../../../common/start/openGame.ts';
import { addPackage, uiRoot } from '../../../engine/flat/package.ts';
import { loader } from '../../../engine/load/loader.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { takeScene } from '../../../engine/world/prefabs.ts';
import { showWorld } from '../../../engine/world/World.ts';
import { qgTools } from '../../../sdk/index.ts';
import { LevelController } from '../course/LevelController.ts';
import { courseAt, rowOf } from '../course/rows.ts';
import { shoreFilesOf } from '../course/shores.ts';
import { reportRace } from '../host/raceReports.ts';
import { CLASSIC } from '../race/LevelState.ts';
import { race } from '../race/Race.ts';
import { modelFile, modelName } from '../runner/files.ts';
import { chooseRivals } from '../runner/rivals.ts';
import { Global } from '../save/Global.ts';
import { showRace } from '../screens/raceScreens.ts';
import { ALL_SOUNDS, SoundFile } from '../sound/files.ts';
import { soundRace } from '../sound/raceSounds.ts';
import { GameData, TABLE_FILES } from '../tables/GameData.ts';
import { GameConfig, PUiFile } from './GameConfig.ts';
import { closeLoadingScreen, openLoadingScreen, showProgress } from './loadingScreen.ts';
import { wireScene } from './wireScene.ts';

const MAIN_SCENE = 'res/EngineScene_MainScene/Conventional/MainScene.ls';

/** Parts of the game that some hosts load apart. */
const SUB_PACKAGES = ['res'];
/** What everything else waits for. */
const FIRST = [...TABLE_FILES, PUiFile.atlas0, PUiFile.txt, MAIN_SCENE, modelFile('moves')];
/** Share of the loading bar that pictures and sounds take; the scene takes the rest. */
const SMALL_FILES = 0.2;

const firstPieces = () => courseAt(rowOf(Global.level, CLASSIC)).pieces.map(modelFile);

const playerFile = () => modelFile(modelName(Global.SkinIndex + 1));

/** From the page's first moment to the start line. */
export class Main {
  /** What everybody wears at the first start line. */
  private looks: string[] = [];

  async start(): Promise<void> {
    Global.readScore();
    this.looks = [playerFile(), ...chooseRivals()];
    const first = [...FIRST, ...this.looks];
    await openGame({ ...GameConfig, game: 'runner', background: '#88cdff', first });
    qgTools.ScreenAdaptation(GameConfig);
    await openLoadingScreen();
    await bringParts(SUB_PACKAGES);
    // The tables tell which pieces the first course has: these come beside everything else.
    await this.LoadLevelConfig();
    void loader.load(firstPieces(), { optional: true });
    await this.PreloadingRes();
    await this.onload3DRes();
    this.onLoadSceneComplete();
  }

  private async PreloadingRes(): Promise<void> {
    const progress = (share: number) => showProgress(share * SMALL_FILES);
    await loader.need([PUiFile.atlas0, PUiFile.txt], progress);
  }

  private async LoadLevelConfig(): Promise<void> {
    await loader.need(TABLE_FILES);
    GameData.loadGameData();
    console.log('加载时间LevelConfig: ', Date.now() - Global.startTime);
  }

  private async onload3DRes(): Promise<void> {
    const progress = (share: number) => showProgress(SMALL_FILES + share * (1 - SMALL_FILES));
    // Who can't be dressed comes as somebody else, and the first shore of all is always there.
    const looks = loader.load([...this.looks, ...shoreFilesOf(Global.level)], { optional: true });
    await loader.need([MAIN_SCENE, ...firstPieces()], progress);
    await looks;
    // The race can begin without its sounds; they join in when they are there, the music last.
    const files = [...loader.listed(ALL_SOUNDS), SoundFile.putong, SoundFile.richang];
    loader.load(files, { optional: true });
    // Somebody has to run, whatever becomes of his own clothes.
    if (!loader.get(playerFile())) await loader.need([modelFile(modelName(1))]);
  }

  private onLoadSceneComplete(): void {
    console.log('加载时间mainScene: ', Date.now() - Global.startTime);
    showProgress(1);
    uiRoot();
    addPackage(PUiFile.Package);
    wireScene(takeScene(MAIN_SCENE));
    // Who hears what happens in a race, one after the other.
    race.once('built', null, closeLoadingScreen);
    showRace();
    soundRace();
    reportRace();
    timers.once(1, this, this.loadFirstLevel);
  }

  private loadFirstLevel(): void {
    showWorld(Global.mainScene);
    LevelController.instance.newloadLevel(Global.level, CLASSIC);
  }
}
