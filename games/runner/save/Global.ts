import type { Object3D } from 'three';
import { stage } from '../../../engine/stage/stage.ts';
import { storage } from '../../../engine/storage.ts';
import type { World } from '../../../engine/world/World.ts';
import type { Stage } from '../course/Stage.ts';
import type { Player } from '../runner/Player.ts';
import { SPEED_UP_PROP } from '../runner/speeds.ts';
import { UnlockType } from '../tables/kinds.ts';
import { Util } from '../tool/Util.ts';
import type { Vector3 } from '../tool/Vector3.ts';
import { addPercent, challengeOf, readPercent } from './daily.ts';
import { firstOwned, isSold, OWNED, readOwned, readWorn, withItem } from './owned.ts';
import { readCount, readNumber, writeNumber } from './texts.ts';
import { tryOut } from './tryOut.ts';

/** What the daily reset sets back: last score, paid tiers, and the free run. */
const DAILY_KEYS = ['specialGold', 'specialGold1', 'specialGold2', 'specialGold3', 'mianfei'] as const;

/** A daily run that was paid for takes the place of the free one; a day that begins meanwhile brings its own. */
enum PaidRun {
  none = 0,
  insteadOfFree = 1,
  besideFree = 2,
}

/** The state of the whole game: what is saved, and what the race and the screens share. */
export class Global {
  static Gold = 0;
  /** The classic level to play next, from 0; players see one more. */
  static level = 0;
  static SkinIndex = 0;
  /** The equipped back spray. */
  static SkinType = 0;
  /** The equipped hand trail. */
  static DanceIndex = 0;
  static StoreIndexList = '';
  static DanceIndexList = '';
  static StoreTypeList = '';

  /** Today's daily challenge, 100 to 111. Under this name the save keeps the day of the month that it follows from. */
  static specialLevel = 100;
  /** The last daily result, 0 to 1. */
  static specialGold = 0;
  /** 1 once today's gold for the reward tier was paid. */
  static specialGold1 = 0;
  static specialGold2 = 0;
  static specialGold3 = 0;
  /** 1 once today's free daily run was used ("mianfei": free of charge). */
  static mianfei = 0;
  /** A daily run waits that was paid for, or that has begun with the offers before it. */
  static paidRun = PaidRun.none;
  /** The day of the month of the last daily reset. */
  static nowTimeNum = 0;

  static speedUpProp = 0;
  static jumptimes = 0;

  static player: Player;
  static playerEnemyList: Player[] = [];
  static playerNum = 0;
  /** All who race, the player last; nobody before the first course is built. */
  static get runners(): Player[] {
    return Global.player ? [...Global.playerEnemyList, Global.player] : [];
  }
  /** The pieces of the course that stands now, in order. */
  static stageArray: Stage[] = [];
  /** Where rivals start on this course, by their numbers. */
  static EnemyPosList: Vector3[] = [];

  static mainScene: World;
  static sceneRoot: Object3D;
  /** Worlds of the 3D previews in screens: the shop's, the menu's, and one that stays dark. */
  static UiScene: World;
  static UiSubScene: World;
  static UiSubScene1: World;
  /** The splash at the start line, seen while a race is prepared. */
  static Spray: Object3D | undefined;

  /** The older way to hosts is off. */
  static isSdk = false;
  /** Pledged. */
  static isEndGame = false;
  static readonly startTime = Date.now();

  /** Reads the save; whatever is missing or damaged begins anew. */
  static readScore(): void {
    Global.SkinIndex = readWorn('SkinIndex', UnlockType.StoreIndex);
    Global.level = readCount('level');
    for (const field of DAILY_KEYS) Global[field] = Math.max(readNumber(field), 0);
    Global.paidRun = readNumber('paidRun');
    if (Global.paidRun !== PaidRun.none) Global.mianfei = 0;
    Global.checkDay(readNumber('specialLevel'));
    Global.SkinType = readWorn('SkinType', UnlockType.StoreType);
    Global.DanceIndex = readWorn('DanceIndex', UnlockType.DanceIndex);
    Global.Gold = readCount('Gold');
    Global.StoreIndexList = readOwned(UnlockType.StoreIndex);
    Global.DanceIndexList = readOwned(UnlockType.DanceIndex);
    Global.StoreTypeList = readOwned(UnlockType.StoreType);
    tryOut.read();
  }

  /** Begins a new day for the daily challenge when the day of the month has changed since `lastDay`. */
  static checkDay(lastDay: number): void {
    const today = Util.getDateNum();
    if (lastDay !== today) {
      writeNumber('specialLevel', today);
      for (const key of DAILY_KEYS) {
        Global[key] = 0;
        writeNumber(key, 0);
      }
      if (Global.paidRun !== PaidRun.none) Global.keepDailyRuns(0, PaidRun.besideFree);
    }
    Global.specialLevel = challengeOf(today);
    Global.nowTimeNum = today;
  }

