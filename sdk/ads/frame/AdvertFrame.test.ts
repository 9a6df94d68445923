/*
 * Drives an AdvertFrame with fake ads and fake timers. frame() gives it a factory that records
 * each ad it makes, so the tests can count them and steer the newest through last(): let it load,
 * fail, appear or close. Requests come either straight through show() or through the ad queue with
 * queue(). Before each test the SDK state, page and host are set up anew and the list of ads is
 * emptied.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PlatformBase } from '../../core/host/PlatformBase.ts';
import { connect } from '../../core/start/hostData.ts';
import { state } from '../../core/state.ts';
import { fakePage, freshSdk } from '../../core/testing/fixtures.ts';
import { addAdQueue, isInAdQueue, rmvAdQueue } from '../queue/adQueue.ts';
import { AdShowType, AdSourceType } from '../queue/rules.ts';
import { FakeAd } from '../testing/FakeAd.ts';
import { AdvertFrame } from './AdvertFrame.ts';
import type { FrameOptions } from './options.ts';

let ads: FakeAd[] = [];
const last = () => ads.at(-1)!;

function frame(options: FrameOptions = {}, prepare: (ad: FakeAd) => void = () => {}): AdvertFrame {
  return new AdvertFrame(
    () => {
      const ad = new FakeAd();
      // Runs before the frame gets the ad, so a prepared answer or slowness is in place when
      // loading starts.
      prepare(ad);
      ads.push(ad);
      return ad;
    },
    'unit',
    options,
  );
}
const queue = (one: AdvertFrame) => addAdQueue(one, AdShowType.banner, AdSourceType.sysBanner);

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
  freshSdk();
  fakePage();
  connect(new PlatformBase(), {});
  ads = [];
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('a host that loads late shows the ad when it has it, and once', () => {
  const one = frame();
  one.show();
  expect([last().loading, last().visible]).toEqual([true, false]);
  const show = vi.spyOn(last(), 'show');
  last().finishLoading();
  // A host may report the same load twice; the second report must not show the ad again.
  last().finishLoading();
  expect([last().visible, show.mock.calls.length]).toEqual([true, 1]);
});

test('a host that never loads is given up after three seconds, and a new ad gets ready', async () => {
  const one = frame({ preload: true }, (ad) => {
    // This promise never settles, so only the frame's own time limit can end the loading.
    ad.answer = new Promise(() => {});
  });
  queue(one);
  // Stops 100 ms short of the three seconds, to prove that the ad isn't given up early.
  vi.advanceTimersByTime(2900);
  expect(isInAdQueue(one)).toBe(true);
  vi.advanceTimersByTime(100);
  expect([isInAdQueue(one), last().destroyed]).toEqual([false, true]);
  vi.advanceTimersByTime(100);
  expect([ads.length, last().loading]).toEqual([2, true]);
});

test('an ad that could not be loaded is kept, and not given up for late', async () => {
  frame({ loop: true }, (ad) => {
    ad.answer = Promise.reject({ errCode: 2 });
  }).show();
  // Goes past the three-second limit. The async form also lets the rejected promise be handled
  // between timers.
  await vi.advanceTimersByTimeAsync(4000);
  expect([ads.length, last().destroyed]).toEqual([1, false]);
});

test.each([
  ['loading', false],
  ['coming up', true],
])('a template that has left the queue while it was %s is not seen', async (_, isComing) => {
  const one = frame({ name: 'custom1' }, (ad) => {
    ad.slow = true;
  });
  queue(one);
  const hide = vi.spyOn(last(), 'hide');
  // Loaded before it leaves the queue, the ad has already been told to show and must be hidden
  // once. Loaded afterwards, it must not be shown at all, so there is nothing to hide.
  if (isComing) last().finishLoading();
  rmvAdQueue(one);
  if (!isComing) last().finishLoading();
  last().appear();
  await vi.advanceTimersByTimeAsync(0);
  // Only what was shown is hidden.
  expect([last().visible, hide.mock.calls.length]).toEqual([false, isComing ? 1 : 0]);
});

test('whoever asked hears when the player has closed the ad, and the next request shows it again', () => {
  const close = vi.fn();
  const one = frame({ loop: true });
  one.show({ close });
  last().finishLoading();
  last().close();
  expect([close.mock.calls.length, last().visible]).toEqual([1, false]);
  // With loop the closed ad is used again: it is visible without another finishLoading(), and no
  // second one is made.
  one.show();
  expect([ads.length, last().visible]).toEqual([1, true]);
});

test('an error is told, and one of the listed codes ends the ad for good', () => {
  state.sdk.errCodes = { 1004: true };
  const errorCall = vi.fn();
  const one = frame({ loop: true, errorCall });
  one.show();
  // Code 2 isn't in errCodes, so it is only reported and the frame can be asked again. Code 1004
  // is listed and disables it, and the show() after that makes no ad.
  last().fail(2);
  expect(errorCall).toHaveBeenCalledWith(false, { errCode: 2 });
  one.show();
  last().fail(1004);
  one.show();
  expect([one.enable, ads.length]).toEqual([false, 1]);
});

test('a frame without an ad unit, and one whose host has no ad, refuse', () => {
  const make = vi.fn();
  new AdvertFrame(make, undefined).show();
  expect(make).not.toHaveBeenCalled();
  const close = vi.fn();
  const none = new AdvertFrame(make, 'unit');
  none.show({ close });
  // The factory gave nothing the first time, so this second request must not call it again: one
  // call is expected in all.
  none.show();
  expect([close.mock.calls.length, make.mock.calls]).toEqual([1, [[{ adUnitId: 'unit', posId: 'unit' }]]]);
});

test('the first display waits for its time, and later ones for the end of the rest', () => {
  const one = frame({ first: 5, space: 30 });
  one.show();
  // With first at 5 the ad is made after 4900 + 100 ms, not sooner.
  vi.advanceTimersByTime(4900);
  expect(ads).toEqual([]);
  vi.advanceTimersByTime(100);
  last().finishLoading();
  one.hide();
  // The frame has just been shown and hidden, so its 30 seconds of rest keep it out of the queue.
  // Once they are over, the same request is accepted and a second ad starts to load.
  queue(one);
  expect([isInAdQueue(one), ads.length]).toEqual([false, 1]);
  vi.advanceTimersByTime(30_000);
  queue(one);
  expect([ads.length, last().loading]).toEqual([2, true]);
});

test.each([true, false])('a banner comes again by itself after its time; the same ad: %s', (loop) => {
  const one = frame({ name: 'banner', refresh: 60, loop });
  one.show();
  last().finishLoading();
  vi.advanceTimersByTime(60_000);
  // Without loop the refresh makes a new ad, which must load before it is seen. With loop the
  // first one comes back with no loading.
  if (!loop) last().finishLoading();
  expect([ads.length, last().visible]).toEqual([loop ? 1 : 2, true]);
});

test.each<[string, 'isOppo' | 'isVivo', number]>([
  ['OPPO', 'isOppo', 15],
  ['vivo', 'isVivo', 10],
])('on %s a failed banner is asked for again, if somebody still wants one', (_, host, seconds) => {
  state[host] = true;
  const showBanner = vi.spyOn(state.sdk, 'showBanner');
  // Both rounds share one spy, so the unwanted round must add no call for the wanted one to end at
  // exactly 1.
  for (const wanted of [false, true]) {
    const one = frame({ name: 'banner' });
    one.show();
    last().fail();
    expect(last().destroyed).toBe(true);
    // Asking again after the failure is what keeps the banner wanted. The retry is then seen as a
    // call of the SDK's showBanner once the host's delay is over, 15 or 10 seconds.
    if (wanted) one.show();
    vi.advanceTimersByTime(seconds * 1000);
    expect(showBanner).toHaveBeenCalledTimes(wanted ? 1 : 0);
  }
});
