/*
 * Plays the game through its buttons to check what a video is worth when it is finished, broken
 * off or ended too late. Each entry of `OFFERS` tells how an offer is reached and what the player
 * should have afterwards, and the two describe blocks take these entries through the same steps. A
 * video pays only when `endVideos` lets it end, so the place of that call decides whether it comes
 * in time. The tests after them cover single cases: a screen that was opened again, coins that
 * arrive while the shop is open, and a special customer's level from offer to reward.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { endVideos, pass, tap } from '../../../common/testing/player.ts';
import type { Button } from '../../../engine/flat/Button.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { VideoAdState } from '../../../sdk/index.ts';
import { NailSalonScene } from '../scene/NailSalonScene.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { GameTables, ToolState } from '../tables/GameTables.ts';
import { adwards, CLASS_PRICE, TRIAL_COINS, VIDEO_RATE } from '../tables/pay.ts';
import { atMenu, beginAnew, goOnUntil, openGame } from '../testing/game.ts';
import { gold, holdGame, play, win } from '../testing/level.ts';
import { payCoins } from './payCoins.ts';

beforeAll(openGame);
beforeEach(holdGame);

/** Something to be had for a video. */
interface Offer {
  name: string;
  /** From the menu to where it is offered. */
  reach(): Promise<void>;
  /** What asks for the video, and what leads on without it. */
  video: string;
  without: string;
  /** What the player has of it: at first, after a video, and after one that has come when he had gone on. */
  has(): unknown;
  at: { first: unknown; paid: unknown; late: unknown };
  /** It counts only now: then a late video pays for the next time, when this mark isn't seen. */
  mark?: string;
}

/**
 * Tools and coins stay with the player, so their `late` differs from `first`. The special customer
 * and the polish serve only the level at hand: their `late` equals `first`, and they carry a
 * `mark`, which picks them for the second describe block.
 */
const OFFERS: Offer[] = [
  {
    name: 'a drill in the shop',
    reach: async () => {
      tap('btnShop');
      await goOnUntil(() => seen('cell4'));
      pass(1);
      tap('cell4');
    },
    video: 'videoBtn',
    without: 'closeBtn',
    has: () => GameGlobals.shopTools[GameTables.State_Cut]![4],
    at: { first: ToolState.locked, paid: ToolState.inUse, late: ToolState.owned },
  },
  {
    name: 'the double gift of a day',
    reach: async () => {
      tap('btnSign');
      await goOnUntil(() => seen('getBtn'));
    },
    video: 'getMoreBtn',
    without: 'getBtn',
    has: gold,
    at: { first: 0, paid: 2 * Number(adwards[0]), late: 2 * Number(adwards[0]) },
  },
  {
    name: 'a special customer',
    reach: async () => {
      GameGlobals.notfirstGameTry = true;
      tap('btnPlayer');
      await goOnUntil(() => seen('passBtn'));
    },
    video: 'videoBtn',
    without: 'passBtn',
    has: () => GameGlobals.bTryUse,
    at: { first: false, paid: true, late: false },
    mark: 'video_ad',
  },
  {
    name: 'three times the coins of a level',
    reach: () => win(40),
    video: 'adGetBtn',
    without: 'getBtn',
    has: gold,
    at: { first: 0, paid: 40 * VIDEO_RATE, late: 40 * VIDEO_RATE },
  },
  {
    name: 'a locked polish',
    reach: async () => {
      GameGlobals.tUnlockData[2]!.fill(0);
      // No special customer is offered before.
      GameGlobals.notfirstGameTry = false;
      await play();
      await goOnUntil(() => seen('cell1'));
      pass(0.5);
    },
    video: 'cell1',
    without: 'cell0',
    has: () => GameGlobals.nLookSelect,
    at: { first: 0, paid: 1, late: 0 },
    mark: 'imgVideo',
  },
];

describe.each(OFFERS)('$name for a video', ({ reach, video, without, has, at }) => {
  // The third level begins with the polish.
  beforeEach(async () => {
    // Starting anew for every test keeps coins and tools of the one before out of the sums. The
    // check of `first` then proves that reaching the offer gave nothing yet.
    await beginAnew({ nCurScene: 3 });
    await reach();
    expect(has()).toEqual(at.first);
  });

  it('is had once, after it was turned down and however often it was asked for', () => {
    tap(video);
    endVideos(VideoAdState.uncomplete);
    expect(has()).toEqual(at.first);
    // Three taps must pay once: for the 40 coins of a level the sum has to be 40 * VIDEO_RATE and
    // not a multiple of it. How many videos the taps start is left open, as long as there is at
    // least one.
    tap(video, 3);
    expect(endVideos()).toBeGreaterThan(0);
    expect(has()).toEqual(at.paid);
    pass(1);
    expect(has()).toEqual(at.paid);
  });

  it('comes late only as far as it is the player’s for good', async () => {
    tap(video);
    await goOnUntil(() => seen(without));
    // The player goes on while the video is still running, and only then does it end. For coins
    // the expected sum is the same as for a video in time, so whatever was taken without it must
    // not be paid on top, nor may the second tap add anything.
    tap(without, 2);
    endVideos();
    pass(1);
    expect(has()).toEqual(at.late);
  });
});

