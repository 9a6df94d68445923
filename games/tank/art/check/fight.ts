import { MathUtils, type Object3D } from 'three';
import { Simulation } from '../../../../engine/bodies/solver/index.ts';
import { isActive } from '../../../../engine/script/life.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { moveBodies } from '../../../../engine/world/solid/contacts.ts';
import type { LevelDirector } from '../../battle/LevelDirector.ts';
import { placeOf } from '../../battle/space.ts';
import { openRealLevel } from '../../battle/testing/realLevel.ts';
import { UserStore } from '../../save/UserStore.ts';
import { type Happening, Happenings } from './Happenings.ts';
import { LetGo } from './LetGo.ts';
import { type Habits, Marksman } from './marksmen.ts';
import { Sightings } from './Sightings.ts';

/** How a battle went. */
export interface Fight {
  won: boolean;
  /** From the start to its end, and to the last shot. */
  seconds: number;
  shoots: number;
  shots: number;
  /** What is left of the player's 500. */
  health: number;
  /** Enemies that were left. */
  left: number;
  /** The longest time, in seconds, in which there was nobody whom the player could have aimed at. */
  alone: number;
  /** Damage by those who had not been in the picture yet. */
  unseen: number;
  /** Shots that were let go with an enemy under the crosshair. */
  shotsAt: LetGo['shotsAt'];
  /** What happened that only some levels have. */
  happened: ReadonlySet<Happening>;
}

/** The aim turns so far to each side, in degrees. */
export const TURNS = 30;

/** Nobody plays longer, in seconds, if nothing else is said. */
const LONGEST = 120;

/**
 * Lets somebody play a level to its end, without waiting for a clock. Who has no habits does nothing. `activeLevel` is
 * how far the player has come: those who have seen all levels meet more enemies.
 */
export async function fight(
  number: number,
  habits?: Habits,
  { activeLevel = number, longest = LONGEST }: { activeLevel?: number; longest?: number } = {},
): Promise<Fight> {
  UserStore.userData = { activeLevel };
  const { level, screens, end } = await openRealLevel(number);
  // Pieces fall as they do on a new page, whoever has fought before.
  const bodies = new Simulation();
  moveBodies((share) => bodies.step(share));
  level.gameStart();
  clock.step(5);
  const marksman = habits && new Marksman(level, habits);
  const sightings = new Sightings(level);
  const letGo = new LetGo(level);
  const happenings = new Happenings(level);
  let [seconds, alone, waits, shots, shoots] = [0, 0, 0, 0, 0];
  for (; screens.opened.length === 0 && seconds < longest; seconds += 1 / 60) {
    marksman?.play(screens.gameUI.shown.cover);
    sightings.look();
    clock.step();
    happenings.look();
    if (marksman && marksman.shots > shots) {
      shots = marksman.shots;
      shoots = seconds;
    }
    waits = level.npcs.length === 0 || level.npcs.some((unit) => isInReach(level, unit)) ? 0 : waits + 1 / 60;
    alone = Math.max(alone, waits);
  }
  const result = {
    won: screens.opened[0] === 'Box',
    seconds: Math.round(seconds),
    shoots,
    shots: marksman?.shots ?? 0,
    health: Math.max(level.player!.selfHealth, 0),
    left: level.npcs.length,
    alone,
    unseen: sightings.unseen,
    shotsAt: letGo.shotsAt,
    happened: happenings.seen,
  };
  end();
  return result;
}

function isInReach(level: LevelDirector, unit: Object3D): boolean {
  if (!isActive(unit)) return false;
  const way = placeOf(unit).sub(placeOf(level.scene.mainCameraTranslate));
  return Math.abs(MathUtils.radToDeg(Math.atan2(way.x, way.z))) < TURNS;
}
