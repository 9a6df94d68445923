/*
 * Checks the player's record, the plain store and the game's globals by putting raw texts into
 * storage, reading them in and comparing what comes out. UserRecord.inst is one object shared by
 * the tests, so each that uses it calls getData first, which drops what an earlier test left in
 * memory.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { loader } from '../../../engine/load/loader.ts';
import { storage } from '../../../engine/storage.ts';
import { freshChoices, freshTools } from '../state/fresh.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { LEVEL_TABLE } from '../tables/LevelRecord.ts';
import { LocalStore } from './LocalStore.ts';
import { UserRecord } from './UserRecord.ts';

/**
 * A shallow copy, taken before a test runs: putting it back undoes replaced values, but not
 * changes made inside a nested list or object.
 */
const fresh = { ...GameGlobals };
const weekday = String(new Date().getDay());

beforeEach(() => {
  for (const key of storage.keys()) storage.remove(key);
  Object.assign(GameGlobals, fresh);
});

it('begins with nothing, and keeps it', () => {
  const user = UserRecord.inst;
  user.getData();
  // The second visit falls on the same day, so loginCount goes to 2 while loginDay stays 1.
  user.getData();
  const kept = JSON.parse(storage.get('game-userdata')!);
  expect(kept).toMatchObject({
    gold: 0,
    level: 1,
    login: { loginDay: 1, loginCount: 2, loginTodayCount: 2 },
  });
});

// Empty text is read as an empty record, cut-off JSON throws and is caught, and a list is refused.
// In the last one only the values are wrong: a gold that is text falls back to 0, and a login that
// is no record is counted from the start.
it.each(['', '{"gold":', '[]', '{"gold":"many","login":7}'])('opens with a damaged record: %s', (text) => {
  storage.set('game-userdata', text);
  UserRecord.inst.getData();
  expect(UserRecord.inst).toMatchObject({ gold: 0, level: 1 });
});

it('takes no more coins than there are', () => {
  const user = UserRecord.inst;
  user.getData();
  user.setGold(1000);
  // The answer is what would be left, 1000 - 1500 = -500, and the coins stay as they were.
  expect(user.setGold(-1500)).toBe(-500);
  expect(user.gold).toBe(1000);
  expect(user.setGold(-1000)).toBe(0);
});

it('knows the skins that the player has, wears and lacks, also on the next visit', () => {
  const user = UserRecord.inst;
  user.getData();
  expect([user.unlockSkin(3), user.unlockSkin(3), user.changeSkin(3), user.changeSkin(3)]).toEqual([
    ...[true, false, true, false],
  ]);
  // Reads the record again from storage, so the skins below must have been saved and not just held
  // in memory.
  user.getData();
  expect([user.useSkin, user.isUnlockSkin(1), user.getUnlockSkins()]).toEqual([
    ...['3', true, [2, 4, 5, 6, 7, 8, 9]],
  ]);
});

it('counts the draws of a day, the first of them free', () => {
  // Only Date is faked. Two hours pass between the two times, but midnight lies between them, and
  // the date is what decides.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2025, 4, 6, 23) });
  const user = UserRecord.inst;
  user.getData();
  const counted = [1, 2, 3, 4, 5].map(() => {
    user.addcjcs();
    return user.cjcs;
  });
  expect([counted, user.hasmfcs()]).toEqual([[1, 2, 3, 4, 1], false]);
  vi.setSystemTime(new Date(2025, 4, 7, 1));
  user.getData();
  expect([user.cjcs, user.hasmfcs()]).toEqual([0, true]);
  vi.useRealTimers();
});

it('takes from a number only what is there', () => {
  const store = new LocalStore();
  store.init({ name: 'purse' });
  // The first call stores the missing x as 0 and refuses to go below it, so the next ones give 0 +
  // 5 = 5 and 5 - 2 = 3.
  expect([store.use('x', -1), store.use('x', 5), store.use('x', -2)]).toEqual([-1, 5, 3]);
  expect([store.isUse('x', 3), store.isUse('x', 4), LocalStore.getJson('purse')]).toEqual([
    true,
    false,
    { x: 3 },
  ]);
  LocalStore.setItem('plain', '12.5 coins');
  expect([LocalStore.getInt('plain'), LocalStore.getFloat('plain'), LocalStore.getInt('none')]).toEqual([
    12, 12.5, 0,
  ]);
  expect([LocalStore.getItem('plain'), LocalStore.getItem('none')]).toEqual(['12.5 coins', null]);
});