/** Gives the level up, and comes to the same offer again. */
async function reachAgain(reach: Offer['reach']): Promise<void> {
  // The level can be given up only from a state where `bPlayerMove` is off, so the reset waits for
  // that.
  await goOnUntil(() => !GameGlobals.bPlayerMove);
  tap('btnReset');
  await goOnUntil(atMenu);
  await reach();
}

describe.each(OFFERS.filter(({ mark }) => mark))(
  'a video that ends too late for $name',
  ({ reach, video, without, has, at, mark }) => {
    // With "before", the video ends during the level, so the offer must open without its mark.
    // With "while", it ends when the offer is open again: the mark is there at first and has to
    // vanish on the spot.
    it.each(['before', 'while'])('pays for the next one, also %s that is offered', async (moment) => {
      await beginAnew({ nCurScene: 3 });
      await reach();
      tap(video);
      await goOnUntil(() => seen(without));
      tap(without);
      await goOnUntil(() => GameGlobals.bStart);
      if (moment === 'before') endVideos();
      await reachAgain(reach);
      expect(Boolean(seen(mark!))).toBe(moment === 'while');
      if (moment === 'while') endVideos();
      expect(seen(mark!)).toBeUndefined();
      tap(video);
      // The 0 says that this tap started no video, and still the player has what is paid for: the
      // late one was used up here.
      expect([endVideos(), has()]).toEqual([0, at.paid]);
      await goOnUntil(() => GameGlobals.bStart);
      // Only that one.
      await reachAgain(reach);
      expect(seen(mark!)).toBeDefined();
      tap(video);
      // The third time the credit is gone: the mark is back, and the tap starts exactly one video
      // again.
      expect([endVideos(), has()]).toEqual([1, at.paid]);
    });
  },
);

// The last column holds the coins and the chosen tool after the late video: the gift leaves its
// doubled coins and tool 0, the shop leaves no coins and tool 4.
it.each([
  ['btnSign', 'getMoreBtn', [2 * Number(adwards[0]), 0]],
  ['btnShop', 'videoBtn', [0, 4]],
])(
  'a video that comes when the screen of %s is open again leaves nothing there to be had twice',
  async (key, video, had) => {
    await beginAnew({ nCurScene: 3 });
    const reach = async () => {
      tap(key);
      await goOnUntil(() => seen('closeBtn'));
      pass(1);
      if (key === 'btnShop') tap('cell4');
    };
    await reach();
    tap(video);
    tap('closeBtn');
    pass(1);
    await goOnUntil(atMenu);
    // The video was asked for on the first screen but ends on the second, which was built before
    // the payment. That second screen has to take its buttons away, or the same thing could be had
    // again.
    await reach();
    endVideos();
    pass(1);
    expect([seen(video), seen('selectBtn')]).toEqual([undefined, undefined]);
    // He looks at the tool just now, so it is in use.
    expect([gold(), GameGlobals.shopSelect[GameTables.State_Cut]]).toEqual(had);
  },
);

it('the shop sells at once what the coins of a late video are enough for', async () => {
  await beginAnew({ nCurScene: 3 });
  tap('btnShop');
  await goOnUntil(() => seen('cell4'));
  pass(1);
  tap('cell4');
  // Looks the button up afresh with each call, so it also holds if the shop draws its buttons
  // anew. No time passes between the payment and the second check: the change must come at once.
  const canBuy = () => (seen('selectBtn') as Button).enabled;
  expect(canBuy()).toBe(false);
  payCoins(10 * CLASS_PRICE);
  expect(canBuy()).toBe(true);
});

it('a special customer is the one that was shown, with everything free, and doesn’t count as a level', async () => {
  await beginAnew({ nCurScene: 3, nShowScene: 3, notfirstGameTry: true });
  // Two were offered today.
  GameGlobals.nTryUseCount = 3;
  tap('btnPlayer');
  await goOnUntil(() => seen('passBtn'));
  // Read before the video, to be compared with the level that is really played. With the count at
  // 3, it should be the last scene but two, `last - 2`.
  const offered = GameGlobals.nTryuseScene;
  tap('videoBtn');
  endVideos();
  await goOnUntil(() => GameGlobals.bStart);
  const { RECORDS } = await import('../art/levels/records.ts');
  const { nTotalScene: last } = GameGlobals;
  expect([offered, GameGlobals._curData]).toEqual([last - 2, RECORDS[`L${last - 2}`]]);
  // Goes straight to the end of the level, without working through its steps.
  NailSalonScene.instance.showEndOff();
  await goOnUntil(() => seen('getBtn'));
  pass(2);
  tap('getBtn');
  await goOnUntil(atMenu);
  // Both scene numbers are still the 3 they began with, so the trial paid its coins without moving
  // the player on.
  expect([gold(), GameGlobals.nCurScene, GameGlobals.nShowScene]).toEqual([TRIAL_COINS, 3, 3]);
});