  /** Looks at the calendar; tells when another day has begun since it was looked at last. */
  static newDay(): boolean {
    const before = Global.nowTimeNum;
    if (Util.getDateNum() !== before) Global.checkDay(before);
    return Global.nowTimeNum !== before;
  }

  /** Another run of the daily challenge was paid for, perhaps by a late video while one is held. */
  static payDailyRun(): void {
    const isOnlyOne = Global.mianfei !== 0 && Global.paidRun === PaidRun.none;
    Global.keepDailyRuns(0, isOnlyOne ? PaidRun.insteadOfFree : PaidRun.besideFree);
    stage.events.emit('saved');
  }

  /** A daily run begins that costs nothing any more: the free one first, since the other outlasts the day. */
  static useDailyRun(): void {
    if (Global.paidRun === PaidRun.besideFree) Global.keepDailyRuns(0, PaidRun.insteadOfFree);
    else Global.keepDailyRuns(1, PaidRun.none);
  }

  /** Keeps a run for who leaves the page before he has run. */
  static holdDailyRun(): void {
    Global.keepDailyRuns(Global.mianfei, Global.mianfei === 0 ? PaidRun.besideFree : PaidRun.insteadOfFree);
  }

  /** He runs: only another run still waits, such as a late video may bring meanwhile. */
  static spendDailyRun(): void {
    const left = Global.mianfei === 0 ? PaidRun.insteadOfFree : PaidRun.none;
    if (Global.paidRun > left) Global.keepDailyRuns(Global.mianfei, left);
  }

  private static keepDailyRuns(mianfei: number, paidRun: PaidRun): void {
    Object.assign(Global, { mianfei, paidRun });
    writeNumber('mianfei', mianfei);
    writeNumber('paidRun', paidRun);
  }

  /** Saves, and tells it: what is open shows what the player has now. */
  static saveScore(): void {
    for (const field of ['SkinIndex', 'SkinType', 'DanceIndex', 'Gold', 'level', 'specialGold'] as const)
      writeNumber(field, Global[field]);
    for (const list of ['StoreIndexList', 'StoreTypeList', 'DanceIndexList'] as const)
      storage.set(list, Global[list]);
    stage.events.emit('saved');
  }

  /** Makes an item the player's own, and saves. */
  static Unlock(kind: UnlockType, index: number): void {
    const { key, length } = OWNED[kind];
    const field = key as 'StoreIndexList';
    if (Global.IsUnlock(kind, index) || !isSold(kind, index)) return;
    Global[field] = withItem(Global[field].padEnd(length, '0'), index);
    Global.saveScore();
  }

  /** 1 for an item that the player owns, else 0. */
  static IsUnlock(kind: UnlockType, index: number): 0 | 1 {
    return Global[OWNED[kind].key as 'StoreIndexList'][index] === '1' ? 1 : 0;
  }

  /** Counts a video that was watched for an item; `item` is category × 100 + number. */
  static AddVideoNum(item: number): void {
    writeNumber(`VideoNum${item}`, Global.GetVideoNum(item) + 1);
    stage.events.emit('saved');
  }

  static GetVideoNum(item: number): number {
    return readNumber(`VideoNum${item}`);
  }

  static AddRanking(challenge: number, place: number): number {
    return addPercent(challenge, place);
  }

  static GetRanking(challenge: number): number {
    return readPercent(challenge);
  }

  /** Counts a jump of the player towards the next speed-up prop. */
  static jumpAddProp(): void {
    if (Global.speedUpProp >= SPEED_UP_PROP.most) return;
    Global.jumptimes++;
    if (Global.jumptimes >= SPEED_UP_PROP.jumps) {
      Global.jumptimes = 0;
      Global.speedUpProp++;
    }
    stage.events.emit('updateSpeedUpItem');
  }

  static clearSpeedUpProp(): void {
    Global.jumptimes = 0;
    Global.speedUpProp = 0;
    stage.events.emit('updateSpeedUpItem');
  }

  /** Holds all runners still, or lets them go on. */
  static PlayerControl(isMove = true): void {
    for (const runner of Global.runners) {
      if (isMove) runner.kaishi();
      else runner.zhanting();
    }
  }

  /** Sets the whole save back to a new player's. Pledged. */
  static DeBugsaveScore(): void {
    tryOut.forget();
    for (let challenge = 100; challenge < 120; challenge++) writeNumber(`Ranking${challenge}`, 0);
    writeNumber('specialLevel', 0);
    Global.keepDailyRuns(0, PaidRun.none);
    for (const key of DAILY_KEYS) {
      Global[key] = 0;
      writeNumber(key, 0);
    }
    Global.level = Global.SkinIndex = Global.SkinType = Global.DanceIndex = Global.Gold = 0;
    Global.StoreIndexList = firstOwned(OWNED[UnlockType.StoreIndex]);
    Global.DanceIndexList = firstOwned(OWNED[UnlockType.DanceIndex]);
    Global.StoreTypeList = firstOwned(OWNED[UnlockType.StoreType]);
    Global.saveScore();
  }
}
