/*
 * Drives the helpers through the shared UtilTool object and goes to UtilMath directly only for two
 * static draws. Text, time and large-number cases compare exact results, random draws are held to
 * their bounds, and lists and records are checked for what happens to the caller's own object. The
 * timer case replaces the real timers, so a hook gives them back after each case.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { UtilMath } from './UtilMath.ts';
import { UtilTool } from './UtilTool.ts';

const { String: texts, Time: times, Array: lists, Object: records, Schedule: schedule, LargeNum } = UtilTool;

afterEach(() => vi.useRealTimers());

describe('texts', () => {
  it.each([
    ['abcdefghijkl', 'abcdefghij...'],
    ['换装工坊美甲小店', '换装工坊美...'],
    ['abcdefghi中', 'abcdefghi中'],
    ['short', 'short'],
  ])('cuts the name %s where it gets too wide', (name, cut) => expect(texts.cutName(name)).toBe(cut));

  it('writes numbers and times as people read them', () => {
    expect([1234, 12345, 123456, 1234567].map((number) => texts.numInsertComma(number))).toEqual([
      '1234',
      '12,345',
      '123,456',
      '1,234,567',
    ]);
    // 3661 is 3600 + 60 + 1, one of each unit; 59 has no hours, so only the false argument drops
    // their 00.
    expect([times.timeToStamp(3661), times.timeToStamp(59), times.timeToStamp(59, false)]).toEqual([
      '01:01:01',
      '00:00:59',
      '00:59',
    ]);
    // 90 061 is 86 400 + 3661, so a day goes in front; without days the zero hours still stay.
    expect([times.timeToStampDay(90_061), times.timeToStampDay(61)]).toEqual(['1天 1:1:1', '0:1:1']);
  });

  it('fills patterns whole or not at all, and splits into fewer pieces than asked for', () => {
    expect([texts.sprintf('%s of %s', 1, 2, 3), texts.sprintf('%s of %s', 1)]).toEqual(['1 of 2', '']);
    expect([texts.split('a,b,c', ',', 2), texts.split('a,b,c', ','), texts.split('', ',')]).toEqual([
      ['a'],
      ['a', 'b', 'c'],
      undefined,
    ]);
    expect([texts.isBlank(' \u3000\r\n'), texts.trim(' a\r\nb '), texts.dropRepeat('abcab')]).toEqual([
      true,
      'ab',
      'abc',
    ]);
  });
});

it('draws numbers within their limits', () => {
  for (let draw = 0; draw < 100; draw++) {
    const { x, y } = UtilTool.Math.randomCircle(10);
    expect(Math.hypot(x, y)).toBeCloseTo(10);
    expect([1, 2, 3]).toContain(UtilMath.randRangeInt(1, 3));
  }
  // 1 to 5 holds five whole numbers, so even a 9 yields each of them just once.
  expect(UtilMath.getRandNumForRange(1, 5, 9).sort()).toEqual([1, 2, 3, 4, 5]);
  expect(UtilTool.Math.seedRandom(100, 7)).toBe(UtilTool.Math.seedRandom(100, 7));
});

it('changes lists in place', () => {
  const list = [1, 1, 2, 3, 2];
  lists.unique(list);
  expect(list).toEqual([1, 2, 3]);
  lists.remove(list, (item) => item === 1);
  expect(list).toEqual([2, 3]);
});

it('copies records in depth, and not what it can’t', () => {
  const source = { when: new Date(5), list: [{ a: 1 }] };
  const copy = records.cloneDeep(source);
  copy.list[0]!.a = 2;
  copy.when.setTime(6);
  expect(source).toEqual({ when: new Date(5), list: [{ a: 1 }] });
  expect(() => records.cloneDeep(new Map())).toThrow("Unable to copy obj! Its type isn't supported.");
  // JSON.parse makes __proto__ an own key, which an object literal would take as the prototype
  // instead.
  const hostile = JSON.parse('{"__proto__":{"isAdmin":true},"b":[1]}') as object;
  expect(records.copyObject2(hostile)).toEqual({ b: [1] });
  expect('isAdmin' in records.copyObject2(hostile)).toBe(false);
});

it('lets a kind inherit from another one that was made at run time', () => {
  // Arrow functions have no prototype of their own, so each gets one here.
  const parent = Object.assign(() => {}, { prototype: { greet: () => 'hello' } });
  const child = Object.assign(() => {}, { prototype: {} as { greet?: () => string }, uber: undefined });
  records.extend(child, parent);
  expect([child.prototype.greet?.(), child.uber]).toEqual(['hello', parent.prototype]);
});

it('adds numbers of any size', () => {
  const number = new LargeNum([999, 999]);
  // 999 + 1 leaves 0 and carries 1, the next group does the same, and the last carry opens a third
  // group.
  number.large_add(new LargeNum([1]));
  expect([number.value_set, number.format_string]).toEqual([[0, 0, 1], '1 000 000']);
  // 1 234 567 leaves 567 and carries 1234, which leaves 234 and carries 1.
  expect(new LargeNum([1_234_567]).value_set).toEqual([567, 234, 1]);
  expect(new LargeNum([5, 12, 3]).format_string).toBe('3 012 005');
});

it('stops all repeating timers at once, and single ones by themselves', () => {
  vi.useFakeTimers();
  const heard: string[] = [];
  const first = schedule.interval(() => heard.push('every'), 10);
  schedule.interval(() => heard.push('other'), 10);
  const once = schedule.once(() => heard.push('never'), 10);
  schedule.once(() => heard.push('once'), 10);
  schedule.stopOnce(once);
  vi.advanceTimersByTime(10);
  // Stopping the first also silences the other, which would otherwise be heard ten more times.
  schedule.stopInterval(first);
  vi.advanceTimersByTime(100);
  expect(heard).toEqual(['every', 'other', 'once']);
});
