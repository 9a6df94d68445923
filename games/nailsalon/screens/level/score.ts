import { GameGlobals } from '../../state/GameGlobals.ts';
import { GameTables } from '../../tables/GameTables.ts';
import { choicePicture } from '../../tables/paths.ts';
import { ALL_WISHES, POLISH_SHARE } from '../../tables/pay.ts';

/** What the customer wishes in the step that is played, from 1. */
export function wishOf(step: number): number {
  const { _curData: level, nCurFinger } = GameGlobals;
  return level?.Task[step === GameTables.State_Swear ? 0 : nCurFinger] ?? 1;
}

/** All that she wishes in this level, or has been happy with instead, and whether she has got it. */
export function allWishes(): { picture: string; isMet: boolean }[] {
  const { _curData: level, missedSteps, otherGifts } = GameGlobals;
  if (!level) return [];
  const steps = [...level.GameState.entries()].filter(([, step]) => GameTables.choices[step]);
  return steps.map(([at, step], nth) => ({
    picture: choicePicture(step, otherGifts[at + 1] ?? level.Task[nth]!, level),
    isMet: !missedSteps.includes(at + 1),
  }));
}

/** What it adds to the level's coins when she gets what she wished. */
export function getTaskScore(step: number): number {
  const wishes = GameGlobals._curData?.Task.length ?? 1;
  const isPolish = step === GameTables.State_Swear;
  if (wishes <= 1) return isPolish ? ALL_WISHES : 0;
  return isPolish ? POLISH_SHARE : (ALL_WISHES - POLISH_SHARE) / (wishes - 1);
}
