/*
 * Checks that an answer of "no" ends the asking only once nothing is missing.
 */
import { expect, test } from 'vitest';
import { stopAsking } from './notice.ts';
import { openAnew } from './openAnew.ts';

test('the player is asked as long as anything is missing, though something else has come', async () => {
  const isAsked = () => document.querySelector('.load-notice') !== null;
  let isMissing = true;
  const over = openAnew(() => isMissing);
  stopAsking();
  await expect.poll(isAsked).toBe(true);
  // Set before the answer, or `openAnew` would ask again.
  isMissing = false;
  stopAsking();
  await over;
  expect(isAsked()).toBe(false);
});
