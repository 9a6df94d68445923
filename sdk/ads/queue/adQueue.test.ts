/*
 * Checks which ads can be on the screen together, first as bare verdicts of checkMutex, then
 * through the queue. addAdQueue puts an ad last in state._adQueue, which is the top, and holds it
 * against those below; the verdicts show, hide, close, delay or drop ads, and a removal settles
 * the new top in the same way. Frames stand on a FakeAd, whose visible flag tells what is on the
 * screen. Ads finish loading at once, so results can be read right after a call, with nothing to
 * await.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { PlatformBase } from '../../core/host/PlatformBase.ts';
import { connect } from '../../core/start/hostData.ts';
import { state } from '../../core/state.ts';
import { fakePage, freshSdk } from '../../core/testing/fixtures.ts';
import { AdvertFrame } from '../frame/AdvertFrame.ts';
import type { FrameOptions } from '../frame/options.ts';
import { FakeAd } from '../testing/FakeAd.ts';
import { addAdQueue, isInAdQueue, resumeAdQueue, rmvAdQueue, rmvAllAdQueue } from './adQueue.ts';
import { AdMutexResult, AdShowType, AdSourceType, checkMutex } from './rules.ts';

/**
 * These say what an ad shows as, the next list where it comes from. A pair such as box and
 * recomBox therefore takes one from each.
 */
const { banner, spot, grid, side, icon, box } = AdShowType;
const { sysBanner, sysSpot, recomCustom, recomBox, native, nativeTemplate } = AdSourceType;

