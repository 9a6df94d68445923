import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { LevelDataProxy } from '../../tables/LevelDataProxy.ts';
import { openPlay } from '../../testing/play.ts';
import { blind, clumsy, good, idle, type Tester } from './players.ts';
import { type Outcome, playLevel } from './playLevel.ts';

beforeAll(async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/rope/' }));
  await openPlay();
}, 60_000);

/** The same luck for everybody, every time. */
beforeEach(() => {
  let seed = 7;
  vi.spyOn(Math, 'random').mockImplementation(() => {
    seed = (seed * 16_807) % 2_147_483_647;
    return seed / 2_147_483_647;
  });
});

async function playAll(tester: Tester): Promise<Outcome[]> {
  const outcomes: Outcome[] = [];
  for (const level of LevelDataProxy.instance.dataList.keys()) outcomes.push(await playLevel(level, tester));
  console.log(outcomes.map(({ end, seconds }, level) => `${level + 1} ${end} ${seconds}`).join(', '));
  return outcomes;
}

/** Numbers of the levels, as players count them. */
const wonBy = (outcomes: Outcome[]) =>
  outcomes.flatMap(({ end }, level) => (end === 'won' ? [level + 1] : []));

it('no level is won by who only looks on', { timeout: 180_000 }, async () => {
  expect(wonBy(await playAll(idle))).toEqual([]);
});

it('every level is won by a good player', { timeout: 180_000 }, async () => {
  const outcomes = await playAll(good);
  expect(wonBy(outcomes)).toEqual(outcomes.map((_, level) => level + 1));
});

it('the levels that teach are won by a child, too', { timeout: 180_000 }, async () => {
  const first = (await playAll(clumsy)).slice(0, 3);
  expect(wonBy(first)).toEqual(first.map((_, level) => level + 1));
});

it('nobody wins a later level without looking', { timeout: 180_000 }, async () => {
  expect(wonBy(await playAll(blind)).filter((level) => level > 5)).toEqual([]);
});
