import { beforeEach, describe, expect, it, vi } from 'vitest';
import { stage } from '../../../engine/stage/stage.ts';
import { storage } from '../../../engine/storage.ts';
import { GameData } from '../tables/GameData.ts';
import { UnlockType } from '../tables/kinds.ts';
import { Global } from './Global.ts';

const { StoreIndex, DanceIndex } = UnlockType;

/** Opens the game on a day of the month, with what was saved before. */
function open(day: number, saved: Record<string, string> = {}): void {
  vi.setSystemTime(new Date(2026, 4, day, 12));
  for (const [key, text] of Object.entries(saved)) storage.set(key, text);
  Global.readScore();
}

beforeEach(() => {
  localStorage.clear();
  vi.useFakeTimers({ toFake: ['Date'] });
});

describe('the save', () => {
  it('of a new player has the first item of each kind, and today’s challenge', () => {
    open(24);
    expect([Global.Gold, Global.level, Global.SkinIndex]).toEqual([0, 0, 0]);
    expect([Global.StoreIndexList.length, Global.DanceIndexList.length]).toEqual([53, 28]);
    expect([0, 1].map((item) => Global.IsUnlock(StoreIndex, item))).toEqual([1, 0]);
    expect([Global.specialLevel, storage.get('specialLevel')]).toEqual([100, '24']);
  });

  it('comes back as it was left', () => {
    open(1);
    Object.assign(Global, { Gold: 350, level: 7, SkinIndex: 4, SkinType: 2, DanceIndex: 3 });
    Global.Unlock(DanceIndex, 3);
    Object.assign(Global, { Gold: 0, level: 0, SkinIndex: 0, DanceIndexList: '' });
    Global.readScore();
    expect([Global.Gold, Global.level, Global.SkinIndex, Global.SkinType]).toEqual([350, 7, 4, 2]);
    expect(Global.IsUnlock(DanceIndex, 3)).toBe(1);
  });

  it.each([
    ['negative gold', { Gold: '-5' }, 0],
    ['what is no number', { Gold: 'NaN' }, 0],
    ['nothing', { Gold: '' }, 0],
    ['more than can be counted on', { Gold: '1e308' }, 0],
    ['gold', { Gold: '120' }, 120],
  ])('reads %s', (_, saved, gold) => {
    open(1, saved);
    expect(Global.Gold).toBe(gold);
  });

  it.each([
    [
      { level: '2.5', SkinIndex: '2.5' },
      { level: 2, SkinIndex: 2 },
    ],
    [
      { SkinIndex: '99999999999', DanceIndex: '28' },
      { SkinIndex: 0, DanceIndex: 0 },
    ],
  ])('counts %o in whole things that there are', (saved, read) => {
    open(1, saved);
    expect({ ...Global }).toMatchObject(read);
  });

  it('makes room for runners that an older game did not know', () => {
    open(1, { StoreIndexList: '11'.padEnd(28, '0') });
    expect(Global.StoreIndexList).toBe('11'.padEnd(53, '0'));
    expect(storage.get('StoreIndexList')).toBe(Global.StoreIndexList);
    open(1, { StoreIndexList: '1'.padEnd(35, '0') });
    expect(Global.StoreIndexList.length).toBe(35);
  });

  it('keeps what is owned beside a damaged place, and the first item', () => {
    open(1, { DanceIndexList: '0x1'.padEnd(28, '0') });
    expect([0, 1, 2].map((item) => Global.IsUnlock(DanceIndex, item))).toEqual([1, 0, 1]);
  });

  it('keeps and wears what the shop has got in since the lists were made', () => {
    open(1);
    const { StoreType } = UnlockType;
    const sold = GameData.shopDataDic[StoreType];
    sold.length = 30;
    Global.Unlock(StoreType, 29);
    Global.SkinType = 29;
    Global.saveScore();
    sold.length = 0;
    Global.readScore();
    expect([Global.IsUnlock(StoreType, 28), Global.IsUnlock(StoreType, 29), Global.SkinType]).toEqual([
      0, 1, 29,
    ]);
  });

  it('writes nothing for an item that is owned already, or that does not exist', () => {
    open(1);
    const write = vi.spyOn(storage, 'set');
    Global.Unlock(StoreIndex, 0);
    Global.Unlock(StoreIndex, 53);
    Global.Unlock(StoreIndex, -1);
    expect(write).not.toHaveBeenCalled();
    write.mockRestore();
  });
});

