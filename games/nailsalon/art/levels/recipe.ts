import type { Recipe } from '../../../../tools/art/recipe.ts';
import { RECORDS } from './records.ts';

/** The table in which the game looks its levels up. */
export const levels: Recipe = {
  name: 'levels',
  from: [],
  make: () => ({ 'res/level/leveldata.json': JSON.stringify(RECORDS) }),
};
