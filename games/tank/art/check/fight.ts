import { clock } from '../../../../engine/time/Clock.ts';
import { openRealLevel } from '../../battle/testing/realLevel.ts';
import { type Habits, Marksman } from './marksmen.ts';

/** How a battle went. */
export interface Fight {
  won: boolean;
  /** From the start to its end. */
  seconds: number;
  shots: number;
  /** What is left of the player's 500. */
  health: number;
  /** Enemies that were left. */
  left: number;
}

/** Nobody plays longer, in seconds. */
const LONGEST = 120;

/** Lets somebody play a level to its end, without waiting for a clock. Who has no habits does nothing. */
export async function fight(number: number, habits?: Habits): Promise<Fight> {
  const { level, screens, end } = await openRealLevel(number);
  level.gameStart();
  clock.step(5);
  const marksman = habits && new Marksman(level, habits);
  let seconds = 0;
  for (; screens.opened.length === 0 && seconds < LONGEST; seconds += 1 / 60) {
    marksman?.play();
    clock.step();
  }
  const result = {
    won: screens.opened[0] === 'Box',
    seconds: Math.round(seconds),
    shots: marksman?.shots ?? 0,
    health: Math.max(level.player!.selfHealth, 0),
    left: level.npcs.length,
  };
  end();
  return result;
}
