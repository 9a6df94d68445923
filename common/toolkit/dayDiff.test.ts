/*
 * Checks that days are counted by local midnights rather than by elapsed hours, with numbers and
 * Date objects alike.
 */
import { expect, it, vi } from 'vitest';
import { dayDiff } from './dayDiff.ts';

/**
 * Months count from 0, so 2 is March.
 */
const at = (...when: [number, number, number, number, number]) => new Date(...when).getTime();

it.each([
  ['the same day', at(2026, 2, 3, 0, 1), at(2026, 2, 3, 23, 59), 0],
  ['a minute after midnight', at(2026, 2, 3, 23, 59), at(2026, 2, 4, 0, 1), 1],
  ['over a year', at(2025, 11, 31, 12, 0), at(2026, 0, 2, 1, 0), 2],
  ['an earlier day', at(2026, 2, 9, 0, 0), at(2026, 2, 3, 0, 0), -1],
])('counts calendar days: %s', (_, from, to, days) => {
  expect([dayDiff(from, to), dayDiff(new Date(from), new Date(to))]).toEqual([days, days]);
});

it('counts a day that is an hour short, because clocks were put forward', () => {
  // Midnights are 0 and 23 hours here; 23 / 24 is about 0.96, which rounds to 1 where rounding
  // down would give 0.
  const midnights = vi.spyOn(Date.prototype, 'setHours').mockImplementation(function (this: Date) {
    return this.getTime() === 1 ? 0 : 23 * 3_600_000;
  });
  expect(dayDiff(1, 2)).toBe(1);
  midnights.mockRestore();
});
