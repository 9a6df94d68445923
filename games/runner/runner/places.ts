import { RISE_DEPTH } from '../course/rise.ts';
import { Global } from '../save/Global.ts';
import { Vector3 } from '../tool/Vector3.ts';
import type { Player } from './Player.ts';

const PLAYER_START = new Vector3(0, 6.1, -1.3);
/** For a rival whose place is missing in the course. */
const SPARE_START = new Vector3(0.5, 6.3, -1.3);
/** Rivals from this number on have their places in the course. */
const FIRST_ON_COURSE = 2;

/** He stands on a piece that comes out of the sea. */
export function risesWithCourse({ isEnemy, EnemyId }: Player): boolean {
  return isEnemy && EnemyId >= FIRST_ON_COURSE;
}

/** Where the last two come in again ahead of the player. On a course without two such places nobody does. */
export function placesAhead(): Vector3[] {
  const places = Global.stageArray[2]?.EnemyAutoPosList ?? [];
  return places.length < 2 ? [] : places;
}

/** Puts a runner on his place at the start. */
export function placeRunner(runner: Player): void {
  const start = runner.isEnemy ? (Global.EnemyPosList[runner.EnemyId] ?? SPARE_START) : PLAYER_START;
  runner.my_recoveryPos = start;
  runner.m_pos = start;
  const sunk = risesWithCourse(runner) ? RISE_DEPTH : 0;
  runner.owner.position.set(start.x, start.y - sunk, start.z);
}
