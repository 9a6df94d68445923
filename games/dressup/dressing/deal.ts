import { FREE_SLOTS } from './rules.ts';

/** Lays out the ids 1 to `count` in order, but for the target, which changes places with one of the first. */
export function deal(count: number, target: number): number[] {
  const items = Array.from({ length: count }, (_, at) => at + 1);
  const slot = Math.floor(Math.random() * FREE_SLOTS);
  items[target - 1] = slot + 1;
  items[slot] = target;
  return items;
}
