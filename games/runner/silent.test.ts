import { expect, it, vi } from 'vitest';
import { seen } from '../../engine/testing/seen.ts';
import { race } from './race/Race.ts';
import { Global } from './save/Global.ts';
import { openGame, pass, tap } from './testing/game.ts';
import { playOn } from './testing/plain.ts';
import '../../engine/testing/longPlay.ts';

/** A plain player needs fewer acts from one result to the next. */
const MOST_ACTS = 80;

it('races on, in both kinds of race, when the network answers nothing from the first menu on', async () => {
  const ask = window.fetch;
  let isSilent = false;
  vi.spyOn(window, 'fetch').mockImplementation((...request) =>
    isSilent ? new Promise(() => {}) : ask(...request),
  );
  race.once('built', null, () => {
    isSilent = true;
  });
  await openGame();
  // The way back to the hall is there, too.
  expect(seen('fastWebSubReturnBtn')).toBeTruthy();
  const results: string[] = [];
  race.on('paid', null, () => results.push(race.isDaily ? 'daily' : 'classic'));
  const finish = async () => {
    const { length } = results;
    for (let act = 0; results.length === length && act < MOST_ACTS; act++) {
      playOn();
      await new Promise((next) => setTimeout(next));
    }
  };
  Global.level = 5;
  for (let nth = 0; nth < 3; nth++) await finish();
  // He wins, and the courses that would follow never come.
  expect(Global.level).toBe(8);
  while (!seen('btn_richang')) playOn();
  tap('btn_richang');
  await vi.waitUntil(() => {
    pass(0.5);
    return race.isDaily;
  });
  await finish();
  await finish();
  expect(results).toEqual(['classic', 'classic', 'classic', 'daily', 'classic']);
});
