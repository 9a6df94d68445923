import { DAILY, type LevelKind } from '../race/LevelState.ts';
import { GameData } from '../tables/GameData.ts';
import type { LevelData } from '../tables/rows.ts';
import { Util } from '../tool/Util.ts';
import { Vector3 } from '../tool/Vector3.ts';

/** How many classic courses there are. */
export const MAX_LEVEL = 50;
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
  if (kind === DAILY) return level - 50;
  return level < MAX_LEVEL ? level : Util.getRandomInt(FIRST_AGAIN, MAX_LEVEL - 1);
}

export function courseAt(row: number): Course {
  const { LevelData, PosString, CameraSpeed, AiDataId } = GameData.LevelDataList[row] as LevelData;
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
