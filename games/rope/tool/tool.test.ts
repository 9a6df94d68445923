import { describe, expect, it, test, vi } from 'vitest';
import { chance } from '../../../engine/random.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { ArrayUtils } from './ArrayUtils.ts';
import { EngineUtils } from './EngineUtils.ts';
import { MathUtils } from './MathUtils.ts';
import { Vector3 } from './Vector3.ts';

test('a slow frame moves nobody further than a tenth of a second, whoever asks', () => {
  expect([EngineUtils.deltaTime, EngineUtils.deltaTimeSec]).toEqual([30, 0.016]);
  clock.step();
  expect(EngineUtils.deltaTimeSec).toBeCloseTo(1 / 60);
  clock.scale = 15;
  clock.step();
  expect([EngineUtils.deltaTime, EngineUtils.deltaTimeSec]).toEqual([100, 0.1]);
  clock.scale = 1;
});

test.each([
  ['the short way round', MathUtils.DeltaAngle(10, 350), -20],
  ['half a turn', MathUtils.DeltaAngle(0, 540), 180],
  ['a step past the full circle', MathUtils.MoveTowardsAngle(350, 10, 5), 355],
  ['an angle within reach', MathUtils.MoveTowardsAngle(350, 10, 30), 10],
  ['what lies below the range', MathUtils.Repeat(-10, 360), 350],
  ['the sign of zero', MathUtils.Sign(0), 1],
  ['a step back', MathUtils.MoveTowards(5, 1, 3), 2],
  ['digits', [0, 7, 10, 0.5].map(MathUtils.GetNumCount).join(), '0,1,2,1'],
])('%s', (_, result, expected) => expect(result).toBe(expected));

describe('chance', () => {
  it('never picks what weighs nothing, and always something', () => {
    for (const drawn of [0, 0.5, 0.999]) {
      vi.spyOn(chance, 'next').mockReturnValue(drawn);
      expect(MathUtils.RandomFromWithWeight(['a', 'b'], [0, 1])).toBe('b');
      expect(MathUtils.RandomRatio(0)).toBe(false);
      expect(MathUtils.RandomRatio(100)).toBe(true);
      expect(MathUtils.RandomInt(2, 5)).toBe(2 + Math.floor(drawn * 3));
    }
    vi.restoreAllMocks();
  });

  it('draws each item once, also when more are asked for', () => {
    expect(ArrayUtils.RandomGet([1, 2, 3], 9)!.sort()).toEqual([1, 2, 3]);
    expect(ArrayUtils.upsetArray([1, 2, 3, 4]).sort()).toEqual([1, 2, 3, 4]);
    expect(MathUtils.RandomArrayFromArray(['x', 'y'], 2).sort()).toEqual(['x', 'y']);
  });
});

test('lists keep the first or the last of equal items', () => {
  const list = [1, 2, 1, 3];
  expect(ArrayUtils.Unique(list)).toEqual([1, 2, 3]);
  expect(ArrayUtils.ReverseReserveUnique(list)).toEqual([2, 1, 3]);
  expect(list).toEqual([3, 1, 2, 1]);
  expect(ArrayUtils.ObjUnique([{ n: 1 }, { n: 2 }, { n: 1 }], ({ n }) => n)).toEqual([{ n: 1 }, { n: 2 }]);
  // What is not a number equals nothing.
  expect(ArrayUtils.Unique([Number.NaN, 1, Number.NaN, 1])).toEqual([Number.NaN, 1, Number.NaN]);
});

describe('vectors', () => {
  const { up, right, forward, zero } = Vector3;
  it.each<[string, unknown, unknown]>([
    ['a right angle', Vector3.Angle(right, up), 90],
    ['a signed one', Vector3.SignedAngle(right, forward, up), -90],
    [
      'a cut length',
      Vector3.ClampMagnitude(new Vector3(3, 4, 0), 2).ToString(),
      'Vector3:(1.2000000000000002,1.6,0)',
    ],
    ['a shadow on nothing', Vector3.Project(up, zero).SqrMagnitude, 0],
    ['a shadow across itself', Vector3.ProjectOnPlane(up, up).SqrMagnitude, 0],
    ['the same place', zero.Equal(new Vector3(0.3, 0, 0)), true],
    ['another place', zero.Equal(new Vector3(0.32, 0, 0)), false],
    ['no number', new Vector3(Number.NaN, 1).x, 0],
  ])('%s', (_, result, expected) => expect(result).toEqual(expected));

  it('know no angle to nothing', () => {
    expect(() => Vector3.Angle(zero, up)).toThrow('无法求零向量的夹角!');
  });
});
