import { chance } from '../../../engine/random.ts';

/** Any number from `least` up to `most`. */
export function between(least: number, most: number): number {
  return least + chance.next() * (most - least);
}

/** Any number up to `most`, to either side. */
export const toEitherSide = (most: number): number => between(-most, most);
