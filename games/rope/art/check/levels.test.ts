import { beforeAll, expect, it } from 'vitest';
import { deal, setWatches } from '../../../../engine/testing/chance.ts';
import { roster } from '../../play/level/roster.ts';
import { LevelDataProxy } from '../../tables/LevelDataProxy.ts';
import { beginLevel, bringModels, openPlay, takeTallPhone } from '../../testing/play.ts';
import { blind, clumsy, good, idle, type Tester } from './players.ts';
import { type Outcome, playLevel } from './playLevel.ts';
import { isInPicture, shareInSight } from './sight.ts';

// Simple players play every level. With --silent=false this prints what each of them achieves: the curve.

/** How often each of them tries. */
const TRIES: Record<string, [player: Tester, times: number]> = {
  good: [good, 3],
  clumsy: [clumsy, 6],
  blind: [blind, 5],
  idle: [idle, 1],
};
/** So many levels teach, and may be won by tapping about. */
const EASY = 5;
/** From this one on, counted from 0, others come while the player is busy. */
const BUSY = 7;
/** Seconds that somebody may wait for the next villain. */
const LONELY = 2.5;
/** What drives off when play begins. */
const LEAVES = ['body'];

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
  takeTallPhone();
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
        `${name} ${wins(level, name)}/${times} (${tries.map(({ end, seconds, lonely }) => `${end[0]}${seconds}/${lonely}`).join(' ')})`,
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
  expect(outcomes[0]!.idle![0]!.seconds).toBeGreaterThan(60);
});

it('every level is won by a good player, nearly always', () => {
  expect(levelsWhere((level) => wins(level, 'good') < 2)).toEqual([]);
  expect(shareOf('good', 0)).toBeGreaterThan(0.9);
});

it('a later level keeps a good player busy for 15 to 30 seconds', () => {
  const isOff = ({ end, seconds }: Outcome) => end === 'won' && (seconds < 15 || seconds > 30);
  expect(levelsWhere((level) => level >= BUSY && outcomes[level]!.good!.some(isOff))).toEqual([]);
});

it('nobody looks at an empty street for long, however good he is', () => {
  expect(levelsWhere((level) => outcomes[level]!.good!.some(({ lonely }) => lonely > LONELY))).toEqual([]);
});

it('the levels that teach are won by a child, too, and half of the later ones', () => {
  expect(levelsWhere((level) => level < EASY && wins(level, 'clumsy') < TRIES.clumsy![1])).toEqual([]);
  expect(shareOf('clumsy', BUSY)).toBeGreaterThan(0.35);
  expect(shareOf('clumsy', BUSY)).toBeLessThan(0.65);
});

it('whoever taps about without looking hardly ever wins a later level', () => {
  expect(levelsWhere((level) => level >= BUSY && wins(level, 'blind') > 1)).toEqual([]);
  expect(shareOf('blind', BUSY)).toBeLessThan(0.05);
});

it('of each villain in the picture, three quarters can be seen when a level begins', async () => {
  const hidden: string[] = [];
  for (const level of outcomes.keys()) {
    await beginLevel(level);
    for (const villain of roster.enemies)
      if (isInPicture(villain) && shareInSight(villain, LEAVES) < 0.7)
        hidden.push(`${level + 1}: ${villain.owner.name}`);
  }
  expect(hidden).toEqual([]);
});
