import { storage } from '../../../engine/storage.ts';

/** Reads a saved number; what is absent, empty or no number counts as `fallback`. */
export function readNumber(key: string, fallback = 0): number {
  const text = storage.get(key);
  const value = text ? Number(text) : Number.NaN;
  return Number.isFinite(value) ? value : fallback;
}

/** Reads a saved count. Nobody has half a level, less than nothing, or more than can be counted on. */
export function readCount(key: string): number {
  const count = Math.floor(readNumber(key));
  return count > 0 && Number.isSafeInteger(count) ? count : 0;
}

export function writeNumber(key: string, value: number): void {
  storage.set(key, String(value));
}