describe('a new day', () => {
  it('gives the free run and the gold of the prizes again, and keeps the percent', () => {
    const yesterday = {
      specialLevel: '5',
      mianfei: '1',
      specialGold2: '1',
      specialGold: '0.8',
      Ranking105: '80',
    };
    open(5, yesterday);
    expect([Global.mianfei, Global.specialGold2, Global.specialGold]).toEqual([1, 1, 0.8]);
    open(6);
    expect([Global.mianfei, Global.specialGold2, Global.specialGold]).toEqual([0, 0, 0]);
    expect([storage.get('mianfei'), Global.specialLevel]).toEqual(['0', 106]);
    expect(Global.GetRanking(105)).toBe(80);
  });
});

describe('a daily run that was paid for', () => {
  const runs = () => [Global.mianfei, Boolean(Global.paidRun)];

  it('waits for who leaves the page, and is used once', () => {
    open(5, { specialLevel: '5', mianfei: '1' });
    Global.payDailyRun();
    open(5);
    expect(runs()).toEqual([0, true]);
    Global.useDailyRun();
    open(5);
    expect(runs()).toEqual([1, false]);
  });

  it('waits beside the one that who leaves the page behind the line may run once more', () => {
    open(5, { specialLevel: '5', mianfei: '1' });
    Global.holdDailyRun();
    Global.payDailyRun();
    open(5);
    Global.useDailyRun();
    expect(runs()).toEqual([0, true]);
  });

  it.each([
    ['while he runs', [Global.payDailyRun, Global.spendDailyRun, Global.holdDailyRun]],
    ['behind the line', [Global.spendDailyRun, Global.holdDailyRun, Global.payDailyRun, Global.holdDailyRun]],
  ])('%s waits beside the free one of the next day', (_, race) => {
    open(5, { specialLevel: '5', mianfei: '0', paidRun: '0' });
    Global.useDailyRun();
    Global.holdDailyRun();
    for (const step of race) step();
    Global.spendDailyRun();
    expect(runs()).toEqual([0, true]);
    open(6);
    Global.useDailyRun();
    expect(runs()).toEqual([0, true]);
    Global.useDailyRun();
    expect(runs()).toEqual([1, false]);
  });

  it('leaves the free one of a new day, whether it was paid before midnight or after', () => {
    open(5, { specialLevel: '5', mianfei: '1' });
    Global.payDailyRun();
    for (const pay of [() => {}, Global.payDailyRun]) {
      open(Global.nowTimeNum + 1);
      pay();
      Global.useDailyRun();
      expect(runs()).toEqual([0, true]);
    }
  });
});

describe('the percent of a daily challenge', () => {
  it.each([
    [1, 0, 10],
    [1, 0.9999, 20],
    [2, 0, 5],
    [3, 0, 2],
    [6, 0.9999, 5],
  ])('grows with place %i', (place, luck, percent) => {
    vi.spyOn(Math, 'random').mockReturnValueOnce(luck);
    expect(Global.AddRanking(101, place)).toBe(percent);
  });

  it('never misses a prize by a hair, and ends at 100', () => {
    // 69.85 and 5.15 make 74.99999999999999 in fractions.
    storage.set('Ranking101', '69.85');
    vi.spyOn(Math, 'random').mockReturnValueOnce(0.03);
    expect(Global.AddRanking(101, 2)).toBe(75);
    storage.set('Ranking101', '95.5');
    expect(Global.AddRanking(101, 1)).toBe(100);
    expect(storage.get('Ranking101')).toBe('100');
  });
});

describe('speed-up props', () => {
  it('are charged by nine jumps each, two at most', () => {
    const told = vi.fn();
    stage.events.on('updateSpeedUpItem', told, told);
    Global.clearSpeedUpProp();
    for (let jump = 0; jump < 20; jump++) Global.jumpAddProp();
    expect([Global.speedUpProp, Global.jumptimes]).toEqual([2, 0]);
    expect(told).toHaveBeenCalledTimes(19);
  });
});
