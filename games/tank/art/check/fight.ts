import { MathUtils, type Object3D } from 'three';
import { isActive } from '../../../../engine/script/life.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import type { LevelDirector } from '../../battle/LevelDirector.ts';
import { placeOf } from '../../battle/space.ts';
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
  /** The longest time, in seconds, in which there was nobody whom the player could have aimed at. */
  alone: number;
}

/** The aim turns so far to each side, in degrees. */
export const TURNS = 30;

/** Nobody plays longer, in seconds. */
const LONGEST = 120;

/** Lets somebody play a level to its end, without waiting for a clock. Who has no habits does nothing. */
export async function fight(number: number, habits?: Habits): Promise<Fight> {
  const { level, screens, end } = await openRealLevel(number);
  level.gameStart();
  clock.step(5);
  const marksman = habits && new Marksman(level, habits);
  let [seconds, alone, waits] = [0, 0, 0];
  for (; screens.opened.length === 0 && seconds < LONGEST; seconds += 1 / 60) {
    marksman?.play();
    clock.step();
    waits = level.npcs.length === 0 || level.npcs.some((unit) => isInReach(level, unit)) ? 0 : waits + 1 / 60;
    alone = Math.max(alone, waits);
  }
  const result = {
    won: screens.opened[0] === 'Box',
    seconds: Math.round(seconds),
    shots: marksman?.shots ?? 0,
    health: Math.max(level.player!.selfHealth, 0),
    left: level.npcs.length,
    alone,
  };
  end();
  return result;
}

function isInReach(level: LevelDirector, unit: Object3D): boolean {
  if (!isActive(unit)) return false;
  const way = placeOf(unit).sub(placeOf(level.scene.mainCameraTranslate));
  return Math.abs(MathUtils.radToDeg(Math.atan2(way.x, way.z))) < TURNS;
}
