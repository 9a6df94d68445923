import { loader } from '../../../engine/load/loader.ts';
import { UnlockType } from './kinds.ts';
import { type AIData, type LevelData, type NameData, type RoadData, type ShopData, shopRow } from './rows.ts';

const FOLDER = 'res/subpackage/GameData/';

/** The files that the tables are read from, in the order in which they are loaded. */
export const TABLE_FILES = [
  'RoadData',
  'AIData',
  'LevelData',
  'ShopTypeData',
  'ShopIndexData',
  'ShopDanceData',
  'NameData',
].map((name) => `${FOLDER}${name}.json`);

/** The rows of a loaded table. A table that is missing or broken is empty, and says so. */
function rowsOf<Row>(name: string, list: string): Row[] {
  const table = loader.get<Record<string, Row[]>>(`${FOLDER}${name}.json`);
  const rows = table?.[list];
  if (Array.isArray(rows)) return rows;
  console.error(`The table ${name} has no ${list}.`);
  return [];
}

/** The game's tables, for the life of the page. */
export class GameData {
  static readonly RoadDataDic = new Map<string, RoadData>();
  static readonly AIDataDic = new Map<string, AIData>();
  static LevelDataList: LevelData[] = [];
  static nameDataList: NameData[] = [];
  /** The shop's items by category; an item's number is its place in the list. */
  static readonly shopDataDic: Record<UnlockType, ShopData[]> = {
    [UnlockType.StoreIndex]: [],
    [UnlockType.DanceIndex]: [],
    [UnlockType.StoreType]: [],
  };

  static loadGameData(): void {
    GameData.LoadData();
  }

  static LoadData(): void {
    for (const road of rowsOf<RoadData>('RoadData', 'RoadDataList'))
      GameData.RoadDataDic.set(road.RoadID, road);
    for (const rival of rowsOf<AIData>('AIData', 'AIDataList')) GameData.AIDataDic.set(rival.ID, rival);
    GameData.LevelDataList = rowsOf<LevelData>('LevelData', 'LevelDataList');
    console.log('LevelDataList length:', GameData.LevelDataList.length);
    const shop = (name: string) => rowsOf<Record<string, unknown>>(name, 'ShopDataList').map(shopRow);
    GameData.shopDataDic[UnlockType.StoreType] = shop('ShopTypeData');
    GameData.shopDataDic[UnlockType.StoreIndex] = shop('ShopIndexData');
    GameData.shopDataDic[UnlockType.DanceIndex] = shop('ShopDanceData');
    GameData.nameDataList = rowsOf<NameData>('NameData', 'namelist');
  }
}
