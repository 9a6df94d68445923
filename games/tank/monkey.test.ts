import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { stage } from '../../engine/stage/stage.ts';
import { storage } from '../../engine/storage.ts';
import { clock } from '../../engine/time/Clock.ts';
import { timers } from '../../engine/time/Timers.ts';
import { CHESTS, DAY_GOLD, FREE_GOLD, TANK_PRICES, WIN_GOLD } from './save/pay.ts';
import { UserStore } from './save/UserStore.ts';
import { openGame } from './testing/game.ts';
import { Monkey } from './testing/Monkey.ts';

/** Everything that may come into the player's purse at once, or leave it. */
const PAYMENTS = new Set([
  FREE_GOLD,
  ...[1, 2, 3, 4, 5].map((times) => WIN_GOLD * times),
  ...DAY_GOLD.flatMap((gold) => [gold, gold * 2]),
  ...Array.from({ length: CHESTS.best[1] - CHESTS.gold[0] + 1 }, (_, more) => CHESTS.gold[0] + more),
  ...Object.values(TANK_PRICES).map((price) => -price),
]);

/** The SDK says so after a while in a page without a phone. */
const NO_PHONE = /^The SDK started without the bridge/;

/** The display, the day's gift over it, and the SDK's own. */
const AT_THE_START = new Set(['GameRun', 'Sign', 'sdkRoot']);

/** What went wrong, in the console or in the purse. */
const faults: string[] = [];

function watch(): void {
  for (const kind of ['error', 'warn'] as const)
    vi.spyOn(console, kind).mockImplementation((said: string) => NO_PHONE.test(said) || faults.push(said));
  const set = UserStore.setUserData.bind(UserStore);
  vi.spyOn(UserStore, 'setUserData').mockImplementation((key, value) => {
    const change = Number(value) - Number(UserStore.getUserData(key));
    if (key === 'gold' && !PAYMENTS.has(change)) faults.push(`${change} gold`);
    if (key === 'activeLevel' && change !== 1) faults.push(`${change} levels`);
    set(key, value);
  });
}

beforeAll(openGame, 60_000);
afterEach(() => vi.restoreAllMocks());

// To hunt for more, add seeds.
it.each([1, 2, 3])(
  'whatever monkey %i does, the game goes on, and nothing is left behind',
  {
    timeout: 90_000,
  },
  async (seed) => {
    const monkey = new Monkey(seed);
    watch();
    for (let battle = 0; battle < 2; battle++) {
      await monkey.play(250);
      await monkey.calmDown();
      expect(faults, monkey.diary.join('\n')).toEqual([]);
      expect([clock.scale, Reflect.get(timers, 'waiting')]).toEqual([1, []]);
      const left = stage.children.map(({ label }) => label).filter((name) => !AT_THE_START.has(name));
      expect(left).toEqual([]);
      expect(UserStore.getUserData('shopDatas').filter(({ isTrue }) => isTrue)).toHaveLength(1);
      expect(JSON.parse(storage.get('userData')!)).toEqual(UserStore.userData);
    }
  },
);
