import { DAILY, type LevelKind } from '../race/LevelState.ts';
import { CHALLENGES, FIRST_CHALLENGE } from '../save/daily.ts';
import { GameData } from '../tables/GameData.ts';
import type { LevelData } from '../tables/rows.ts';
import { Util } from '../tool/Util.ts';
import { Vector3 } from '../tool/Vector3.ts';

/** How many classic courses there are. Behind them the table has one for each daily challenge. */
export const classicCourses = () => GameData.LevelDataList.length - CHALLENGES;
/** Players who have raced them all get random ones, but none of the first. */
const FIRST_AGAIN = 10;

/** A row of the course table, read. */
export interface Course {
  pieces: string[];
  /** One for each piece, then the finish. */
  places: Vector3[];
  cameraSpeeds: number[];
  rivals: string;
}

export function rowOf(level: number, kind: LevelKind): number {
  const classic = classicCourses();
  if (kind === DAILY) return classic + level - FIRST_CHALLENGE;
  return level < classic ? level : Util.getRandomInt(FIRST_AGAIN, classic - 1);
}

export const courseAt = (row: number): Course => courseOf(GameData.LevelDataList[row]!);

export function courseOf({ LevelData, PosString, CameraSpeed, AiDataId }: LevelData): Course {
  return {
    pieces: split(LevelData),
    places: split(PosString).map(placeOf),
    cameraSpeeds: split(CameraSpeed).map(Number),
    rivals: AiDataId,
  };
}

const split = (text = ''): string[] => (text ? text.split('_') : []);

/** The table counts x the other way. */
function placeOf(text: string): Vector3 {
  const [x = 0, y = 0, z = 0] = text.split(',').map(Number);
  return new Vector3(x === 0 ? 0 : -x, y, z);
}
