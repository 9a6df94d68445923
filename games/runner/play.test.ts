import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { breathe } from '../../common/testing/breathe.ts';
import { hearFaults } from '../../common/testing/faults.ts';
import { Monkey } from '../../common/testing/Monkey.ts';
import { race } from './race/Race.ts';
import { Global } from './save/Global.ts';
import { openGame } from './testing/game.ts';
import { playOn, skipAhead } from './testing/plain.ts';

/** A plain player needs far fewer acts to come to the next result. */
const MOST_ACTS = 150;

class Racer extends Monkey {
  protected override tricks() {
    return [skipAhead, skipAhead];
  }
}

const faults: string[] = [];
let races = 0;

beforeAll(async () => {
  await openGame();
  race.on('paid', null, () => races++);
  // Everything is open, and something can be bought.
  Object.assign(Global, { level: 5, Gold: 2000 });
});

beforeEach(() => hearFaults(faults));
afterEach(() => vi.restoreAllMocks());

/** Plays like anybody until one more race has ended; answers the acts that it took. */
async function finish(): Promise<number> {
  const before = races;
  let acts = 0;
  for (; races === before && acts < MOST_ACTS; acts++) {
    playOn();
    await breathe();
  }
  return acts;
}

// To hunt for more, add seeds.
it.each([1, 2, 3, 4])('whatever monkey %i does, the next race can be run', async (seed) => {
  const monkey = new Racer(seed);
  for (let turn = 0; turn < 3; turn++) {
    await monkey.play(250);
    monkey.letGo();
    expect(await finish(), monkey.diary.join('\n')).toBeLessThan(MOST_ACTS);
    expect(faults, monkey.diary.join('\n')).toEqual([]);
  }
});
