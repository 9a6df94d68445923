import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { breathe } from '../../common/testing/breathe.ts';
import { hearFaults } from '../../common/testing/faults.ts';
import { Monkey } from '../../common/testing/Monkey.ts';
import { getScript } from '../../engine/script/life.ts';
import { setWatches } from '../../engine/testing/chance.ts';
import { seen } from '../../engine/testing/seen.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Animator } from '../../engine/world/Animator.ts';
import { EventManager } from './events/EventManager.ts';
import { partOf } from './room/parts.ts';
import { ScreenshotManager } from './room/ScreenshotManager.ts';
import { GameManager } from './save/GameManager.ts';
import { POINT_GOLD } from './save/pay.ts';
import { newRecord } from './save/record.ts';
import { ModelManager } from './start/ModelManager.ts';
import { LevelData } from './tables/LevelData.ts';
import { openGame } from './testing/game.ts';
import { playOn } from './testing/plain.ts';
import '../../engine/testing/longPlay.ts';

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

/** Writes down in which pose each photo shows her. */
function watchPhotos(): string[] {
  const poses: string[] = [];
  const camera = ScreenshotManager.getIns();
  const customer = getScript(partOf(ModelManager.getIns().getRes('Main'), 'MM2'), Animator)!;
  const take = camera.screenshot.bind(camera);
  vi.spyOn(camera, 'screenshot').mockImplementation((done) => {
    poses.push(customer.state);
    take(done);
  });
  return poses;
}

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

it('a plain player makes every look as it is wanted, each in less than a minute and a half, and no photo is like the last', async () => {
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  // A monkey may have made some already.
  Object.assign(game.gameInfo, newRecord(), { popSignTime: Date.now() });
  EventManager.getIns().emit('EVENT_INIT');
  const poses = watchPhotos();
  for (const [at] of LevelData.entries()) {
    const { gold } = game.gameInfo;
    expect(await finish(), `level ${at + 1}`).toBeLessThan(LONGEST_SECONDS);
    const points = game.gameInfo.completeness[at]!;
    // The jewellery of some looks is a fourth point for whoever looks closely.
    expect(points, `level ${at + 1}`).toBeGreaterThanOrEqual(3);
    expect(game.gameInfo.gold - gold, `level ${at + 1}`).toBe(points * POINT_GOLD);
  }
  expect(poses).toHaveLength(LevelData.length);
  expect(poses.filter((pose, at) => pose === poses[at - 1])).toEqual([]);
  expect([...new Set(poses)].sort()).toEqual(['amazed', 'aside', 'charm', 'dainty', 'tada']);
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
