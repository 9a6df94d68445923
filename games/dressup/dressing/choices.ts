import type { Ware } from '../save/wares.ts';
import { gState } from '../tables/gState.ts';
import type { LevelInfo } from '../tables/LevelData.ts';

/** What is chosen in a panel: when, how many there are, and the id in a look that says which. */
interface Choice {
  state: gState;
  count: number;
  id: Exclude<keyof LevelInfo, 'level'>;
}

/** The choices of a run, in their order. */
export const CHOICES: Record<Ware, Choice> = {
  special: { state: gState.CLOTH_CHOOSE, count: 12, id: 'modelId' },
  color: { state: gState.SPRAY_CHOOSE, count: 10, id: 'colorId' },
  pattern: { state: gState.BRUSH_CHOOSE, count: 10, id: 'patternId' },
  jewelry: { state: gState.JEWELRY_CHOOSE, count: 10, id: 'jewelryId' },
};

/** What is chosen in a state, if anything is. */
export const wareOf = (state: gState) =>
  (Object.keys(CHOICES) as Ware[]).find((ware) => CHOICES[ware].state === state);
