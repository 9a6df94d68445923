/*
 * Checks that a vector given back more than once sits in the free list once.
 */
import { expect, test } from 'vitest';
import { GamePool } from './GamePool.ts';

test('a vector that is given back twice is lent once, and begins at zero', () => {
  const vector = GamePool.getV3().set(1, 2, 3);
  GamePool.recycleV3(vector, vector);
  GamePool.recycleV3(vector);
  const again = GamePool.getV3();
  expect(again).toBe(vector);
  expect(again.toArray()).toEqual([0, 0, 0]);
  // The list is empty again, so this one is new.
  expect(GamePool.getV3()).not.toBe(vector);
  expect(GamePool.getV2().toArray()).toEqual([0, 0]);
});
