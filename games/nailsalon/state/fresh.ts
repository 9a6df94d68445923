import { FREE_POLISHES } from '../tables/choices.ts';
import { GameTables, ToolState } from '../tables/GameTables.ts';

// What a new player has.

/** The first tool of each kind. */
export const freshTools = (): Record<number, number[]> =>
  Object.fromEntries(
    Object.entries(GameTables.ToolType).map(([kind, { length }]) => [
      kind,
      Array.from({ length }, (_, at) => (at === 0 ? ToolState.inUse : ToolState.locked)),
    ]),
  );

/** For the steps that let choose: 1 for each choice that is free, which at first are some polishes. */
export const freshChoices = (): Record<number, number[]> =>
  Object.fromEntries(
    Object.entries(GameTables.choices).map(([step, length]) => {
      const free = Number(step) === GameTables.State_Swear ? FREE_POLISHES : 0;
      return [step, Array.from({ length }, (_, at) => (at < free ? 1 : 0))];
    }),
  );
