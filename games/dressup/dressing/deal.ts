import { FREE_SLOTS } from './rules.ts';

/** An id from 1 to `boundary` that a list doesn't have; -1 when it has them all. Pledged. */
export function getRandom(arr: readonly number[], boundary: number): number {
  const free = Array.from({ length: boundary }, (_, at) => at + 1).filter((id) => !arr.includes(id));
  return free[Math.floor(Math.random() * free.length)] ?? -1;
}

/** Lays out the ids 1 to `count` in order, but for the target, which changes places with one of the first. */
export function deal(count: number, target: number): number[] {
  const items = Array.from({ length: count }, (_, at) => at + 1);
  const slot = Math.floor(Math.random() * FREE_SLOTS);
  items[target - 1] = slot + 1;
  items[slot] = target;
  return items;
}
