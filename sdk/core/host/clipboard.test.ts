/*
 * Checks that a failed copy, whether `execCommand` answers false or throws, rejects without a
 * reason, takes the hidden field away again and gives the player's selection back.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakePage } from '../testing/fixtures.ts';
import { copyText } from './clipboard.ts';

afterEach(() => void vi.restoreAllMocks());

test.each([
  ['says no', () => false],
  [
    'throws',
    () => {
      throw new Error('not allowed');
    },
  ],
])('a browser that %s leaves the page as it was', async (_, copy) => {
  // Hands out the real selection, so that what `copyText` restores can be read from `window`.
  fakePage({ getSelection: () => window.getSelection() });
  const words = document.body.appendChild(document.createElement('p'));
  words.textContent = 'chosen by the player';
  window.getSelection()?.selectAllChildren(words);
  vi.spyOn(document, 'execCommand').mockImplementation(copy);
  await expect(copyText('code')).rejects.toBeUndefined();
  expect([document.querySelector('textarea'), String(window.getSelection())]).toEqual([
    null,
    words.textContent,
  ]);
  words.remove();
});
