import type { PointData } from 'pixi.js';
import { rnd, seedRandom } from './random.ts';

const DEGREE = Math.PI / 180;

/** Random numbers and angles. Angles are degrees. Pledged. */
export class UtilMath {
  readonly rnd = rnd;
  readonly seedRandom = seedRandom;

  /** A whole number from `min` to `max`; both ends come half as often as the others. */
  static randomInt(min: number, max: number): number {
    return Math.round(UtilMath.randRange(min, max));
  }

  static randRange(min: number, max: number): number {
    return Math.random() * (max - min) + min;
  }

  /** A whole number from `min` to `max`, all equally likely. */
  static randRangeInt(min: number, max: number): number {
    return Math.floor(UtilMath.randRange(min, max + 1));
  }

  static randRangeArray<Item>(list: readonly Item[]): Item | undefined {
    return list[UtilMath.randRangeInt(0, list.length - 1)];
  }

  /** So many different whole numbers between two others, in random order; all of them when there are not so many. */
  static getRandNumForRange(least: number, max: number, count: number): number[] {
    const left = Array.from({ length: max - least + 1 }, (_, at) => least + at);
    const drawn: number[] = [];
    while (drawn.length < count && left.length > 0)
      drawn.push(...left.splice(UtilMath.randRangeInt(0, left.length - 1), 1));
    return drawn;
  }

  static Clamp(value: number, min: number, max: number): number {
    return Math.max(Math.min(value, max), min);
  }

  randomInt(min: number, max: number): number {
    return UtilMath.randomInt(min, max);
  }

  randomNumber(min: number, max: number): number {
    return UtilMath.randRange(min, max);
  }

  /** At most `number`, on both sides of 0. */
  randomBetween(number: number): number {
    return number - this.randomNumber(0, 2 * number);
  }

  /** A random point on a circle round the origin. */
  randomCircle(radius: number): PointData {
    const angle = Math.random() * 360;
    return { x: radius * this.cos(angle), y: radius * this.sin(angle) };
  }

  sin(angle: number): number {
    return Math.sin(angle * DEGREE);
  }
  cos(angle: number): number {
    return Math.cos(angle * DEGREE);
  }
  tan(angle: number): number {
    return Math.tan(angle * DEGREE);
  }
  angle2Radian(angle: number): number {
    return angle * DEGREE;
  }
  radian2Angle(radian: number): number {
    return radian / DEGREE;
  }

  /** The direction from one point to another. */
  angle(start: PointData, end: PointData): number {
    return this.angle1(start.x, start.y, end.x, end.y);
  }
  angle1(startX: number, startY: number, endX: number, endY: number): number {
    return this.radian2Angle(Math.atan2(endY - startY, endX - startX));
  }
}
