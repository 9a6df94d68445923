import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SdkCache } from '../store/SdkCache.ts';
import { freshSdk } from '../testing/fixtures.ts';
import { SdkUtils } from './SdkUtils.ts';
import { TimerOp } from './TimerOp.ts';
import { TxtOp } from './TxtOp.ts';

beforeEach(() => {
  vi.useFakeTimers();
  freshSdk();
});
afterEach(() => vi.useRealTimers());

test.each([
  [[23, 7], 0, true],
  [[23, 7], 23, true],
  [[23, 7], 8, false],
  [[9, 19], 19, true],
])('hours %j hold %i: %s', (hours, hour, inside) => {
  expect(SdkUtils.checkInTimePeriod(hours, hour)).toBe(inside);
});

test('a day begins at midnight, not after a day', () => {
  const time = (...parts: [number, number, number, number]) => new Date(...parts).getTime();
  expect(SdkUtils.dateChange(time(2023, 11, 31, 23), time(2024, 0, 1, 0))).toBe(true);
  expect(SdkUtils.dateChange(time(2024, 0, 1, 8), time(2024, 0, 1, 20))).toBe(false);
});

test('draws that may not repeat a value end even if there is no other', () => {
  expect(Array.from({ length: 50 }, () => SdkUtils.randomItem(['a', 'b', 'c'], 'b'))).not.toContain('b');
  expect(SdkUtils.randomItem(['a'], 'a')).toBe('a');
  expect(SdkUtils.randomInt(3, 4, 3)).toBe(3);
});

test('days are counted, not visits', () => {
  vi.setSystemTime(new Date(2024, 0, 1));
  const first = [SdkUtils.getActivateNumDay(), SdkUtils.getActivateNumDay()];
  vi.setSystemTime(new Date(2024, 0, 3));
  expect([...first, SdkUtils.getActivateNumDay()]).toEqual([1, 1, 2]);
});

test.each(['null', '{', '{"num":"x","date":0}'])('the count of days begins anew when %s was kept', (kept) => {
  SdkCache.setItem('sdk_activate_day', kept);
  expect(SdkUtils.getActivateNumDay()).toBe(1);
});

test.each([
  [99999, '99999'],
  [123456, '123.5k'],
  [1234567, '1.23M'],
])('%i is short for %s', (value, text) => {
  expect(TxtOp.setNumSize(value)).toBe(text);
});

test('a countdown stops at zero', () => {
  expect(TimerOp.CountDownMinSecGetStr(90, Date.now() - 15_500)).toBe('01:14');
  expect(TimerOp.CountDownMinSecGetStr(60, Date.now() - 61_000)).toBe('00:00');
});
