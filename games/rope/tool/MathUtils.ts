import { chance } from '../../../engine/random.ts';

/** Chance and numbers; angles in degrees. Pledged. */
export class MathUtils {
  static readonly Deg2Rad = 0.0175;
  static readonly Rad2Deg = 57.2958;

  /** A real number from `min` up to but without `maxAddOne`. */
  static Random(min: number, maxAddOne: number): number {
    return (maxAddOne - min) * chance.next() + min;
  }

  /** A whole number from `min` up to but without `maxAddOne`. */
  static RandomInt(min: number, maxAddOne: number): number {
    return Math.floor(MathUtils.Random(min, maxAddOne));
  }

  /** A whole number from `min` up to but without `max`. */
  static randomRangeInt(min: number, max: number): number {
    return MathUtils.RandomInt(min, max);
  }

  /** True in so many of a hundred cases. */
  static RandomRatio(ratio: number): boolean {
    return ratio > MathUtils.RandomInt(0, 10000) * 0.01;
  }

  static RandomFromArray<Item>(list: readonly Item[]): Item | undefined {
    return list[MathUtils.RandomInt(0, list.length)];
  }

  /** One of a list, but not this one. */
  static RandomFromArrayUtilscept<Item>(list: readonly Item[], except: Item): Item | undefined {
    return MathUtils.RandomFromArray(list.filter((item) => item !== except));
  }

  /** So many of a list, each once, in the order in which they were drawn. */
  static RandomArrayFromArray<Item>(list: readonly Item[], count: number): (Item | undefined)[] {
    const left = [...list];
    return Array.from({ length: count }, () => left.splice(MathUtils.RandomInt(0, left.length), 1)[0]);
  }

  /** One of a list; the greater its weight, the likelier. */
  static RandomFromWithWeight<Item>(items: readonly Item[] | undefined, weights: readonly number[]) {
    if (!items || items.length === 0) return undefined;
    const drawn = MathUtils.Random(
      0,
      weights.reduce((sum, weight) => sum + weight, 0),
    );
    let sum = 0;
    for (const [at, item] of items.entries()) {
      sum += weights[at] ?? Number.NaN;
      if (drawn < sum) return item;
    }
    return items.at(-1);
  }

  static Clamp(value: number, min: number, max: number): number {
    if (value < min) return min;
    return Math.min(value, max);
  }

  static Clamp01(value: number): number {
    return MathUtils.Clamp(value, 0, 1);
  }

  static Lerp(from: number, to: number, t: number): number {
    return from + (to - from) * MathUtils.Clamp01(t);
  }

  /** 1 for zero, too. */
  static Sign(value: number): 1 | -1 {
    return value >= 0 ? 1 : -1;
  }

  static MoveTowards(current: number, target: number, maxDelta: number): number {
    if (Math.abs(target - current) <= maxDelta) return target;
    return current + Math.sign(target - current) * maxDelta;
  }

  /** `t` brought into the range from 0 to `length`. */
  static Repeat(t: number, length: number): number {
    return MathUtils.Clamp(t - Math.floor(t / length) * length, 0, length);
  }

  /** The shortest way from one angle to another. */
  static DeltaAngle(current: number, target: number): number {
    const turn = MathUtils.Repeat(target - current, 360);
    return turn > 180 ? turn - 360 : turn;
  }

  static MoveTowardsAngle(current: number, target: number, maxDelta: number): number {
    const turn = MathUtils.DeltaAngle(current, target);
    if (-maxDelta < turn && turn < maxDelta) return target;
    return MathUtils.MoveTowards(current, current + turn, maxDelta);
  }

  /** How many digits stand before the point. */
  static GetNumCount(n: number): number {
    let count = 0;
    for (let left = n; left > 0; left = Math.floor(left / 10)) count++;
    return count;
  }

  static ToHex(n: number): string {
    return n.toString(16);
  }

  static IsSimilar(a: number, b: number): boolean {
    return a === b;
  }
}
