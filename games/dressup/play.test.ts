import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { breathe } from '../../common/testing/breathe.ts';
import { hearFaults } from '../../common/testing/faults.ts';
import { Monkey } from '../../common/testing/Monkey.ts';
import { setWatches } from '../../engine/testing/chance.ts';
import { seen } from '../../engine/testing/seen.ts';
import { clock } from '../../engine/time/Clock.ts';
import { GameManager } from './save/GameManager.ts';
import { POINT_GOLD } from './save/pay.ts';
import { LevelData } from './tables/LevelData.ts';
import { openGame } from './testing/game.ts';
import { playOn } from './testing/plain.ts';

const LONGEST_SECONDS = 90;
/** After a monkey, a look may have to be made twice. */
const WITH_MONKEYS = 240;

const faults: string[] = [];
const game = GameManager.getIns();

beforeAll(openGame);
beforeAll(setWatches);

beforeEach(() => hearFaults(faults));
afterEach(() => vi.restoreAllMocks());

const done = () => game.gameInfo.completeness.filter(Boolean).length;

/** Plays like anybody, also after a monkey, until one more look is done, and answers the seconds that it took. */
async function finish(limit = LONGEST_SECONDS, monkey?: Monkey): Promise<number> {
  const [before, begun] = [done(), clock.frame];
  const seconds = () => (clock.frame - begun) / 60;
  while ((done() === before || !seen('btnStart')) && seconds() < limit) {
    playOn();
    // Another head than the level's own costs one.
    monkey?.seeVideos();
    await breathe();
  }
  return seconds();
}

it('a plain player makes every look as it is wanted, each in less than a minute and a half', async () => {
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  for (const [at] of LevelData.entries()) {
    const { gold } = game.gameInfo;
    expect(await finish(), `level ${at + 1}`).toBeLessThan(LONGEST_SECONDS);
    const points = game.gameInfo.completeness[at]!;
    // The jewellery of some looks is a fourth point for whoever looks closely.
    expect(points, `level ${at + 1}`).toBeGreaterThanOrEqual(3);
    expect(game.gameInfo.gold - gold, `level ${at + 1}`).toBe(points * POINT_GOLD);
  }
  expect(faults).toEqual([]);
});

// To hunt for more, add seeds.
it.each([1, 2, 3, 4, 22])('whatever monkey %i does, the next look can be made', async (seed) => {
  const monkey = new Monkey(seed);
  for (let turn = 0; turn < 3; turn++) {
    await monkey.play(250);
    monkey.letGo();
    expect(await finish(WITH_MONKEYS, monkey), monkey.diary.join('\n')).toBeLessThan(WITH_MONKEYS);
    expect(faults, monkey.diary.join('\n')).toEqual([]);
  }
});
