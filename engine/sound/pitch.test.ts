/*
 * Checks the speeds that sounds get: a series against a clock set by hand, shots against chance.
 */
import { expect, it, vi } from 'vitest';
import { climb, nextSpeed, vary } from './pitch.ts';

it('lets coins of one heap climb, and begins anew with the next heap', () => {
  const now = vi.spyOn(performance, 'now');
  climb('coin.ogg', 300);
  // The first three gaps stay below 300, so steps 0, 1 and 2 give 0, 2 and 5 half tones: 2^(5/12)
  // is 1.335. The gap of 650 starts anew.
  const speeds = [1000, 1100, 1350, 2000].map((time) => {
    now.mockReturnValue(time);
    return nextSpeed('coin.ogg');
  });
  expect(speeds).toEqual([1, expect.closeTo(1.122, 3), expect.closeTo(1.335, 3), 1]);
});

it('lets shots differ a little, and leaves tunes as they are', () => {
  vary(['shot.ogg']);
  const shots = Array.from({ length: 20 }, () => nextSpeed('shot.ogg'));
  expect(new Set(shots).size).toBeGreaterThan(10);
  for (const speed of shots) expect(Math.abs(speed - 1)).toBeLessThan(0.08);
  expect(nextSpeed('fanfare.ogg')).toBe(1);
});
