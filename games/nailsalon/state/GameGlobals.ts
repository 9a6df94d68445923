import { dayDiff } from '../../../common/toolkit/dayDiff.ts';
import { loader } from '../../../engine/load/loader.ts';
import { sound } from '../../../engine/sound/sound.ts';
import { storage } from '../../../engine/storage.ts';
import { LocalStore } from '../save/LocalStore.ts';
import { NAIL_SHAPES, namesOf } from '../tables/choices.ts';
import { GameTables, ToolState } from '../tables/GameTables.ts';
import { LEVEL_TABLE, type LevelRecord, type LevelTable } from '../tables/LevelRecord.ts';
import { freshChoices, freshLevel, freshTools } from './fresh.ts';
import { keptLists, keptNumbers } from './kept.ts';

const SHAPES = namesOf(NAIL_SHAPES);
/** Level records, as long as their table hasn't come. */
const LEVELS = 40;
/** Late levels, which are offered on trial once the showpieces at the end have been. */
const [LATE_FROM, SHOWPIECES] = [25, 7];
const TREMBLE_MS = 100;

/** What outlasts a level. */
class Lasting {
  // The way through the levels.
  /** The level record that is played now or next. */
  static nCurScene = 1;
  /** How many level records there are. */
  static get nTotalScene(): number {
    const table = loader.get<LevelTable>(LEVEL_TABLE);
    return table ? Object.keys(table).length : LEVELS;
  }
  /** The level as players count: it goes on when all records have been played. */
  static nShowScene = 1;
  /** 1 when all records have been played in their order. */
  static nPassGame = 0;
  static _curData: LevelRecord | undefined;
  /** A level was given up. */
  static bClickReset = false;

  // Levels on trial, for a video.
  static nTryuseScene = 1;
  /** Offers of today. */
  static nTryUseCount = 1;
  /** A level has been started on this device before. */
  static notfirstGameTry = false;
  /** The weekday on which the offers were last counted anew. */
  static _tempDay = -1;

  // Menu and shop.
  /** A screen has been asked for and is not closed yet. */
  static bBtnClicked = false;
  static readonly nTotalCoins = 1000;
  /** The tool that is selected in the shop, from 0. */
  static nCurUsing = 0;
  /** The tools of each kind, each by its `ToolState`. */
  static shopTools = freshTools();
  /** The tool of each kind that the salon uses, from 0. */
  static shopSelect: Record<number, number> = { 1: 0, 2: 0, 3: 0, 4: 0 };
  /** For the steps that let choose: 1 for each choice that is free. */
  static tUnlockData = freshChoices();

  /** A node's name for the shape of this level's nails. */
  static getNailNodeName(prefix: string): string {
    return prefix + (SHAPES[GameGlobals.sNailShape] ?? SHAPES[0]!);
  }

  /** Whether the nail at this place among the hand's nails is worked on by itself. */
  static findFinger(childIndex: number): boolean {
    return (GameGlobals._curData?.DrawAt ?? []).slice(0, GameGlobals.nDrawLen).includes(childIndex);
  }

  /** The next level to offer on trial: first the showpieces, later any of the late ones. */
  static getUseLevel(): number {
    const { nTryUseCount: count, nTotalScene: last } = GameGlobals;
    if (count <= SHOWPIECES) return last + 1 - count;
    return LATE_FROM + Math.floor(Math.random() * (last - LATE_FROM));
  }

  static getJson(key: string): Record<string, unknown> {
    return LocalStore.getJson(key);
  }
  static setJson(key: string, value: unknown): void {
    LocalStore.setJson(key, value);
  }

  /** Plays a file of the game's music folder, once. Pledged. */
  static PlaySound(name: string): void {
    sound.play(`res/music/${name}`);
  }
  /** Lets the phone tremble for a moment, where the page can. Pledged. */
  static vibration(): void {
    navigator.vibrate?.(TREMBLE_MS);
  }
  /** Calendar days from one time to another. Pledged. */
  static dayDiff(from: number | Date, to: number | Date): number {
    return dayDiff(from, to);
  }

  /** Takes over what was kept. What is missing or damaged stays as it is. */
  static GetCacheData(): void {
    const globals = GameGlobals;
    globals.nPassGame = count('PassGame') ?? globals.nPassGame;
    globals.nCurUsing = count('nCurSelect') ?? globals.nCurUsing;
    globals.shopTools = keptLists('ShopTools', globals.shopTools, ToolState.owned);
    globals.shopSelect = keptNumbers('ShopSelect', globals.shopSelect, GameTables.ToolType);
    if (globals.nPassGame === 0) {
      globals.nCurScene = count('CurScene') || globals.nCurScene;
    }
    globals.nShowScene = count('ShowScene') || globals.nCurScene;
    globals.tUnlockData = keptLists('UnlockData', globals.tUnlockData, 1);
    globals.countOffers();
    if (storage.get('lusen-notfirstGameTry')) globals.notfirstGameTry = true;
  }

  /** Offers on trial are counted anew on each weekday. */
  private static countOffers(): void {
    const globals = GameGlobals;
    const today = new Date().getDay();
    globals._tempDay = count('TempDay') ?? globals._tempDay;
    if (globals._tempDay === today) {
      // Older versions wrote the number in quotes, and this one goes on with it.
      globals.nTryUseCount = count('TryCount') || globals.nTryUseCount;
      return;
    }
    globals._tempDay = today;
    globals.nTryUseCount = 1;
    storage.remove('TryCount');
    storage.set('TempDay', String(today));
  }
}

/** How the game stands at the moment. Salon, painters and screens read and write it. */
export const GameGlobals = Object.assign(Lasting, freshLevel());

/** A kept whole number, with or without quotes round it. */
function count(key: string): number | undefined {
  const digits = /^"?(\d{1,9})"?$/.exec(storage.get(key) ?? '')?.[1];
  return digits === undefined ? undefined : Number(digits);
}