beforeEach(() => {
  // Comes before the SDK is set up, so that timers started from here on are under the test's
  // control.
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
  freshSdk();
  fakePage();
  connect(new PlatformBase(), {});
  state._logDebug = false;
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** A frame whose host has every ad at once. */
function frame(name: string, options: FrameOptions = {}): AdvertFrame & { ad(): FakeAd } {
  const made = new AdvertFrame(
    () => {
      const ad = new FakeAd();
      ad.load = () => ad.finishLoading();
      return ad;
    },
    'unit',
    { name, ...options },
  );
  // The ad is looked up at each call, so it is the one that the frame holds at that moment.
  return Object.assign(made, { ad: () => made.curAd as unknown as FakeAd });
}
/**
 * Names come in the order of the arguments, not of the queue, and frames of the same name can't be
 * told apart here.
 */
const seen = (...frames: AdvertFrame[]) =>
  frames.filter(({ curAd }) => (curAd as unknown as FakeAd | undefined)?.visible).map(({ name }) => name);

// below, above, what becomes of them; tags as [show, source]
test.each<[[AdShowType, AdSourceType], [AdShowType, AdSourceType], keyof typeof AdMutexResult]>([
  [[spot, sysSpot], [banner, sysBanner], 'delayTop'],
  [[spot, native], [box, recomBox], 'delayTop'],
  [[spot, nativeTemplate], [spot, sysSpot], 'dropTop'],
  [[spot, recomCustom], [spot, sysSpot], 'closeBelow'],
  [[spot, recomCustom], [banner, sysBanner], 'hideBelow'],
  [[spot, sysSpot], [icon, recomBox], 'coexist'],
  [[side, recomBox], [spot, sysSpot], 'coexist'],
  [[box, recomBox], [banner, sysBanner], 'delayTop'],
  [[box, recomBox], [banner, recomBox], 'hideBelow'],
  [[banner, recomBox], [box, recomBox], 'delayTop'],
  [[banner, sysBanner], [box, recomBox], 'hideBelow'],
  [[banner, sysBanner], [banner, nativeTemplate], 'closeBelow'],
  [[banner, recomBox], [banner, sysBanner], 'dropTop'],
  [[grid, recomBox], [spot, recomBox], 'closeBelow'],
  [[grid, nativeTemplate], [spot, sysSpot], 'hideBelow'],
])('%j under %j: %s', (below, top, result) => {
  const tags = ([show, source]: [AdShowType, AdSourceType]) => ({ show, source });
  // The verdict is turned back into its name for the comparison. Order counts: a recomBox box
  // under a recomBox banner is hidden, but with the two swapped the box on top has to wait.
  expect(AdMutexResult[checkMutex(tags(below), tags(top))]).toBe(result);
});

test('a banner waits under an interstitial and comes when that has gone; a second interstitial does not', () => {
  const [first, second, strip] = [frame('spot'), frame('spot'), frame('banner')];
  addAdQueue(first, spot, sysSpot);
  // The verdict is delayTop, so waitUnder moves the banner from the top to just below the
  // interstitial: the queue is strip, first.
  addAdQueue(strip, banner, sysBanner);
  addAdQueue(second, spot, sysSpot);
  expect(seen(first, second, strip)).toEqual(['spot']);
  expect([isInAdQueue(second), isInAdQueue(strip)]).toEqual([false, true]);
  // The test doesn't touch the queue here: the close has to take the frame out by itself, which
  // leaves the banner on top to be shown.
  first.ad().close();
  expect(seen(first, second, strip)).toEqual(['banner']);
});

test('a hidden ad comes back under small ones that do not disturb it', () => {
  const [strip, grids, small] = [frame('banner', { loop: true }), frame('grid'), frame('icon')];
  addAdQueue(strip, banner, sysBanner);
  addAdQueue(grids, grid, nativeTemplate);
  addAdQueue(small, icon, nativeTemplate);
  // The icon is held against the grid first. They get along at index 1, so makeWay shows the grid
  // again and stops, and the banner at index 0 stays hidden.
  expect(seen(strip, grids, small)).toEqual(['grid', 'icon']);
  grids.ad().close();
  // The banner was hidden, not closed, so it kept its place. Now it is at index 0 under the icon,
  // and the same rule brings it back.
  expect(seen(strip, grids, small)).toEqual(['banner', 'icon']);
  rmvAllAdQueue();
  // Taking out the icon settles the queue and may show the banner once more, so each ad is hidden
  // just before its own removal.
  expect([seen(strip, grids, small), state._adQueue]).toEqual([[], []]);
});

test('an ad drawn by the game goes with its screen', () => {
  const screen = stage.addChild(new Node2D());
  const node = screen.addChild(new Node2D());
  addAdQueue(node, grid, native);
  const strip = frame('banner');
  addAdQueue(strip, banner, sysBanner);
  expect(node.active).toBe(false);
  rmvAdQueue(strip);
  expect(node.active).toBe(true);
  addAdQueue(strip, banner, sysBanner);
  screen.destroy();
  // With the banner gone, the node's turn comes, but its screen has been destroyed. A show call
  // that returns false makes the queue remove that ad, so nothing is left.
  rmvAdQueue(strip);
  expect(state._adQueue).toEqual([]);
});

test('an ad of another kind comes and goes only by the calls that are given with it', () => {
  // The first object has methods of its own just to prove that the queue leaves them alone; the
  // second holds the calls that it is to use.
  const [other, given] = [
    { name: 'other', show: vi.fn(), hide: vi.fn() },
    { show: vi.fn(), close: vi.fn() },
  ];
  addAdQueue(other, banner, sysBanner);
  addAdQueue(frame('banner'), banner, sysBanner);
  expect([other.show, other.hide].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
  // Adding an ad again puts it on top with the new calls, so its show runs once. The next banner
  // then closes it, which runs its close once.
  addAdQueue(other, banner, sysBanner, given);
  addAdQueue(frame('banner'), banner, sysBanner);
  expect([given.show, given.close].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

test('an ad can be put back under the others, as it was', () => {
  const [strip, small] = [frame('banner'), frame('icon')];
  addAdQueue(strip, banner, sysBanner);
  addAdQueue(small, icon, nativeTemplate);
  // It is still in the queue, so nothing is done; a second entry would have it judged twice.
  expect(resumeAdQueue(strip)).toBeUndefined();
  strip.hide();
  rmvAdQueue(strip);
  // The entry outlives the removal, so no tags are needed to put the ad back. It goes to the
  // bottom, where the icon above doesn't disturb it, and is shown again.
  expect(resumeAdQueue(strip)).toBe(true);
  expect([seen(strip, small), state._adQueue.map(({ ad }) => ad)]).toEqual([
    ['banner', 'icon'],
    [strip, small],
  ]);
});
