import { LocalStore } from '../save/LocalStore.ts';

const isUpTo = (most: number) => (value: unknown) =>
  Number.isInteger(value) && Number(value) >= 0 && Number(value) <= most;

/** Kept lists by their keys. One that is missing, too short or damaged stays as it is in `now`. */
export function keptLists(
  name: string,
  now: Record<number, number[]>,
  most: number,
): Record<number, number[]> {
  const kept = LocalStore.getJson(name);
  return Object.fromEntries(
    Object.entries(now).map(([key, list]) => {
      const found = kept[key];
      const fits = Array.isArray(found) && found.length === list.length && found.every(isUpTo(most));
      return [key, fits ? (found as number[]) : list];
    }),
  );
}

/** The same for single numbers. */
export function keptNumbers(name: string, now: Record<number, number>, most: number): Record<number, number> {
  const kept = LocalStore.getJson(name);
  return Object.fromEntries(
    Object.entries(now).map(([key, number]) => [key, isUpTo(most)(kept[key]) ? Number(kept[key]) : number]),
  );
}
