/*
 * Checks that records survive a visit: when they are written, how damaged ones are mended, and how
 * unclaimed wins and chests are paid on return. The tests share one MainDataProxy, so each begins
 * with initData on an emptied storage. Calling initData again stands for coming back to the page.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { storage } from '../../../engine/storage.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { CHEST_MS, KEYS } from '../play/rules.ts';
import { TreasureBoxManager } from '../play/treasure/TreasureBoxManager.ts';
import { WIN_COINS } from '../tables/pay.ts';
import { SkinType } from '../tables/SkinType.ts';
import { DataManager } from './DataManager.ts';
import { MainDataProxy } from './MainDataProxy.ts';

/**
 * The ending ^test means OnLine is off, so no mark is written beside a record and one save is one
 * storage.set.
 */
const KEY = 'Quillfen-MainDataProxy-0.0.5.0^test';
const main = MainDataProxy.instance;

/**
 * Parses twice: first the quoted string that lies in the storage, then the record inside it.
 */
const kept = () => JSON.parse(JSON.parse(storage.get(KEY)!) as string) as typeof main.data;
const keep = (record: unknown) => storage.set(KEY, JSON.stringify(JSON.stringify(record)));

beforeEach(() => {
  vi.restoreAllMocks();
  for (const key of storage.keys()) storage.remove(key);
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

test('the first visit writes all records, a later one none', () => {
  const write = vi.spyOn(storage, 'set');
  DataManager.instance.init();
  const names = ['TestDataProxy', 'MainDataProxy', 'SetDataProxy', 'SignDataProxy'];
  // ShortDataProxy is missing from the names because it never writes. The others appear without
  // any waiting, since a new record is saved with coalesce off.
  expect(write.mock.calls.map(([key]) => key)).toEqual(names.map((name) => `Quillfen-${name}-0.0.5.0^test`));
  write.mockClear();
  DataManager.instance.init();
  expect(write).not.toHaveBeenCalled();
});

test('whatever changes in one go is written once, right after it', async () => {
  main.initData();
  const write = vi.spyOn(storage, 'set');
  main.AddMoney(250);
  main.data.HookNumber = 2;
  main.UnlockSkin('Saw', SkinType.Hook);
  expect(write).not.toHaveBeenCalled();
  // The three changes have queued three microtasks before this one. Each lowers the queue count, 3
  // to 2 to 1 to 0, and only the last one writes.
  await Promise.resolve();
  expect(write).toHaveBeenCalledOnce();
  expect(kept()).toMatchObject({ money: 250, HookNumber: 2, HookList: ['Arrow', 'Saw'] });

  // Push refuses a name already in the list, so no field is set and no second write follows.
  main.UnlockSkin('Saw', SkinType.Hook);
  await Promise.resolve();
  expect(write).toHaveBeenCalledOnce();
});

test.each([
  ['no JSON', () => storage.set(KEY, '{"money'), { money: 0, level: 0 }],
  ['a list', () => keep([1, 2]), { money: 0, level: 0 }],
  ['nothing', () => keep(null), { money: 0, level: 0 }],
  [
    'a record with gaps and wrong values',
    () => keep({ level: 7, money: null, HookList: 'Saw', ClockList: [1], GroveName: '3', old: 1 }),
    { level: 7, money: 0, HookList: ['Arrow'], ClockList: ['OriginalWatch'], GroveName: '3', keyNum: 0 },
  ],
  [
    'numbers that count nothing',
    () => keep({ level: 2.5, money: -100, keyNum: 1e300, HookNumber: 0 }),
    { level: 0, money: 0, keyNum: 0, HookNumber: 1 },
  ],
  [
    'a magnet for ever, and nothing owned',
    () => keep({ level: 7, HookNumber: 9, HookModel: 'Magnet', HookList: [] }),
    { level: 7, HookNumber: 1, HookModel: 'Arrow', HookList: ['Arrow'] },
  ],
])('a damaged record (%s) keeps what is sound and can be played on', async (_, damage, expected) => {
  damage();
  main.initData();
  // Two steps lead here. fillRecord drops values of the wrong kind, so money null stays 0;
  // mendRecord then corrects what has the right kind but can't be, so HookNumber 9 becomes 1 and a
  // magnet without a LastHook becomes Arrow.
  expect(main.data).toMatchObject(expected);
  // fillRecord goes through the fields of the fresh record only, so unknown stored ones are left
  // behind.
  expect('old' in main.data).toBe(false);
  main.AddMoney(100);
  await Promise.resolve();
  expect(kept().money).toBe(100);
});

test('the level counts up before anybody else hears that it was won', () => {
  main.initData();
  const heard: number[] = [];
  const me = {};
  // The proxy registered its own handler in its constructor, before this one; hearing 1 shows that
  // the level had already gone up from 0.
  MesManager.on(ESceneEvent.GameCom, me, () => heard.push(main.data.level));
  MesManager.event(ESceneEvent.GameCom);
  expect(heard).toEqual([1]);
  MesManager.offAllCaller(me);
});

test('whoever leaves before he has claimed a win, or opened a chest, finds both when he comes back', () => {
  main.initData();
  MesManager.event(ESceneEvent.GameCom);
  Object.assign(main.data, { keyNum: 0, isRoomDue: true });
  // Must write at once: initData reads the storage before a queued write could run.
  main.Save(false);
  main.initData();
  // The unclaimed coins moved from due to money, and isRoomDue brought the keys back.
  expect(main.data).toMatchObject({ level: 1, money: WIN_COINS, keyNum: KEYS });
  MesManager.event(ESceneEvent.GameCom);
  main.claim(2 * WIN_COINS);
  MesManager.event(ESceneEvent.OpenTreasureBox);
  main.data.keyNum = 0;
  main.Save(false);
  main.initData();
  // WIN_COINS from the first return plus the claimed 2 * WIN_COINS make three. The claim cleared
  // due and the opened chest cleared isRoomDue, so nothing is given again.
  expect(main.data).toMatchObject({ level: 2, money: 3 * WIN_COINS, keyNum: 0 });
});

test('whoever leaves while a chest opens has its coins when he comes back, and the next one that he has paid for', () => {
  main.initData();
  const chests = TreasureBoxManager.GetInstancle();
  chests.Init();
  const shown: number[] = [];
  MesManager.on(EUIEvent.ShowUIBox, shown, (coins) => shown.push(coins));
  const comeBack = () => {
    main.Save(false);
    main.initData();
    return main.data;
  };
  MesManager.event(ESceneEvent.OpenTreasureBox);
  // Taken before the timer runs: OpenBox has put the coins into due already, and coming back turns
  // them into money.
  const { money, keyNum } = comeBack();
  // Turns milliseconds into sixtieths of a second, rounded up, and one more: 1000 ms would give 61
  // steps.
  clock.step(Math.ceil((CHEST_MS * 60) / 1000) + 1);
  expect([money, keyNum]).toEqual([shown[0], 0]);
  // The first return set due to 0, so a second one pays nothing more.
  expect(comeBack().money).toBe(money);
  MesManager.event(ESceneEvent.ReSetTreasureBox);
  expect(comeBack().keyNum).toBe(KEYS);
  // The listeners would otherwise outlive this test, as MesManager is shared.
  for (const hearer of [shown, chests]) MesManager.offAllCaller(hearer);
});
