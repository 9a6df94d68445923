import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { breathe } from '../../common/testing/breathe.ts';
import { hearFaults } from '../../common/testing/faults.ts';
import { Hands } from '../../common/testing/Hands.ts';
import { middleOf } from '../../common/testing/inFront.ts';
import { Monkey } from '../../common/testing/Monkey.ts';
import { Finger } from '../../engine/testing/Finger.ts';
import { seen } from '../../engine/testing/seen.ts';
import { clock } from '../../engine/time/Clock.ts';
import { GameGlobals } from './state/GameGlobals.ts';
import { atMenu, beginAnew, openGame } from './testing/game.ts';
import { playOn } from './testing/plain.ts';
import '../../engine/testing/longPlay.ts';

const LONGEST_SECONDS = 120;
/** A monkey leaves tools, polish and pictures that take longer to put right. */
const AFTER_MONKEYS = 2 * LONGEST_SECONDS;
/** Acts of a plain player that lead through any level and all screens between, even from a monkey's mess. */
const MOST_ACTS = 1500;

const faults: string[] = [];

beforeAll(openGame);

beforeEach(() => hearFaults(faults));
afterEach(() => vi.restoreAllMocks());

/**
 * Plays like anybody, until the menu waits for the customer after this one; answers the seconds of play. Whoever is
 * stuck plays for ever.
 */
async function finish(limit = LONGEST_SECONDS): Promise<number> {
  const { nShowScene } = GameGlobals;
  let seconds = 0;
  for (let act = 0; !(GameGlobals.nShowScene > nShowScene && atMenu()); act++) {
    if (act > MOST_ACTS) return Number.POSITIVE_INFINITY;
    const before = clock.frame;
    const wasPlaying = GameGlobals.bStart;
    playOn();
    if (wasPlaying) seconds += (clock.frame - before) / 60;
    if (seconds > limit) break;
    await breathe();
  }
  return seconds;
}

const TOLD = ['nCurScene', 'nGameState', 'nSteps', 'nStateSteps', 'isOver', 'bMouseMoving', 'bParticling'];

/** For whoever reads that somebody was stuck. */
const told = ({ diary }: { diary: string[] }) =>
  [...diary, JSON.stringify({ ...GameGlobals }, TOLD)].join('\n');

it('a plain player makes every customer happy, each in less than two minutes', async () => {
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  await beginAnew();
  for (let level = 1; level <= GameGlobals.nTotalScene; level++) {
    expect(GameGlobals.nCurScene).toBe(level);
    expect(await finish(), `level ${level}`).toBeLessThan(LONGEST_SECONDS);
  }
  expect([GameGlobals.nPassGame, GameGlobals.nShowScene, faults]).toEqual([
    1,
    GameGlobals.nTotalScene + 1,
    [],
  ]);
});

// To hunt for more, add seeds.
it.each([1, 2, 3, 4, 10, 11, 12])('whatever monkey %i does, the next customer can come', async (seed) => {
  const monkey = new Monkey(seed);
  for (let turn = 0; turn < 3; turn++) {
    await monkey.play(250);
    monkey.letGo();
    const seconds = await finish(AFTER_MONKEYS);
    expect(seconds, told(monkey)).toBeLessThan(AFTER_MONKEYS);
    expect(faults, monkey.diary.join('\n')).toEqual([]);
  }
});

/** What several fingers press more often than anything else: the nail, choices, and what leads on. */
const NAIL = { x: 360, y: 640 };
const LIKED = ['cell0', 'cell1', 'btnPlayer', 'passBtn', 'getBtn', 'closeBtn'];

it.each([1, 2, 3, 4, 5, 6])(
  'several fingers, seed %i: none stays pressed, and the next is heard',
  async (seed) => {
    vi.spyOn(clock, 'advance').mockImplementation(() => {});
    vi.spyOn(globalThis.tavoSdk!, 'showVideoAd').mockImplementation((reward) => reward?.());
    const likes = () => [NAIL, NAIL, NAIL, ...LIKED.flatMap((name) => seen(name) ?? []).map(middleOf)];
    const hands = new Hands(seed, likes);
    const finger = new Finger();
    await beginAnew({ nCurScene: 5 * seed });
    for (let turn = 0; turn < 40; turn++) {
      hands.play(50);
      await breathe();
      hands.leave();
      clock.step();
      const { bMouseMoving, bParticling, bPlayingAni } = GameGlobals;
      expect([bMouseMoving, bParticling, bPlayingAni], hands.diary.join('\n')).toEqual([false, false, false]);
      if (!GameGlobals.bStart || GameGlobals.isOver) continue;
      const { nStateSteps, nSteps } = GameGlobals;
      finger.down(NAIL.x, NAIL.y);
      const isHeard =
        GameGlobals.bMouseMoving || GameGlobals.nStateSteps + GameGlobals.nSteps !== nStateSteps + nSteps;
      expect(isHeard, hands.diary.join('\n')).toBe(true);
      finger.up();
    }
    const seconds = await finish(AFTER_MONKEYS);
    expect(seconds, told(hands)).toBeLessThan(AFTER_MONKEYS);
    expect(faults).toEqual([]);
  },
);
