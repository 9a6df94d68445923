import { storage } from '../../../engine/storage.ts';
import { recordOf } from '../publisher/config/values.ts';

/** The value under a name, or nothing; a damaged one counts as none. */
export function getStorageSync(key: string): unknown {
  try {
    return JSON.parse(storage.get(key) ?? 'null') ?? undefined;
  } catch {
    return undefined;
  }
}
export function setStorageSync(key: string, value: unknown): void {
  storage.set(key, JSON.stringify(value));
}

/** What was kept under a name less than `lifetime` ms ago. */
export function getCache(key: string, lifetime: number): Record<string, unknown> | undefined {
  const { value, time } = recordOf(getStorageSync(key));
  const age = Date.now() - Number(time);
  return typeof value === 'object' && age >= 0 && age < lifetime ? recordOf(value) : undefined;
}
export function setCache(key: string, value: object): void {
  setStorageSync(key, { value, time: Date.now() });
}
