import type { Object3D } from 'three';
import { setActive } from '../../../engine/script/life.ts';
import { Script } from '../../../engine/script/Script.ts';
import { CameraController } from '../camera/CameraController.ts';
import { FOLLOWS, RACE_VIEW } from '../camera/views.ts';
import { LevelController } from '../course/LevelController.ts';
import { placesAhead } from '../runner/places.ts';
import { Global } from '../save/Global.ts';
import { writeNumber } from '../save/texts.ts';
import { GameData } from '../tables/GameData.ts';
import { UnlockShopType, UnlockType } from '../tables/kinds.ts';
import { TouchController } from '../touch/TouchController.ts';
import { type DailyRewards, dailyRewards, payDailyRewards } from './dailyCups.ts';
import { CLASSIC, DAILY, LevelState } from './LevelState.ts';
import { goldFor } from './pay.ts';
import { race } from './Race.ts';

/** Share of the way at which the last rivals catch up. */
const CATCH_UP_AT = 0.4;

/** The referee: says when a race may start, starts it, and pays at its end. */
export class GameController extends Script<Object3D> {
  static instance: GameController;

  static get levelState(): LevelState {
    return race.state;
  }
  static set levelState(state: LevelState) {
    race.state = state;
  }

  /** A tap may start the race. */
  waitingForTap = false;
  /** The daily prizes by challenge, 100 to 111. */
  specialLevelData = new Map<number, DailyRewards>();

  override onAwake(): void {
    GameController.instance = this;
    this.specialLevelData = dailyRewards();
  }

  /** A course has been built. */
  startGame(): void {
    race.state = LevelState.Waiting;
    this.waitingForTap = true;
    if (Global.Spray) setActive(Global.Spray, true);
  }

  /** Pledged. */
  isPlayerGame(): boolean {
    return race.isOn;
  }

  /** The start tap; only the first counts. */
  OnTapPerformed(): void {
    if (!this.waitingForTap || race.state === LevelState.Shopint) return;
    this.waitingForTap = false;
    race.emit('tapped');
  }

  /** Everybody runs. */
  startPlayerGame(): void {
    CameraController.instance.SetCameraAngle(RACE_VIEW.back, RACE_VIEW.up, 0, FOLLOWS);
    CameraController.instance.show('race');
    TouchController.instance.Activate();
    race.state = LevelState.Playing;
    for (const runner of Global.runners) runner.startMove();
    race.emit('started');
  }

  /** Builds the classic course that is next. */
  LevelEnd(): void {
    LevelController.instance.newloadLevel(Global.level, CLASSIC);
  }

  /** Builds today's daily course. */
  specialLevel(): void {
    LevelController.instance.newloadLevel(Global.specialLevel, DAILY);
  }

  /**
   * His place is certain: who leaves the page before the result keeps what he has earned, or his daily run. Each save
   * until then writes over it: it is kept anew.
   */
  keepResult(): void {
    if (!this.isBehindLine) return;
    if (race.isDaily) Global.holdDailyRun();
    else for (const [key, value] of Object.entries(this.earned())) writeNumber(key, value);
  }

  /** The player has come in. The result shows the level that was raced, and the gold from before. */
  LevelComplete(): void {
    this.GameOver();
    this.countDaily();
    race.emit('finished');
    this.pay();
    race.emit('paid');
    Global.saveScore();
  }

  /** Whoever leaves the race behind the line has run it: he sees no result, but gets what it pays. */
  payLeaver(): void {
    if (!this.isBehindLine) return;
    race.state = LevelState.GameOver;
    this.countDaily();
    this.pay();
    Global.saveScore();
  }

  GameOver(): void {
    race.state = LevelState.GameOver;
    CameraController.instance.show(race.isDaily ? 'dailyResult' : 'result');
    TouchController.instance.Deactivate();
  }

  /**
   * Once in a race, when the player has come far enough, the last two rivals come in again ahead of him.
   * Whom he sees stays where he is.
   */
  keepTogether(): void {
    const { player } = Global;
    if (player.m_isAiF || race.way <= CATCH_UP_AT) return;
    player.m_isAiF = true;
    const spots = placesAhead();
    for (const rival of Global.playerEnemyList) {
      const spot = { 6: spots[1], 5: spots[0] }[rival.m_RankingNum];
      const isUnseen = rival.owner.position.z < CameraController.instance.owner.position.z;
      if (spot && isUnseen) rival.owner.position.copy(spot);
    }
    // Nobody reads for a moment that he leads.
    player.finish.updatePlace();
  }

  /** Gives the player all items that his level has earned. Pledged. */
  ShopUnlock(): void {
    for (const kind of [UnlockType.StoreIndex, UnlockType.DanceIndex, UnlockType.StoreType]) {
      GameData.shopDataDic[kind].slice(0, 28).forEach((item, index) => {
        const earned = item.unlockShopType === UnlockShopType.level && item.UseVar <= Global.level + 1;
        if (earned) Global.Unlock(kind, index);
      });
    }
  }

  /** The player has run, and sees no result yet. */
  private get isBehindLine(): boolean {
    return race.isOn && Global.player.isvictory;
  }

  /** A daily run is used up, and its place brings the prizes nearer. */
  private countDaily(): void {
    if (!race.isDaily) return;
    Global.spendDailyRun();
    const before = Global.GetRanking(Global.specialLevel);
    const percent = Global.AddRanking(Global.specialLevel, race.place);
    race.percentWon = percent - before;
    Global.specialGold = percent / 100;
  }

  private pay(): void {
    if (race.isDaily) {
      const rewards = this.specialLevelData.get(Global.specialLevel);
      if (rewards) payDailyRewards(rewards);
    } else Object.assign(Global, this.earned());
  }

  /** The level and gold that a classic race leads to. */
  private earned(): Record<'level' | 'Gold', number> {
    const { level, Gold } = Global;
    return { level: race.place === 1 ? level + 1 : level, Gold: Gold + goldFor(race.place) };
  }
}
