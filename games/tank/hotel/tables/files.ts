/*
 * Builds a table's path from its key: roomData gives First/JsonDatas/roomData.json.
 */
import type { HotelTables } from './rows.ts';

export const tableFile = (name: keyof HotelTables): string => `First/JsonDatas/${name}.json`;
