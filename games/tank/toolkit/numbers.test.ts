/*
 * Checks the helpers for numbers, weeks, stacks and machine ids against exact values, several of
 * them just where a week or a layer turns over.
 */
import { expect, it } from 'vitest';
import { getMechineTypeIndexById, getMechineUuidByType } from './machines.ts';
import { getDayHMTime, getStackOffset, getWeekOfYear, toNotationNumber } from './numbers.ts';

it('writes large numbers and long times in short', () => {
  // 45_999 gives 45.9K, since further digits are cut off and not rounded; below 1000 the number
  // itself comes back, not a string.
  expect([999, 1250, 45_999, 3_480_000].map(toNotationNumber)).toEqual([999, '1.2K', '45.9K', '3.4M']);
  expect([59, 93_784].map(getDayHMTime)).toEqual(['0天0:0:59', '1天2:3:4']);
});

it('counts weeks from the first Monday after New Year', () => {
  // 2024 began with a Monday, 2025 with a Wednesday.
  expect(getWeekOfYear(new Date(2024, 0, 9))).toBe(2);
  expect(getWeekOfYear(new Date(2025, 0, 7))).toBe(2);
  expect(getWeekOfYear(new Date(2025, 0, 14))).toBe(3);
});

it('stacks things in columns, rows and layers', () => {
  const stack = { columns: 2, rows: 3, apart: { x: 1, y: 10, z: 100 } };
  // Two columns by three rows fill a layer with six, so index 6 starts the next one at y 10.
  expect([0, 1, 2, 5, 6].map((nth) => getStackOffset(nth, stack))).toEqual([
    { x: 0, y: 0, z: 0 },
    { x: 1, y: 0, z: 0 },
    { x: 0, y: 0, z: 100 },
    { x: 1, y: 0, z: 200 },
    { x: 0, y: 10, z: 0 },
  ]);
});

it('finds what a machine belongs to by its id', () => {
  expect([0, 1, 3].map((type) => getMechineUuidByType('1203', type))).toEqual(['1000', '1200', '1203']);
  expect([1, 3, 7].map((type) => getMechineTypeIndexById('1203', type))).toEqual([2, 3, 0]);
});
