/*
 * Checks when the SDK's memory reaches the storage and what it answers when an entry is missing or
 * unusable. The clock is faked for each test, so the gathering time passes only when a test
 * advances it. Expectations about writing look into the storage itself, because the cache would
 * answer from memory.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { storage } from '../../../engine/storage.ts';
import { PlatformBase } from '../host/PlatformBase.ts';
import { clearData } from '../services/host.ts';
import { state } from '../state.ts';
import { freshSdk } from '../testing/fixtures.ts';
import { SdkCache } from './SdkCache.ts';

const ENTRY = '$sdk$_def';
const stored = () => JSON.parse(storage.get(ENTRY) ?? 'null');

beforeEach(() => {
  vi.useFakeTimers();
  freshSdk();
});
afterEach(() => vi.useRealTimers());

test('values are written together 20 ms after the first change', () => {
  const write = vi.spyOn(storage, 'set');
  // The first change starts the timer and later ones don't restart it, so turns 0 to 9 end in one
  // write holding 9.
  for (let turn = 0; turn < 10; turn++) SdkCache.setItem('turn', turn);
  vi.advanceTimersByTime(19);
  expect(write).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(write).toHaveBeenCalledTimes(1);
  expect(stored()).toEqual({ turn: 9 });
  write.mockRestore();
});

test('what the last moments have changed is written when the page is left', () => {
  SdkCache.setItem('level', 7);
  // No time is advanced here: the page's listener has to write by itself.
  dispatchEvent(new Event('pagehide'));
  expect(stored()).toEqual({ level: 7 });
});

test.each([
  ['nothing', null],
  ['broken text', '{"sound":'],
  ['a plain value', '7'],
])('%s in the storage reads as an empty memory, which is then repaired', (_, text) => {
  // Must precede the first read, which parses the entry once and keeps the result.
  if (text !== null) storage.set(ENTRY, text);
  expect(SdkCache.getItem('coins', 0)).toBe(0);
  vi.advanceTimersByTime(20);
  expect(stored()).toEqual({ coins: 0 });
});

test('a value of another kind than expected gives way to the expected one', () => {
  SdkCache.setItem('openid', 5);
  expect(SdkCache.getItem('openid', '')).toBe('');
  // The first read has put the empty text in place of 5, so this one finds the right kind.
  expect(SdkCache.getItem('openid', '')).toBe('');
});

test('an entry of its own is read and written at once; nothing, 0 and false mean that it is missing', () => {
  const read = <Value>(fallback: Value) => SdkCache.getItem(undefined, fallback, 'own');
  expect(read(false)).toBe(false);
  // The missing entry parses to null, which counts as an object like the fallback, so null comes
  // back and nothing is stored.
  expect(read({})).toBe(null);
  expect(storage.get('own')).toBe(null);
  expect(read(1)).toBe(1);
  expect(storage.get('own')).toBe('1');
  SdkCache.setItem(undefined, 0, 'own');
  expect(storage.get('own')).toBe(null);
  storage.set('own', 'not JSON');
  expect(read('')).toBe('');
});

test('clearing all data leaves nothing behind that would be written back', () => {
  state.sdk = new PlatformBase();
  storage.set('runner-gold', '120');
  SdkCache.setItem('level', 7);
  clearData();
  // Lets a write that was still waiting for level 7 show itself.
  vi.advanceTimersByTime(20);
  expect(storage.keys()).toEqual([]);
  expect(SdkCache.getItem('level', 0)).toBe(0);
});
