import { storage } from '../../../engine/storage.ts';

/** How the store tells kinds of values apart: lists and null count as objects. */
export function kindOf(value: unknown): string {
  return typeof value;
}

/**
 * Reads a storage entry that holds one value as JSON. An entry of another kind than the fallback is
 * replaced by it. Since null is an object, a missing entry answers null where an object is asked for.
 */
export function readWhole<Value>(entry: string, fallback: Value): Value | null {
  const value = parse(entry);
  if (kindOf(value) === kindOf(fallback)) return value as Value | null;
  put(entry, fallback);
  return fallback;
}

/** Writes a storage entry at once. Nothing, 0, false and empty text are kept as a missing entry. */
export function writeWhole(entry: string, value: unknown): void {
  if (parse(entry) !== value) put(entry, value);
}

function put(entry: string, value: unknown): void {
  if (value) storage.set(entry, JSON.stringify(value));
  else storage.remove(entry);
}

function parse(entry: string): unknown {
  try {
    return JSON.parse(storage.get(entry) || 'null');
  } catch {
    return null;
  }
}