it('takes over what was kept, and only what is sound in it', () => {
  storage.set('CurScene', '7');
  storage.set('ShowScene', '7');
  // Today's weekday lets the kept TryCount stand; with another one it would be dropped.
  storage.set('TempDay', weekday);
  storage.set('TryCount', '"3"');
  storage.set('lusen-notfirstGameTry', 'true');
  // Only the first list has the right form; the other two are a list that is too short and a text.
  storage.set('ShopTools', '{"1":[2,1,0,0,0,0],"2":[1],"3":"no"}');
  storage.set('ShopSelect', '{"1":1,"2":9}');
  storage.set('UnlockData', '{}');
  GameGlobals.GetCacheData();
  expect({ ...GameGlobals }).toMatchObject({
    nCurScene: 7,
    nShowScene: 7,
    nTryUseCount: 3,
    notfirstGameTry: true,
  });
  const { 1: drills, 2: cards } = GameGlobals.shopTools;
  expect([drills!.slice(0, 3), cards]).toEqual([[2, 1, 0], freshTools()[2]]);
  expect(GameGlobals.shopSelect).toMatchObject({ 1: 1, 2: 0 });
  expect(GameGlobals.tUnlockData).toEqual(freshChoices());
});

it.each([
  ['from before three more came', [1, 0, 1], [1, 0, 1, 0, 0, 0]],
  ['from a version with more', [1, 0, 1, 0, 0, 0, 1, 1], [1, 0, 1, 0, 0, 0, 1, 1]],
  ['with damaged entries', [1, 'x', 1, null, -1, 7], [1, 0, 1, 0, 0, 0]],
  ['from before the first two were free', [0, 0, 0, 0, 0, 1], [1, 1, 0, 0, 0, 1], [1, 1, 0, 0, 0, 0]],
])('keeps what was earned in a list %s', (_, kept, earned, today = [0, 0, 0, 0, 0, 0]) => {
  // Stands for what this version gives at the start. In the last row the kept list lacks the first
  // two and has the sixth, and the outcome has all three.
  GameGlobals.tUnlockData = { 4: today };
  storage.set('UnlockData', JSON.stringify({ 4: kept }));
  GameGlobals.GetCacheData();
  expect(GameGlobals.tUnlockData).toEqual({ 4: earned });
});

it('begins with the first record when all have been played, and goes on counting', () => {
  storage.set('PassGame', '1');
  storage.set('CurScene', '17');
  storage.set('ShowScene', '52');
  GameGlobals.GetCacheData();
  expect({ ...GameGlobals }).toMatchObject({ nCurScene: 1, nShowScene: 52 });
});

it('counts offers anew on another weekday, and shows the best levels first', async () => {
  const table = Object.fromEntries(Array.from({ length: 50 }, (_, nth) => [`L${nth + 1}`, {}]));
  await loader.take(LEVEL_TABLE, new TextEncoder().encode(JSON.stringify(table)));
  // The remainder keeps the weekday within 0 to 6: after Saturday, 6, comes 0.
  storage.set('TempDay', String((Number(weekday) + 1) % 7));
  storage.set('TryCount', '"5"');
  GameGlobals.GetCacheData();
  expect(storage.get('TryCount')).toBeNull();
  expect(storage.get('TempDay')).toBe(weekday);
  // The first offers go down from the last of the 50 levels: count 1 gives 50, and count 7 gives
  // 44.
  expect([1, 7].map((count) => Object.assign(GameGlobals, { nTryUseCount: count }).getUseLevel())).toEqual([
    50, 44,
  ]);
  // From here only a range is expected, not one level, so it is asked for 50 times.
  GameGlobals.nTryUseCount = 8;
  for (let draw = 0; draw < 50; draw++) {
    const level = GameGlobals.getUseLevel();
    expect(level >= 25 && level <= 49).toBe(true);
  }
});
