import type { Recipe } from '../../../../tools/art/recipe.ts';
import { tableFile } from './files.ts';
import type { HotelTables } from './rows.ts';
import { TABLES } from './tables.ts';

/** Writes each of the hotel's tables into a file of its own. */
export const hotelTables: Recipe = {
  name: 'hotel tables',
  from: ['.'],
  make: () =>
    Object.fromEntries(
      Object.entries(TABLES).map(([name, rows]) => [
        tableFile(name as keyof HotelTables),
        JSON.stringify(rows),
      ]),
    ),
};
