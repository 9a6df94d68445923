/*
 * Plays the room of chests through its buttons, with videos ended by hand and time passed in
 * steps. Gold is compared before and after each move, and the kept record must agree with it. Most
 * amounts are random, so they are checked against the limits in `CHESTS`. The cases cover keys,
 * videos, hasty taps and rewards that come after the player has left.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { stage } from '../../../engine/stage/stage.ts';
import { seen, text } from '../../../engine/testing/seen.ts';
import { CHESTS, FREE_GOLD } from '../save/pay.ts';
import { endVideos, openGame, opens, pass, tap } from '../testing/game.ts';
import { beginFight, gold, kept, newBattle, open } from '../testing/screens.ts';

beforeAll(openGame);
beforeEach(newBattle);

describe('the chests', () => {
  it('open with keys, then with videos; each pays once, the best one before all are open', async () => {
    await open('Box', 'BoxBtn1');
    let seenGold = gold();
    for (let number = 1; number <= CHESTS.bestChance.length; number++) {
      tap(`BoxBtn${number}`, 2);
      // Two keys open the first two chests; from the third on each one takes a video.
      if (number > CHESTS.keys) expect(endVideos()).toBeGreaterThan(0);
      // Longer than the 700 milliseconds of rest after a key, so that the next tap may open a
      // video.
      pass(0.8);
      expect(gold() - seenGold).toBeGreaterThanOrEqual(CHESTS.gold[0]);
      expect(gold() - seenGold).toBeLessThanOrEqual(CHESTS.best[1]);
      expect(kept().gold).toBe(gold());
      seenGold = gold();
    }
    // A chest that is open already must not pay again.
    tap('BoxBtn1');
    expect(gold()).toBe(seenGold);
    expect(seen('closeBut')).toBeTruthy();
  });

  it('open no video under a finger that still taps when the last key is used', async () => {
    await open('Box', 'BoxBtn1');
    // Three taps with two keys, and no time between them: the last one falls into the rest and
    // must do nothing.
    for (let number = 1; number <= CHESTS.keys + 1; number++) tap(`BoxBtn${number}`);
    expect(endVideos()).toBe(0);
    pass(0.8);
    tap(`BoxBtn${CHESTS.keys + 1}`);
    expect(endVideos()).toBe(1);
  });

  it('are in sight when a video has opened them: what the SDK says of it hides none', async () => {
    await open('Box', 'BoxBtn1');
    globalThis.tavoSdk!.showToastDefault('…');
    pass(1);
    // Takes the last child of the stage for the toast, which must end above the chests and the
    // hint.
    const toast = stage.children.at(-1)!.getBounds();
    for (const name of ['BoxBtn1', 'BoxBtn9', 'hint'])
      expect(toast.maxY, name).toBeLessThanOrEqual(seen(name)!.getBounds().minY);
  });

  it('pay what three more hold to who has left them when the video for their keys comes', async () => {
    await open('Box', 'BoxBtn1');
    for (let number = 1; number <= CHESTS.keys; number++) tap(`BoxBtn${number}`);
    pass(1);
    const before = gold();
    tap('addBut');
    // Leaves while the video is still running, so its keys have no room to go to.
    tap('btn_nothank');
    await opens('goldLable');
    endVideos();
    // Three closed chests pay 75 to 450 gold. The best prize is not among them, hence the limit
    // from `gold`.
    expect(gold() - before).toBeGreaterThanOrEqual(CHESTS.videoKeys * CHESTS.gold[0]);
    expect(gold() - before).toBeLessThanOrEqual(CHESTS.videoKeys * CHESTS.gold[1]);
    expect(kept().gold).toBe(gold());
    pass(1);
    expect(text('gold')).toBe(`${gold()}`);
  });

  it('count the gold of a video that was asked for before the battle', async () => {
    tap('goldButton');
    beginFight();
    await open('Box', 'BoxBtn1');
    endVideos();
    pass(2);
    expect([gold(), text('gold')]).toEqual([FREE_GOLD, `${FREE_GOLD}`]);
  });

  it('give three keys for a video, not three more', async () => {
    await open('Box', 'BoxBtn1');
    tap('BoxBtn1');
    tap('BoxBtn2');
    // Both keys are used by now; the video sets the count to 3.
    tap('addBut', 2);
    endVideos();
    expect(['key0', 'key1', 'key2'].map((name) => Boolean(seen(name)))).toEqual([true, true, true]);
    // Three chests use up exactly these keys, so even the first key sign is gone.
    for (const number of [3, 4, 5]) tap(`BoxBtn${number}`);
    expect(seen('key0')).toBeUndefined();
  });
});
