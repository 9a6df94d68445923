import { loader } from '../../../../engine/load/loader.ts';
import { tableFile } from './files.ts';
import type { HotelTables } from './rows.ts';

const NAMES = [
  'zoneData',
  'roomData',
  'toiletData',
  'cleanData',
  'receptionData',
  'parkingData',
  'storeroomData',
  'eventData',
] as const satisfies (keyof HotelTables)[];

/** The hotel's tables, each by the ids of facilities or events. They are empty until they have been loaded. */
export class ConfigTables {
  static zoneData: HotelTables['zoneData'] = {};
  static roomData: HotelTables['roomData'] = {};
  static toiletData: HotelTables['toiletData'] = {};
  static cleanData: HotelTables['cleanData'] = {};
  static receptionData: HotelTables['receptionData'] = {};
  static parkingData: HotelTables['parkingData'] = {};
  static storeroomData: HotelTables['storeroomData'] = {};
  static eventData: HotelTables['eventData'] = {};

  /** Of weapons, which no hotel has: a game with a table of them puts it here. */
  static weaponData: Record<string, Record<string, unknown>> = {};

  /** Pledged. */
  static getWeaponDataByKey(key: string, field: string): unknown {
    return ConfigTables.weaponData[key]?.[field] ?? null;
  }

  /** Brings all of them. Without one there would be no signs: the hotel opens when they are there. */
  static async loadConfig(): Promise<boolean> {
    await loader.need(NAMES.map(tableFile));
    for (const name of NAMES) Object.assign(ConfigTables, { [name]: loader.get(tableFile(name)) });
    return true;
  }
}
