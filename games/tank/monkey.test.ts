import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { hearFaults } from '../../common/testing/faults.ts';
import { stage } from '../../engine/stage/stage.ts';
import { storage } from '../../engine/storage.ts';
import { clock } from '../../engine/time/Clock.ts';
import { timers } from '../../engine/time/Timers.ts';
import { placeOf } from './battle/space.ts';
import { begin, shootAt } from './battle/testing/marksman.ts';
import { CHESTS, DAY_GOLD, FREE_GOLD, TANK_PRICES, WIN_GOLD } from './save/pay.ts';
import { UserStore } from './save/UserStore.ts';
import { nextBattle } from './screens/nextBattle.ts';
import { level, levelStands, openGame, pass } from './testing/game.ts';
import { Monkey } from './testing/Monkey.ts';

/** Everything that may come into the player's purse at once, or leave it. */
const PAYMENTS = new Set([
  FREE_GOLD,
  ...[1, 2, 3, 4, 5].map((times) => WIN_GOLD * times),
  ...DAY_GOLD.flatMap((gold) => [gold, gold * 2]),
  ...Array.from({ length: CHESTS.best[1] - CHESTS.gold[0] + 1 }, (_, more) => CHESTS.gold[0] + more),
  ...Object.values(TANK_PRICES).map((price) => -price),
]);

/** The display, the day's gift over it, and the SDK's own. */
const AT_THE_START = new Set(['GameRun', 'Sign', 'sdkRoot']);

/** What went wrong, in the console or in the purse. */
const faults: string[] = [];

function watch(): void {
  hearFaults(faults);
  const set = UserStore.setUserData.bind(UserStore);
  vi.spyOn(UserStore, 'setUserData').mockImplementation((key, value) => {
    const change = Number(value) - Number(UserStore.getUserData(key));
    if (key === 'gold' && !PAYMENTS.has(change)) faults.push(`${change} gold`);
    if (key === 'activeLevel' && change !== 1) faults.push(`${change} levels`);
    set(key, value);
  });
}

beforeAll(openGame);
afterEach(() => vi.restoreAllMocks());

// To hunt for more, add seeds.
it.each([1, 2, 3])('whatever monkey %i does, the game goes on, and nothing is left behind', async (seed) => {
  const monkey = new Monkey(seed);
  // Whoever played before may have left something that was never kept.
  UserStore.saveData();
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
});

it.each([4, 5, 6])(
  'the last shot is ridden to the win, whatever monkey %i presses meanwhile',
  async (seed) => {
    const monkey = new Monkey(seed);
    UserStore.userData = {};
    const before = level();
    void nextBattle();
    await levelStands(before);
    watch();
    const battle = level();
    begin(battle);
    for (const unit of battle.npcs.slice(1))
      battle.attackEnemy(unit, 1e5, battle.playerControl, placeOf(unit));
    // Those who have gone before must not win it in the middle of the ride.
    pass(4);
    shootAt(battle, battle.npcs[0]!);
    expect([battle.levelCameraTrackNode !== null, clock.scale]).toEqual([true, 0.5]);
    await monkey.play(40);
    await monkey.calmDown();
    expect(faults, monkey.diary.join('\n')).toEqual([]);
    expect([clock.scale, UserStore.isCameraTrack, UserStore.getUserData('activeLevel') > 1]).toEqual([
      1,
      false,
      true,
    ]);
  },
);
