import type { HotelTables } from './rows.ts';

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

  /** Takes over the tables. */
  static fill(tables: HotelTables): void {
    Object.assign(ConfigTables, tables);
  }
}
