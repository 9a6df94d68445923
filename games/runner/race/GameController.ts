import type { Object3D } from 'three';
import { setActive } from '../../../engine/script/life.ts';
import { Script } from '../../../engine/script/Script.ts';
import { SpotMoment } from '../../../sdk/index.ts';
import { CameraController } from '../camera/CameraController.ts';
import { LevelController } from '../course/LevelController.ts';
import { Global } from '../save/Global.ts';
import { PUiPanel_Name } from '../screens/names.ts';
import { UiManager } from '../screens/UiManager.ts';
import { AudioController } from '../sound/AudioController.ts';
import { SoundFile } from '../sound/files.ts';
import { GameData } from '../tables/GameData.ts';
import { UnlockShopType, UnlockType } from '../tables/kinds.ts';
import { TouchController } from '../touch/TouchController.ts';
import { CLASSIC, DAILY, LevelState } from './LevelState.ts';
import { type DailyRewards, dailyRewards, payDailyRewards } from './rewards.ts';

/** Gold for a classic race: on first place, and otherwise. */
const GOLD_FOR_WIN = 100;
const GOLD_FOR_RACE = 50;

/** The referee: opens the menu when a course is built, starts the race, pays and reports its end. */
export class GameController extends Script<Object3D> {
  static instance: GameController;
  static levelState = LevelState.Initing;

  /** A tap may start the race. */
  waitingForTap = false;
  /** The daily prizes by challenge, 100 to 111. */
  specialLevelData = new Map<number, DailyRewards>();

  override onAwake(): void {
    GameController.instance = this;
    this.specialLevelData = dailyRewards();
  }

  /** A course has been built: the menu opens over it. */
  startGame(): void {
    GameController.levelState = LevelState.Waiting;
    this.waitingForTap = true;
    if (Global.Spray) setActive(Global.Spray, true);
    UiManager.instance().OpenUi(PUiPanel_Name.Panel_MainMenu);
    UiManager.instance()
      .GetPanel(PUiPanel_Name.Panel_MainMenu)
      ?.SetLevelId(Global.level + 1);
    AudioController.instance.playBgMusic(isDaily() ? SoundFile.richang : SoundFile.putong);
    console.log('加载时间startGame: ', Date.now() - Global.startTime);
  }

  isPlayerGame(): boolean {
    return GameController.levelState === LevelState.Playing;
  }

  /** The start tap; only the first counts. */
  OnTapPerformed(): void {
    if (!this.waitingForTap || GameController.levelState === LevelState.Shopint) return;
    this.waitingForTap = false;
    UiManager.instance().GetPanel(PUiPanel_Name.Panel_MainMenu)?.startPlay();
  }

  /** Everybody runs. */
  startPlayerGame(): void {
    CameraController.instance.SetCameraAngle(5, 1.486, 0, 5);
    CameraController.instance.show('race');
    TouchController.instance.Activate();
    GameController.levelState = LevelState.Playing;
    for (const runner of Global.runners) runner.startMove();
    if (isDaily()) tavoSdk?.onGameStart('挑战', Global.specialLevel);
    else tavoSdk?.onGameStart('经典', Global.level + 1);
  }

  /** Builds the classic course that is next. */
  LevelEnd(): void {
    LevelController.instance.newloadLevel(Global.level, CLASSIC);
  }

  /** Builds today's daily course. */
  specialLevel(): void {
    LevelController.instance.newloadLevel(Global.specialLevel, DAILY);
  }

  /** The player has come in: pays, reports and shows the result. */
  LevelComplete(): void {
    this.GameOver();
    if (isDaily()) this.endDaily();
    else this.endClassic();
    Global.saveScore();
  }

  GameOver(): void {
    GameController.levelState = LevelState.GameOver;
    CameraController.instance.show('result');
    TouchController.instance.Deactivate();
  }

  /** Gives the player all items that his level has earned. */
  ShopUnlock(): void {
    for (const kind of [UnlockType.StoreIndex, UnlockType.DanceIndex, UnlockType.StoreType]) {
      GameData.shopDataDic[kind].slice(0, 28).forEach((item, index) => {
        const earned = item.unlockShopType === UnlockShopType.level && item.UseVar <= Global.level + 1;
        if (earned) Global.Unlock(kind, index);
      });
    }
  }

  private endClassic(): void {
    this.closeMenu();
    // The result shows the level that was raced, and the gold from before the race.
    UiManager.instance().OpenUi(PUiPanel_Name.Panel_End_mode1);
    tavoSdk?.showSpot(SpotMoment.result);
    if (LevelController.instance.playerRanking === 1) {
      Global.level++;
      Global.Gold += GOLD_FOR_WIN;
      tavoSdk?.onGameSuccess();
    } else {
      tavoSdk?.onGameFail();
      Global.Gold += GOLD_FOR_RACE;
    }
  }

  private endDaily(): void {
    const percent = Global.AddRanking(Global.specialLevel, LevelController.instance.playerRanking);
    Global.specialGold = percent / 100;
    UiManager.instance().OpenUi(PUiPanel_Name.Panel_End_mode2);
    tavoSdk?.showSpot(SpotMoment.result);
    tavoSdk?.onGameSuccess();
    const rewards = this.specialLevelData.get(Global.specialLevel);
    if (rewards) payDailyRewards(rewards);
    this.closeMenu();
  }

  private closeMenu(): void {
    UiManager.instance().GetPanel(PUiPanel_Name.Panel_MainMenu)?.CloseUi();
  }
}

function isDaily(): boolean {
  return LevelController.instance.mlevelType === DAILY;
}
