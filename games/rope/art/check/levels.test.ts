import { beforeAll, expect, it } from 'vitest';
import { deal, setWatches } from '../../../../engine/testing/chance.ts';
import { LevelDataProxy } from '../../tables/LevelDataProxy.ts';
import { bringModels, openPlay } from '../../testing/play.ts';
import { blind, clumsy, good, idle, type Tester } from './players.ts';
import { type Outcome, playLevel } from './playLevel.ts';

// Simple players play every level. With --silent=false this prints what each of them achieves: the curve.

/** How often each of them tries. */
const TRIES: Record<string, [player: Tester, times: number]> = {
  good: [good, 4],
  clumsy: [clumsy, 3],
  blind: [blind, 6],
  idle: [idle, 1],
};
/** So many levels teach, and may be won by tapping about. */
const EASY = 5;

const outcomes: Record<string, Outcome[]>[] = [];
const wins = (level: number, player: string) =>
  outcomes[level]![player]!.filter(({ end }) => end === 'won').length;
/** The share of his tries that he wins, from a level on. */
function shareOf(player: string, from: number): number {
  const tries = outcomes.slice(from).flatMap((level) => level[player]!);
  return tries.filter(({ end }) => end === 'won').length / tries.length;
}
/** Numbers of the levels, as players count them. */
const levelsWhere = (test: (level: number) => boolean) =>
  outcomes.flatMap((_, level) => (test(level) ? [level + 1] : []));

beforeAll(async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/rope/' }));
  setWatches();
  await openPlay();
  await bringModels();
  for (const level of LevelDataProxy.instance.dataList.keys()) {
    outcomes[level] = {};
    const notes: string[] = [];
    for (const [name, [player, times]] of Object.entries(TRIES)) {
      const tries: Outcome[] = [];
      while (tries.length < times) {
        // Each try has its own luck, whatever was played before.
        deal(1 + level * 10 + tries.length);
        tries.push(await playLevel(level, player));
      }
      outcomes[level][name] = tries;
      notes.push(
        `${name} ${wins(level, name)}/${times} (${tries.map(({ end, seconds }) => end[0] + seconds).join(' ')})`,
      );
    }
    console.log(`level ${level + 1}: ${notes.join(' · ')}`);
  }
});

it('no level is won by who only looks on, and no villain knocks out himself or others', () => {
  expect(levelsWhere((level) => wins(level, 'idle') > 0)).toEqual([]);
  expect(levelsWhere((level) => outcomes[level]!.idle![0]!.beaten > 0)).toEqual([]);
});

it('the first level leaves a learner a minute', () => {
  expect(outcomes[0]!.idle![0]!.seconds).toBeGreaterThan(50);
});

it('every level is won by a good player, nearly always', () => {
  expect(levelsWhere((level) => wins(level, 'good') < 2)).toEqual([]);
  expect(shareOf('good', 0)).toBeGreaterThan(0.9);
});

it('the levels that teach are won by a child, too', () => {
  expect(levelsWhere((level) => level < EASY && wins(level, 'clumsy') < 3)).toEqual([]);
});

it('whoever taps about without looking wins a later level seldom, and none for sure', () => {
  expect(levelsWhere((level) => level >= EASY && wins(level, 'blind') > 4)).toEqual([]);
  expect(shareOf('blind', EASY)).toBeLessThan(0.33);
});
