import { byteToString, stringToBytes } from './bytes.ts';
import { getDate, getNowDate } from './dates.ts';
import * as space from './space.ts';

/** Small helpers of the whole game. */
export class Util {
  static readonly stringToBytes = stringToBytes;
  static readonly byteToString = byteToString;
  static readonly getDate = getDate;
  static readonly getNowDate = getNowDate;
  static readonly Angle2 = space.Angle2;
  static readonly ProjectDistance = space.ProjectDistance;
  static readonly TransformPoint = space.TransformPoint;
  static readonly InverseTransformPoint = space.InverseTransformPoint;
  static readonly GetLowerLeft = space.GetLowerLeft;
  static readonly GetScreenScale = space.GetScreenScale;
  static readonly WorldToScreen2 = space.WorldToScreen2;
  static readonly ScreenToWorld = space.ScreenToWorld;

  /**
   * A whole number from `min` to `max`, both possible. The two ends come half as often as what lies
   * between: the prices and rewards of the game are tuned to that.
   */
  static getRandomInt(min: number, max: number): number {
    return min + Math.round(Math.random() * (max - min));
  }

  /** Today's day of the month, 1 to 31. */
  static getDateNum(): number {
    return new Date().getDate();
  }

  /** Takes everything out of a list and answers it in any order. Pledged. */
  static randStringList<Item>(list: Item[]): Item[] {
    const mixed: Item[] = [];
    while (list.length > 0) mixed.push(...list.splice(Math.floor(Math.random() * list.length), 1));
    return mixed;
  }
}
