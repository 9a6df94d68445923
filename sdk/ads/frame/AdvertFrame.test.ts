import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PlatformBase } from '../../core/host/PlatformBase.ts';
import { connect } from '../../core/start/hostData.ts';
import { state } from '../../core/state.ts';
import { fakePage, freshSdk } from '../../core/testing/fixtures.ts';
import { addAdQueue, isInAdQueue } from '../queue/adQueue.ts';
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
  expect([one.phase, last().visible]).toEqual(['loading', false]);
  const show = vi.spyOn(last(), 'show');
  last().finishLoading();
  last().finishLoading();
  expect([one.phase, show.mock.calls.length]).toEqual(['shown', 1]);
});

test('a host that never loads is given up after three seconds, and a new ad gets ready', async () => {
  const one = frame({ preload: true }, (ad) => {
    ad.answer = new Promise(() => {});
  });
  queue(one);
  vi.advanceTimersByTime(2900);
  expect(isInAdQueue(one)).toBe(true);
  vi.advanceTimersByTime(100);
  expect([isInAdQueue(one), last().destroyed, one.phase]).toEqual([false, true, 'empty']);
  vi.advanceTimersByTime(100);
  expect([ads.length, one.phase]).toEqual([2, 'loading']);
});

test('an ad that was hidden while the host made up its mind does not stay', async () => {
  let shown = () => {};
  const one = frame({ loop: true }, (ad) => {
    ad.show = () =>
      new Promise<void>((resolve) => {
        shown = () => {
          ad.visible = true;
          resolve();
        };
      });
  });
  one.show();
  last().finishLoading();
  one.hide();
  shown();
  await vi.advanceTimersByTimeAsync(0);
  expect(last().visible).toBe(false);
});

test('a player who closes an ad is heard once, however often the host tells it', () => {
  const close = vi.fn();
  const one = frame({ loop: true });
  one.show({ close });
  last().finishLoading();
  last().close();
  last().close();
  expect(close).toHaveBeenCalledTimes(1);
  expect(last().loading).toBe(true);
});

test('an error is told, and one of the listed codes ends the ad for good', () => {
  state.sdk.errCodes = { 1004: true };
  const errorCall = vi.fn();
  const one = frame({ loop: true, errorCall });
  one.show();
  last().fail(2);
  expect(errorCall).toHaveBeenCalledWith(false, { errCode: 2 });
  one.show();
  last().fail(1004);
  one.show();
  expect([one.phase, one.enable, ads.length]).toEqual(['off', false, 1]);
});

test('a frame without an ad unit, and one whose host has no ad, refuse', () => {
  const make = vi.fn();
  new AdvertFrame(make, undefined).show();
  expect(make).not.toHaveBeenCalled();
  const close = vi.fn();
  const none = new AdvertFrame(make, 'unit');
  queue(none);
  none.show({ close });
  expect([none.phase, isInAdQueue(none), make.mock.calls]).toEqual([
    'off',
    false,
    [[{ adUnitId: 'unit', posId: 'unit' }]],
  ]);
});

test('the first display waits for its time, and later ones for the end of the rest', () => {
  const one = frame({ first: 5, space: 30 });
  one.show();
  vi.advanceTimersByTime(4900);
  expect([one.phase, ads.length]).toEqual(['waiting', 0]);
  vi.advanceTimersByTime(100);
  last().finishLoading();
  one.hide();
  queue(one);
  expect([one.phase, isInAdQueue(one)]).toEqual(['resting', false]);
  vi.advanceTimersByTime(30_000);
  queue(one);
  expect(one.phase).toBe('loading');
});

test('a banner that comes again by itself asks the queue first', () => {
  const [strip, box] = [frame({ name: 'banner', refresh: 60, loop: true }), frame({ name: 'box' })];
  queue(strip);
  last().finishLoading();
  const bannerAd = last();
  bannerAd.close();
  addAdQueue(box, AdShowType.box, AdSourceType.recomBox);
  last().finishLoading();
  vi.advanceTimersByTime(60_000);
  expect([isInAdQueue(strip), strip.phase]).toEqual([true, 'ready']);
  last().close();
  expect(strip.phase).toBe('shown');
});

test.each<[string, 'isOppo' | 'isVivo', number]>([
  ['OPPO', 'isOppo', 15],
  ['vivo', 'isVivo', 10],
])('on %s a failed banner is asked for again, if somebody still wants one', (_, host, seconds) => {
  state[host] = true;
  const showBanner = vi.spyOn(state.sdk, 'showBanner');
  for (const wanted of [false, true]) {
    const one = frame({ name: 'banner' });
    one.show();
    last().fail();
    expect(last().destroyed).toBe(true);
    if (wanted) one.show();
    vi.advanceTimersByTime(seconds * 1000);
    expect(showBanner).toHaveBeenCalledTimes(wanted ? 1 : 0);
  }
});
