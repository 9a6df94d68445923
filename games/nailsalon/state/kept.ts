import { LocalStore } from '../save/LocalStore.ts';

const isUpTo =
  (most: number) =>
  (value: unknown): value is number =>
    Number.isInteger(value) && Number(value) >= 0 && Number(value) <= most;

/**
 * Kept lists by their keys, laid entry by entry over how they are `now`: lists grow with the game, and a damaged
 * entry costs no other one. 0 is what the player hasn't got, so there `now` counts. What another version knew beyond
 * today's end stays.
 */
export function keptLists(
  name: string,
  now: Record<number, number[]>,
  most: number,
): Record<number, number[]> {
  const kept = LocalStore.getJson(name);
  const isSound = isUpTo(most);
  return Object.fromEntries(
    Object.entries(now).map(([key, list]) => {
      const found: unknown = kept[key];
      const had: unknown[] = Array.isArray(found) ? found : [];
      const entry = (_: unknown, at: number) => (isSound(had[at]) && had[at]) || (list[at] ?? 0);
      return [key, Array.from({ length: Math.max(list.length, had.length) }, entry)];
    }),
  );
}

/** The same for single numbers, each up to the end of its list. */
export function keptNumbers(
  name: string,
  now: Record<number, number>,
  lists: Readonly<Record<number, readonly unknown[]>>,
): Record<number, number> {
  const kept = LocalStore.getJson(name);
  return Object.fromEntries(
    Object.entries(now).map(([key, number]) => {
      const isIn = isUpTo(lists[Number(key)]!.length - 1);
      return [key, isIn(kept[key]) ? kept[key] : number];
    }),
  );
}
