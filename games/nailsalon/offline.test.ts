/*
 * Plays a hand through to its result with every fetch failing, and checks that none was even
 * tried.
 */
import { expect, it, vi } from 'vitest';
import { breathe } from '../../common/testing/breathe.ts';
import { seen } from '../../engine/testing/seen.ts';
import { clock } from '../../engine/time/Clock.ts';
import { GameGlobals } from './state/GameGlobals.ts';
import { openGame } from './testing/game.ts';
import { playOn } from './testing/plain.ts';
import '../../engine/testing/longPlay.ts';

const MOST_ACTS = 300;

it('whoever loses the network while she treats a hand sees the whole result', async () => {
  await openGame();
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  const playUntil = async (isSo: () => unknown) => {
    // Giving up after so many acts doesn't fail by itself; the check for the view below does.
    for (let act = 0; !isSo() && act < MOST_ACTS; act++) {
      playOn();
      await breathe();
    }
  };
  await playUntil(() => GameGlobals.bStart);
  // The network goes only once play has begun, so whatever loads earlier may still use it.
  const asked = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('There is no network'));
  await playUntil(() => seen('ShowOffView'));
  expect(Boolean(seen('ShowOffView'))).toBe(true);
  expect(asked.mock.calls.map(([url]) => url)).toEqual([]);
});
