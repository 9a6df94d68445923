import { GameGlobals } from '../../state/GameGlobals.ts';
import { GameTables } from '../../tables/GameTables.ts';

/** What the customer wishes in the step that is played, from 1. */
export function wishOf(step: number): number {
  const { _curData: level, nCurFinger } = GameGlobals;
  return level?.Task[step === GameTables.State_Swear ? 0 : nCurFinger] ?? 1;
}

/** Points for a choice that she wished: a whole level gives 100. */
export function getTaskScore(step: number): number {
  const wishes = GameGlobals._curData?.Task.length ?? 1;
  const isPolish = step === GameTables.State_Swear;
  if (wishes <= 1) return isPolish ? 100 : 0;
  return isPolish ? 40 : 60 / (wishes - 1);
}
