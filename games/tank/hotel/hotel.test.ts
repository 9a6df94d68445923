/*
 * Plays the whole hotel with simulated players, tick by tick, to check its pace and its endurance:
 * how soon things get built, whether anyone gets stuck, what survives a reopening and whether the
 * scene keeps growing. `play` drives a player and the clock together, and `newsOf` builds on it by
 * comparing the progress once a second. A test opens its own hotel, since the record is emptied
 * before each one.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { numbers } from '../../../engine/random.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { UserStore } from '../save/UserStore.ts';
import { facilityOn } from './facilities/Facility.ts';
import { fillRecord } from './testing/fullHotel.ts';
import { openQuietly, prepare, type TestHotel } from './testing/hotel.ts';
import { Newcomer } from './testing/Newcomer.ts';
import { isAllBought, openOffers, progressOf } from './testing/progress.ts';
import { SimplePlayer } from './testing/SimplePlayer.ts';
import { Watcher } from './testing/Watcher.ts';

/**
 * Counted in ticks of the clock.
 */
const SECOND = 60;
const MINUTE = 60 * SECOND;
/** All of it takes hours of play. */
const PATIENCE = 600_000;

let game: TestHotel;
beforeAll(prepare);
beforeEach(() => {
  // A spy would remember every call of an hour's play.
  Math.random = numbers(7);
  UserStore.userData = {};
});
afterEach(() => {
  game.end();
  vi.restoreAllMocks();
});

/**
 * The player decides before each tick and `look` sees the state after it.
 */
function play(player: SimplePlayer, ticks: number, look = () => {}): void {
  for (let tick = 0; tick < ticks; tick++) {
    player.play();
    clock.step(1);
    look();
  }
}

/** Plays until everything is bought or the time is over. Says what was new, and after how many seconds of waiting. */
function newsOf(player: SimplePlayer, minutes: number, look?: () => void) {
  const { hotel } = game;
  const news: { second: number; waited: number; what: string }[] = [];
  // The wait runs from the previous news, or from the start for the first: news at seconds 100 and
  // 250 give waits of 100 and 150, and the second is slow.
  const tell = (second: number, what: string) =>
    news.push({ second, waited: second - (news.at(-1)?.second ?? 0), what });
  let had = progressOf(hotel);
  for (let second = 1; second <= minutes * 60 && !isAllBought(hotel); second++) {
    play(player, SECOND, look);
    const has = progressOf(hotel);
    const what = has.filter((each) => !had.includes(each)).join();
    if (what) tell(second, what);
    had = has;
  }
  // Closes the list when time runs out, so that a long wait at the end counts as slow too.
  if (!isAllBought(hotel)) tell(minutes * 60, `nothing; he goes for ${player.aim}`);
  return news;
}
const isSlow = ({ waited }: { waited: number }) => waited > 90;

test(
  'a simple player has everything built in 25 to 45 minutes, and something new at least every 90 seconds',
  () => {
    game = openQuietly();
    const watcher = new Watcher(game.hotel);
    const news = newsOf(new SimplePlayer(game), 45, () => watcher.look());
    expect({ slow: news.filter(isSlow), complaints: [...watcher.complaints] }).toEqual({
      slow: [],
      complaints: [],
    });
    expect(isAllBought(game.hotel), `${news.at(-1)?.what} came last`).toBe(true);
    // The upper limit of 45 minutes comes from `newsOf`, which plays no longer; this is the lower
    // one.
    expect(news.at(-1)!.second / 60).toBeGreaterThan(25);
  },
  PATIENCE,
);

test(
  'whoever only follows the arrows on the floor has the second wing in eight minutes, and never waits longer',
  () => {
    game = openQuietly();
    const news = newsOf(new Newcomer(game), 12);
    expect(news.filter(isSlow)).toEqual([]);
    const wing = news.find(({ what }) => what.includes('zone2 stands'));
    expect(wing?.second).toBeLessThan(8 * 60);
  },
  PATIENCE,
);

test.each([
  ['leaves all his guests alone for a minute, again and again', (minute: number) => minute % 4 === 3],
  ['presses nothing in his first ten minutes', (minute: number) => minute < 10],
])(
  'no guest and no line is stuck for ever when the player %s',
  (_, rests) => {
    game = openQuietly();
    const player = new SimplePlayer(game);
    let watcher = new Watcher(game.hotel);
    for (let minute = 0; minute < 25; minute++) {
      if (rests(minute)) {
        // Lets go of the stick, or his last push would go on through the minute without him.
        game.screens.gameUI.joystickVector = { x: 0, y: 0 };
        clock.step(MINUTE);
        // What piled up while he rested isn't held against the hotel; a new watcher judges only
        // the minutes he plays.
        watcher = new Watcher(game.hotel);
      } else play(player, MINUTE, () => watcher.look());
      expect([...watcher.complaints], `minute ${minute}`).toEqual([]);
    }
    expect(facilityOn(game.hotel.getHotelZoneById('zone2')!)!.selfLevel).toBe(1);
  },
  PATIENCE,
);

test(
  'whatever was paid, built and collected is still there when the page is opened again',
  () => {
    game = openQuietly();
    const known = () => ({
      gold: UserStore.getUserData('gold'),
      lying: game.hotel.purse.owed,
      stars: UserStore.getUserData('money'),
      progress: progressOf(game.hotel),
      offers: openOffers(game.hotel),
    });
    // Often enough to come between a payment's first coin and its last, and between a room's price and its look.
    for (let visit = 0; visit < 12; visit++) {
      const player = new SimplePlayer(game);
      // Visits grow by four seconds and one tick: visit 3 lasts (20 + 12) * 60 + 3 = 1923 ticks.
      // The odd ticks shift the moment of leaving.
      play(player, (20 + 4 * visit) * SECOND + visit);
      const before = known();
      game.end();
      // Emptied first, so that what is found afterwards must come from `getData`.
      UserStore.userData = {};
      UserStore.getData();
      game = openQuietly();
      expect(known(), `visit ${visit}`).toMatchObject(before);
    }
    // Guards against a player who got nowhere, with whom all comparisons would hold.
    expect(progressOf(game.hotel)).toContain('zone1room3 stands');
  },
  PATIENCE,
);

test(
  'a full hotel grows no fuller, however long it runs',
  () => {
    fillRecord();
    game = openQuietly();
    const player = new SimplePlayer(game);
    const things = () => {
      let count = 0;
      game.hotel.owner.traverse(() => count++);
      return count;
    };
    // Three stretches of 5400 ticks, each with its highest count of nodes, taken once a second.
    const seen = Array.from({ length: 3 }, () => {
      let most = 0;
      play(player, 1.5 * MINUTE, () => {
        if (clock.frame % SECOND === 0) most = Math.max(most, things());
      });
      return most;
    });
    // The first stretch may still fill the hotel. After it, 1000 nodes may become at most 1049.
    expect(seen.at(-1)! / seen[1]!).toBeLessThan(1.05);
  },
  PATIENCE,
);
