import type { Ware } from '../save/wares.ts';
import { COLORS, JEWEL_NAMES, PATTERN_NAMES } from '../tables/choices.ts';
import { gState } from '../tables/gState.ts';
import type { LevelInfo } from '../tables/LevelData.ts';
import { ModelData } from '../tables/ModelData.ts';

/** What is chosen in a panel: when, how many there are, the id in a look that says which, and what players call it. */
interface Choice {
  state: gState;
  count: number;
  id: Exclude<keyof LevelInfo, 'level'>;
  word: string;
}

/** The choices of a run, in their order. */
export const CHOICES: Record<Ware, Choice> = {
  special: { state: gState.CLOTH_CHOOSE, count: ModelData.length, id: 'modelId', word: '款式' },
  color: { state: gState.SPRAY_CHOOSE, count: COLORS.length, id: 'colorId', word: '颜色' },
  pattern: { state: gState.BRUSH_CHOOSE, count: PATTERN_NAMES.length, id: 'patternId', word: '花纹' },
  jewelry: { state: gState.JEWELRY_CHOOSE, count: JEWEL_NAMES.length, id: 'jewelryId', word: '饰品' },
};

export const WARES = Object.keys(CHOICES) as Ware[];

/** The longest list of choices has so many. */
export const MOST = Math.max(...Object.values(CHOICES).map(({ count }) => count));

/** What is chosen in a state, if anything is. */
export const wareOf = (state: gState) => WARES.find((ware) => CHOICES[ware].state === state);
